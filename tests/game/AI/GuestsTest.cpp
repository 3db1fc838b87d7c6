#include "engine/scene/SceneObject.h"
#include "game/AI/GuestPeepComponent.h"
#include "game/AI/PeepSpawner.h"
#include "game/Park/Park.h"
#include "game/Park/World/World.h"
#include "game/Park/World/WorldBlock.h"
#include "tests/game/Park/ParkTest.h"

namespace Kelvane::Orvo {
namespace {

class GuestsTest : public ParkTest {
protected:
    static void PaintPaths(const std::vector<Point>& tiles) {
        World& world = *World::Instance();
        for (const Point tile : tiles) world.SetBlockTileType(world.GetPositionFromBlockIndex(tile), TileTextureType::Path, 1, true);
        world.UpdatePathFindingBlocks(tiles, {});
    }
    static PeepSpawner& Spawner() { return Park::Instance()->GetPeepSpawner(); }
};

TEST_F(GuestsTest, WalkOnThePathsOfAnEmptyPark) {
    OpenPark(true);
    std::vector<Point> tiles;
    for (int32_t y = 0; y < 14; ++y) tiles.push_back({32, y});
    for (int32_t x = 24; x < 41; ++x) tiles.push_back({x, 8});
    for (int32_t y = 8; y < 16; ++y) tiles.push_back({24, y}), tiles.push_back({40, y});
    PaintPaths(tiles);
    for (int i = 0; i < 60; ++i) Spawner().SpawnPeep(true);
    for (int i = 0; i < 10; ++i) Spawner().SpawnPeep(false);
    EXPECT_EQ(Spawner().GetCurrentAmountOfVisualPeeps(), 70);
    Pass(4);
    SavePicture("Guests");
}

}  // namespace
}  // namespace Kelvane::Orvo
