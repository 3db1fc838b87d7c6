#include <chrono>
#include <cstdio>

#include "bench/Bench.h"
#include "engine/app/Engine.h"
#include "engine/host/GlSurface.h"
#include "engine/host/TestHost.h"
#include "engine/render/Camera.h"
#include "engine/render/Font.h"
#include "engine/render/Renderer.h"
#include "engine/resources/Assets.h"
#include "engine/scene/SceneObject.h"

using namespace engine;

namespace {

constexpr int BOXES = 500;

void MakeScene() {
    SceneObject& camera = SceneObject::Create("Camera");
    camera.SetPosition({-14, 22, -34});
    camera.LookAt({0, 0, 0});
    camera.Add<Camera>();
    const auto add = [](const char* shape, const Vector3& at, const Vector3& size, const Color& color) {
        SceneObject& object = SceneObject::Create(shape);
        object.SetPosition(at);
        object.SetLocalScale(size);
        auto& renderer = object.Add<MeshRenderer>();
        renderer.SetMesh(Assets::Load<Mesh>(shape));
        renderer.SetColor(color);
        renderer.SetCastsShadow(at.y > 0);  // the ground shades nothing
    };
    add("Meshes/Plane", {0, 0, 0}, {400, 1, 400}, {0.55f, 0.8f, 0.38f, 1});
    for (int i = 0; i < BOXES; ++i) {
        const auto x = static_cast<float>(i % 25 - 12), z = static_cast<float>(i / 25 - 10);
        add("Meshes/Box", {x * 2, 0.5f, z * 2}, {1.2f, 1 + static_cast<float>(i % 3), 1.2f},
            {0.9f, 0.3f + static_cast<float>(i % 5) * 0.1f, 0.2f, 1});
    }
}

// In software too, a frame of a full scene stays below a twentieth of a second, and what shares a mesh goes in one call.
const bench::Bench frames("drawing", [] {
    TestHost::Options options;
    options.draws = options.drawsFrames = true;
    TestHost host(options);
    if (!host.Surface()) return bench::Report("drawing, without a surface", 1, HUGE_VAL);
    Engine engine(host);
    MakeScene();
    constexpr int COUNT = 30;
    double best = 1;
    for (int i = 0; i < COUNT; ++i) {
        const auto start = std::chrono::steady_clock::now();
        engine.Frame();
        host.Surface()->Finish();
        best = std::min(best, std::chrono::duration<double>(std::chrono::steady_clock::now() - start).count());
    }
    char details[80];
    std::snprintf(details, sizeof details, ", %.1f ms a frame at 1280x720", best * 1e3);
    bench::Report("a frame of 500 boxes to 1/20 s", 1, best * 20, details);
    const auto& counts = engine.GetDisplay().LastFrame();
    std::snprintf(details, sizeof details, ", %d calls for %d objects", counts.worldCalls, counts.objects);
    bench::Report("draw calls to kinds of objects", 1, counts.objects > 0 ? counts.worldCalls / 2.0 : HUGE_VAL, details);
});

}  // namespace
