/*
 * Times the heavy work on models: bending meshes along a track, copying and moving rides, and
 * filling a park with copies. Each bench sets the asset folders and starts an Engine on a TestHost
 * before it loads a model. The fastest of several runs is reported, except for baking, which is
 * timed once.
 */
#include "bench/Bench.h"
#include "engine/app/Engine.h"
#include "engine/host/TestHost.h"
#include "engine/models/BuiltModel.h"
#include "engine/models/Supports.h"
#include "engine/resources/Assets.h"
#include "engine/scene/SceneWorld.h"
#include "engine/spline/Spline.h"

using namespace engine;

namespace {

// Dragging a point of a coaster bends its whole track anew.
const bench::Bench tracks("models: tracks", [] {
    Assets::SetFolders({ORVO_ASSETS, ORVO_FONTS});
    TestHost host;
    Engine engine(host);
    constexpr int POINTS = 60;
    std::vector<SplinePoint> points(POINTS);
    for (int i = 0; i < POINTS; ++i) {
        // The points lie on a circle of radius 90 with five hills between the heights 4 and 24.
        // Point 3 is at the top of the first: its angle times 5 is a quarter turn, so the height
        // is 14 + 10 = 24.
        const float angle = 6.2831853f * static_cast<float>(i) / POINTS, height = 14 + 10 * std::sin(angle * 5);
        points[static_cast<size_t>(i)].position = {std::sin(angle) * 90, height, std::cos(angle) * 90};
    }
    auto& spline = SceneObject::Create("Track").Add<Spline>();
    spline.SetPoints(points);
    spline.SetClosed(true);
    const auto meshOf = [](const char* name) { return Assets::Load<Model>(name)->PieceMeshes()[0].near; };
    const auto track = meshOf("Models/Wooden_Track"), chain = meshOf("Models/Wooden_Chain"), support = meshOf("Models/Wooden_Support");
    std::shared_ptr<Mesh> shown[3];
    bench::ReportTime("bending track, chain and supports of 60 points", 4e-3, bench::Fastest(20, [&] {
                          // The point moves in each run, so the spline is a new one every time and
                          // its meshes have to be bent again.
                          points[7].position.y += 0.1f;
                          spline.SetPoints(points);
                          shown[0] = spline.MeshAlong(*track, 5);
                          shown[1] = spline.MeshAlong(*chain, 5);
                          shown[2] = SupportsUnder(spline, *support);
                          // Each assignment above lets go of the mesh from the run before, and
                          // clearing up what was retired belongs to the cost of a drag.
                          FreeRetired();
                      }));
});

// Rides stand in the park by the hundred, and all of them move.
const bench::Bench rides("models: rides", [] {
    Assets::SetFolders({ORVO_ASSETS, ORVO_FONTS});
    TestHost host;
    Engine engine(host);
    std::shared_ptr<Model> model;
    const double baking = bench::Fastest(1, [&] { model = Assets::Load<Model>("Models/Flat_Teacups"); });
    SceneObject& ride = model->Build();
    bench::Report("copying a ride, to baking it", 1, bench::Fastest(20, [&] { SceneObject::Copy(ride); }) / baking);
    // The ride itself and the copies made while timing stay in the scene, so these 80 bring it to
    // about 100.
    for (int i = 0; i < 80; ++i) SceneObject::Copy(ride);
    engine.Frame();
    const auto all = SceneWorld::Get().ActiveScene().Roots();
    double time = 0;
    bench::ReportTime("moving 100 rides", 1e-3, bench::Fastest(20, [&] {
                          // The time goes on with each run, so the models are asked for a moment
                          // they do not show yet.
                          time += 0.02;
                          for (const SceneObject* root : all)
                              if (auto* const built = root->Get<BuiltModel>()) built->SetTime(time);
                      }));
});

// A full park is put together again by copies of what stands in it.
const bench::Bench copies("models: copies", [] {
    Assets::SetFolders({ORVO_ASSETS, ORVO_FONTS});
    TestHost host;
    Engine engine(host);
    constexpr int ENTITIES = 2000;
    std::vector<SceneObject*> originals;
    for (const char* const name : {"Prop_OakTree", "Prop_Fountain", "Prop_FlowerBed", "Path_Lamp", "Resto_BurgerStand",
                                   "Shop_GiantTeddyBearStand", "Utilities_Toilets", "Prop_CherryTree", "Flat_MerryGoRound", "Path_Bench"})
        originals.push_back(&Assets::Load<Model>(std::string("Models/") + name)->Build());
    double best = 1;
    for (int turn = 0; turn < 5; ++turn) {
        SceneObject& park = SceneObject::Create("Park");
        best = std::min(
            best, bench::Fastest(1, [&] {
                // Goes round the ten originals, so each is copied 200 times. The originals stay
                // outside the park and outlast it.
                for (size_t i = 0; i < ENTITIES; ++i)
                    SceneObject::Copy(*originals[i % originals.size()], &park).SetPosition({static_cast<float>(i % 50) * 20, 0, 0});
            }));
        // Taking the park down and the frame after it are not timed. They keep the copies of one
        // turn from weighing on the next.
        park.Destroy();
        engine.Frame();
    }
    bench::ReportTime("copying 2,000 entities into a scene", 0.1, best);
});

}  // namespace
