#pragma once
#include <deque>
#include <map>
#include <memory>
#include <span>
#include <string>
#include <string_view>
#include <unordered_map>
#include <vector>

#include "engine/core/Callback.h"
#include "game/Core/Events/IEventObserver.h"
#include "game/Core/Start/Manager.h"

namespace Kelvane::Orvo {

// The one synchronous event bus. Observers subscribe to whole enumerations; the latest registered hears an event first. An event raised
// inside a handler is delivered after the current one. Sourced events reach only those who subscribed to that very source.
class EventSystem final : public engine::Object, public Manager<EventSystem> {
public:
    struct EventTypeAndShortenedName {
        EventType type;
        std::string name;  // what designer texts call it
    };
    static std::shared_ptr<EventSystem> Create(const std::vector<EventTypeAndShortenedName>& allUsedEventTypes);
    explicit EventSystem(const std::vector<EventTypeAndShortenedName>& allUsedEventTypes);

    // EventSystem::Register<GameStateEvent, UIEvent>(this);
    template <class... E>
    static void Register(IEventObserver* observer) {
        const EventType types[]{&engine::EnumOf<E>()...};
        Register(observer, types);
    }
    template <class... E>
    static void Unregister(IEventObserver* observer) {
        const EventType types[]{&engine::EnumOf<E>()...};
        Unregister(observer, types);
    }
    static void Register(IEventObserver* observer, std::span<const EventType> types);
    static void Unregister(IEventObserver* observer, std::span<const EventType> types);
    static void UnregisterFromAll(IEventObserver* observer);  // sourced subscriptions too

    template <class... E>
    static void RegisterSourced(IEventObserver* observer, const engine::Object& source) {
        (AddSourced(observer, source, &engine::EnumOf<E>()), ...);
    }
    template <class... E>
    static void UnregisterSourced(IEventObserver* observer, const engine::Object& source) {
        (RemoveSourced(observer, source, &engine::EnumOf<E>()), ...);
    }

    // Returns once the event and all raised meanwhile are delivered; inside a handler it only queues. `onPostHandling` runs after the last
    // observer, also when there is none. The data must be of a type that the event's EVENT_DATA names:
    //
    //     EventSystem::Dispatch<UIEvent::SelectTab>(2);
    template <auto E, class D = std::nullptr_t>
    static void Dispatch(const D& data = {}, engine::Callback<> onPostHandling = {}) {
        static_assert(CanCarry<E, D>(), "this event carries other data: see its EVENT_DATA");
        Dispatch(Event(E), engine::Data(data), std::move(onPostHandling));
    }
    template <auto E, class D = std::nullptr_t>
    static void DispatchSourced(const engine::Object& source, const D& data = {}) {
        static_assert(CanCarry<E, D>(), "this event carries other data: see its EVENT_DATA");
        DispatchSourced(source, Event(E), engine::Data(data));
    }
    // For an event that only the running game knows, such as one of a designer's text. Whoever hears it tests its data.
    static void Dispatch(Event gameEvent, engine::Data data = {}, engine::Callback<> onPostHandling = {});
    static void DispatchSourced(const engine::Object& source, Event gameEvent, engine::Data data);
    template <class E, class... A>
    requires std::is_enum_v<E>
    static void Dispatch(E, A&&...) = delete;  // an event known here stands between the angle brackets
    static bool IsProcessingEvents();

    // "GameStateEvent.ParkEntered" as an event; none for a text that names none.
    static std::optional<Event> TryGetDispatchableEvent(std::string_view eventString);
    static EventType TryGetTypeFromName(std::string_view name);

private:
    template <class D>
    using Pointee = std::remove_cvref_t<decltype(*std::declval<const D&>())>;
    template <auto E, class D>
    static constexpr bool CanCarry() {
        using Carried = DataOf<E>;
        if constexpr (std::is_same_v<D, std::nullptr_t>)
            return Carried::template Has<void>;
        else if constexpr (std::is_convertible_v<const D&, std::string_view>)
            return Carried::template Has<std::string>;
        else if constexpr (requires { requires std::is_base_of_v<engine::Object, Pointee<D>>; })
            return Carried::template HasBaseOf<Pointee<D>>;
        else
            return Carried::template Has<D>;
    }

    struct GameEventData {
        Event gameEvent;
        engine::Data data;
        engine::Callback<> onPostHandling;
    };
    // In order of registration. While an event is delivered, who leaves only empties its place, so that nobody hears it twice.
    struct Observers {
        std::vector<engine::Ref<IEventObserver>> list;
        bool isDelivering = false, hasGaps = false;
        void Add(IEventObserver* observer);
        void Remove(const IEventObserver* observer);
        void CloseGaps();
    };
    struct Delivering;
    struct Source {
        engine::Ref<const engine::Object> object;
        std::unordered_map<EventType, std::shared_ptr<Observers>> observers;
    };
    struct SourcedGameEventToDispatch {
        Event gameEvent;
        std::shared_ptr<Observers> observers;
        engine::Data parameters;
    };

    static void AddSourced(IEventObserver* observer, const engine::Object& source, EventType type);
    static void RemoveSourced(IEventObserver* observer, const engine::Object& source, EventType type);
    void DispatchNextEvent();
    void Deliver(const GameEventData& event);
    void CloseAfterFailure(const GameEventData& event, const char* reason);
    void DispatchNextSourcedEvent();
    void ForgetGoneSources();

    std::unordered_map<EventType, Observers> registeredObservers;
    std::unordered_map<const engine::Object*, Source> registeredEventsBySource;
    std::deque<GameEventData> gameEvents;
    std::deque<SourcedGameEventToDispatch> sourcedGameEventsToDispatch;
    std::map<std::string, EventType, std::less<>> eventTypesToShortenedNames;
    bool processingEvents = false, processingSourcedEvents = false;
    size_t sourcesWorthASearch = 64;  // for gone ones
};

}  // namespace Kelvane::Orvo
