#pragma once
#include <array>
#include <cstdint>
#include <unordered_map>
#include <vector>

#include "engine/core/Object.h"
#include "game/Core/Maths/Point.h"
#include "game/Core/Start/Manager.h"
#include "game/Simulation/SimulationTypes.h"

namespace Kelvane::Orvo {

class ParkEntity;

// What stands where in the open park, and what each entity reaches: the tiles within its CoverageRange, on which it serves guests and helps
// its neighbours. The entities themselves tell of each change, which touches only what they reach before and after it.
class ReachMap final : public engine::Object, public Manager<ReachMap, Lifetime::Park> {
public:
    explicit ReachMap(Point size);

    void Add(ParkEntity& entity);
    void Update(const ParkEntity& entity);  // it was moved, connected, opened or upgraded. One that was never added stays unknown
    void Remove(const ParkEntity& entity);

    // Those whose tiles touch the entity's own, grown by the range, and those that reach its tiles to help it. Never itself.
    std::vector<ParkEntity*> GetEntitiesInRange(const ParkEntity& entity, int32_t range) const;
    std::vector<ParkEntity*> GetInfluencersOf(const ParkEntity& entity) const;

    // Whether somebody serves the tile, `without` left aside. Seasonal props do so anywhere, all else while guests can get there.
    bool IsServed(CoverageTypeEnum type, Point tile, const ParkEntity* without = nullptr) const;

private:
    struct Area {
        Point from, to;  // without the row and column of `to`
        bool operator==(const Area&) const = default;
        bool Has(Point tile) const { return tile.x >= from.x && tile.y >= from.y && tile.x < to.x && tile.y < to.y; }
        bool Touches(const Area& other) const {
            return from.x < other.to.x && from.y < other.to.y && to.x > other.from.x && to.y > other.from.y;
        }
    };
    struct Extent {
        Area ground, reach;
        bool influences = false;
        std::vector<CoverageTypeEnum> services;  // each once
        bool operator==(const Extent&) const = default;
    };
    struct Place {
        engine::Ref<ParkEntity> entity;
        Extent extent;
    };
    using PlaceList = std::vector<const Place*>;
    struct Cell {
        PlaceList standing, influencing;
    };

    static Area GetArea(const ParkEntity& entity, int32_t range);
    static Extent Measure(const ParkEntity& entity);
    void Enter(Place& place, Extent extent);
    void Leave(const Place& place);
    void Serve(const Extent& extent, int32_t change);
    std::vector<size_t> GetCells(const Area& area) const;
    std::vector<ParkEntity*> Find(const Area& area, const ParkEntity& without, PlaceList Cell::*list, Area Extent::*touched) const;

    const Point size;
    std::vector<Cell> cells;  // squares of some tiles, so that only neighbours are looked at
    std::unordered_map<const ParkEntity*, Place> places;
    std::array<std::vector<uint16_t>, static_cast<size_t>(CoverageTypeEnum::Count)> servants;  // how many serve each tile
};

}  // namespace Kelvane::Orvo
