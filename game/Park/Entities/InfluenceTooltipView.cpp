/*
 * Shows at most one tooltip above each entity and reuses the ones that were hidden. A tooltip is
 * either in activeTooltips, under its entity's id, or waiting in availableTooltips. The factory
 * functions at the end are the way in for other code: creating opens the view if needed, hiding
 * does not.
 */
#include "game/Park/Entities/InfluenceTooltipView.h"

#include "engine/scene/SceneObject.h"
#include "game/Park/Entities/InfluenceTooltipFactory.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Entities/ParkEntityInfluenceTooltip.h"
#include "game/ViewManager/ViewManager.h"

REFLECT(Kelvane::Orvo::InfluenceTooltipView, tooltipTemplate)
REFLECT_BASE(Kelvane::Orvo::InfluenceTooltipView, Kelvane::Orvo::BaseView)

namespace Kelvane::Orvo {

InfluenceTooltipView* InfluenceTooltipView::Open() {
    ViewManager& views = ViewManager::Instance();
    if (!views.IsActiveView(View::InfluenceTooltipsView)) views.AddView(View::InfluenceTooltipsView);
    // May still be null after AddView, so callers have to check.
    return views.GetActiveView<InfluenceTooltipView>(View::InfluenceTooltipsView);
}

ParkEntityInfluenceTooltip& InfluenceTooltipView::CreateTooltip(const ParkEntity& parkEntity) {
    // Adds an empty entry for a new entity, which is filled in through this reference below. An
    // entry whose tooltip was destroyed is filled anew in the same way.
    engine::Ref<ParkEntityInfluenceTooltip>& tooltip = activeTooltips[parkEntity.UniqueId()];
    if (tooltip) return *tooltip;
    if (!availableTooltips.empty()) {
        tooltip = availableTooltips.back();
        availableTooltips.pop_back();
    } else {
        // The copy takes over the template's state, so it starts out switched off.
        tooltipTemplate->Host().SetActive(false);
        tooltip = engine::SceneObject::Copy(tooltipTemplate->Host(), &Host()).Get<ParkEntityInfluenceTooltip>();
    }
    return *tooltip;
}

void InfluenceTooltipView::HideTooltip(const ParkEntity& parkEntity) {
    const auto found = activeTooltips.find(parkEntity.UniqueId());
    if (found == activeTooltips.end()) return;
    // A tooltip that is already destroyed must not go back for reuse; only its entry is removed.
    if (found->second) {
        found->second->Host().SetActive(false);
        availableTooltips.push_back(found->second);
    }
    activeTooltips.erase(found);
}

void InfluenceTooltipFactory::CreateDisplayTooltip(ParkEntity& parkEntity, std::shared_ptr<engine::Picture> sprite,
                                                   const std::string& influenceValue) {
    if (InfluenceTooltipView* const view = InfluenceTooltipView::Open())
        view->CreateTooltip(parkEntity).Show(parkEntity, std::move(sprite), influenceValue);
}
void InfluenceTooltipFactory::TryHideTooltip(const ParkEntity& parkEntity) {
    if (auto* const view = ViewManager::Instance().GetActiveView<InfluenceTooltipView>(View::InfluenceTooltipsView))
        view->HideTooltip(parkEntity);
}

}  // namespace Kelvane::Orvo
