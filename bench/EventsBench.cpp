#include "bench/Bench.h"
#include "game/Core/Events/EventSystem.h"

namespace {

enum class BenchEvent { Something };

class Counter final : public engine::Object, public Kelvane::Orvo::IEventObserver {
public:
    void HandleEvent(const Kelvane::Orvo::Event& gameEvent, const engine::Data&) override { sum += gameEvent.Value() + 1; }
    int64_t sum = 0;
};

}  // namespace
REFLECT_ENUM(BenchEvent, Something)

static void Events() {
    using namespace Kelvane::Orvo;
    constexpr int EVENTS = 10'000;
    const auto bus = EventSystem::Create({});
    std::vector<std::shared_ptr<Counter>> counters;
    std::vector<IEventObserver*> plain;
    for (int i = 0; i < 100; ++i) {
        counters.push_back(engine::Make<Counter>());
        plain.push_back(counters.back().get());
        EventSystem::Register<BenchEvent>(plain.back());
    }
    bench::Compare(
        "an event to 100 observers, to a loop of virtual calls", 3,
        [] {
            for (int i = 0; i < EVENTS; ++i) EventSystem::Dispatch<BenchEvent::Something>();
        },
        [&] {
            const Event event = BenchEvent::Something;
            const engine::Data data;
            for (int i = 0; i < EVENTS; ++i) {
                bench::Keep(plain);
                for (IEventObserver* observer : plain) observer->HandleEvent(event, data);
            }
        });
}
static const bench::Bench entry("events", Events);
