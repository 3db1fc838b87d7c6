/*
 * Checks a pool that lends out tiles and takes them back, mostly by counting the tiles in the
 * scene, hidden ones included. The fixture makes and fills one pool for each test and drops it
 * before the engine is torn down.
 */
#include "game/Simulation/InfluenceTilePool.h"

#include "game/Simulation/Tile.h"
#include "tests/EngineTest.h"

namespace Kelvane::Orvo {
namespace {

class InfluenceTilePoolTest : public EngineTest {
protected:
    void SetUp() override {
        EngineTest::SetUp();
        pool = engine::Make<InfluenceTilePool>("Environment/ParkEntity_Editing/ParkEntity_WhiteTile");
        pool->Initialize();
    }
    void TearDown() override {
        pool.reset();
        EngineTest::TearDown();
    }
    static size_t TileCount() { return engine::SceneWorld::Get().FindAll<Tile>(engine::Inactive::Include).size(); }
    std::shared_ptr<InfluenceTilePool> pool;
};

TEST_F(InfluenceTilePoolTest, GrowsOnlyByWhatIsMissing) {
    // Initialize has made 500. Taking 498 leaves 2, so asking for 5 makes 3 more, 503 in all. None
    // is free then, and the single tile makes it 504.
    EXPECT_EQ(TileCount(), 500u);
    EXPECT_EQ(pool->Get(498).size(), 498u);
    EXPECT_EQ(pool->Get(5).size(), 5u);
    EXPECT_EQ(TileCount(), 503u);
    Tile& tile = pool->Get({10, 0, 20});
    EXPECT_EQ(TileCount(), 504u);
    EXPECT_EQ(tile.Host().Position(), engine::Vector3(10, 0, 20));
    EXPECT_FALSE(tile.IsVisible());
}

TEST_F(InfluenceTilePoolTest, TakesATileBackOnce) {
    auto& entity = engine::SceneObject::Create("Entity");
    Tile& tile = pool->Get({0, 0, 0}, &entity);
    pool->Return(tile);
    // Hung on the entity again though it is already back, so the second Return must put it below
    // the holder without listing it as free twice.
    tile.Host().SetParent(&entity);
    pool->Return(tile);
    EXPECT_EQ(tile.Host().Parent()->Name(), InfluenceTilePool::ELEMENT_HOLDER_GAMEOBJECT_NAME);
    int found = 0;
    for (const Tile* free : pool->Get(500)) found += free == &tile;
    EXPECT_EQ(found, 1);

    // A tile that the pool did not make is refused.
    EXPECT_THROW(pool->Return(entity.Add<Tile>()), std::out_of_range);
}

TEST_F(InfluenceTilePoolTest, ATileThatWentWithItsEntityIsNotHandedOutAgain) {
    auto& entity = engine::SceneObject::Create("Entity");
    pool->Return(pool->Get({0, 0, 0}, &entity));
    // All 500 are given back and then moved below the entity, so that destroying it takes tiles
    // the pool counts as free. Of the three asked for afterwards each must be new, which is why
    // the scene holds just 3.
    for (Tile* tile : pool->Get(500)) {
        tile->Host().SetParent(&entity);
        pool->Return(*tile);
        tile->Host().SetParent(&entity);
    }
    entity.Destroy();
    Frames();
    EXPECT_EQ(pool->Get(3).size(), 3u);
    EXPECT_EQ(TileCount(), 3u);
}

TEST_F(InfluenceTilePoolTest, ShowsATileInItsColour) {
    Tile& tile = pool->Get({0, 0, 0});
    const auto* image = tile.Host().GetBelow<engine::MeshRenderer>();
    ASSERT_TRUE(image);
    EXPECT_NE(image->GetMesh(), nullptr);
    EXPECT_FALSE(image->IsEnabled());
    tile.SetTileColor(TileColor::Red);
    tile.SetIsVisible(true);
    EXPECT_GT(image->GetColor().r, 2 * image->GetColor().g);
    EXPECT_TRUE(image->IsEnabled());
}

TEST_F(InfluenceTilePoolTest, WorksWithoutItsTemplate) {
    pool = engine::Make<InfluenceTilePool>("No/Such/Tile");
    ExpectError("Could not load element prefab: \"No/Such/Tile\". This prefab is missing the TILE component");
    pool->Initialize();
    // One more than the 500 that a pool starts with elsewhere, so that growing is tried without a
    // template as well.
    for (Tile* tile : pool->Get(501)) tile->SetIsVisible(true);
}

}  // namespace
}  // namespace Kelvane::Orvo
