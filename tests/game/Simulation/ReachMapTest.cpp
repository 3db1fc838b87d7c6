/*
 * Checks the map of what reaches what against a plain search through all that stands in the park.
 * The fixture's own functions give the slow answer, and Compare sets both side by side for each
 * entity and for a strip of tiles. The test compares after placing at random, after turning and
 * moving, and after cutting off the entrance and removing buildings, so the map has to keep up
 * with each of these changes.
 */
#include "game/Simulation/ReachMap.h"

#include <algorithm>
#include <set>

#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Core/Maths/RandomNumberGenerator.h"
#include "game/Park/Bricks/InfluenceBrick.h"
#include "game/Park/ParkManager.h"
#include "game/Park/World/World.h"
#include "tests/game/AI/BusyParkTest.h"

namespace Kelvane::Orvo {
namespace {

class ReachMapTest : public BusyParkTest {
protected:
    using Entities = std::set<const ParkEntity*>;

    // What a look at all that stands in the park finds.
    static Entities GetInfluencersOf(const ParkEntity& entity) {
        // Nothing here skips the entity itself, unlike in GetEntitiesInRange;
        // IsWithinInfluenceRange alone decides.
        Entities found;
        for (const auto& other : Park::Instance()->GetParkEntities())
            if (other->GetBrick<InfluenceBrick>() && InfluenceBrick::IsWithinInfluenceRange(entity, *other)) found.insert(other.get());
        return found;
    }
    static Entities GetEntitiesInRange(const ParkEntity& entity, int32_t range) {
        Entities found;
        for (const auto& other : Park::Instance()->GetParkEntities())
            if (other.get() != &entity && entity.IsInRange(*other, range)) found.insert(other.get());
        return found;
    }
    static bool IsServed(CoverageTypeEnum type, Point tile) {
        // One service that reaches the tile is enough, but it must be joined to the entrance. Gift
        // trees count wherever they stand.
        return std::ranges::any_of(Park::Instance()->GetEntities(type), [&](const auto& entity) {
            return (entity->ConnectedToEntrance() || type == CoverageTypeEnum::GiftTreeProp) && entity->CanInfluence(tile);
        });
    }
    static void Compare() {
        const ReachMap& map = *ReachMap::Instance();
        for (const auto& entity : Park::Instance()->GetParkEntities()) {
            const auto influencers = map.GetInfluencersOf(*entity), near = map.GetEntitiesInRange(*entity, 3);
            // Compared as sets, since the order in which the map lists its entities doesn't
            // matter.
            EXPECT_EQ(Entities(influencers.begin(), influencers.end()), GetInfluencersOf(*entity)) << entity->GetParkEntityName();
            EXPECT_EQ(Entities(near.begin(), near.end()), GetEntitiesInRange(*entity, 3)) << entity->GetParkEntityName();
        }
        // ASSERT leaves Compare at the first tile that differs, where EXPECT could report
        // thousands. Rows 0 to 23 take in the rows where the test puts its buildings.
        for (const CoverageTypeEnum type : {CoverageTypeEnum::Bathroom, CoverageTypeEnum::Janitor, CoverageTypeEnum::GiftTreeProp})
            for (int32_t x = 0; x < World::Instance()->WorldWidthSize(); ++x)
                for (int32_t y = 0; y < 24; ++y) ASSERT_EQ(map.IsServed(type, {x, y}), IsServed(type, {x, y})) << x << ", " << y;
    }
};

TEST_F(ReachMapTest, FindsWhatALookAtAllThatStandsFinds) {
    OpenPark();
    PaintPaths(Streets());
    const char* const cards[]{"Prop_OakTree",      "Flat_MerryGoRound",     "Utilities_Toilets", "Prop_GiftTree",
                              "Flat_GrandWheel",   "Utilities_Janitor",     "Resto_BurgerStand", "Utilities_Maintenance",
                              "Shop_BalloonBunch", "Utilities_Information", "Prop_HeroStatue",   "Utilities_Entertainer_Dragon"};
    std::vector<std::shared_ptr<ParkEntity>> placed;
    const auto somewhere = [] { return Point{RandomNumberGenerator::Range(16, 44), RandomNumberGenerator::Range(1, 22)}; };
    // Thirty-six places for 12 cards, so each card comes three times.
    for (int i = 0; i < 36; ++i) placed.push_back(Place(cards[i % std::size(cards)], somewhere()));
    Compare();
    for (int i = 0; i < 12; ++i) {
        // Takes 0, 3, 6 up to 33, gift trees among them. The removal further down takes 1, 4, 7 up
        // to 34, so it never hits one that was moved.
        ParkEntity& moved = *placed[static_cast<size_t>(3 * i)];
        moved.Rotate();
        moved.SetPositionInGrid(somewhere());
        ParkManager::Instance()->MoveParkEntity(moved);
    }
    Compare();
    PaintPaths({{32, 4}}, TileTextureType::Grass);  // nobody gets in any more
    // Gives the game time to notice the cut. From then on toilets and janitors should serve no
    // tile, while gift trees go on.
    Pass(1);
    for (int i = 0; i < 12; ++i) ParkManager::Instance()->RemoveParkEntity(*placed[static_cast<size_t>(3 * i + 1)]);
    Compare();
}

}  // namespace
}  // namespace Kelvane::Orvo
