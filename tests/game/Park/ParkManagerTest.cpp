#include <map>

#include "engine/core/Task.h"
#include "engine/scene/SceneWorld.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Park/Park.h"
#include "game/Park/ParkManager.h"
#include "game/Park/World/WorldBlock.h"
#include "game/ParkHub/ParkHubManager.h"
#include "game/Shop/Wallet.h"
#include "game/ViewManager/ViewEnum.h"
#include "game/ViewManager/ViewManager.h"
#include "tests/game/Park/ParkTest.h"

namespace Kelvane::Orvo {
namespace {

class ParkManagerTest : public ParkTest {
protected:
    static void PaintPath(Point tile) {
        World& world = *World::Instance();
        ASSERT_TRUE(world.SetBlockTileType(world.GetPositionFromBlockIndex(tile), TileTextureType::Path, 2, true));
        world.UpdatePathFindingBlocks({tile}, {});
        Park::Instance()->RequestSave();
    }
    static bool IsPath(Point tile) { return World::Instance()->GetBlock(tile)->IsWalkablePath(); }
};

TEST_F(ParkManagerTest, ANewPlayerFindsAnEmptyParkWithCoins) {
    OpenPark(true);
    SavePicture("ParkEmpty");
    EXPECT_EQ(Wallet::Instance()->GetSoftCurrency(), 3000u);
    EXPECT_EQ(World::Instance()->Size(), (Point{64, 64}));
    EXPECT_TRUE(World::Instance()->EntranceBlock()->IsWalkablePath());
    EXPECT_EQ(Park::Instance()->GetTotalParkEntitiesAmount(), 0);
}

TEST_F(ParkManagerTest, WhatWasPaintedIsThereAfterTheHubAndAfterARestart) {
    const Point tile{32, 1}, other{32, 2};
    OpenPark();
    PaintPath(tile);
    GoToHub();
    EXPECT_FALSE(ParkManager::HasInstance());
    OpenFromHub();
    EXPECT_TRUE(IsPath(tile));
    PaintPath(other);
    Reopen();  // within the two seconds after which a change is saved
    EXPECT_TRUE(IsPath(tile) && IsPath(other));
}

// What there is besides the hub must be the same after each visit to the park.
TEST_F(ParkManagerTest, NothingStaysBehindInTheHub) {
    const auto count = [] {
        std::map<std::string, int> objects;
        engine::SceneWorld::Get().ForEach([&](const engine::SceneObject& object) { ++objects[object.Name()]; });
        objects["tasks"] = static_cast<int>(engine::RunningTaskCount());
        return objects;
    };
    OpenPark();
    GoToHub();
    Pass(5);
    const auto before = count();
    OpenFromHub();
    GoToHub();
    Pass(5);
    EXPECT_EQ(count(), before);
}

// The park is reloaded, left, minimised or closed at moments spread over its opening and its first seconds.
TEST_F(ParkManagerTest, AnyWayOutAtAnyMomentLeadsBackToTheSamePark) {
    const Point tile{32, 1};
    OpenPark();
    PaintPath(tile);
    GoToHub();
    const std::function<void()> waysOut[]{
        [] { SystemManager::Instance()->ReloadGame(); },
        [] {
            if (ParkManager* const park = ParkManager::Instance()) park->GoToParkHub(true);
        },
        [] {
            if (ParkManager* const park = ParkManager::Instance()) park->ReloadPark();
        },
        [this] {
            Host().Minimise();
            Frames(3);
            Host().Restore();
        },
        [this] {
            Host().CloseWindow();
            Frames(2);
            StartGame();
        },
    };
    for (const auto& leave : waysOut)
        for (const int frames : {1, 4, 12, 40, 100, 200, 400}) {
            if (ParkHubManager* const hub = ParkHubManager::Instance()) hub->OpenMainPark();
            Frames(frames);
            leave();
            ASSERT_TRUE(PassUntil([] {
                return Park::IsCurrentlyInPark() || ViewManager::Instance().IsActiveView(View::ParkHubView);
            })) << "after " << frames << " frames";
            if (Park::IsCurrentlyInPark()) {
                EXPECT_TRUE(IsPath(tile)) << "after " << frames << " frames";
                GoToHub();
            }
        }
    OpenFromHub();
    EXPECT_TRUE(IsPath(tile));
}

}  // namespace
}  // namespace Kelvane::Orvo
