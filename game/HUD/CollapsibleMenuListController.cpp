/*
 * Keeps the buttons of a strip, lays them out in a row and passes opening and closing on to the
 * animator. A change to a button's visibility is followed by a new layout, which also yields the
 * count that the menu asks for and the width that the animator grows the strip to. Rolling up does
 * not alter either, because the layout looks at IsHiddenInList and not at the forced hiding of the
 * animation.
 */
#include "game/HUD/CollapsibleMenuListController.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "engine/ui/RectTransform.h"
#include "game/HUD/CollapsibleMenuListAnimator.h"
#include "game/HUD/CollapsibleMenuListItem.h"

namespace Kelvane::Orvo {

REFLECT(CollapsibleMenuListController, listAnimator, extensibleBackground, items, spacing, paddingStart, paddingEnd, expansionDirection)

void CollapsibleMenuListController::OnStarted() {
    OrganizeItemsLayout();
    // An opening may have been asked for before this start, and closing now would undo it.
    if (!listAnimator->IsTransitioning()) CloseImmediately();
}

// The first button of that type wins; null if there is none.
CollapsibleMenuListItem* CollapsibleMenuListController::Find(HUDElementFlag elementType) const {
    for (const auto& item : items)
        if (item && item->elementType == elementType) return item.Get();
    return nullptr;
}

void CollapsibleMenuListController::SetElementWantsToBeEnabled(HUDElementFlag elementType, bool enabled) {
    if (CollapsibleMenuListItem* const item = Find(elementType)) item->SetWantsToBeEnabled(enabled);
    // Done even if no button was found, so the count is up to date for the menu's check that
    // follows.
    OrganizeItemsLayout();
}
void CollapsibleMenuListController::SetElementForcedHidden(HUDElementFlag elementType, bool hidden) {
    // This sets the lasting mark of the button. Plain forced hiding belongs to the animation,
    // which would lift it at the next opening.
    if (CollapsibleMenuListItem* const item = Find(elementType)) item->SetHiddenInList(hidden);
    OrganizeItemsLayout();
}
void CollapsibleMenuListController::SetElementInteractable(HUDElementFlag elementType, bool interactable) {
    if (CollapsibleMenuListItem* const item = Find(elementType)) item->SetInteractable(interactable);
}
bool CollapsibleMenuListController::DoesAnyItemHaveANotification() const {
    return std::ranges::any_of(items, [](const auto& item) { return item && item->HasNotification(); });
}

// Along the strip, from its start.
void CollapsibleMenuListController::OrganizeItemsLayout() {
    visibleItemsCount = 0;
    float end = paddingStart;
    for (const auto& item : items) {
        if (!item || item->IsHiddenInList()) continue;
        engine::RectTransform& rect = *item->Rect();
        const float size = expansionDirection.x != 0 ? rect.Width() : rect.Height();
        // The gap goes before each visible button except the first.
        if (visibleItemsCount++) end += spacing;
        // Buttons are placed by their middle. With padding 10 at both ends, spacing 5 and widths
        // 80 and 60, the middles are at 50 and 125 and the list is 165 wide. A direction of -1
        // mirrors the row.
        rect.SetAnchoredPosition(expansionDirection * (end + size / 2));
        end += size;
    }
    listWidth = end + paddingEnd;
}

void CollapsibleMenuListController::ExpandList() {
    // The animator reads the list's width when it starts, so the layout comes first.
    OrganizeItemsLayout();
    listAnimator->Expand();
}
void CollapsibleMenuListController::CollapseList() { listAnimator->Collapse(); }
void CollapsibleMenuListController::CloseImmediately() { listAnimator->CloseImmediately(); }

}  // namespace Kelvane::Orvo
