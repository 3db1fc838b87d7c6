#include "game/Park/World/World.h"
#include "game/Park/World/WorldBlock.h"
#include "game/Player/Account.h"
#include "game/Simulation/JanitorSystem.h"
#include "tests/game/AI/BusyParkTest.h"

namespace Kelvane::Orvo {
namespace {

class StaffTest : public BusyParkTest {
protected:
    static int32_t CountGarbage() {
        int32_t count = 0;
        for (const auto& [place, tile] : World::Instance()->GetPathFindingBlocks()) count += tile->GetGarbageLevel();
        return count;
    }
};

TEST_F(StaffTest, JanitorsSweepWhatGathers) {
    OpenPark(true);
    Account::Instance()->playerLevel = 10;
    GoToHub();
    OpenFromHub();
    BuildPark();
    Pass(10);
    for (int i = 0; i < 120; ++i) JanitorSystem::Instance()->SpawnGarbage();
    SavePicture("Garbage");
    const int32_t dirty = CountGarbage();
    EXPECT_GT(dirty, 100);
    Place("Utilities_Janitor", {36, 6});
    Place("Utilities_Entertainer_Panda", {39, 6});
    Pass(10);
    SavePicture("Staff");
    Pass(120);
    EXPECT_LT(CountGarbage(), dirty - 10);
}

}  // namespace
}  // namespace Kelvane::Orvo
