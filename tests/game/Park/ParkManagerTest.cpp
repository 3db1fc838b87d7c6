#include "engine/scene/SceneWorld.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Park/Park.h"
#include "game/Park/ParkManager.h"
#include "game/Park/World/WorldBlock.h"
#include "game/Shop/Wallet.h"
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

}  // namespace
}  // namespace Kelvane::Orvo
