// Whatever the player pays for: the game may end in the very frame of it, and they have paid and got it, once.
#include <functional>
#include <map>

#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Cardulum/Experts/ExpertsManager.h"
#include "game/Cardulum/Experts/ParkExpert.h"
#include "game/DebugTools/ParkBuilder.h"
#include "game/Park/Bricks/CollectableBrick.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Landmarks/CasinoWheel.h"
#include "game/Park/Landmarks/Heliport.h"
#include "game/Park/Landmarks/LandmarksIconMarkerManager.h"
#include "game/Park/Landmarks/LandmarksManager.h"
#include "game/Park/Landmarks/Mall.h"
#include "game/Park/Landmarks/TradingFairTradePopupView.h"
#include "game/Park/Landmarks/TrainStationIconMarker.h"
#include "game/Park/World/ParkExpansion.h"
#include "game/Park/World/ParkExpansionManager.h"
#include "game/Park/World/World.h"
#include "game/Park/World/WorldBlock.h"
#include "game/ParkEditor/EntityPlacement.h"
#include "game/ParkEditor/ParkEditor.h"
#include "game/Player/Account.h"
#include "game/Player/Reward.h"
#include "game/Player/Wallet.h"
#include "game/SaveManager/AtomicFolder.h"
#include "game/SaveManager/SaveManager.h"
#include "game/Shop/Store/QuelmIAPManager.h"
#include "game/Simulation/MarketingCampaignsView.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "tests/game/ParkEditor/EditorTest.h"

namespace Kelvane::Orvo {
namespace {

using enum CurrencyTypeEnum;

// Compares the records on disk before and after a payment. Disk gives the state a new start would
// find, and Money what the wallet holds in memory.
class PaymentsTest : public EditorTest {
protected:
    static constexpr const char *WALLET = "Wallet.gd", *PARK = "Park.gd", *CARDS = "CardInventory.gd", *EXPERTS = "ParkExperts.gd",
                                *LANDMARKS = "Landmarks.gd", *LAND = "ParkExpansionStates.gd", *PURCHASES = "Purchases.gd";

