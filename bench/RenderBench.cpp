/*
 * Measures drawing in two ways: whole engine frames of a scene with 500 boxes, and the processor
 * time a painter needs to turn a large moving park into draw calls. Both make the host first, then
 * the engine, then the scene objects. The first goes through the engine's own frame and needs a
 * surface; the second calls the painter directly and times nothing but that call.
 */
#include <cstdio>
#include <stdexcept>

#include "bench/Bench.h"
#include "engine/app/Engine.h"
#include "engine/host/GlSurface.h"
#include "engine/host/TestHost.h"
#include "engine/render/Camera.h"
#include "engine/render/Renderer.h"
#include "engine/render/WorldPainter.h"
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
        // The integer division puts 25 boxes in a row and makes 20 rows. Box 499 has x = 24 - 12 =
        // 12 and z = 19 - 10 = 9, which the spacing of 2 turns into 24 and 18.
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
    // Has to come before the timed part, which uses the surface without asking again.
    if (!host.Surface()) throw std::runtime_error("there is no surface to draw on");
    Engine engine(host);
    MakeScene();
    bench::ReportTime("a frame of 500 boxes at 1280x720", 0.05, bench::Fastest(30, [&] {
                          engine.Frame();
                          // Inside the timed part, so whatever the surface still has to finish
                          // counts towards the frame.
                          host.Surface()->Finish();
                      }));
    char details[80];
    const auto& counts = engine.GetDisplay().LastFrame();
    std::snprintf(details, sizeof details, ", %d calls for %d objects", counts.worldCalls, counts.objects);
    // The scene has two kinds of objects, the plane and the box, so two calls give the ideal ratio
    // of 1. If no object was counted, the result is infinite, since 0 calls would otherwise look
    // better than the goal.
    bench::Report("draw calls to kinds of objects", 1, counts.objects > 0 ? counts.worldCalls / 2.0 : HUGE_VAL, details);
});

// A full park, all of it before the farthest camera: what stands, what moves and who walks.
class FullPark {
public:
    // What stands and what moves share the first 150 kinds; the guests have the last 6 to
    // themselves. With 2,000 standing objects, each of the 150 kinds stands 13 or 14 times.
    static constexpr int STANDING = 2000, MOVING = 300, WALKING = 1000, KINDS = 150, GUEST_KINDS = 6;

    FullPark() {
        SceneObject& eye = SceneObject::Create("Camera");
        eye.SetEulerAngles({45, 0, 0});
        // The angles must be set before this, because Forward() depends on them. Going back 246
        // units along the view direction leaves the camera looking at the origin.
        eye.SetPosition(eye.Forward() * -246.f);
        camera = &eye.Add<Camera>();
        camera->fieldOfView = 29;
        shade->shader = MaterialShader::Shade;
        // Three calls make three separate meshes for each kind, 156 * 3 = 468 in all. If kinds
        // shared a mesh, their draw calls could merge and the ratio reported at the end would mean
        // nothing.
        for (int i = 0; i < KINDS + GUEST_KINDS; ++i) kinds.push_back({Triangle(), Triangle(), Triangle()});
        for (int i = 0; i < STANDING; ++i) Add(kinds[static_cast<size_t>(i % KINDS)], SceneObject::Create("Building"));
        for (int i = 0; i < MOVING; ++i) {
            SceneObject& ride = SceneObject::Create("Ride");
            moving.push_back(&SceneObject::Create("Piece", &ride));
            Add(kinds[static_cast<size_t>(i % KINDS)], *moving.back());
            // Add has already placed the piece, so this moves the ride with the piece below it.
            // From then on Move turns only the piece, in its ride's space.
            ride.SetPosition(PlaceOf(i));
        }
        for (int i = 0; i < WALKING; ++i) {
            walking.push_back(&SceneObject::Create("Guest"));
            Add(kinds[static_cast<size_t>(KINDS + i % GUEST_KINDS)], *walking.back());
        }
    }

    // Changes all that moves by one step and leaves the standing objects alone. Each call adds one
    // degree of turn and 0.01 units along z for the guests, so after 300 calls they are 3 units
    // from where they began. The first call also replaces the place that Add gave each guest by
    // one counted from 0.
    void Move() {
        ++time;
        for (SceneObject* piece : moving) piece->SetLocalEulerAngles({0, time, 0});
        for (size_t i = 0; i < walking.size(); ++i) {
            walking[i]->SetPosition(PlaceOf(static_cast<int>(i)) + Vector3(0, 0, time * 0.01f));
            walking[i]->SetEulerAngles({0, time, 5});
        }
    }

    Camera* camera;

private:
    struct Kind {
        std::shared_ptr<Mesh> near, far, shade;
    };
    static std::shared_ptr<Mesh> Triangle() {
        return Make<Mesh>(std::vector<MeshVertex>{{{0, 0, 0}}, {{0, 5, 0}}, {{5, 0, 0}}}, std::vector<uint32_t>{0, 1, 2});
    }
    // Spreads numbers over x from -95 to 94 and z from -70 to 69 without a random generator, so
    // each run has the same park. Number 1 lands at 37 - 95 = -58 and 13 - 70 = -57. The pair
    // repeats only after 2,660 numbers, the least common multiple of 190 and 140.
    static Vector3 PlaceOf(int i) { return {static_cast<float>(i * 37 % 190 - 95), 0, static_cast<float>(i * 13 % 140 - 70)}; }
    // Gives the object a renderer with a near and a far mesh, and a child with a second renderer
    // for the shade. The places go on counting across all groups, starting with 1.
    void Add(const Kind& kind, SceneObject& object) {
        object.SetPosition(PlaceOf(++count));
        auto& renderer = object.Add<MeshRenderer>();
        renderer.SetMesh(kind.near);
        renderer.SetFarMesh(kind.far);
        auto& below = SceneObject::Create("Shade", &object).Add<MeshRenderer>();
        below.SetMesh(kind.shade);
        below.SetMaterial(shade);
    }

    std::shared_ptr<Material> shade = Make<Material>();
    std::vector<Kind> kinds;
    std::vector<SceneObject*> moving, walking;
    int count = 0;
    float time = 0;
};

// The main thread finds out what changed and what is seen, and puts it into calls. Mesa's GALLIUM_NOOP=1 draws nothing, which lets it hand
// them over to the card as well.
const bench::Bench park("painting a full park", [] {
    TestHost::Options options;
    // Only whether the variable is set matters: any value, even 0, turns drawing on.
    options.draws = std::getenv("GALLIUM_NOOP");
    TestHost host(options);
    Engine engine(host);
    FullPark full;
    WorldPainter painter;
    WorldPainter::Counts counts;
    std::vector<double> times;
    for (int i = 0; i < 300; ++i) {
        full.Move();
        // The clock starts after Move, so setting the new places is not timed, while what the
        // painter does because of them is.
        const double start = bench::ThreadSeconds();
        counts = painter.Draw(*full.camera);
        times.push_back(bench::ThreadSeconds() - start);
    }
    // Only the element at 150 is sure to be in its sorted place, which is enough for the median of
    // 300.
    std::nth_element(times.begin(), times.begin() + 150, times.end());
    char details[80];
    std::snprintf(details, sizeof details, ", %d objects in %d calls", counts.objects, counts.calls);
    bench::ReportTime("putting a full park into calls", 1e-3, times[150], details);
    // Near, far and its shade.
    bench::Report("draw calls of a full park, to its kinds", 3,
                  static_cast<double>(counts.calls) / (FullPark::KINDS + FullPark::GUEST_KINDS));
});

}  // namespace
