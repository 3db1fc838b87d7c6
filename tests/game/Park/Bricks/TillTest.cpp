/*
 * Checks that the cash in tills follows from elapsed time, the hourly flow and the storage,
 * whatever happens in between: leaving the park, campaigns, new prices, better cards, removal or a
 * clock that was put back. Tests on the busy park begin with a settled simulation and empty tills,
 * move the clock and then read the tills or the wallet. What comes in is compared with a reading
 * taken another way, or with rate times time. The last test drives a Till on its own, without a
 * building.
 */
#include "game/Park/Bricks/Till.h"

#include "engine/core/Text.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Cardulum/Cards/StatEnums.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Time/TimeManager.h"
#include "game/L10N/Localization.h"
#include "game/Missions/ObjectiveTargets.h"
#include "game/Park/Bricks/BasicBrick.h"
#include "game/Park/Bricks/CollectableBrick.h"
#include "game/Park/ParkEntrance.h"
#include "game/ParkEditor/EntityPlacement.h"
#include "game/ParkEditor/ParkEditor.h"
#include "game/Player/Wallet.h"
#include "game/Scenario/Scenario.h"
#include "game/Scenario/ScenarioCriteria.h"
#include "game/Simulation/MarketingCampaignsManager.h"
#include "services/Notifications/LocalNotifications.h"
#include "tests/game/AI/BusyParkTest.h"

namespace Kelvane::Orvo {
namespace {

class TillTest : public BusyParkTest {
protected:
    static constexpr double HOUR = 3600;

