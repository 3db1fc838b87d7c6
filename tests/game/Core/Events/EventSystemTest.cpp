/*
 * Checks the order and lifetime rules of the event bus, both for plain events and for those tied
 * to a source object. Listeners append their letter to a shared story, so the expected string
 * shows who heard an event and when. A listener's then hook lets a test register, unregister,
 * dispatch or throw in the middle of a delivery. The bus is created anew in SetUp, and the static
 * calls of EventSystem act on it.
 */
#include "game/Core/Events/EventSystem.h"

#include "tests/EngineTest.h"

namespace Kelvane::Orvo {

// Sun comes second and so has the number 1, which the text "Weather.1" relies on.
enum class WeatherEvent { Rain, Sun };
EVENT_DATA(WeatherEvent::Rain, int, void)  // how much
EVENT_DATA(WeatherEvent::Sun, int, void)
enum class TradeEvent { Bought };

}  // namespace Kelvane::Orvo

REFLECT_ENUM(Kelvane::Orvo::WeatherEvent, Rain, Sun)
REFLECT_ENUM(Kelvane::Orvo::TradeEvent, Bought)

namespace Kelvane::Orvo {
namespace {

// Writes its letter before it runs the hook, so whatever the hook causes stands after the letter.
// It keeps a reference to the story, which has to outlive it.
class Listener final : public engine::Object, public IEventObserver {
public:
    Listener(std::string& story, char name) : story(story), name(name) {}
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override {
        story += name;
        if (then) then(gameEvent, data);
    }
    std::function<void(const Event&, const engine::Data&)> then;

private:
    std::string& story;
    char name;
};

class EventSystemTest : public EngineTest {
protected:
    void SetUp() override {
        EngineTest::SetUp();
        // Both enums get the same prefix on purpose: "Weather.Bought" is still expected to find
        // nothing.
        bus = EventSystem::Create({{&engine::EnumOf<WeatherEvent>(), "Weather"}, {&engine::EnumOf<TradeEvent>(), "Weather"}});
    }
    std::shared_ptr<Listener> Listen(char name) {
        auto listener = engine::Make<Listener>(story, name);
        EventSystem::Register<WeatherEvent>(listener.get());
        return listener;
    }

