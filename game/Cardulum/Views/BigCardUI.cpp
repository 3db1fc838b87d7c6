/*
 * Adds to the main card what the next level brings in placings, the size of the entity on the
 * ground, and a badge while the card is on offer in the mall. ShowCard lets MainCardUI draw first.
 */
#include "game/Cardulum/Views/BigCardUI.h"

#include "engine/core/Format.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Text.h"
#include "game/Cardulum/Cards/BaseCoasterData.h"
#include "game/Park/Landmarks/MallView.h"
#include "game/ViewManager/ScreenParts.h"
#include "game/ViewManager/ViewManager.h"

REFLECT(Kelvane::Orvo::BigCardUI, placingLimitationAddBack, placingLimitationAddLabel, footprint, sizeText, mallBadge)
REFLECT_BASE(Kelvane::Orvo::BigCardUI, Kelvane::Orvo::MainCardUI)

namespace Kelvane::Orvo {

void BigCardUI::ShowCard(const CardShowing& how) {
    MainCardUI::ShowCard(how);
    ShowPlacingGain(how.level > 0 ? how.level : entity->GetLevel());
    ShowFootprint();
    const bool isOnOffer = reopenMallOnClose || ViewManager::Instance().IsActiveView(View::MallView);
    SetShown(mallBadge, isOnOffer && entity->GetRemainingStoredSum() < 1);
}

void BigCardUI::ShowPlacingGain(int32_t atLevel) {
    // The gain is the first limit at the next level less the one at this level: from 3 to 5 it is
    // 2, shown as "+2". A missing card counts as 0, which hides the mark.
    const int32_t gain = ownedCard ? GetPlacingLimitations(atLevel + 1)[0] - GetPlacingLimitations(atLevel)[0] : 0;
    SetShown(placingLimitationAddBack, gain != 0);
    SetText(placingLimitationAddLabel, (gain > 0 ? "+" : "") + std::to_string(gain));
}

void BigCardUI::ShowFootprint() {
    const auto* building = dynamic_cast<const BaseParkEntityData*>(entity.get());
    // A station card on its own shows no size, but a complete coaster takes the size of its
    // station.
    if (dynamic_cast<const CoasterStationData*>(building)) building = nullptr;
    if (const auto* const coaster = dynamic_cast<const BaseCoasterData*>(entity.get()); coaster && !coaster->IsCoasterIncompleted())
        building = coaster->station.get();
    SetShown(footprint, building != nullptr);
    if (building) SetText(sizeText, engine::Format("{0} × {1}", building->width, building->length));
}

}  // namespace Kelvane::Orvo
