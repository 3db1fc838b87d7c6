/*
 * Opens and closes a strip of HUD buttons and keeps arrow, overlay button and notification badge
 * in step with it. Requests for a single element go to the overlay button if it has that type,
 * otherwise to the list controller, after which the menu decides whether it has anything to show.
 * isExpanded changes at once when the menu is toggled, while the list controller's animation
 * follows.
 */
#include "game/HUD/CollapsibleMenu.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "engine/ui/Image.h"
#include "game/HUD/CollapsibleMenuListController.h"
#include "game/HUD/CollapsibleMenuListItem.h"
#include "game/HUD/MainHUDView.h"
#include "game/HUD/PeepView.h"
#include "game/Sound/SoundManager.h"
#include "game/ViewManager/ScreenParts.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {

REFLECT(CollapsibleMenu, arrowButton, defaultButtonImage, notificationBadge, overlayButton, itemsListController, iconCollapsed,
        iconExpanded)
REFLECT_OPERATIONS(CollapsibleMenu, UI_ToggleCollapse, UI_CloseImmediately, UI_UpdateNotificationBadge)

// ---- Its buttons

static bool IsIt(const CollapsibleMenuListItem* overlay, HUDElementFlag elementType) {
    // An overlay that is an empty place matches nothing, so the request goes on to the list.
    return overlay && !overlay->IsElementNull() && overlay->elementType == elementType;
}
void CollapsibleMenu::SetElementWantsToBeEnabled(HUDElementFlag elementType, bool enabled) {
    if (IsIt(overlayButton, elementType))
        overlayButton->SetWantsToBeEnabled(enabled);
    else
        itemsListController->SetElementWantsToBeEnabled(elementType, enabled);
    UpdateButtonVisibility();
}
void CollapsibleMenu::SetElementForcedHidden(HUDElementFlag elementType, bool hidden) {
    if (IsIt(overlayButton, elementType))
        overlayButton->SetForcedHidden(hidden);
    else
        itemsListController->SetElementForcedHidden(elementType, hidden);
    UpdateButtonVisibility();
}
void CollapsibleMenu::SetElementInteractable(HUDElementFlag elementType, bool interactable) {
    if (IsIt(overlayButton, elementType))
        overlayButton->SetInteractable(interactable);
    else
        itemsListController->SetElementInteractable(elementType, interactable);
}
// Call this after the list has taken in a change, since it reads the count from the list's last
// layout. Buttons that are hidden only because the menu is rolled up still count, otherwise a
// rolled-up menu would vanish with its arrow.
void CollapsibleMenu::UpdateButtonVisibility() {
    const bool hasOverlay = overlayButton && !overlayButton->IsElementNull() && !overlayButton->IsHiddenSelf();
    const bool hasItems = itemsListController->HasVisibleElementsInside();
    SetShown(defaultButtonImage, !hasOverlay);
    SetShown(itemsListController, hasItems);
    Host().SetActive(hasOverlay || hasItems);
}

// ---- Rolling

bool CollapsibleMenu::IsAnyOpen() {
    const MainHUDView* const hud = MainHUDView::Instance();
    return hud && std::ranges::any_of(hud->Host().GetAllBelow<CollapsibleMenu>(), &CollapsibleMenu::isExpanded);
}

// Each open menu is toggled, so it closes with its sound and animation. IsAnyOpen has already made
// sure that the HUD exists for the loop.
bool CollapsibleMenu::RollUp() {
    if (!IsAnyOpen()) return false;
    for (CollapsibleMenu* const menu : MainHUDView::Instance()->Host().GetAllBelow<CollapsibleMenu>())
        if (menu->isExpanded) menu->UI_ToggleCollapse();
    return true;
}

void CollapsibleMenu::SetArrowButtonSprite(std::shared_ptr<engine::Picture> sprite) {
    // Without a new picture the arrow keeps the one it has.
    if (arrowButton && sprite) arrowButton->SetPicture(std::move(sprite));
}

void CollapsibleMenu::UI_ToggleCollapse() {
    // The sound is chosen before the flag flips: a menu that is still expanded is about to close.
    SoundManager::Play(isExpanded ? &SoundBank::MenuClose : &SoundBank::MenuOpen);
    isExpanded = !isExpanded;
    SetArrowButtonSprite(isExpanded ? iconExpanded : iconCollapsed);
    if (isExpanded) {
        ViewManager::Instance().CloseIfOpen(View::PeepView);
        itemsListController->ExpandList();
    } else {
        itemsListController->CollapseList();
    }
    // This reads isExpanded, so it has to come after the flip.
    UpdateNotificationBadgeVisibility();
}
void CollapsibleMenu::UI_CloseImmediately() {
    isExpanded = false;
    SetArrowButtonSprite(iconCollapsed);
    itemsListController->CloseImmediately();
}

// ---- News

void CollapsibleMenu::UI_UpdateNotificationBadge() { UpdateNotificationBadgeVisibility(); }
void CollapsibleMenu::UpdateNotificationBadgeVisibility() {
    // An open menu shows the marks on its buttons themselves, so the dot is only for the rolled-up
    // state.
    SetShown(notificationBadge, !isExpanded && itemsListController->DoesAnyItemHaveANotification());
}

// Notifications may have come or gone while the menu was disabled, and closing at once does not
// touch the dot.
void CollapsibleMenu::OnEnabled() { UpdateNotificationBadgeVisibility(); }
void CollapsibleMenu::OnDisabled() { UI_CloseImmediately(); }  // it may just be rolling up

}  // namespace Kelvane::Orvo
