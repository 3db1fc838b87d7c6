/*
 * Checks in a running park what bricks do for their building, its neighbours and the player:
 * boosts, tills, hearts, markers, repairs and what is saved. A test usually opens the park, paints
 * the streets, places buildings by card name and lets time go by before it looks. Host().Sleep
 * moves the clock on in one go, and the Pass or Frames after it lets the bricks catch up with that
 * time. The tiles matter, since they decide who is in reach of whom and who has a way to the
 * street. The wallet is compared with an earlier reading, never with a fixed sum.
 */
#include <set>

#include "game/Cardulum/Cards/BaseCoasterData.h"
#include "game/Cardulum/Cards/BaseParkEntityData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/StatEnums.h"
#include "game/HUD/Markers/ParkEntitiesIconMarkerManager.h"
#include "game/HUD/Markers/ParkEntityIconMarker.h"
#include "game/Park/Bricks/BasicBrick.h"
#include "game/Park/Bricks/BreakableBrick.h"
#include "game/Park/Bricks/BrickKinds.h"
#include "game/Park/Bricks/CollectableBrick.h"
#include "game/Park/Bricks/DecoratedBrick.h"
#include "game/Park/Bricks/DisplayBrickData.h"
#include "game/Park/Bricks/JukeboxBrick.h"
#include "game/Park/Bricks/ParkEntityConstruction.h"
#include "game/Park/Bricks/TimerBrick.h"
#include "game/Park/Entities/FireworkEmitters.h"
#include "game/Park/Entities/ParkEntityComponent.h"
#include "game/Park/Entities/ParkEntitySaveData.h"
#include "game/Park/ParkDatabase.h"
#include "game/Park/ParkManager.h"
#include "game/Park/World/World.h"
#include "game/ParkEditor/EntityPlacement.h"
#include "game/ParkEditor/ParkEditor.h"
#include "game/Player/Wallet.h"
#include "game/Simulation/MarketingCampaignsManager.h"
#include "tests/game/AI/BusyParkTest.h"

