/*
 * Tests that the statistics of the running park follow each change at once: a ride is placed out
 * of reach, moved to where guests can come, given toilets, and removed. Its room counts from the
 * start, its fun and its dirt only within reach.
 */
#include "game/Cardulum/Cards/StatEnums.h"
#include "game/Park/ParkStatistics.h"

#include "game/Park/ParkManager.h"
#include "tests/game/AI/BusyParkTest.h"

namespace Kelvane::Orvo {
namespace {

class ParkStatisticsTest : public BusyParkTest {
protected:
    // Asked anew each time, so that the numbers before and after a step can be compared.
    static ParkStatistics Now() { return Park::Instance()->GetParkStatistics(); }
};

TEST_F(ParkStatisticsTest, RoomCountsAtOnceAndPleasureOnlyWhereGuestsCanCome) {
    OpenPark();
    PaintPaths(Streets());
    const ParkStatistics before = Now();
    EXPECT_EQ(before.GetCurrentParkCapacity(), 0);
    EXPECT_GT(before.GetParkMaxCapacity(), 0);
    EXPECT_EQ(before.GetAverageNauseaAndHygiene(), 0);

    const auto ride = Place("Flat_BumperCars", {2, 40});  // far from all paths
    const auto room = static_cast<float>(ride->GetStatValue(StatEnum::MaxCapacity));
    EXPECT_EQ(Now().currentRideCapacity, room);
    EXPECT_EQ(Now().currentRideFun, 0);
    EXPECT_EQ(Now().nauseaAndHygieneCounter, 0);

    const auto coaster = Place("Wooden_BYO", {10, 30});  // it has no track yet
    // The card promises room, yet without a track none of it counts.
    EXPECT_GT(coaster->GetStatValue(StatEnum::MaxCapacity), 0);
    EXPECT_EQ(Now().currentRideCapacity, room);
    // Gone again, so that the sums below are those of the ride alone.
    ParkManager::Instance()->RemoveParkEntity(*coaster);

    // The position has to be set first, as MoveParkEntity is given only the ride.
    ride->SetPositionInGrid({33, 9});
    ParkManager::Instance()->MoveParkEntity(*ride);
    EXPECT_EQ(Now().currentRideCapacity, room);
    EXPECT_EQ(Now().currentRideFun, static_cast<float>(ride->GetStatValue(StatEnum::Excitement)));
    const float dirty = Now().GetAverageNauseaAndHygiene();
    EXPECT_GT(dirty, 0);

    const auto toilets = Place("Utilities_Toilets", {33, 6});
    EXPECT_LT(Now().GetAverageNauseaAndHygiene(), dirty);
    EXPECT_EQ(Now().currentToiletCapacity, static_cast<float>(toilets->GetStatValue(StatEnum::MaxCapacity)));

    ParkManager::Instance()->RemoveParkEntity(*toilets);
    ParkManager::Instance()->RemoveParkEntity(*ride);
    EXPECT_EQ(Now().GetCurrentParkCapacity(), 0);
    EXPECT_EQ(Now().currentRideFun, 0);
    EXPECT_EQ(Now().nauseaAndHygieneCounter, 0);
}

}  // namespace
}  // namespace Kelvane::Orvo
