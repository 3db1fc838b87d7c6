#include <ctime>

#include "bench/Bench.h"
#include "engine/app/Engine.h"
#include "engine/host/TestHost.h"
#include "engine/resources/Assets.h"
#include "game/AI/PeepSpawner.h"
#include "game/Park/Park.h"
#include "game/Park/World/World.h"
#include "game/Park/World/WorldBlock.h"
#include "services/EmbeddedServices.h"

extern const char ORVO_ASSETS[];
extern const char ORVO_FONTS[];

namespace Kelvane::Orvo {

static void PaintPaths() {
    World& world = *World::Instance();
    std::vector<Point> paths;
    for (int32_t x = 10; x < 55; ++x)
        for (int32_t y = 0; y < 45; ++y)
            if (x % 6 == 2 || y % 6 == 4) paths.push_back({x, y});
    for (const Point tile : paths) world.SetBlockTileType(world.GetPositionFromBlockIndex(tile), TileTextureType::Path, 1, true);
    world.UpdatePathFindingBlocks(paths, {});
}

// What 1,000 guests cost who choose, look for their ways and walk, without their drawing.
static void Guests() {
    engine::Assets::SetFolders({ORVO_ASSETS, ORVO_FONTS});
    engine::TestHost host;
    engine::Engine engine(host);
    services::InstallEmbeddedServices("", [&host] { return host.UtcNow(); });
    engine.World().Load("Start");
    while (!Park::IsCurrentlyInPark() && host.SteadySeconds() < 120) engine.Frame();
    if (!Park::IsCurrentlyInPark()) return bench::Report("a frame of 1,000 guests, against two milliseconds", 1, 1000, ": no park");
    PaintPaths();

    constexpr int FRAMES = 1200;
    const auto measure = [&] {
        const std::clock_t before = std::clock();
        for (int i = 0; i < FRAMES; ++i) engine.Frame();
        return 1000. * static_cast<double>(std::clock() - before) / CLOCKS_PER_SEC / FRAMES;
    };
    measure();
    const double without = measure();
    PeepSpawner& spawner = Park::Instance()->GetPeepSpawner();
    const auto fill = [&] {
        while (spawner.GetCurrentAmountOfVisualPeeps() < 1000) spawner.SpawnPeep(true);
    };
    double with = 0;
    for (int turn = 0; turn < 4; ++turn) {
        fill();
        with += measure() / 4;
    }
    bench::Report("a frame of 1,000 guests, against two milliseconds", 1, (with - without) / 2);
}
static const bench::Bench guests("Guests", Guests);

}  // namespace Kelvane::Orvo
