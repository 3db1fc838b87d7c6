/*
 * Keeps two views of the park in step: coarse cells that list who stands in them or influences
 * them, and counters that tell for each service how many entities serve a tile. Add, Update and
 * Remove all go through Enter and Leave, which undo each other exactly as long as the extent kept
 * in the place is the one that was entered. Searches take candidates from the cells and then
 * compare exact areas, while IsServed reads a single counter.
 */
#include "game/Simulation/ReachMap.h"

#include <algorithm>

#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/StatEnums.h"
#include "game/Park/Bricks/InfluenceBrick.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Entities/ParkEntityTypes.h"
#include "game/Park/ParkStartUp.h"
#include "game/Park/World/World.h"

namespace Kelvane::Orvo {

static const bool registered =
    ParkStartUp::Add(ParkStage::SceneLoaded, 5, Parks::All, [](ParkManager&) { ReachMap::Create(World::Instance()->Size()); });

static constexpr int32_t CELL = 8;  // tiles
// Rounds up, so that the last tiles get a cell of their own: 20 tiles make 3 cells.
static int32_t CountCells(int32_t tiles) { return (tiles + CELL - 1) / CELL; }

ReachMap::ReachMap(Point size) : size(size), cells(static_cast<size_t>(CountCells(size.x) * CountCells(size.y))) {
    for (std::vector<uint16_t>& tiles : servants) tiles.resize(static_cast<size_t>(size.x * size.y));
}

// ---- The entities tell it

void ReachMap::Add(ParkEntity& entity) {
    // The cells hold pointers to the Place. An unordered_map keeps its elements where they are
    // when it grows, so these stay valid until the erase in Remove.
    const auto [known, isNew] = places.try_emplace(&entity, Place{.entity = &entity, .extent = {}});
    isNew ? Enter(known->second, Measure(entity)) : Update(entity);
}

void ReachMap::Update(const ParkEntity& entity) {
    const auto known = places.find(&entity);
    if (known == places.end()) return;
    Extent now = Measure(entity);
    if (now == known->second.extent) return;
    // The old extent has to be taken back before Enter overwrites it, or its counters and list
    // entries would stay behind.
    Leave(known->second);
    Enter(known->second, std::move(now));
}

void ReachMap::Remove(const ParkEntity& entity) {
    const auto known = places.find(&entity);
    if (known == places.end()) return;
    // Must precede the erase, as the cells still point to this place.
    Leave(known->second);
    places.erase(known);
}

ReachMap::Area ReachMap::GetArea(const ParkEntity& entity, int32_t range) {
    const Point at = entity.PositionInGrid(), footprint = entity.GetCurrentSizing();
    return {{at.x - range, at.y - range}, {at.x + footprint.x + range, at.y + footprint.y + range}};
}

ReachMap::Extent ReachMap::Measure(const ParkEntity& entity) {
    const int32_t range = std::max(0, entity.GetStatValue(StatEnum::CoverageRange));
    Extent extent{.ground = GetArea(entity, 0),
                  .reach = GetArea(entity, range),
                  .influences = range > 0 && entity.HasBrick(InfluenceBrick::TYPE),
                  .services = {}};
    // Without a card or while closed an entity serves nobody, but it still stands on its ground
    // and may influence others.
    if (!entity.card || !entity.IsOpen()) return extent;
    for (const CoverageTypeEnum type : entity.card->CoverageType()) {
        const bool needsNoWay =
            type == CoverageTypeEnum::GiftTreeProp || type == CoverageTypeEnum::CanadaFirework || type == CoverageTypeEnum::Pomwick;
        if (type == CoverageTypeEnum::None || !(needsNoWay || entity.ConnectedToEntrance())) continue;
        // A type listed twice would count twice on each tile, while IsServed takes off only one
        // for the entity left aside.
        if (std::ranges::find(extent.services, type) == extent.services.end()) extent.services.push_back(type);
    }
    return extent;
}

void ReachMap::Enter(Place& place, Extent extent) {
    place.extent = std::move(extent);
    for (const size_t cell : GetCells(place.extent.ground)) cells[cell].standing.push_back(&place);
    if (place.extent.influences)
        for (const size_t cell : GetCells(place.extent.reach)) cells[cell].influencing.push_back(&place);
    Serve(place.extent, 1);
}
void ReachMap::Leave(const Place& place) {
    for (const size_t cell : GetCells(place.extent.ground)) std::erase(cells[cell].standing, &place);
    if (place.extent.influences)
        for (const size_t cell : GetCells(place.extent.reach)) std::erase(cells[cell].influencing, &place);
    Serve(place.extent, -1);
}
// Adds the change to each tile of the reach that lies in the park. Tiles are stored column by
// column, hence x * size.y + y.
void ReachMap::Serve(const Extent& extent, int32_t change) {
    const Area& reach = extent.reach;
    for (const CoverageTypeEnum type : extent.services)
        for (int32_t x = std::max(0, reach.from.x); x < std::min(size.x, reach.to.x); ++x)
            for (int32_t y = std::max(0, reach.from.y); y < std::min(size.y, reach.to.y); ++y) {
                uint16_t& count = servants[static_cast<size_t>(type)][static_cast<size_t>(x * size.y + y)];
                count = static_cast<uint16_t>(count + change);
            }
}

// ---- Who is near whom

std::vector<size_t> ReachMap::GetCells(const Area& area) const {
    std::vector<size_t> found;
    const int32_t columns = CountCells(size.x), rows = CountCells(size.y);
    // The end is rounded up because `to` is exclusive: tiles 6 to 16, with `to` at 17, give cells
    // 0 to 2. Areas that stick out of the park are cut to it.
    for (int32_t x = std::max(0, area.from.x / CELL); x < std::min(columns, CountCells(area.to.x)); ++x)
        for (int32_t y = std::max(0, area.from.y / CELL); y < std::min(rows, CountCells(area.to.y)); ++y)
            found.push_back(static_cast<size_t>(x * rows + y));
    return found;
}

std::vector<ParkEntity*> ReachMap::Find(const Area& area, const ParkEntity& without, PlaceList Cell::*list, Area Extent::*touched) const {
    std::vector<ParkEntity*> found;
    for (const size_t cell : GetCells(area))
        for (const Place* const place : cells[cell].*list) {
            ParkEntity* const entity = place->entity.Get();
            // A cell is coarser than the area, so sharing one does not yet mean touching.
            if (!entity || entity == &without || !(place->extent.*touched).Touches(area)) continue;
            // An entity that spans several cells turns up in each of them.
            if (std::ranges::find(found, entity) == found.end()) found.push_back(entity);
        }
    return found;
}
std::vector<ParkEntity*> ReachMap::GetEntitiesInRange(const ParkEntity& entity, int32_t range) const {
    return Find(GetArea(entity, range), entity, &Cell::standing, &Extent::ground);
}
std::vector<ParkEntity*> ReachMap::GetInfluencersOf(const ParkEntity& entity) const {
    return Find(GetArea(entity, 0), entity, &Cell::influencing, &Extent::reach);
}

// ---- Services

bool ReachMap::IsServed(CoverageTypeEnum type, Point tile, const ParkEntity* without) const {
    if (tile.x < 0 || tile.y < 0 || tile.x >= size.x || tile.y >= size.y || type >= CoverageTypeEnum::Count) return false;
    int32_t count = servants[static_cast<size_t>(type)][static_cast<size_t>(tile.x * size.y + tile.y)];
    const auto known = without ? places.find(without) : places.end();
    // An entity left aside that serves this tile is itself in the count: with 1 there, 0 remain
    // and the tile is unserved.
    if (known != places.end()) {
        const Extent& extent = known->second.extent;
        if (extent.reach.Has(tile) && std::ranges::find(extent.services, type) != extent.services.end()) --count;
    }
    return count > 0;
}

}  // namespace Kelvane::Orvo