    void OpenBusyPark() {
        OpenPark();
        BuildPark();
        Pass(10);  // the simulation has settled
        // Last, so that what came in while the simulation settled doesn't count.
        CollectAll();
    }
    static CollectableBrick& TillOf(const ParkEntity& entity) { return *entity.GetBrick<CollectableBrick>(); }
    static void CollectAll() {
        for (const auto& entity : Park::Instance()->GetAllCollectableEntities()) TillOf(*entity).CollectCash(false);
        // The gate isn't among the collectable entities and has to be emptied on its own.
        Park::Instance()->GetParkEntrance().CollectCash(false);
    }
    // In all buildings, and at the gate.
    static std::pair<double, double> Waiting() {
        double sum = 0;
        for (const auto& entity : Park::Instance()->GetAllCollectableEntities()) sum += TillOf(*entity).Cash();
        return {sum, Park::Instance()->GetParkEntrance().Cash()};
    }
    // The park's opening takes a few seconds, and the guests need some more.
    static void ExpectAbout(std::pair<double, double> waiting, std::pair<double, double> expected) {
        // Two per cent and 5 coins: for 1000 expected, 975 to 1025 will do. The fixed part keeps
        // small sums from failing over a few seconds.
        EXPECT_NEAR(waiting.first, expected.first, 0.02 * expected.first + 5);
        EXPECT_NEAR(waiting.second, expected.second, 0.02 * expected.second + 5);
    }
    void Sleep(double seconds) {
        Host().Sleep(seconds);
        // Lets the park work off the jump. These 4 seconds count as well, so Sleep(60) takes 64.
        Pass(4);
    }
};

TEST_F(TillTest, HoldsTheSameAfterThePlayerWasAwayForAMoment) {
    OpenBusyPark();
    Sleep(HOUR / 2);
    const auto before = Waiting();
    // Empty tills would pass the comparisons below without showing anything.
    EXPECT_GT(before.first, 100);
    EXPECT_GT(before.second, 10);
    // A campaign that begins now changes nothing in what has come in.
    MarketingCampaignsManager::Instance()->StartMarketingCampaign(MarketingCampaignState::Premium);
    GoToHub();
    OpenFromHub();
    ExpectAbout(Waiting(), before);
    Reopen();
    ExpectAbout(Waiting(), before);
}

// A campaign brings guests and coins for half an hour, and its guests go with it.
TEST_F(TillTest, AnHourAwayBringsWhatThePlayerWouldHaveSeen) {
    OpenBusyPark();
    for (const bool hasCampaign : {false, true}) {
        SCOPED_TRACE(hasCampaign ? "with a campaign" : "without one");
        // Both halves must start alike, with the same campaign and empty tills, or their sums
        // couldn't be compared.
        const auto begin = [&] {
            if (hasCampaign) MarketingCampaignsManager::Instance()->StartMarketingCampaign(MarketingCampaignState::Free);
            Pass(10);
            CollectAll();
        };
        begin();
        for (int minutes = 0; minutes < 60; minutes += 5) {
            // 296 seconds and the 4 in Sleep make five minutes, and twelve rounds make the hour
            // that the second half spends in the hub at one go.
            Sleep(5 * 60 - 4);
            MarketingCampaignsManager::Instance()->GetNextMarketingCampaignTime();  // its button asks, and ends it
        }
        const auto seen = Waiting();
        begin();
        GoToHub();
        Sleep(HOUR);
        OpenFromHub();
        ExpectAbout(Waiting(), seen);
        // Ends the campaign of the second half, which nobody has asked about while the player was
        // away.
        MarketingCampaignsManager::Instance()->GetNextMarketingCampaignTime();
    }
}

// However a building leaves its place, all that came in goes to the player, as does what the time in the edit mode has brought.
TEST_F(TillTest, NothingIsLostOnceABuildingGoes) {
    OpenBusyPark();
    const ParkEntityList rides = Park::Instance()->GetAllFlatRides();
    for (const auto& ride : rides) ride->card->EnsureCardOwnership();
    // Enters the edit mode first, so that the half hour below is earned there.
    EventSystem::Dispatch<GameStateEvent::ParkEditorModeState>();
    Pass(1);
    Sleep(HOUR / 2);
    EntityPlacement& placement = ParkEditor::Instance()->Placement();
    const struct {
        const char* name;
        std::function<void(ParkEntity&)> leave;
    } cases[]{
        {"picked up", [&](ParkEntity& ride) { placement.StartConstructionMode(ride, {}); }},
        {"stored", [&](ParkEntity& ride) { placement.OnParkEntityRemoved(ride); }},
        {"sold", [&](ParkEntity& ride) { placement.OnParkEntityRemoved(ride, false, true); }},
        {"stored from the hand",
         [&](ParkEntity& ride) {
             placement.StartConstructionMode(ride, {});
             Host().Sleep(HOUR / 4);
             Pass(1);
             placement.OnParkEntityRemoved(ride);
         }},
        {"cut off",
         [&](ParkEntity& ride) {
             PaintPaths(Streets(), TileTextureType::Grass);
             ride.CheckConnectionToPath();
         }},
    };
    // Case i is tried on ride i, so the park needs a flat ride for each case. The numbers 2, 3 and
    // 4 below mean the places in the list above and have to change with its order.
    for (size_t i = 0; i < std::size(cases); ++i) {
        SCOPED_TRACE(cases[i].name);
        ParkEntity& ride = *rides[i];
        const double waiting = i == 4 ? Waiting().first : TillOf(ride).Cash();  // the street's end cuts them all off
        const double perHour = ride.GetBrick<BasicBrick>()->GetSimulation().cashFlowPresimulation;
        // For 400 an hour, the quarter of an hour in the hand brings 100. Only a sale adds a
        // refund.
        const double inHand = i == 3 ? perHour / 4 : 0, refund = i == 2 ? static_cast<double>(ride.GetRefundAmount()) : 0;
        ASSERT_GT(waiting, 50);
        const uint64_t before = Wallet::Instance()->GetSoftCurrency();
        cases[i].leave(ride);
        const double room = ride.GetStatValue(StatEnum::Storage);
        // The earnings in the hand are limited by the storage, what was waiting is not. With 200
        // waiting and 100 from the hand, a room of 1000 gives 300 and a room of 60 gives 260. The
        // 3 coins allow for rounding and the seconds in between.
        EXPECT_NEAR(static_cast<double>(Wallet::Instance()->GetSoftCurrency() - before),
                    std::min(waiting + inHand, waiting + room) + refund, 3);
        // The first ride is still in the hand and has to be put back before the next case uses the
        // same placement.
        if (i == 0) placement.OnParkEntityEditionCanceled(false);
    }
}

TEST_F(TillTest, AFullRideEarnsOnOnceItsCardIsBetter) {
    OpenBusyPark();
    const auto ride = Park::Instance()->GetAllFlatRides().front();
    const auto card = ride->card->EnsureCardOwnership();
    const int32_t storage = ride->GetStatValue(StatEnum::Storage);
    // At most twelve hours, so that a ride which never fills up fails at the assertion instead of
    // looping for ever.
    for (int hours = 0; hours < 12 && TillOf(*ride).Cash() < storage; ++hours) Sleep(HOUR);
    ASSERT_EQ(TillOf(*ride).Cash(), storage);
    ASSERT_TRUE(TillOf(*ride).LastStorageFullDateTime());
    card->SetLevel(card->Level() + 1);
    // The building already stands, so the card's new level has to be passed on to it.
    ParkEntity::RefreshPlaced(*ride->card);
    // The time stamp marks a till as full. It has to go, or the larger storage would stay unused.
    EXPECT_FALSE(TillOf(*ride).LastStorageFullDateTime());
    Sleep(60);
    EXPECT_GT(TillOf(*ride).Cash(), storage);
    EXPECT_LT(TillOf(*ride).Cash(), storage + 100) << "the time for which it was full brings nothing";
}

// Else a mission or a scenario were won by a price that nobody will ever pay.
TEST_F(TillTest, ANewPriceEarnsNothingBeforeGuestsHaveSeenIt) {
    OpenBusyPark();
    const auto count = [] { return ScenarioCriteria::Measure({.criteriaHash = engine::TextHash("RevenuePerHour")}, {}).value(); };
    const auto before = static_cast<int32_t>(ObjectiveTargets::GetHourlyRevenue());
    EXPECT_GT(before, 100);
    // The mission's number and the scenario's are worked out separately and must agree before the
    // price changes, or the checks afterwards would say little.
    EXPECT_NEAR(count(), before, 0.01 * before + 10);
    for (const auto& ride : Park::Instance()->GetAllFlatRides()) TillOf(*ride).SetCurrentPrice(1'000'000);
    EXPECT_LE(static_cast<int32_t>(ObjectiveTargets::GetHourlyRevenue()), before);
    EXPECT_LE(count(), before + 10);
}

// However long the player was away before, and whatever he took out of them.
TEST_F(TillTest, TheDeviceTellsWhenHalfOfThemAreFull) {
    OpenBusyPark();
    Sleep(10 * HOUR);
    CollectAll();
    Pass(60);
    // Going to the background is what makes the game hand its notifications to the device.
    Host().Minimise();
    Frames(2);
    // The cast to a reference throws if another notification service is in use.
    const auto& notes = dynamic_cast<services::EmbeddedNotifications&>(services::LocalNotifications::Instance()).sent;
    const auto note = std::ranges::find(notes, Localized("pushnotes__storage"), &services::LocalNotifications::Notification::text);
    ASSERT_NE(note, notes.end());
    // Counted from the moment of minimising, so the sleeps below have to add up to it.
    const double wait = (note->time - Host().UtcNow()).TotalSeconds();
    EXPECT_GT(wait, 0);
    Host().Restore();
    const auto countFull = [] {
        return std::ranges::count_if(Park::Instance()->GetAllCollectableEntities(),
                                     [](const auto& entity) { return TillOf(*entity).LastStorageFullDateTime().has_value(); });
    };
    // Rounded down: of 7 buildings, 3 are enough.
    const auto half = std::ssize(Park::Instance()->GetAllCollectableEntities()) / 2;
    // With the 4 seconds in each Sleep, the first look comes about 56 seconds before the note is
    // due and the second about 8 seconds after it.
    Sleep(wait - 60);
    EXPECT_LT(countFull(), half);
    Sleep(60);
    EXPECT_GE(countFull(), half);
}

TEST_F(TillTest, EarnsOnAfterTheClockWasPutBack) {
    OpenPark();
    // Both rates are equal, so campaigns make no difference to the result.
    const Till::Flow flow{.perHour = 100, .withoutCampaigns = 100, .storage = 1000};
    Till till;
    // Opened two days ahead of the clock, as if the clock had been put back since. No time has
    // passed from the till's point of view, so the first hour brings nothing.
    till.Open(TimeManager::Instance().GetDateTime() + engine::TimeSpan::FromDays(2), flow);
    Sleep(HOUR);
    EXPECT_EQ(till.Cash(), 0);
    // Settling brings the till back to the present, from where an hour at 100 yields 100 again.
    till.Settle(flow);
    Sleep(HOUR);
    EXPECT_NEAR(till.Cash(), 100, 1);
}

}  // namespace
}  // namespace Kelvane::Orvo