    // Gives the player enough money, cards and level for the whole row of payments, so that none
    // of them fails for want of means.
    void OpenRichPark() {
        OpenPark();
        Account::Instance()->playerLevel = 20;
        Reward{.money = {{Coin, 200'000}, {Ticket, 500}, {Heart, 500}}}.Give(RewardOrigin::OwnScreen);
        for (const char* const card : {"Flat_Teacups", "Flat_SkySwings"})
            CardDatabase::GetCardByIdentificationName(card)->EnsureCardOwnershipAndLevel(200, 1);
        // The test hires one of these experts, and for that their card has to be owned.
        for (const Expert& expert : ExpertsManager::Instance()->Experts()) expert.ExpertCard->EnsureCardOwnershipAndLevel(10, 1);
    }
    // As the next start would find them, had the game ended now.
    std::map<std::string, std::string> Disk() {
        // Records waiting in the queue are written first. Without this the files could be older
        // than the payment, and the comparison would tell nothing.
        SaveManager::Instance()->WriteQueue();
        std::map<std::string, std::string> records;
        for (const char* const name : {WALLET, PARK, CARDS, EXPERTS, LANDMARKS, LAND, PURCHASES})
            records[name] = AtomicFolder(Host().Faults(), "SaveFolder").GetJsonFileAsString(name, true);
        return records;
    }
    static EntityPlacement& Hand() { return ParkEditor::Instance()->Placement(); }
    // Coins, tickets and hearts alone. A payment that moves just stamps would look like no change
    // here.
    static std::map<CurrencyTypeEnum, uint64_t> Money() {
        std::map<CurrencyTypeEnum, uint64_t> money;
        for (const CurrencyTypeEnum currency : {Coin, Ticket, Heart}) money[currency] = Wallet::Instance()->GetCurrencyOfType(currency);
        return money;
    }
};

TEST_F(PaymentsTest, AreWrittenWithWhatTheyWereFor) {
    OpenRichPark();
    // Paints a path from the entrance up to row 11. The entrance must lie below row 12, or the
    // list stays empty and has no last tile to build beside.
    std::vector<Point> way;
    for (Point tile = World::Instance()->EntranceBlock()->index; tile.y < 12; ++tile.y) way.push_back(tile);
    ParkBuilder::PaintPaths(way);
    // One tile beside the end of the path, so that visitors can reach the ride and it earns
    // something to collect.
    BuildAt("Flat_Teacups", way.back() + Point{1, 0});
    Pass(20);  // the simulation has found out what it earns
    // Time away lets cash gather in the ride, which the first payment collects.
    Host().Sleep(300);
    Pass(2);
    const auto teacups = EntityOf("Flat_Teacups");
    // The first piece of land still locked, or an empty reference if there is none. The payment
    // for land needs a real one.
    const auto land = [] {
        for (const auto& piece : ParkExpansionManager::Instance()->GetParkExpansions())
            if (piece->IsLocked()) return piece;
        return engine::Ref<ParkExpansion>();
    }();
    ExpertsManager& experts = *ExpertsManager::Instance();
    const ExpertIdEnum expert = experts.Experts().front().ExpertCard->expertId;
    // Looks anew at every call, because unlocking changes which place is the first locked one. At
    // least one has to be left, since the result of the search is used unchecked.
    const auto firstLocked = [&experts]() -> const ParkExpertSlot& {
        return *std::ranges::find(experts.Slots(), SlotState::Locked, &ParkExpertSlot::State);
    };
    // Taken before the loop. Once the place is unlocked, firstLocked would give another place with
    // its own price.
    const uint64_t priceOfPlace = firstLocked().DesignSlot.UnlockingCostAmount;

    // The records named here must all differ on disk after the payment. If the wallet is among
    // them it stands first, which the loop uses to tell whether money has to move.
    struct Payment {
        const char* name;
        std::vector<const char*> records;
        std::function<void()> pay;
    };
    // The order matters: the teacups are collected from before they are stored, and the ride that
    // is bought is the one sold next. Each payment starts from the park and the wallet that the
    // one before left behind.
    const Payment payments[]{
        {"collect", {WALLET, PARK}, [&] { teacups->GetBrick<CollectableBrick>()->CollectCash(true); }},
        {"store", {CARDS, PARK}, [&] { EXPECT_TRUE(Hand().OnParkEntityRemoved(*teacups)); }},
        {"buy", {WALLET, PARK}, [&] { EXPECT_TRUE(Hand().OnParkEntityEditionConfirmed()); }},
        {"sell", {WALLET, PARK}, [&] { EXPECT_TRUE(Hand().OnParkEntityRemoved(*EntityOf("Flat_SkySwings"), false, true)); }},
        {"upgrade",
         {WALLET, CARDS},
         [&] { EXPECT_TRUE(CardDatabase::GetCardByIdentificationName("Flat_Teacups")->ownedCard->TryUpgradeCard()); }},
        {"hire", {WALLET, EXPERTS}, [&] { EXPECT_TRUE(experts.TryToHire(expert)); }},
        {"a place for another expert", {WALLET, EXPERTS}, [&] { EXPECT_TRUE(experts.TryUnlockSlot(firstLocked())); }},
        {"spin",
         {WALLET, LANDMARKS},
         [] {
             CasinoWheel& wheel = LandmarksManager::Instance()->GetCasinoWheel();
             // The wheel has to be filled before a reward can be drawn from it.
             wheel.GenerateWheel();
             EXPECT_TRUE(wheel.GetRandomReward());
         }},
        {"order",
         {WALLET, LANDMARKS},
         [] {
             EXPECT_TRUE(
                 LandmarksManager::Instance()->GetHeliport().SendHelicopter(CardDatabase::GetCardByIdentificationName("Flat_Teacups")));
         }},
        {"land",
         {WALLET, LAND},
         [&] {
             // The price is taken and the land handed over within one call, so both records are
             // due at the same moment.
             EXPECT_TRUE(Wallet::Instance()->Buy({{Coin, land->CostToPurchase()}}, [&] { land->CallBuyEventHandler(Coin); }));
         }},
        {"buy a card",
         {WALLET, CARDS, LANDMARKS},
         [] {
             Mall& mall = LandmarksManager::Instance()->GetMall();
             // Refresh fills the offers, so that there is a first one to buy.
             mall.Refresh();
             EXPECT_TRUE(mall.Purchase(0));
         }},
        {"campaign",
         {WALLET, LANDMARKS},
         [&] {
             // This goes through the screen, as the player would, so the view needs a moment to
             // open before its button can be tapped.
             ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = View::MarketingCampaignsView});
             Pass(1);
             TapElement(View::MarketingCampaignsView, "pay");
         }},
        {"guest train",
         {WALLET, LANDMARKS},
         [] {
             auto* const station = LandmarksIconMarkerManager::Instance()->GetLandmarkIconMarker(LandmarkMarkerEnum::TrainStation);
             // The cast to a reference throws if the marker is of another type, so a wrong one
             // can't pass unnoticed.
             dynamic_cast<TrainStationIconMarker&>(*station).UI_OnSendTrainStation();
         }},
        {"trade cards",
         {WALLET, CARDS},
         [&] {
             ModalPanelsManager::Instance()->RequestImmediateDisplay(
                 {View::TradingFairTradePopupView, CardDatabase::GetCardByIdentificationName("Flat_Teacups")});
             Pass(1);
             TapElement(View::TradingFairTradePopupView, "tradeButton");
         }},
        {"money of the real world",
         {WALLET, PURCHASES},
         [&] {
             // The store answers some frames later. The purchase runs as a task while time passes,
             // and its end is seen by the tickets rising above this number.
             const uint64_t tickets = Money().at(Ticket);
             auto purchase = QuelmIAPManager::Instance()->PurchaseItem("Tickets_Roll");
             engine::StartTask(std::move(purchase));
             EXPECT_TRUE(PassUntil([&] { return Money().at(Ticket) > tickets; }, 5));
         }},
    };
    for (const Payment& payment : payments) {
        SCOPED_TRACE(payment.name);
        // The ride is taken in hand before the records are read, so that this preparation does not
        // count as a change made by the payment. The names are compared as strings, since two
        // plain pointers would be compared by address.
        if (payment.name == std::string("buy")) Build("Flat_SkySwings");
        const auto before = Disk();
        const auto money = Money();
        payment.pay();
        // No time is passed between the payment and this reading, so both sides must already be
        // written or queued when pay returns.
        const auto after = Disk();
        for (const char* const record : payment.records) EXPECT_NE(before.at(record), after.at(record)) << record;
        // Works both ways: storing a ride names no wallet and must leave the money alone, while
        // the others must change it.
        EXPECT_EQ(payment.records.front() == std::string(WALLET), Money() != money);
        // Holds at once for the other payments. For the place of an expert the tickets must have
        // fallen by just the price noted before the loop.
        EXPECT_TRUE(payment.name != std::string("a place for another expert") || money.at(Ticket) - Money().at(Ticket) == priceOfPlace);
        Pass(5);
    }
    EXPECT_FALSE(experts.TryToHire(expert)) << "at work already";

    const auto money = Money();
    // The balances must be the same after a new start, so nothing is charged or paid a second time
    // on loading.
    Reopen();
    EXPECT_EQ(Money(), money);
    // The teacups that were stored wait in the box, and the other ride was sold, so neither stands
    // in the park.
    EXPECT_EQ(CardInventory::Instance()->GetParkEntityAmountAvailableFromBox("Flat_Teacups"), 1);
    EXPECT_FALSE(EntityOf("Flat_Teacups") || EntityOf("Flat_SkySwings"));
}

// An answer that never comes, and one that says no, cost nothing; so does a game that ends while it waits.
TEST_F(PaymentsTest, WaitForTheAnswerOfWhoeverGrantsIt) {
    OpenRichPark();
    Wallet& wallet = *Wallet::Instance();
    const uint64_t tickets = wallet.GetHardCurrency();
    // The tickets leave the balance at once and belong to the deposit. What becomes of them
    // depends on whether Pay is called before it is destroyed.
    auto deposit = wallet.SetAside({{Ticket, 30}});
    ASSERT_TRUE(deposit);
    EXPECT_EQ(wallet.GetHardCurrency(), tickets - 30) << "it can't be spent twice";
    const auto waiting = Disk().at(WALLET);
    // Dropped without Pay, so the tickets come back: from 500 down to 470 and up to 500 again.
    deposit.reset();
    EXPECT_EQ(wallet.GetHardCurrency(), tickets);
    // The record is the same during the wait and after it, so the tickets were never missing on
    // disk. A game that ended meanwhile would start with all of them.
    EXPECT_EQ(Disk().at(WALLET), waiting);

    deposit = wallet.SetAside({{Ticket, 30}});
    // Once paid, the end of the deposit gives nothing back.
    deposit->Pay();
    deposit.reset();
    EXPECT_EQ(wallet.GetHardCurrency(), tickets - 30);
    // There are tickets enough but one coin too few. The whole price is refused, the tickets stay,
    // and the callback must not run.
    EXPECT_FALSE(wallet.Buy({{Ticket, 10}, {Coin, wallet.GetSoftCurrency() + 1}}, [] { ADD_FAILURE() << "one of them is short"; }));
    // The price can be met, but the callback answers false, so the purchase is undone and the ten
    // tickets remain.
    EXPECT_FALSE(wallet.Buy({{Ticket, 10}}, [] { return false; })) << "it could not be had";
    EXPECT_EQ(wallet.GetHardCurrency(), tickets - 30);
}

// Whoever gives it: all parts come at once, and each once.
TEST_F(PaymentsTest, ARewardIsThePlayersWithinTheCall) {
    OpenRichPark();
    const uint64_t coins = Wallet::Instance()->GetSoftCurrency(), stamps = Wallet::Instance()->GetStampsCurrency(CardRarityEnum::Rare);
    const auto& teacups = *CardDatabase::GetCardByIdentificationName("Flat_Teacups");
    // A copy of the number, as the card's own amount grows with the reward.
    const int32_t copies = teacups.ownedCard->amount;
    Reward reward{
        .money = {{Coin, 100}, {StampRare, 2}}, .level = 22, .cards = {{.name = "Flat_Teacups", .copies = 3}}, .skins = {"Skin_Far"}};
    reward.AddCardPacks("CardPack_03", 2);
    EXPECT_GT(reward.CountDrawnCards(), 0);
    // Added to itself, the sums double: 200 coins, 4 stamps and 6 copies. The level stays 22, and
    // the skin must be handed over once.
    reward += reward;
    ASSERT_TRUE(reward.CanBeGiven());
    reward.Give(RewardOrigin::Gift);
    // Lower bounds, since the drawn cards and the levels gained on the way may add to these
    // numbers.
    EXPECT_GE(Wallet::Instance()->GetSoftCurrency(), coins + 200);
    EXPECT_GE(Wallet::Instance()->GetStampsCurrency(CardRarityEnum::Rare), stamps + 4);
    EXPECT_GE(teacups.ownedCard->amount, copies + 6);
    EXPECT_EQ(Account::GetPlayerLevel(), 22);
    EXPECT_EQ(Account::Instance()->GetRecord().scenarioCardsToGive, std::vector<std::string>{"Skin_Far"});
}

}  // namespace
}  // namespace Kelvane::Orvo
