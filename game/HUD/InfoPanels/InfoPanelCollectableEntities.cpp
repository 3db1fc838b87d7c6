/*
 * Lets the player price a park building, collect its cash and, for a coaster, open the customize
 * and camera views. SetParkEntity settles the price of the previous building, swaps the entity,
 * picks the buttons that suit the new one and refreshes. The overrides that the base class
 * declares for price and cash work on the building's CollectableBrick; without that brick, price,
 * maximum and cash are zero. The park holds a list of cards with a collective price, and a new
 * price for a listed card goes to its other buildings too.
 */
#include "game/HUD/InfoPanels/InfoPanelCollectableEntities.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/StatEnums.h"
#include "game/CoasterBuilder/Views/CoasterCameraView.h"
#include "game/CoasterBuilder/Views/CoasterCustomizeView.h"
#include "game/Core/Start/SystemManager.h"
#include "game/HUD/HideableHUDElement.h"
#include "game/HUD/InfoPanels/InfoPanel.h"
#include "game/HUD/Markers/ParkEntitiesIconMarkerManager.h"
#include "game/L10N/Localization.h"
#include "game/MiniGames/MiniGamesView.h"
#include "game/Park/Bricks/CoasterBrick.h"
#include "game/Park/Bricks/CollectableBrick.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Park.h"
#include "game/Player/RequirementPerFeatureManager.h"
#include "game/Scenario/ScenarioManager.h"
#include "game/Simulation/SimulationParameters.h"
#include "game/ViewManager/GameWarningMessageView.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ScreenParts.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {

REFLECT(InfoPanelCollectableEntities, coasterCameraButtonElement, coasterEditButton, colorSelectionButton, priceTuningCheckmark,
        applyAllGroup)
REFLECT_BASE(InfoPanelCollectableEntities, InfoPanelCollectable)
REFLECT_OPERATIONS(InfoPanelCollectableEntities, UI_PriceTuningCheckBoxPressed, UI_CoasterCustomizeButton, UI_CoasterCameraButton)

static constexpr int32_t PRICE_OF_NOTHING = -6;  // guests see a gift in it

// ---- The entity

void InfoPanelCollectableEntities::SetParkEntity(ParkEntity& entity) {
    // This has to come before the entity is swapped: ApplyNewPricing works on currentParkEntity,
    // so after the next line the temporary price would land on the new building.
    ClosePricePanel();  // the price is still that of the one before
    InfoPanel::SetParkEntity(entity);
    const bool isCoaster = entity.IsCoaster();
    const ViewManager& views = ViewManager::Instance();
    SetShown(coasterEditButton, isCoaster && views.IsRegistered(View::CoasterCustomizeView));
    SetShown(colorSelectionButton, entity.card->isColorCustomizable);
    // The level sits in a group with its surroundings, so the parent of the label is hidden and
    // not the label alone.
    SetShown(levelText ? levelText->Host().Parent() : nullptr, !isCoaster);
    SetShown(miniGameButton, entity.card->miniGame && SystemManager::IsPlayingMainPark() && views.IsRegistered(View::MiniGamesView));
    SetShown(priceTuningButton, ScenarioManager::CanChangeEntitiesPrice());
    // The list counts this building as well, so only a size of two or more means that there is
    // another one to share the price with.
    const bool hasOthers = Park::Instance()->GetParkEntitiesById(entity.card->identificationName).size() > 1;
    SetShown(applyAllGroup, !isCoaster && !IsPriceLocked() && hasOthers);
    if (coasterCameraButtonElement) {
        coasterCameraButtonElement->SetWantsToBeEnabled(isCoaster && SystemManager::IsPlayingMainPark() &&
                                                        views.IsRegistered(View::CoasterCameraView));
        // The camera button stays visible but dark while a ride is impossible, so that a press can
        // still tell the player why.
        coasterCameraButtonElement->SetDarken(!GetReasonForNoRide().empty());
    }
    RefreshInfoPanel();
}

