/*
 * Fills a scene with fifty particle effects and times how long it takes to update the scene's
 * components and gather the particles for a camera. Nothing is drawn in the timed part. The median
 * of 500 rounds is reported, so a few disturbed rounds don't move it.
 */
#include <algorithm>
#include <chrono>

#include "bench/Bench.h"
#include "engine/app/Engine.h"
#include "engine/host/TestHost.h"
#include "engine/particles/ParticlePainter.h"
#include "engine/render/Camera.h"
#include "engine/resources/Template.h"
#include "engine/scene/SceneWorld.h"

using namespace engine;

namespace {

// What a busy park has at once: clouds, sparks, coins and confetti, a hundred of each effect.
constexpr const char* EFFECTS[] = {
    "ParticleSystem look=Puff burst=100 life=900 speed=1,2 spread=30 growth=0.5,1,1.2 colors=#fff;#fff0d2 fade=#fff0;#fff;#fff0",
    "ParticleSystem look=Glow burst=100 life=900 speed=1,2 spread=180 drag=1 stretch=0.1 growth=1,0 glow=0.4",
    "ParticleSystem look=Coin burst=100 life=900 speed=4,9 gravity=10 bounce=1 spin=90,360 colors=#ffcb3d;#f5a62e",
    "ParticleSystem look=Confetti burst=100 life=900 speed=1,2 spread=90 sway=2 tumbles=true spin=90,360 growth=1,1,0"};
constexpr int COUNT = 5000;

const bench::Bench particles("particles", [] {
    TestHost host;
    Engine engine(host);
    SceneObject& eye = SceneObject::Create("Camera");
    eye.SetPosition({0, 60, -200});
    eye.LookAt({0, 0, 0});
    const Camera& camera = eye.Add<Camera>();
    for (int i = 0; i < COUNT / 100; ++i) {
        // The four kinds take turns; with fifty effects the first two appear thirteen times and
        // the others twelve.
        const auto effect = std::dynamic_pointer_cast<Template>(Template::Read("Effect", EFFECTS[i % 4]));
        // The division is done in whole numbers before the cast, which gives five rows of ten,
        // eight units apart: effect 23 stands at x = -16, z = 0.
        effect->Instantiate({static_cast<float>(i % 10 - 5) * 8, 0, static_cast<float>(i / 10 - 2) * 8});
    }
    // Ten whole frames run before the timing, so that the effects' start is not part of it.
    for (int i = 0; i < 10; ++i) engine.Frame();

    ParticlePainter painter;
    // Worked out once, as nothing here moves the camera after it has been set up.
    const Matrix4 toScreen = camera.Projection() * camera.ToView();
    std::vector<double> times;
    for (int i = 0; i < 500; ++i) {
        const auto start = std::chrono::steady_clock::now();
        SceneWorld::Get().UpdateComponents();
        painter.Gather(camera, toScreen);
        times.push_back(std::chrono::duration<double>(std::chrono::steady_clock::now() - start).count());
    }
    std::ranges::nth_element(times, times.begin() + 250);
    bench::ReportTime("5,000 particles moved and handed over", 0.3e-3, times[250]);
});

}  // namespace
