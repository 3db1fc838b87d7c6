/*
 * Fills the open park with buildings, paths and coasters by code. BuildSmallPark uses fixed tiles,
 * while BuildEverything picks cards with Choose, has Rows work out a tile for each, and only then
 * paints and places. Both go through PaintPaths and Place, which change the running World and
 * ParkManager, so a park has to be open.
 */
#include "game/DebugTools/ParkBuilder.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "game/Cardulum/Cards/BaseCoasterData.h"
#include "game/Cardulum/Cards/BaseParkEntityData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/CoasterBuilder/Track/CoasterLoader.h"
#include "game/CoasterBuilder/Track/CoasterSaveData.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Entities/ParkEntityComponent.h"
#include "game/Park/ParkManager.h"
#include "game/Park/World/GroundPictures.h"
#include "game/Park/World/ParkExpansion.h"
#include "game/Park/World/ParkExpansionManager.h"
#include "game/Park/World/ParkUtils.h"
#include "game/Park/World/World.h"
#include "game/Park/World/WorldBlock.h"
#include "game/Player/WalletTypes.h"

namespace Kelvane::Orvo {
namespace {

constexpr const char* TRACK = "Wooden_BluePrint_01";  // short enough for coasters of all kinds
constexpr int32_t SMALL = 2;                          // tiles

using Buildings = std::vector<std::shared_ptr<BaseParkEntityData>>;

// Not more of a card than its level allows: the next time the park opens, they would be missing. A new card comes with the level it needs.
Buildings Choose(int32_t count) {
    // chosen starts with one of each card, whatever count says: a count of 10 with 40 cards still
    // gives 40. Copies of small cards then fill it up to count.
    Buildings chosen, small;
    for (const auto& card : CardDatabase::Catalogue().placeableDatabase) {
        if (card->cardType == CardTypeEnum::Station) continue;  // comes with its coaster
        chosen.push_back(card);
        if (card->length * card->width <= SMALL && !card->IsCardOwned()) small.push_back(card);
    }
    // copy is the number that a card would reach in this round. With 3 as its last placing limit,
    // a card stays for rounds 2 and 3 and drops out at 4; one without limits never drops out. If
    // all drop out, the result is shorter than count.
    for (int32_t copy = 2; !small.empty(); ++copy) {
        std::erase_if(small, [&](const auto& card) { return !card->placingLimitation.empty() && card->placingLimitation.back() < copy; });
        for (const auto& card : small)
            if (static_cast<int32_t>(chosen.size()) < count) chosen.push_back(card);
        if (static_cast<int32_t>(chosen.size()) >= count) break;
    }
    std::ranges::stable_sort(chosen, std::greater(), &BaseParkEntityData::width);
    return chosen;
}

// Rows of buildings: a street, a row on each side of it, and the next street behind the second row's back.
class Rows {
public:
    // The avenue runs up the middle of the world, and the rows spread to both sides of it. A world
    // 60 tiles wide and a plan of 20 give avenue 30, left 20 and right 40; right itself stays
    // free.
    explicit Rows(const ParkBuilder::Plan& p) : plan(p) {
        const Point size = World::Instance()->Size();
        avenue = size.x / 2;
        left = plan.width ? avenue - plan.width / 2 : 0;
        right = plan.width ? avenue + plan.width / 2 : size.x - 1;
        x = left;
        AddStreet();
    }
    // Gives the tile for the next building and moves x past it. The order of calls is the order
    // along the row, and a full row ends by itself.
    Point Add(Point size) {
        // Skips the avenue's column: at x = 28 with avenue 30, a building 3 wide would cover 28 to
        // 30, so it starts at 31 instead.
        if (x <= avenue && x + size.x > avenue) x = avenue + 1;
        if (x + size.x > right) End();
        // The first building of a row should be its deepest, as Choose's sorting intends. A deeper
        // one later would push the next street away from those already given a tile.
        depth = std::max(depth, size.y);
        // Buildings touch their street. Behind one they start at y; before the next they are moved
        // up to end at it: with y = 6 and depth 3, one that is 2 deep starts at 7 and the street
        // comes at 9.
        const Point tile{x, isBehindStreet ? y : y + depth - size.y};
        x += size.x + plan.gap;
        return tile;
    }
    void End() {
        y += depth;
        x = left;
        depth = 0;
        isBehindStreet = !isBehindStreet;
        // After the row behind a street comes the gap and a second row, back to back with the
        // first; after that second row comes the next street.
        isBehindStreet ? AddStreet() : void(y += plan.gap);
    }
    // Ends a begun row and makes sure that a street closes the rows. Returns the first free y
    // behind that street, where the coasters' yard starts.
    int32_t AddLastStreet() {
        if (depth > 0) End();
        if (!isBehindStreet) AddStreet();
        return y;
    }
    int32_t Left() const { return left; }
    std::vector<Point> Paths() const {
        std::vector<Point> all = paths;
        // The avenue reaches from the gate's edge at 0 to the last street, so call this after
        // AddLastStreet, when y is final.
        for (int32_t i = 0; i < y; ++i) all.push_back({avenue, i});
        return all;
    }

private:
    void AddStreet() {
        for (int32_t i = left; i < right; ++i) paths.push_back({i, y});
        ++y;
        isBehindStreet = true;
    }