void InfoPanelCollectableEntities::RefreshInfoPanel() {
    // The base refresh goes first, as the messages below are meant to replace the cash it shows.
    // An unfinished building gets that message even if it is also cut off from the entrance.
    InfoPanelCollectable::RefreshInfoPanel();
    if (!currentParkEntity) return;
    SetShown(priceTuningCheckmark, IsPriceCollective());
    if (!currentParkEntity->IsOpen())
        SetMessageToShow(Localized("view__park_entity_info__unfinished_coaster"));
    else if (!currentParkEntity->ConnectedToEntrance())
        SetMessageToShow(Localized("view__park_entity_info__not_connected"));
}

// ---- The price

CollectableBrick* InfoPanelCollectableEntities::CashRegister() const {
    // The brick is looked up at each call, so a change of currentParkEntity needs no further
    // bookkeeping.
    return currentParkEntity ? currentParkEntity->GetBrick<CollectableBrick>() : nullptr;
}
bool InfoPanelCollectableEntities::IsPriceLocked() const {
    const CardTypeEnum type = currentParkEntity ? currentParkEntity->card->cardType : CardTypeEnum::None;
    // Only flat rides and coasters are locked by free rides; a shop in the same scenario keeps its
    // price.
    return ScenarioManager::ForceFreeRides() && (type == CardTypeEnum::FlatRide || currentParkEntity->IsCoaster());
}
int32_t InfoPanelCollectableEntities::CurrentPrice() const {
    const CollectableBrick* const cashRegister = CashRegister();
    return cashRegister && !IsPriceLocked() ? cashRegister->CurrentPrice() : 0;
}
int32_t InfoPanelCollectableEntities::MaxPricingAllowed() const {
    const CollectableBrick* const cashRegister = CashRegister();
    // The ceiling is three times the default price: with a default of 12 the slider may go up to
    // 36. A locked price gives 0 here and in CurrentPrice, so both agree.
    return cashRegister && !IsPriceLocked() ? 3 * cashRegister->GetDefaultPrice() : 0;
}

// Judges the temporary price by its distance from the default one, before it is applied. With a
// default of 10, a price of 1 gives -9, while a price of 0 counts as -6 and gives -16, clearly
// further down than one step. A locked price is good value without any lookup.
EntrancePriceBonusTypeEnum InfoPanelCollectableEntities::GetPriceQuality() const {
    if (IsPriceLocked()) return EntrancePriceBonusTypeEnum::GoodValue;
    const CollectableBrick* const cashRegister = CashRegister();
    if (!cashRegister) return EntrancePriceBonusTypeEnum::None;
    const int32_t price = temporaryPrice == 0 ? PRICE_OF_NOTHING : temporaryPrice;
    const auto bonus = SimulationParameters::GetRidePriceBonus(static_cast<float>(price - cashRegister->GetDefaultPrice()));
    if (bonus) return bonus->status;
    engine::LogError("Could not retrieve ride price bonus information! Check the database information.");
    return EntrancePriceBonusTypeEnum::None;
}

// Membership goes by card name and lives in the park, so it outlasts this panel and is the same
// for each building of the card. It needs a current entity, which the callers check first.
bool InfoPanelCollectableEntities::IsPriceCollective() const {
    const auto& cards = Park::Instance()->CollectivePriceChangeEntitiesIds();
    return std::ranges::find(cards, currentParkEntity->card->identificationName) != cards.end();
}
void InfoPanelCollectableEntities::UI_PriceTuningCheckBoxPressed() {
    if (!currentParkEntity) return;
    const std::string& card = currentParkEntity->card->identificationName;
    // This changes only the list. Prices of the other buildings stay as they are until
    // ApplyNewPricing runs.
    IsPriceCollective() ? Park::Instance()->RemoveEntityIdFromCollectivePriceChangeList(card)
                        : Park::Instance()->AddEntityIdToCollectivePriceChangeList(card);
    SetShown(priceTuningCheckmark, IsPriceCollective());
}

