/*
 * Holds two benches. One takes the cost of frames in an empty park with streets from that of
 * frames with 1,000 guests; the other sets the game's Pathfinder against a plain breadth-first
 * search from corner to corner of one grid. For that, Streets keeps the grid twice, as linked
 * GridNodes and as flat flags, both filled in the same order so that one index means the same tile
 * in both.
 */
#include <memory>
#include <stdexcept>
#include <vector>

#include "bench/Bench.h"
#include "bench/OpenPark.h"
#include "game/AI/GridNode.h"
#include "game/AI/Pathfinder.h"
#include "game/AI/PeepSpawner.h"
#include "game/DebugTools/ParkBuilder.h"
#include "game/Park/Park.h"

namespace Kelvane::Orvo {

static void PaintPaths() {
    std::vector<Point> paths;
    // This gives a grid of streets six tiles apart: columns 14, 20 and so on to 50, and rows 4, 10
    // and so on to 40.
    for (int32_t x = 10; x < 55; ++x)
        for (int32_t y = 0; y < 45; ++y)
            if (x % 6 == 2 || y % 6 == 4) paths.push_back({x, y});
    ParkBuilder::PaintPaths(paths);
}

// What 1,000 guests cost who choose, look for their ways and walk, without their drawing.
static void Guests() {
    bench::OpenPark park;
    PaintPaths();

    constexpr int FRAMES = 1200;
    const auto measure = [&] {
        const double before = bench::ThreadSeconds();
        for (int i = 0; i < FRAMES; ++i) park.Frame();
        return (bench::ThreadSeconds() - before) / FRAMES;
    };
    // The result of the first run is dropped, so that one-time costs don't raise the figure that
    // is later subtracted.
    measure();
    const double without = measure();
    PeepSpawner& spawner = Park::Instance()->GetPeepSpawner();
    const auto fill = [&] {
        while (spawner.GetCurrentAmountOfVisualPeeps() < 1000) spawner.SpawnPeep(true);
    };
    double with = 0;
    // Guests may leave during a run, so their number is topped up before each one. The quarters
    // add up to a mean: runs of 3, 3, 4 and 4 ms give 3.5 ms, from which the empty park is then
    // taken.
    for (int turn = 0; turn < 4; ++turn) {
        fill();
        with += measure() / 4;
    }
    bench::ReportTime("a frame of 1,000 guests", 2e-3, with - without);
}
static const bench::Bench guests("Guests", Guests);

// A ring of streets in each block of a full park of the bigger kind, and a wall through its middle with one gate at the far end, so that
// the way that looks shortest leads nowhere.
class Streets {
public:
    static constexpr Point SIZE{96, 128};
    Streets() {
        // Row by row, as the nodes are pushed below: tile 5, 2 is at 2 * 96 + 5 = 197.
        const auto at = [](Point p) { return static_cast<size_t>(p.y * SIZE.x + p.x); };
        for (int32_t y = 0; y < SIZE.y; ++y)
            for (int32_t x = 0; x < SIZE.x; ++x) {
                // Row 64 is the wall, open at x = 0 alone. Both ends of the search are open: 0, 0
                // and also 95, 127, because 95 is a multiple of 5.
                const bool isOpen = (x % 5 == 0 || y % 4 == 0) && (y != SIZE.y / 2 || x == 0);
                isPath.push_back(isOpen);
                nodes.push_back(engine::Make<GridNode>(Point{x * GridNode::SIZE, y * GridNode::SIZE}, Point{x, y}));
                nodes.back()->status = isOpen ? NodeStatus::Open : NodeStatus::Blocked;
            }
        // Linking needs a second pass, since a node's right and lower neighbours don't exist yet
        // when it is made. The links are given as raw pointers, while the vector owns the nodes.
        for (const auto& node : nodes)
            for (const CompassDirection direction : CARDINAL_DIRECTIONS) {
                const Point next = node->index + GetGridOffset(direction);
                if (next.x >= 0 && next.y >= 0 && next.x < SIZE.x && next.y < SIZE.y) node->AddNeighbour(direction, nodes[at(next)].get());
            }
    }
    bool FindWay() { return pathfinder->OptimizedAStar(*nodes.front(), *nodes.back()).reachesDestination; }
    // What one would write for a flat array without thinking of more: ring by ring.
    bool FindWayPlainly() const {
        const auto end = static_cast<int32_t>(isPath.size()) - 1;
        // The vector is a queue that grows while it is read, hence the loop by index: push_back
        // may move its contents. In from, -1 means not reached yet, and the start counts as its
        // own predecessor so that it isn't queued again.
        std::vector<int32_t> from(isPath.size(), -1), open{0};
        from[0] = 0;
        for (size_t i = 0; i < open.size(); ++i) {
            const int32_t tile = open[i], x = tile % SIZE.x;
            if (tile == end) return true;
            // Sideways steps over an edge become -1, because tile 95 + 1 would be the start of the
            // next row. Steps above the first or below the last row fall outside 0 to end and are
            // dropped by the same check.
            for (const int32_t next : {x > 0 ? tile - 1 : -1, x + 1 < SIZE.x ? tile + 1 : -1, tile - SIZE.x, tile + SIZE.x}) {
                if (next < 0 || next > end || !isPath[static_cast<size_t>(next)] || from[static_cast<size_t>(next)] >= 0) continue;
                from[static_cast<size_t>(next)] = tile;
                open.push_back(next);
            }
        }
        return false;
    }

private:
    std::vector<std::shared_ptr<GridNode>> nodes;
    std::vector<uint8_t> isPath;
    std::shared_ptr<Pathfinder> pathfinder = engine::Make<Pathfinder>(SIZE);
};

static const bench::Bench ways("ways through a park", [] {
    Streets streets;
    // Both searches must succeed before they are timed, as one that gave up early would look fast.
    if (!streets.FindWay() || !streets.FindWayPlainly()) throw std::runtime_error("no way leads across the park");
    bench::Compare(
        "a way across a big park, to a plain search", 2, [&] { bench::Keep(streets.FindWay()); },
        [&] { bench::Keep(streets.FindWayPlainly()); });
});

}  // namespace Kelvane::Orvo
