/*
 * Compares dispatching an event through the EventSystem to 100 observers with calling the same
 * observers in a plain loop. Both sides send 10,000 events in each turn, so the ratio holds for a
 * single one too.
 */
#include "bench/Bench.h"
#include "game/Core/Events/EventSystem.h"

namespace {

enum class BenchEvent { Something };

// Of several classes, as in the game: else the compiler guesses the one there is, and the plain loop calls nothing.
template <int>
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
    // Owns the observers, while plain holds bare pointers to them for the loop, so it has to live
    // as long as they are called.
    std::vector<std::shared_ptr<engine::Object>> counters;
    std::vector<IEventObserver*> plain;
    const auto add = [&](const auto& counter) {
        counters.push_back(counter);
        plain.push_back(counter.get());
        EventSystem::Register<BenchEvent>(plain.back());
    };
    // The two classes alternate, so the target of the virtual call changes with each step of the
    // plain loop.
    for (int i = 0; i < 50; ++i) {
        add(engine::Make<Counter<0>>());
        add(engine::Make<Counter<1>>());
    }
    bench::Compare(
        "an event to 100 observers, to a loop of virtual calls", 2,
        [] {
            for (int i = 0; i < EVENTS; ++i) EventSystem::Dispatch<BenchEvent::Something>();
        },
        [&] {
            const Event event = BenchEvent::Something;
            const engine::Data data;
            for (int i = 0; i < EVENTS; ++i) {
                // Makes the compiler treat the list as read and changed in each round, so it can't
                // carry over what it knew of the pointers.
                bench::Keep(plain);
                for (IEventObserver* observer : plain) observer->HandleEvent(event, data);
            }
        });
}
static const bench::Bench entry("events", Events);
