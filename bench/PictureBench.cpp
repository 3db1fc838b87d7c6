/*
 * Builds a small park by hand and times its pictures, first with the full quality settings and
 * then after each one that is left out. The last time is the one held against the limit. Drawing
 * alone is timed, with no game frames between the pictures, so they all show the same moment of
 * the park. Host, services and start scene have to be set up in that order before BuildAPark can
 * find a world.
 */
#include <cstdio>
#include <stdexcept>

#include "bench/Bench.h"
#include "engine/app/Engine.h"
#include "engine/host/GlSurface.h"
#include "engine/host/TestHost.h"
#include "engine/resources/Assets.h"
#include "engine/scene/SceneObject.h"
#include "game/Camera/ParkCamera.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/Gfx/QualitySettings.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Entities/ParkEntityComponent.h"
#include "game/Park/Park.h"
#include "game/Park/ParkManager.h"
#include "game/Park/World/ParkUtils.h"
#include "game/Park/World/World.h"
#include "services/EmbeddedServices.h"

namespace Kelvane::Orvo {
namespace {

void BuildAPark() {
    World& world = *World::Instance();
    std::vector<Point> paths;
    // One street runs up at x = 32 and crosses two others in rows 8 and 16, so the tiles at the
    // crossings are in the list twice.
    for (int32_t y = 0; y < 22; ++y) paths.push_back({32, y});
    for (int32_t x = 18; x < 47; ++x) paths.push_back({x, 8}), paths.push_back({x, 16});
    for (const Point tile : paths) world.SetBlockTileType(world.GetPositionFromBlockIndex(tile), TileTextureType::Path, 1, true);
    // The tiles were set one by one above; the pathfinding hears of them here in a single call.
    world.UpdatePathFindingBlocks(paths, {});
    const char* const cards[] = {"Flat_BumperCars",   "Flat_MerryGoRound", "Flat_SkySwings",
                                 "Resto_BurgerStand", "Flat_Teacups",      "Prop_OakTree"};
    // The counter runs on over both rows. Each row has six sites, x = 18, 23 and so on to 43, so
    // the twelve entities use each of the six cards twice.
    size_t next = 0;
    for (const int32_t row : {9, 17})
        for (int32_t x = 18; x < 46; x += x == 27 ? 6 : 5) {
            const auto entity =
                ParkManager::CreateParkEntity(CardDatabase::GetCardByIdentificationName(cards[next++ % std::size(cards)]), {});
            entity->SetPositionInGrid({x, row});
            // The place in the scene is worked out from the tile and the entity's size, apart from
            // its place in the grid. Both are set before the park takes the entity over.
            entity->GetComponent()->Host().SetPosition(ParkUtils::CalculatePosition({x, row}, entity->GetCurrentSizing()));
            ParkManager::Instance()->AddParkEntity(entity);
        }
}

// Without a graphics card a park of a dozen rides is still seen at ten pictures a second, once all luxuries are left out.
void DrawingAPark() {
    engine::Assets::SetFolders({ORVO_ASSETS, ORVO_FONTS});
    engine::TestHost::Options options;
    options.draws = true;
    engine::TestHost host(options);
    if (!host.Surface()) throw std::runtime_error("there is no surface to draw on");
    engine::Engine engine(host);
    // The lambda refers to the local host, which was declared before the engine and therefore
    // outlives it.
    services::InstallEmbeddedServices("", [&host] { return host.UtcNow(); });
    engine.World().Load("Start");
    while (!Park::IsCurrentlyInPark() && host.SteadySeconds() < 120) engine.Frame();
    if (!Park::IsCurrentlyInPark()) throw std::runtime_error("the park does not open");
    BuildAPark();
    CameraUtils::GetParkCamera()->SetDestinationPosition({0, -210});
    // Sixty frames give the camera time to move towards its target before the first picture is
    // timed.
    for (int i = 0; i < 60; ++i) engine.Frame();
    const auto measure = [&] {
        // Finish is timed along with Draw, since GL may return from drawing calls before the work
        // is done.
        return bench::Fastest(12, [&] {
            engine.Draw();
            host.Surface()->Finish();
        });
    };
    // The loop goes on until there is nothing more to leave out, and seconds is set anew inside
    // the printf arguments. It therefore ends as the time with the lowest settings, or stays at
    // this first one if none could be left out.
    double seconds = measure();
    std::printf("  a picture with all luxuries: %.0f ms\n", seconds * 1e3);
    while (QualitySettings::Instance()->LeaveOutLuxury()) std::printf("  with one less: %.0f ms\n", (seconds = measure()) * 1e3);
    bench::ReportTime("a picture of a park at 1280x720", 0.1, seconds);
}
const bench::Bench entry("Pictures", DrawingAPark);

}  // namespace
}  // namespace Kelvane::Orvo