    std::shared_ptr<EventSystem> bus;
    std::string story;
};

TEST_F(EventSystemTest, TheNewestHearsFirstAndEachOnce) {
    const auto a = Listen('a'), b = Listen('b');
    // The second registration of a neither adds a call nor moves it ahead of b, which would give
    // "aba" or "ab".
    EventSystem::Register<WeatherEvent, TradeEvent>(a.get());
    EventSystem::Dispatch<WeatherEvent::Rain>();
    EXPECT_EQ(story, "ba");
}

TEST_F(EventSystemTest, WhoLeavesDuringAnEventDisturbsNobodyElse) {
    const auto a = Listen('a'), b = Listen('b'), c = Listen('c'), d = Listen('d');
    auto gone = Listen('x');
    // The order is d, c, b, a. In c's turn b is taken out before it is reached, and d comes back
    // as the newest but does not hear the same event twice: "dca". The next event finds only d and
    // a, which adds "da".
    c->then = [&](const Event&, const engine::Data&) {
        EventSystem::Unregister<WeatherEvent>(d.get());  // has heard it
        EventSystem::Unregister<WeatherEvent>(b.get());  // has not yet
        EventSystem::UnregisterFromAll(c.get());
        EventSystem::Register<WeatherEvent>(d.get());
    };
    // The newest listener dies without unregistering, so the dispatch has to skip it.
    gone.reset();
    EventSystem::Dispatch<WeatherEvent::Rain>();
    EXPECT_EQ(story, "dca");
    EventSystem::Dispatch<WeatherEvent::Rain>();
    EXPECT_EQ(story, "dcada");
}

TEST_F(EventSystemTest, AnEventRaisedInAHandlerComesAfterTheWholeOfTheCurrentOne) {
    const auto a = Listen('a'), b = Listen('b');
    // Rain with 6 makes b queue Sun with 7. First a hears Rain and the completion callback writes
    // the dot, then Sun goes round: "ba." and "b7a".
    b->then = [&](const Event& event, const engine::Data& data) {
        EXPECT_TRUE(EventSystem::IsProcessingEvents());
        if (event == WeatherEvent::Rain) EventSystem::Dispatch<WeatherEvent::Sun>(data.Or(0) + 1);
        if (event == WeatherEvent::Sun) story += std::to_string(data.Or(0));
    };
    EventSystem::Dispatch<WeatherEvent::Rain>(6, {this, [this] { story += '.'; }});
    EXPECT_EQ(story, "ba.b7a");
    EXPECT_FALSE(EventSystem::IsProcessingEvents());
    // Nobody listens to this event, yet its completion callback runs.
    EventSystem::Dispatch<TradeEvent::Bought>({}, {this, [this] { story += '!'; }});
    EXPECT_EQ(story, "ba.b7a!");
}

TEST_F(EventSystemTest, AHandlerThatThrowsIsReportedAndEndsTheBus) {
    const auto a = Listen('a'), b = Listen('b');
    // The braces must reach the log unchanged, so the message cannot be used as a format pattern.
    b->then = [](const Event&, const engine::Data&) { throw std::runtime_error("no {umbrella}"); };
    ExpectError(
        "[EventSystem] An event (details: name = \"WeatherEvent.Rain\", data = null) triggered an exception.\n"
        "Exception details:\nno {umbrella}.");
    // The exception is logged and still reaches the caller. It comes before a's turn, and the
    // later Sun reaches nobody, so the story stays at "b".
    EXPECT_THROW(EventSystem::Dispatch<WeatherEvent::Rain>(), std::runtime_error);
    EventSystem::Dispatch<WeatherEvent::Sun>();
    EXPECT_EQ(story, "b");
}

TEST_F(EventSystemTest, ASourcedEventReachesOnlyWhoAskedForThatSource) {
    const auto a = engine::Make<Listener>(story, 'a'), b = engine::Make<Listener>(story, 'b');
    // The optional lets a second object be built later in the same storage, with the same address
    // as the first.
    auto shop = std::make_optional<engine::Object>();
    const engine::Object ride;
    EventSystem::RegisterSourced<WeatherEvent>(a.get(), *shop);
    EventSystem::RegisterSourced<WeatherEvent>(b.get(), *shop);
    // Three near misses: the right event from another source, another event from the right source,
    // and the right event without a source.
    EventSystem::DispatchSourced<WeatherEvent::Rain>(ride);
    EventSystem::DispatchSourced<TradeEvent::Bought>(*shop);
    EventSystem::Dispatch<WeatherEvent::Rain>();
    EXPECT_EQ(story, "");

    // Here the oldest registration hears first, unlike with plain events: a removes b before its
    // turn. The story "a.a." instead of "aa.." shows that the nested Sun waits until a's handler
    // for Rain is done.
    a->then = [&](const Event& event, const engine::Data&) {
        EventSystem::UnregisterSourced<WeatherEvent>(b.get(), *shop);
        if (event == WeatherEvent::Rain) EventSystem::DispatchSourced<WeatherEvent::Sun>(*shop);
        story += '.';
    };
    EventSystem::DispatchSourced<WeatherEvent::Rain>(*shop);
    EXPECT_EQ(story, "a.a.");

    // Another object at the same place inherits nobody.
    shop.reset();
    shop.emplace();
    EventSystem::DispatchSourced<WeatherEvent::Rain>(*shop);
    EXPECT_EQ(story, "a.a.");
}

TEST_F(EventSystemTest, AfterASourcedHandlerThrewTheNextEventsAreDelivered) {
    const auto a = engine::Make<Listener>(story, 'a');
    EventSystem::RegisterSourced<WeatherEvent>(a.get(), *this);
    a->then = [](const Event& event, const engine::Data&) {
        if (event == WeatherEvent::Rain) throw std::runtime_error("wet");
    };
    // A throw does not stop sourced delivery for good, as it does for plain events: Sun adds the
    // second "a".
    EXPECT_THROW(EventSystem::DispatchSourced<WeatherEvent::Rain>(*this), std::runtime_error);
    EventSystem::DispatchSourced<WeatherEvent::Sun>(*this);
    EXPECT_EQ(story, "aa");
}

TEST_F(EventSystemTest, DesignerTextsNameEvents) {
    EXPECT_EQ(EventSystem::TryGetDispatchableEvent("Weather.Sun"), Event(WeatherEvent::Sun));
    EXPECT_EQ(EventSystem::TryGetDispatchableEvent("Weather.1"), Event(WeatherEvent::Sun));
    // The match is exact: case counts, a trailing dot is not ignored, and the type's own name is
    // no prefix.
    for (const char* text : {"", "Weather", "Weather.", "Weather.sun", "Weather.Sun.", "WeatherEvent.Sun", "Weather.Bought"})
        EXPECT_FALSE(EventSystem::TryGetDispatchableEvent(text)) << text;
}

}  // namespace
}  // namespace Kelvane::Orvo