    const ParkBuilder::Plan plan;
    int32_t left = 0, right = 0, avenue = 0, x = 0, y = 1, depth = 0;
    bool isBehindStreet = true;
    std::vector<Point> paths;
};

}  // namespace

void ParkBuilder::UnlockLand() {
    ParkExpansionManager& land = *ParkExpansionManager::Instance();
    for (const auto& square : land.GetParkExpansions())
        if (square->IsLocked()) land.BuyParkExpansion(*square, CurrencyTypeEnum::Coin);
}

void ParkBuilder::PaintPaths(const std::vector<Point>& tiles, TileTextureType type) {
    World& world = *World::Instance();
    for (const Point tile : tiles) world.SetBlockTileType(world.GetPositionFromBlockIndex(tile), type, 1, true);
    // Path finding hears of all tiles in one call: new paths go in the first list, tiles that stop
    // being paths in the second.
    type == TileTextureType::Path ? world.UpdatePathFindingBlocks(tiles, {}) : world.UpdatePathFindingBlocks({}, tiles);
}

std::shared_ptr<ParkEntity> ParkBuilder::Place(const std::shared_ptr<BaseCardData>& card, Point tile) {
    const auto entity = ParkManager::CreateParkEntity(card, {});
    entity->SetPositionInGrid(tile);
    // The grid tile and the model's position are set separately, both before the park gets the
    // entity. The position depends on the building's size as well as its tile.
    entity->GetComponent()->Host().SetPosition(ParkUtils::CalculatePosition(tile, entity->GetCurrentSizing()));
    ParkManager::Instance()->AddParkEntity(entity);
    return entity;
}
std::shared_ptr<ParkEntity> ParkBuilder::Place(const std::string& card, Point tile) {
    return Place(CardDatabase::GetCardByIdentificationName(card), tile);
}

// The coaster enters the park first, then gets its track from the blueprint, and is saved last so
// that the save includes the track. TRACK has to name a BlueprintCoasterData card, since the cast
// gives null for other kinds.
std::shared_ptr<ParkEntity> ParkBuilder::PlaceCoaster(const std::shared_ptr<BaseCardData>& card, Point tile) {
    const auto coaster = Place(card, tile);
    const auto blueprint = std::dynamic_pointer_cast<BlueprintCoasterData>(CardDatabase::GetCardByIdentificationName(TRACK));
    CoasterLoader::CreateTrackFromSavedParkEntityData(*coaster, *blueprint->LoadCoasterBlueprintData(), CoasterLoadingType::loadingFromBox);
    CoasterSaveData::CreateSaveDataObject(*coaster)->Save();
    return coaster;
}

void ParkBuilder::BuildSmallPark() {
    constexpr int32_t PAVING = 1, COBBLES = 2, PLANKS = 3;
    World& world = *World::Instance();
    // Both corners are included: {32, 0} to {33, 17} is 2 by 18, or 36 tiles.
    const auto pave = [&](Point from, Point to, int32_t kind) {
        std::vector<Point> tiles;
        for (int32_t x = from.x; x <= to.x; ++x)
            for (int32_t y = from.y; y <= to.y; ++y) tiles.push_back({x, y});
        PaintPaths(tiles);
        // PaintPaths has already made the tiles walkable with kind 1; this pass only changes their
        // look.
        for (const Point tile : tiles) world.SetBlockTileType(world.GetPositionFromBlockIndex(tile), TileTextureType::Path, kind, true);
    };
    pave({32, 0}, {33, 17}, PAVING);
    pave({20, 9}, {46, 10}, PAVING);
    pave({20, 16}, {46, 17}, PAVING);
    pave({22, 3}, {44, 4}, PLANKS);
    // Paved last, because it lies over the crossing of the avenue and the first street, which
    // would otherwise cover it.
    pave({31, 8}, {34, 11}, COBBLES);
    for (const auto& [card, tile] : {std::pair{"Prop_Fountain", Point{32, 9}},
                                     {"Flat_Teacups", {22, 6}},
                                     {"Resto_BrainFreeze", {26, 7}},
                                     {"Shop_BalloonBunch", {29, 8}},
                                     {"Resto_BurgerStand", {36, 7}},
                                     {"Resto_PancakeTower", {40, 6}},
                                     {"Flat_SwingingGalleon", {20, 11}},
                                     {"Flat_MerryGoRound", {27, 11}},
                                     {"Flat_RocketRing", {36, 11}},
                                     {"Flat_BooManor", {41, 11}},
                                     {"Flat_GrandWheel", {21, 18}},
                                     {"Flat_SkySwings", {28, 18}},
                                     {"Flat_GulpTower", {36, 18}},
                                     {"Flat_DizzyOctopus", {40, 18}},
                                     {"Utilities_Toilets", {27, 5}},
                                     {"Utilities_Information", {35, 5}},
                                     {"Shop_GiantTeddyBearStand", {38, 5}},
                                     {"Utilities_Janitor", {45, 7}},
                                     {"Utilities_Entertainer_Panda", {18, 9}}})
        Place(card, tile);
    // Oaks and flower beds have two of the five places each, the cherry tree one.
    static constexpr const char* GREEN[] = {"Prop_OakTree", "Prop_FlowerBed", "Prop_CherryTree", "Prop_OakTree", "Prop_FlowerBed"};
    // Runs after paving and placing, since the test below looks for tiles that are still free.
    for (int32_t x = 18; x < 48; ++x)
        for (int32_t y = 1; y < 24; ++y) {
            const WorldBlock& block = *world.GetBlock({x, y});
            // The choice asks Chance with 4 instead of 3: a value already known to be below 0.24
            // could only give index 0 or 1, as 0.24 * 5 is 1.2. Chance has to stay below 1, or the
            // index would leave the array.
            if (Chance(x, y, 3) < 0.24f && !block.HasParkEntity() && !block.IsUsingPathTexture() && !block.IsLocked())
                Place(GREEN[static_cast<size_t>(Chance(x, y, 4) * 5)], {x, y});
        }
}

void ParkBuilder::BuildEverything(const Plan& plan) {
    const CardList<BYOCoasterData>& kinds = CardDatabase::Catalogue().byoCoasterDatabase;
    const int32_t coasters = plan.coasters ? plan.coasters : static_cast<int32_t>(kinds.size());
    UnlockLand();
    Rows rows(plan);
    std::vector<std::pair<std::shared_ptr<BaseCardData>, Point>> sites;
    // The coasters count towards plan.entities: 100 entities with 12 coasters leave 88 for Choose.
    // With 0 entities the count is negative, and Choose gives one of each. Tiles are only
    // collected here, because the paths are painted first.
    for (const auto& card : Choose(plan.entities - coasters)) sites.emplace_back(card, rows.Add(card->GetSize()));
    const Point yard{rows.Left(), rows.AddLastStreet()};
    PaintPaths(rows.Paths());
    for (const auto& [card, tile] : sites) Place(card, tile);
    for (int32_t i = 0; i < coasters; ++i) {
        // Each coaster gets a plot 6 tiles wide, side by side. With the yard at {10, 50}, the
        // third station is at {26, 52}; its path tiles at y 51 and 50 join the last street at 49.
        const Point station = yard + COASTER_STATION + Point{i * COASTER_SIZE.x, 0};
        PaintPaths({station - Point{0, 1}, station - Point{0, 2}});  // below the track, to its gate
        // With more coasters than kinds, the kinds start over: of 8 kinds, the ninth coaster is
        // the first kind again.
        PlaceCoaster(kinds[static_cast<size_t>(i) % kinds.size()], station);
    }
}

}  // namespace Kelvane::Orvo
