/*
 * Moves what a register holds into the wallet and sets off what follows from it. Collect empties
 * the register through the caller's function, asks for a save, pays, starts the effects and the
 * count in the HUD, and at last reports coins to missions and scenarios. ShowSparks plays the
 * effect at the building or, if none is given, at the gate.
 */
#include "game/Park/ParkEarnings.h"

#include "engine/scene/SceneObject.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Core/Events/EventSystem.h"
#include "game/HUD/MainHUDView.h"
#include "game/HUD/UIFeedbackView.h"
#include "game/Missions/MissionTypes.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Entities/ParkEntityComponent.h"
#include "game/Park/Park.h"
#include "game/Park/ParkEntrance.h"
#include "game/Player/Wallet.h"
#include "game/Scenario/ScenarioManager.h"

namespace Kelvane::Orvo {

// Without a building this needs an open park, whose gate it takes. A building without a component
// still plays its effect, but no number flies.
static void ShowSparks(const ParkEarnings::Register& from, uint64_t amount) {
    const engine::Component* place = nullptr;
    if (from.building) {
        from.building->PlayCollectVFX(from.currency);
        place = from.building->GetComponent();
    } else {
        ParkEntrance& gate = Park::Instance()->GetParkEntrance();
        gate.PlayCollectVFX();
        place = &gate;
    }
    const bool isCash = from.currency == Wallet::GetParkCurrency();  // hearts and the like fly without a number
    if (place && isCash) UIFeedbackView::AddCoinsCollectedUIElement(place->Host().Position(), amount, true);
}

uint64_t ParkEarnings::Collect(Register from, const std::function<uint64_t()>& empty) {
    const uint64_t amount = empty();  // first: what the payment raises may ask the register again
    if (amount == 0) return 0;
    Park::Instance()->RequestSave();
    // Must be settled before the comparisons with the park's currency below, which None would
    // fail.
    if (from.currency == CurrencyTypeEnum::None) from.currency = Wallet::GetParkCurrency();
    Wallet& wallet = *Wallet::Instance();
    // Read before the payment, so that the HUD can count up from it: 500 with 120 collected runs
    // from 500 to 620.
    const uint64_t before = wallet.GetCurrencyOfType(from.currency);
    // The HUD counts as soon as it hears of it, but a building's cash only once the sparks have reached the counter.
    const bool waitsForSparks = from.building && from.currency == Wallet::GetParkCurrency();
    wallet.AddCurrencyOfType(from.currency, amount, {.firesCurrencyChangedEvent = !from.isCountedLater && !waitsForSparks});
    if (from.sparks) ShowSparks(from, amount);
    if (MainHUDView* const hud = MainHUDView::Instance(); hud && !from.isCountedLater && waitsForSparks)
        hud->StartRefreshLerpCurrencyOfType(from.currency, before, before + amount, CountWait::ShortWait);
    // Other currencies end here; missions and scenario goals hear of coins alone.
    if (from.currency != CurrencyTypeEnum::Coin) return amount;
    if (from.building)
        from.building->card->DispatchMissionEvent(ObjectiveEnum::CollectBuilding, 1);
    else
        EventSystem::Dispatch<ObjectiveEnum::CollectBuilding>();
    ScenarioManager::SetGatherCoinsAmountGoal(amount);
    return amount;
}

}  // namespace Kelvane::Orvo
