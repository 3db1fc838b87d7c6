/*
 * Keeps a table of triggers, each with a lesson number and a test, and raises the triggers whose
 * lesson is open and whose test holds. Add fills the table during static initialization; a step of
 * the park's start-up creates the object later. Its constructor registers for events and looks
 * once, and HandleEvent starts further looks when something happened that may change an answer.
 * Look raises triggers and doesn't begin a lesson itself.
 */
#include "game/Tutorial/TutorialOccasions.h"

#include <algorithm>
#include <map>
#include <stdexcept>

#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Park/Park.h"
#include "game/Park/ParkStartUp.h"
#include "game/Park/World/ParkExpansion.h"
#include "game/Park/World/ParkExpansionManager.h"
#include "game/ParkEditor/ParkEditorTypes.h"
#include "game/Player/Wallet.h"
#include "game/Shop/Shop.h"
#include "game/Shop/ShopTables.h"
#include "game/Tutorial/TutorialManager.h"
#include "game/Tutorial/TutorialPark.h"
#include "game/Tutorial/TutorialTypes.h"

namespace Kelvane::Orvo {
namespace {

// What counts is the side effect of the initializer, which hands the creation of the manager to
// the park's start-up.
const bool made = ParkStartUp::Add(ParkStage::Entered, 92, Parks::All, [](ParkManager&) { TutorialOccasions::Create(); });

struct Occasion {
    int32_t sequence;
    // A plain function pointer, so a test can't capture anything and has to ask the managers
    // afresh at each call.
    TutorialOccasions::Test isGiven;
};
// Filled before main, by lines in many sources.
std::map<std::string, Occasion>& Occasions() {
    // Built at first use, so Add works whichever source is initialized first. It isn't deleted, so
    // no order of destruction at exit matters either.
    static auto* occasions = new std::map<std::string, Occasion>;
    return *occasions;
}

}  // namespace

bool TutorialOccasions::Add(const char* trigger, int32_t sequence, Test isGiven) {
    // The trigger has to be unique, the lesson doesn't: ReceiveCoaster and LevelUpForCoaster both
    // lead to 8001.
    if (!Occasions().emplace(trigger, Occasion{sequence, isGiven}).second)
        throw std::logic_error(std::string("TutorialOccasions: ") + trigger + " is there already.");
    return true;
}

TutorialOccasions::TutorialOccasions() {
    EventSystem::Register<UIEvent, WalletEvents, ParkEditorEvent, TutorialEvent>(this);
    looking = engine::StartTask(Look());  // what came while the game was closed, or before the level that a lesson wants
}

void TutorialOccasions::HandleEvent(const Event& gameEvent, const engine::Data& data) {
    // Triggers raised by Look are events of this same kind and come back here. Just
    // FinishPlayerLevelUp counts as a moment, so the others don't cause another look.
    const auto* const trigger = gameEvent.Need<TutorialEvent::Tutorial, std::string>(data);
    const bool isMoment = gameEvent == UIEvent::OpenPackEnded || gameEvent == UIEvent::OpenTradingFairPackEnded ||
                          gameEvent == UIEvent::CardUpgradeEnded || gameEvent == WalletEvents::HardCurrencyChanged ||
                          gameEvent == ParkEditorEvent::EntityAdded || (trigger && *trigger == "FinishPlayerLevelUp");
    if (isMoment && !looking.IsRunning()) looking = engine::StartTask(Look());
}

engine::Task<> TutorialOccasions::Look() {
    co_await engine::NextFrame();
    // Asked after the wait, because the park may have been left in the meantime. The tests depend
    // on it: HasColors, for one, uses Park::Instance() without a check of its own.
    if (!SystemManager::IsPlayingMainPark() || !Park::IsCurrentlyInPark()) co_return;
    // Goes through the triggers by name, not in the order of the Add calls, and may raise several
    // in one look. The test comes second, so it isn't run for a completed lesson.
    for (const auto& [trigger, occasion] : Occasions())
        if (!TutorialManager::IsSequenceCompleted(occasion.sequence) && occasion.isGiven())
            EventSystem::Dispatch<TutorialEvent::Tutorial>(trigger);
}

// ---- Those that belong to no other source

static bool HasColors() {
    // Both are needed: a color card in the inventory and an entity in the park from the
    // collectable ones.
    return CardInventory::Instance()->GetNumberOfColorCardsOwned() > 0 && !Park::Instance()->GetAllCollectableEntities().empty();
}
static bool CanUpgradeMerryGoRound() {
    const auto card = CardInventory::Instance()->GetOwnedCardById("Flat_MerryGoRound");
    // The order matters: card may be null and has to be checked before its upgrade and its cost
    // are asked for.
    return card && TutorialPark::HasPlaced("Flat_MerryGoRound") && card->IsUpgradable() &&
           Wallet::Instance()->HasEnough(CurrencyTypeEnum::Coin, card->entityData->GetCostToMerge());
}
static bool CanBuyLand() {
    return std::ranges::any_of(ParkExpansionManager::Instance()->GetParkExpansions(),
                               [](const auto& land) { return land && land->IsPurchasable(); });
}
static bool CanBuyPackForTickets() {
    // One affordable pack is enough. Packs with a price in another currency are passed over before
    // their price is compared.
    return std::ranges::any_of(Shop::Instance()->GetShopPacks(), [](const auto& pack) {
        return pack->priceType == CurrencyTypeEnum::Ticket &&
               Wallet::Instance()->HasEnough(CurrencyTypeEnum::Ticket, static_cast<uint64_t>(pack->price));
    });
}

// The array exists for its initializers: each Add runs while it is built, and the stored values
// are all true. Look has already made sure that the lesson is open, so a test states just what
// else is needed. LevelUpForCoaster, for example, holds as long as step 5 of lesson 8001 isn't
// finished.
static const bool occasions[] = {
    TutorialOccasions::Add("ReceiveMerryGoRound", 1003, [] { return TutorialPark::Owns("Flat_MerryGoRound"); }),
    TutorialOccasions::Add("ReceiveTeddyBear", 1009, [] { return TutorialPark::Owns("Shop_GiantTeddyBearStand"); }),
    TutorialOccasions::Add("ReceiveInfoBooth", 4, [] { return TutorialPark::Owns("Utilities_Information"); }),
    TutorialOccasions::Add("ReceiveMechaBooth", 5, [] { return TutorialPark::Owns("Utilities_Maintenance"); }),
    TutorialOccasions::Add("ReceiveJanitorBooth", 24, [] { return TutorialPark::Owns("Utilities_Janitor"); }),
    TutorialOccasions::Add("ReceivePhotoBooth", 26001, [] { return TutorialPark::Owns("Utilities_PhotoBooth"); }),
    TutorialOccasions::Add("ReceiveCollector", 30, [] { return TutorialPark::Owns("Utilities_Collector"); }),
    TutorialOccasions::Add("ReceiveEntertainerBooth", 25, [] { return CardInventory::Instance()->IsOwningEntertainerItem(); }),
    TutorialOccasions::Add("ReceiveCoaster", 8001, [] { return CardInventory::Instance()->IsOwnedCardsOfPack("Pack_Tutorial_07"); }),
    TutorialOccasions::Add("LevelUpForCoaster", 8001, [] { return !TutorialManager::IsStepFinished(8001, 5); }),
    TutorialOccasions::Add("ReceiveColor", 28, HasColors),
    TutorialOccasions::Add("CanUpgradeMerryGoRound", 11, CanUpgradeMerryGoRound),
    TutorialOccasions::Add("LevelUpForParkExpansion", 7, CanBuyLand),
    TutorialOccasions::Add("OnEnoughTicketForPack", 9, CanBuyPackForTickets),
    TutorialOccasions::Add("OpenLargeInfoPanel", 14, [] { return TutorialPark::FindMispricedRide() != nullptr; }),
};

}  // namespace Kelvane::Orvo
