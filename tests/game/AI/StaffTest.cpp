/*
 * Puts litter in a park, adds a janitor and an entertainer, and checks that both get to work and
 * that the litter shrinks. CountGarbage() sums the same path-finding tiles before and after, so
 * the two counts can be compared. BusyOne() finds a staff member whose model is playing, first to
 * prove that it works and then to aim the camera at it.
 */
#include "engine/models/BuiltModel.h"
#include "game/AI/StaffPeepComponent.h"
#include "game/Park/World/World.h"
#include "game/Park/World/WorldBlock.h"
#include "game/Player/Account.h"
#include "game/Simulation/JanitorSystem.h"
#include "tests/game/AI/BusyParkTest.h"
#include "tests/game/Park/Seat.h"

namespace Kelvane::Orvo {
namespace {

class StaffTest : public BusyParkTest {
protected:
    static int32_t CountGarbage() {
        int32_t count = 0;
        for (const auto& [place, tile] : World::Instance()->GetPathFindingBlocks()) count += tile->GetGarbageLevel();
        return count;
    }
    // Who sweeps or waves, from its beginning on.
    static const engine::BuiltModel* BusyOne(const std::string& model) {
        for (const auto* const staff : Spawner().Host().GetAllBelow<StaffPeepComponent>()) {
            const auto* const built = staff->Host().Get<engine::BuiltModel>();
            // A model that stands still has speed 0 and is passed over, so the caller waits until
            // the action has begun.
            if (built && built->speed > 0 && built->GetModel()->Path().ends_with(model)) return built;
        }
        return nullptr;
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
    // The 120 calls must leave more than 100 on the tiles, which tolerates some that don't raise
    // the sum.
    EXPECT_GT(dirty, 100);
    Place("Utilities_Janitor", {36, 6});
    Place("Utilities_Entertainer_Panda", {39, 6});
    Pass(10);
    SavePicture("Staff");
    for (const char* const name : {"Staff_Janitor", "Entertainer_Panda"}) {
        const engine::BuiltModel* busy = nullptr;
        // The condition stores what it finds, so `busy` stays null when the 90 seconds run out.
        EXPECT_TRUE(PassUntil([&] { return (busy = BusyOne(name)); }, 90)) << name;
        if (!busy || !std::getenv("PICTURES")) continue;
        const engine::SceneObject& body = busy->Host();
        // The seat stands 22 units before the body and 9 above it; the half turn makes it look
        // back at the front.
        const Seat seat(body.Position() + body.Forward() * 22.f + engine::Vector3(0, 9, 0), {10, body.EulerAngles().y + 180, 0});
        Pass(0.6);
        SavePicture(name);
    }
    Pass(100);
    EXPECT_LT(CountGarbage(), dirty - 10);
}

}  // namespace
}  // namespace Kelvane::Orvo
