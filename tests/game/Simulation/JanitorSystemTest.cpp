/*
 * Follows the garbage of one park through a single long test. It gathers while the player is away,
 * falls where a janitor is placed, and is swept, spawned and saved. ComeBackAfter lets the hours
 * pass in the hub, and CountGarbage is read before and after each step.
 */
#include "game/Simulation/JanitorSystem.h"

#include <cstdlib>

#include "game/Camera/ParkCamera.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/Park/World/World.h"
#include "game/Park/World/WorldBlock.h"
#include "game/Player/Account.h"
#include "tests/game/AI/BusyParkTest.h"

namespace Kelvane::Orvo {
namespace {

class JanitorSystemTest : public BusyParkTest {
protected:
    // By column: how much lies in the streets to the left of the main one, and to the right.
    static int32_t CountGarbage(int32_t fromX, int32_t toX) {
        int32_t levels = 0;
        for (const auto& [tile, block] : World::Instance()->GetPathFindingBlocks())
            if (tile.x >= fromX && tile.x < toX) levels += block->GetGarbageLevel();
        return levels;
    }
    void ComeBackAfter(double hours) {
        GoToHub();
        Host().Sleep(hours * 3600);
        Pass(20);  // the hub opens anew after so long
        OpenFromHub();
    }
};

TEST_F(JanitorSystemTest, GarbageGathersWhereNoJanitorReaches) {
    OpenPark(std::getenv("PICTURES") != nullptr);
    Account::Instance()->playerLevel = 12;
    BuildPark();
    Pass(3);
    ComeBackAfter(12);
    // The upper bound is excluded, so these are columns 0 to 31 and 33 to 63. Column 32, the main
    // street, counts for neither side.
    const int32_t left = CountGarbage(0, 32), right = CountGarbage(33, 64);
    EXPECT_GT(left, 5);
    EXPECT_GT(right, 5);
    if (std::getenv("PICTURES")) {
        CameraUtils::GetParkCamera()->SetZoomDistance(150);
        Pass(3);
        SavePicture("Garbage");
    }

    Place("Utilities_Janitor", {21, 10});
    Pass(3);
    ComeBackAfter(12);
    // The janitor stands at column 21, so only the left side may fall below its first count.
    EXPECT_LT(CountGarbage(0, 32), left);
    EXPECT_GE(CountGarbage(33, 64), right);

    Place("Utilities_Janitor", {43, 10});
    Pass(3);
    // Gives both janitors enough to sweep for a drop of more than 10 to show after half an hour.
    for (const auto& [tile, block] : World::Instance()->GetPathFindingBlocks()) block->AddGarbage();
    const int32_t strewn = CountGarbage(0, 64);
    ComeBackAfter(0.5);
    EXPECT_LT(CountGarbage(0, 64), strewn - 10) << "two sweep faster than guests litter";

    for (const auto& [tile, block] : World::Instance()->GetPathFindingBlocks())
        JanitorSystem::Instance()->DispatchTrashCleaned(block->Get3DPosition());
    EXPECT_EQ(CountGarbage(0, 64), 0);
    // On streets just swept bare one call adds one level, a known figure to find again after
    // reopening.
    JanitorSystem::Instance()->SpawnGarbage();
    EXPECT_EQ(CountGarbage(0, 64), 1);
    Pass(3);
    Reopen();
    EXPECT_EQ(CountGarbage(0, 64), 1) << "it is saved";
}

}  // namespace
}  // namespace Kelvane::Orvo