namespace Kelvane::Orvo {
namespace {

class HelpersTest : public BusyParkTest {};

// All that a row shows, with those that it is made of.
void Collect(const BrickData& brick, std::set<BrickType>& found) {
    // Data without a known kind adds nothing, and the set swallows kinds that were found before.
    if (const BrickKinds::Kind* const kind = BrickKinds::Find(brick)) found.insert(kind->type);
    // The recursion ends because a composite leaves out parts that lead back to itself when it is
    // initialized.
    if (const auto* const composite = dynamic_cast<const CompositeDisplayBrickData*>(&brick))
        for (const auto& part : composite->displayBricks) Collect(*part, found);
    if (const auto* const toggling = dynamic_cast<const DisplayTogglingBrickData*>(&brick))
        for (const auto& part : toggling->displayBricks) Collect(*part.displayBrick, found);
}

// What no card uses is never seen by anybody.
TEST_F(HelpersTest, EachKindOfBrickHasACardThatPlayersCanOwn) {
    OpenPark();
    std::set<BrickType> found;
    const CardCatalogue& catalogue = CardDatabase::Catalogue();
    std::vector<std::shared_ptr<BaseCardData>> cards(catalogue.byoCoasterDatabase.begin(), catalogue.byoCoasterDatabase.end());
    for (const auto& card : catalogue.placeableDatabase)
        if (card->weight > 0 || card->availableOnStart) cards.push_back(card);  // packs bring it, or it is there from the start
    for (const auto& card : cards) {
        // The entity is created but not placed. It tells the kinds that the card's building is
        // made of, while the loop over card->bricks adds the displays that exist as data.
        const auto entity = ParkEntity::Create(card, *World::Instance());
        for (const auto& [type, bricks] : entity->parkEntityConstruction->GetBricksByType()) found.insert(type);
        for (const auto& brick : card->bricks) Collect(*brick, found);
    }
    // kind.brick points to type information, so all kinds that are registered with the plain Brick
    // class compare equal to typeid(Brick).
    for (const BrickKinds::Kind& kind : BrickKinds::All())
        EXPECT_TRUE(found.contains(kind.type) || kind.type == JukeboxBrick::TYPE || *kind.brick == typeid(Brick))
            << kind.brick->name();  // jukeboxes come from corporations, and what has no class of its own does nothing
}

TEST_F(HelpersTest, BuildingsDoWhatTheirCardsPromiseForTheirNeighbours) {
    OpenPark();
    PaintPaths(Streets());
    // The second ride is of the same kind but out of reach. It must keep its nausea, which shows
    // that the change is the neighbour's doing and not the card's.
    const auto ride = Place("Flat_DizzyOctopus", {33, 9}), far = Place("Flat_DizzyOctopus", {21, 16});
    const auto shop = Place("Shop_SillyHats", {36, 9});
    // Read before the helpers are placed, as the expected change is relative to it.
    const int32_t nausea = ride->GetStatValue(StatEnum::Nausea);
    Place("Flat_HammockHarbour", {38, 9});
    Place("Shop_MapMaker", {33, 7});
    Place("Prop_GiftTree", {33, 12});
    Place("Prop_HeroStatue", {36, 11});
    // Read between the statue and the dragon. The statue's own points are already in it, so the 10
    // that come on top are the dragon's.
    const int32_t decoration = ride->GetBrick<DecoratedBrick>()->Decoration();
    Place("Utilities_Entertainer_Dragon", {30, 9});
    Pass(1);

    EXPECT_EQ(ride->GetStatValue(StatEnum::Nausea), nausea - 6);
    EXPECT_EQ(far->GetStatValue(StatEnum::Nausea), nausea);
    EXPECT_FLOAT_EQ(ride->GetBrick<CollectableBrick>()->ThemeRevenueBoost(), 0.08f);
    EXPECT_EQ(shop->GetBrick<CollectableBrick>()->ThemeRevenueBoost(), 0) << "the map shows rides only";
    EXPECT_FLOAT_EQ(ride->GetBrick<DecoratedBrick>()->GiftTreeBonusValue(), 0.06f);
    EXPECT_EQ(ride->GetBrick<DecoratedBrick>()->Decoration(), decoration + 10) << "the dragon doubles the statue";
}

TEST_F(HelpersTest, ATillFillsAsFastAsTheRideIsSaidToEarn) {
    OpenPark();
    PaintPaths(Streets());
    const auto ride = Place("Flat_DizzyOctopus", {33, 9});
    for (const auto& [card, place] :
         {std::pair{"Shop_MapMaker", Point{33, 7}}, {"Prop_GiftTree", {33, 12}}, {"Resto_PizzaVolcano", {22, 9}}})
        Place(card, place);
    MarketingCampaignsManager::Instance()->StartMarketingCampaign(MarketingCampaignState::Premium);
    Pass(130);
    CollectableBrick& till = *ride->GetBrick<CollectableBrick>();
    // Emptied first, so that the till has room for what comes in during the sleep.
    till.CollectCash(false);
    const double said = till.GetHourlyRevenue(), before = till.Cash();
    // With hardly any revenue the tolerance below would prove nothing.
    ASSERT_GT(said, 100);
    // 360 seconds are a tenth of an hour. A ride said to earn 1000 an hour must take in 100, give
    // or take 1. One frame is enough to bring the till up to date and adds next to no time.
    Host().Sleep(360);
    Frames(1);
    EXPECT_NEAR(till.Cash() - before, said / 10, said / 1000);
}

TEST_F(HelpersTest, SwansMakeHeartsThatStayUntilTheyAreCollected) {
    OpenPark();
    const auto swans = Place("Prop_KissingSwans", {33, 12});
    TimerBrick& timer = *swans->GetBrick<TimerBrick>();
    Pass(1);
    EXPECT_FALSE(timer.CanBeCollected());
    // Four hours, after which the batch is ready.
    Host().Sleep(240 * 60);
    Pass(1);
    ASSERT_TRUE(timer.CanBeCollected());
    const uint64_t hearts = Wallet::Instance()->GetCurrencyOfType(CurrencyTypeEnum::Heart);
    // Given twice on purpose: the first call pays 2 hearts and the second finds nothing, so the
    // sum is 2 and not 4.
    swans->parkEntityConstruction->Give(Taking::BySign);
    swans->parkEntityConstruction->Give(Taking::BySign);
    EXPECT_EQ(Wallet::Instance()->GetCurrencyOfType(CurrencyTypeEnum::Heart), hearts + 2);
}

TEST_F(HelpersTest, HeartsCallThePlayerAgainOnceTheWayIsBack) {
    OpenPark();
    PaintPaths(Streets());
    // Two tiles that join the guard to the streets. Changing {31, 3} alone is enough to cut him
    // off.
    PaintPaths({{31, 3}, {30, 3}});
    const auto guard = Place("Utilities_SecurityGuard", {28, 3});
    const auto icon = [&] { return ParkEntitiesIconMarkerManager::Instance()->GetIconMarker(*guard)->CurrentMarker(); };
    const auto lay = [&](TileTextureType type) {
        PaintPaths({{31, 3}}, type);
        // The guard is told to look for his way again after the tile has changed, before his
        // marker is read.
        guard->CheckConnectionToPath();
        Pass(1);
    };
    Pass(1);
    Host().Sleep(180 * 60);
    Pass(1);
    EXPECT_EQ(icon(), ParkEntityMarker::Hearts);
    lay(TileTextureType::Grass);
    // The missing way takes precedence over hearts that are ready. They aren't lost, as the last
    // check shows: they come back without another three hours of waiting.
    EXPECT_EQ(icon(), ParkEntityMarker::Disconnected);
    lay(TileTextureType::Path);
    EXPECT_EQ(icon(), ParkEntityMarker::Hearts);
}

TEST_F(HelpersTest, ACollectorCallsForItsNeighboursUntilTheyAreEmpty) {
    OpenPark();
    PaintPaths(Streets());
    const auto ride = Place("Flat_BumperCars", {33, 9}), collector = Place("Utilities_Collector", {30, 9});
    const auto marker = [](const std::shared_ptr<ParkEntity>& entity) -> ParkEntityIconMarker& {
        return *ParkEntitiesIconMarkerManager::Instance()->GetIconMarker(*entity);
    };
    const auto till = ride->GetBrick<CollectableBrick>();
    Pass(5);
    // Filled by hand, so that the test needn't wait for guests.
    till->FillCash();
    Pass(4);
    // The ride stays silent although its till is full, because the collector beside it calls in
    // its place.
    EXPECT_EQ(marker(ride).CurrentMarker(), ParkEntityMarker::None);
    ASSERT_EQ(marker(collector).CurrentMarker(), ParkEntityMarker::CollectAll);
    // The wallet counts whole coins, so the fraction in the till is cut off before the comparison.
    const auto waiting = static_cast<uint64_t>(till->Cash());
    const uint64_t coins = Wallet::Instance()->GetSoftCurrency();
    EXPECT_GT(waiting, 0u);
    marker(collector).UI_IconMarkerButtonPressed();
    EXPECT_EQ(Wallet::Instance()->GetSoftCurrency(), coins + waiting);
    EXPECT_EQ(marker(collector).CurrentMarker(), ParkEntityMarker::None);
    // The ride has gone on earning, and the collector calls again once its delay is over. The 4 on
    // top leave time for the marker to change.
    Pass(ParkDatabase::CollectorBubbleDelay() + 4);
    EXPECT_EQ(marker(collector).CurrentMarker(), ParkEntityMarker::CollectAll);
}

TEST_F(HelpersTest, AGuardGoesOnWhileThePlayerIsAway) {
    OpenPark();
    PaintPaths(Streets());
    Place("Utilities_SecurityGuard", {33, 2});
    Pass(1);
    Host().Sleep(90 * 60);
    Pass(1);
    GoToHub();
    // 90 minutes in the park and 91 in the hub make 181, just over the guard's three hours.
    // Neither part would do alone, so the time before leaving has to be kept and the time away has
    // to count.
    Host().Sleep(91 * 60);
    Pass(1);
    OpenFromHub();
    EXPECT_TRUE(Park::Instance()->GetParkEntities().front()->GetBrick<TimerBrick>()->CanBeCollected());
}

// A batch of hearts that nobody has collected is the player's, too.
TEST_F(HelpersTest, WhatABrickKeepsOutlastsTheParkAndTheBox) {
    OpenPark();
    const auto rockets = Place("Prop_PartyRockets", {33, 12}), swans = Place("Prop_KissingSwans", {36, 12});
    rockets->card->EnsureCardOwnership(), swans->card->EnsureCardOwnership();
    const std::vector<engine::Color> colors{{1, 0, 0, 1}, {0, 1, 0, 1}, {0, 0, 1, 1}};
    rockets->GetComponent()->Fireworks()->SetCustomParticlesColors(colors);
    // The colours have to be saved before Reopen, as the entity that holds them is replaced by a
    // loaded one.
    rockets->GetComponent()->Fireworks()->SaveCustomProp();
    Reopen();
    // Looks the building up anew, since rockets and swans still point to the entities from before
    // Reopen.
    const auto find = [](const char* card) { return Park::Instance()->GetParkEntitiesById(card).front(); };
    EXPECT_EQ(find("Prop_PartyRockets")->GetComponent()->Fireworks()->CustomParticlesColors(), colors);

    Host().Sleep(240 * 60);
    Pass(1);
    const uint64_t hearts = Wallet::Instance()->GetHeartCurrency();
    EntityPlacement& placement = ParkEditor::Instance()->Placement();
    for (const char* const card : {"Prop_PartyRockets", "Prop_KissingSwans"}) ASSERT_TRUE(placement.OnParkEntityRemoved(*find(card)));
    // Storing the swans pays out their finished batch of 2 hearts; the rockets add none.
    EXPECT_EQ(Wallet::Instance()->GetHeartCurrency(), hearts + 2);
    const auto boxed = CardInventory::Instance()->PeekParkEntityDataFromBox("Prop_PartyRockets");
    // Builds an entity from the boxed data to see whether the colours went along. It stands in no
    // park, so the test disposes of it itself.
    const auto back = ParkManager::LoadDataFromSaveData(*boxed, CardDatabase::GetCardByIdentificationName("Prop_PartyRockets"), {});
    EXPECT_EQ(back->GetComponent()->Fireworks()->CustomParticlesColors(), colors);
    back->Dispose();
}

TEST_F(HelpersTest, ANewPriceDoesNotLetABrokenRideEarn) {
    OpenPark();
    PaintPaths(Streets());
    const auto ride = Place("Flat_BumperCars", {33, 9});
    CollectableBrick& cashRegister = *ride->GetBrick<CollectableBrick>();
    Pass(5);
    EXPECT_GT(ride->GetBrick<BasicBrick>()->GetSimulation().cashFlowPresimulation, 0);
    ride->GetBrick<BreakableBrick>()->BreakRide(true);
    Pass(5);
    EXPECT_EQ(ride->GetBrick<BasicBrick>()->GetSimulation().cashFlowPresimulation, 0) << "nobody comes";
    // Goes through 0 and up again, as either change could set the till going. An empty
    // LastCashCollectDateTime means that it isn't earning.
    cashRegister.SetCurrentPrice(0);
    cashRegister.SetCurrentPrice(5);
    EXPECT_FALSE(cashRegister.LastCashCollectDateTime());
    ride->GetBrick<BreakableBrick>()->Repair();
    // The repair, not the price, starts the earning again.
    EXPECT_TRUE(cashRegister.LastCashCollectDateTime());
}

TEST_F(HelpersTest, ARepairShopWithoutAWayHelpsOnlyInTheHand) {
    OpenPark();
    PaintPaths(Streets());
    const auto ride = Place("Flat_BumperCars", {33, 9}), shop = Place("Utilities_Maintenance", {38, 13});
    EntityPlacement& placement = ParkEditor::Instance()->Placement();
    // At {38, 13} the shop has no way to the street, so the ride gets nothing from it yet.
    EXPECT_FALSE(ride->HasStatModifier(StatEnum::Durability));
    placement.StartConstructionMode(*shop, {});
    shop->SetPositionInGrid({38, 12});
    EXPECT_TRUE(ride->HasStatModifier(StatEnum::Durability)) << "the player sees what it would do";
    placement.OnParkEntityEditionCanceled();
    // Cancelling puts the shop back without a way, and the preview of its help has to go with it.
    EXPECT_FALSE(ride->HasStatModifier(StatEnum::Durability));
}

// The ride bears fifteen hours, and half an hour more with the shop beside it.
TEST_F(HelpersTest, NoRideBreaksBecauseItsRepairShopGoes) {
    OpenPark();
    PaintPaths(Streets());
    const auto ride = Place("Flat_BumperCars", {33, 9}), shop = Place("Utilities_Maintenance", {30, 9});
    Pass(5);
    const auto storage = static_cast<uint64_t>(ride->GetStatValue(StatEnum::Storage));
    // A million an hour brings more than 16,000 in the minute that follows, so the till is full
    // from then on.
    ride->GetBrick<BasicBrick>()->SetSimulation({.cashFlowPresimulation = 1e6f});
    Host().Sleep(60);
    Pass(4);
    // 15 hours and 10 minutes lie between the 15 hours that the ride bears alone and the 15.5 with
    // the shop. It is whole for now, but would be overdue as soon as the shop's half hour is taken
    // away.
    Host().Sleep((15 * 60 + 10) * 60);
    Pass(4);
    ASSERT_FALSE(ride->GetBrick<BreakableBrick>()->IsBroken());
    ASSERT_EQ(ride->GetBrick<CollectableBrick>()->Cash(), storage);
    const uint64_t coins = Wallet::Instance()->GetSoftCurrency();
    ParkManager::Instance()->RemoveParkEntity(*shop);
    // Removing the shop pays out the ride's full till, and the ride must still be whole a few
    // seconds later.
    EXPECT_EQ(Wallet::Instance()->GetSoftCurrency(), coins + storage);
    Pass(4);
    EXPECT_FALSE(ride->GetBrick<BreakableBrick>()->IsBroken());
}

}  // namespace
}  // namespace Kelvane::Orvo
