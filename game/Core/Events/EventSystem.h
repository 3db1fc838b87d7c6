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

namespace Kelvane::Orvo {

// The one synchronous event bus. Observers subscribe to whole enumerations; the latest registered hears an event first. An event raised
// inside a handler is delivered after the current one. Sourced events reach only those who subscribed to that very source.
class EventSystem final : public engine::Object {
public:
    struct EventTypeAndShortenedName {
        EventType type;
        std::string name;  // what designer texts call it
    };
    static std::shared_ptr<EventSystem> Create(const std::vector<EventTypeAndShortenedName>& allUsedEventTypes);
    explicit EventSystem(const std::vector<EventTypeAndShortenedName>& allUsedEventTypes);
    static EventSystem* Instance();  // none before Create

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
    // observer, also when there is none.
    static void Dispatch(Event gameEvent, engine::Data data = {}, engine::Callback<> onPostHandling = {});
    static void DispatchSourced(const engine::Object& source, Event gameEvent, engine::Data parameter);
    static bool IsProcessingEvents();

    // "GameStateEvent.ParkEntered" as an event; none for a text that names none.
    static std::optional<Event> TryGetDispatchableEvent(std::string_view eventString);
    static EventType TryGetTypeFromName(std::string_view name);

private:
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