// An unchanged price normally ends here with false. For a collective card it goes on all the same,
// because the other buildings may still have a different price: if this one is at 8 and another at
// 5, confirming 8 brings both to 8.
bool InfoPanelCollectableEntities::ApplyNewPricing() {
    CollectableBrick* const cashRegister = CashRegister();
    if (!cashRegister || (temporaryPrice == cashRegister->CurrentPrice() && !IsPriceCollective())) return false;
    if (IsPriceCollective())
        for (const auto& entity : Park::Instance()->GetParkEntitiesById(currentParkEntity->card->identificationName))
            if (auto* const other = entity->GetBrick<CollectableBrick>()) other->SetCurrentPrice(temporaryPrice);
    // The building on show gets the price whether or not its card is collective.
    cashRegister->SetCurrentPrice(temporaryPrice);
    return true;
}

// ---- The cash

InfoPanelCollectable::Till InfoPanelCollectableEntities::GetTill() const {
    const CollectableBrick* const cashRegister = CashRegister();
    return cashRegister ? Till{cashRegister->Cash(), currentParkEntity->GetStatValue(StatEnum::Storage)} : Till{};
}
void InfoPanelCollectableEntities::RefreshMoneyBar() {
    // In these states RefreshInfoPanel has put a message in place of the cash, and a refresh of
    // the bar must not disturb it.
    if (!currentParkEntity || !currentParkEntity->IsOpen() || !currentParkEntity->ConnectedToEntrance()) return;
    InfoPanelCollectable::RefreshMoneyBar();
    const CollectableBrick* const cashRegister = CashRegister();
    if (!cashRegister || !cashRegister->IsInfluencedByCollectorBooth()) return;
    // Comes after the base refresh so that this choice has the last word: under a collector booth
    // the bar gives way to the collector sign.
    SetShown(moneyBarGroup, false);
    SetShown(moneyBarCollector, true);
}
void InfoPanelCollectableEntities::CollectCash() {
    CollectableBrick* const cashRegister = CashRegister();
    if (!cashRegister) return;
    cashRegister->CollectCash(true);
    // With the cash taken, the marker above the building is reset too.
    ParkEntitiesIconMarkerManager::UpdateAndShowParkEntityIconMarker(*currentParkEntity, ParkEntityMarker::None);
}

// ---- Coasters

void InfoPanelCollectableEntities::UI_CoasterCustomizeButton() {
    if (!currentParkEntity) return;
    // The coaster is handed to the new view before the panel that refers to it is removed.
    ViewManager::Instance().AddView(View::CoasterCustomizeView, engine::Shared(currentParkEntity.Get()));
    ViewManager::Instance().RemoveView(View::InfoPanel);
}

// Gives the first obstacle that applies: the feature is locked, the coaster is not connected, or
// it has no main train. The unlock level is filled into the first text only. Needs a current
// entity.
std::string InfoPanelCollectableEntities::GetReasonForNoRide() const {
    const std::array<engine::FormatValue, 1> level{engine::FormatValue(RequirementPerFeatureManager::GetCoasterCameraLevelUnlock())};
    const Localization& texts = *Localization::Instance();
    if (!RequirementPerFeatureManager::IsCoasterCameraFeatureUnlocked())
        return texts.TryGetFormattedLocalizedString("view__park_entity_info__camera_locked", level);
    if (!currentParkEntity->ConnectedToEntrance()) return Localized("view__park_entity_info__not_connected");
    const auto* const coaster = currentParkEntity->GetBrick<CoasterBrick>();
    return coaster && coaster->GetMainTrain() ? "" : Localized("view__park_entity_info__unfinished_coaster");
}
void InfoPanelCollectableEntities::UI_CoasterCameraButton() {
    if (!currentParkEntity) return;
    // The reason is worked out again at the press, since the state may have changed after
    // SetParkEntity darkened the button.
    if (const std::string reason = GetReasonForNoRide(); !reason.empty())
        return GameWarningMessageView::ShowGameWarningMessage(reason, GameWarningMessageType::Normal);
    ModalPanelsManager::Instance()->RequestImmediateDisplay(
        {.viewID = View::CoasterCameraView, .viewParameters = engine::Shared(currentParkEntity.Get())});
}

}  // namespace Kelvane::Orvo
