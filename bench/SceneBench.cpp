/*
 * Holds two costs of the scene against yardsticks: moving some of a tree's objects against moving
 * them all, and updating components against a plain loop of virtual calls. Each function makes its
 * world before any object and keeps it until the end.
 */
#include "bench/Bench.h"
#include "engine/scene/SceneWorld.h"

using namespace engine;

// 10,000 objects in three levels: 100 at the top, each with 9 children that have 10 more.
static std::vector<SceneObject*> MakeTree() {
    // Each top stands right before all that is below it: 1 + 9 * (1 + 10) = 100 entries. So the
    // tops are at 0, 100, 200 and so on, which the moving relies on.
    std::vector<SceneObject*> all;
    for (int i = 0; i < 100; ++i) {
        SceneObject& top = SceneObject::Create("top");
        all.push_back(&top);
        for (int j = 0; j < 9; ++j) {
            SceneObject& middle = SceneObject::Create("middle", &top);
            all.push_back(&middle);
            for (int k = 0; k < 10; ++k) all.push_back(&SceneObject::Create("leaf", &middle));
        }
    }
    return all;
}

static void Moving() {
    SceneWorld world;
    const std::vector<SceneObject*> all = MakeTree();
    const auto sumOfVersions = [&] {
        uint64_t sum = 0;
        for (const SceneObject* object : all) sum += object->PlacementVersion();
        return sum;
    };
    const uint64_t before = sumOfVersions();
    float x = 0;
    const auto move = [&](size_t tops) {
        // A new x on every call, so no move sets the position an object already has.
        ++x;
        for (size_t i = 0; i < tops; ++i) all[i * 100]->SetLocalPosition({x, 0, 0});
        bench::Keep(sumOfVersions());
    };
    move(20);
    // 20 tops carry 99 objects each, which makes 2,000. If each of their versions rises by one and
    // no other does, the ratio is exactly 1.
    bench::Report("objects placed anew when 2,000 of 10,000 move, to those that moved", 1,
                  static_cast<double>(sumOfVersions() - before) / 2000);
    bench::Compare(
        "moving 2,000 of 10,000 objects, to moving all", 0.5, [&] { move(20); }, [&] { move(100); });
}

// As large as a component and as far from the next one: both loops wait for the same memory, and what is left is what the engine adds.
struct Plain {
    virtual ~Plain() = default;
    virtual void OnUpdate() { ++calls; }
    // The pointer to the virtual table takes the rest of a component's size, so it is subtracted
    // here. The counter then follows, as it does in Updated.
    std::byte room[sizeof(Component) - sizeof(void*)]{};
    int64_t calls = 0;
};
struct Updated : Component {
    void OnUpdate() override { ++calls; }
    int64_t calls = 0;
};

static void Updating() {
    SceneWorld world;
    std::vector<std::unique_ptr<Plain>> plain;
    std::vector<std::unique_ptr<std::byte[]>> between;
    for (int i = 0; i < 10'000; ++i) {
        SceneObject::Create("object").Add<Updated>();
        // Stands in for the scene object that is made along with each component, to keep the plain
        // objects similarly far apart.
        between.push_back(std::make_unique<std::byte[]>(sizeof(SceneObject)));
        plain.push_back(std::make_unique<Plain>());
    }
    // Comes before the comparison, so that starting the components is not counted as updating
    // them.
    world.StartComponents();
    bench::Compare(
        "updating 10,000 components, to a plain loop over objects as large", 2, [&] { world.UpdateComponents(); },
        [&] {
            for (const auto& p : plain) p->OnUpdate();
        });
}

static const bench::Bench moving("moving objects", Moving), updating("updating components", Updating);
