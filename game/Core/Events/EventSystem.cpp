/*
 * Delivers events to observers through two separate queues, one for events heard by whole
 * enumeration and one for those of a single source. A dispatch puts the event in its queue and,
 * unless that queue is already being drained, drains it before returning. So an event raised in a
 * handler of the same kind waits its turn, while one of the other kind can be delivered at once,
 * in the middle of that handler. While there is no Instance, registering and dispatching do
 * nothing.
 */
#include "game/Core/Events/EventSystem.h"

#include <algorithm>

#include "engine/core/Format.h"
#include "engine/core/Text.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Core/DebugTools.h"
#include "game/Core/Start/SystemManager.h"

namespace Kelvane::Orvo {

// Uses the enumeration's own name, not the shortened one of designer texts.
std::string Event::Name() const { return std::string(type->name) + "." + type->ToText(value); }

std::shared_ptr<EventSystem> EventSystem::Create(const std::vector<EventTypeAndShortenedName>& allUsedEventTypes) {
    return Manager::Create(allUsedEventTypes);
}

EventSystem::EventSystem(const std::vector<EventTypeAndShortenedName>& allUsedEventTypes) {
    for (const auto& [type, name] : allUsedEventTypes) eventTypesToShortenedNames.emplace(name, type);  // the first of a name stays
}

// ---- Who listens

void EventSystem::Observers::Add(IEventObserver* observer) {
    // A second registration changes nothing: the observer keeps its place and hears an event once.
    if (std::find(list.begin(), list.end(), observer) == list.end()) list.emplace_back(observer);
}

void EventSystem::Observers::Remove(const IEventObserver* observer) {
    const auto found = std::find(list.begin(), list.end(), observer);
    if (found == list.end()) return;
    *found = nullptr;
    hasGaps = true;
    CloseGaps();
}

// Outside a delivery the empty places go at once. During one they stay, since erasing would shift
// the indexes that the loop runs on, and hasGaps stays set until Delivering ends.
void EventSystem::Observers::CloseGaps() {
    if (hasGaps && !isDelivering) std::erase(list, nullptr);
    hasGaps = hasGaps && isDelivering;
}

// Marks a list as in delivery and closes its gaps at the end, also when a handler throws. One flag
// is enough, as a list belongs to one queue and each queue delivers one event at a time.
struct EventSystem::Delivering {
    Observers& observers;
    explicit Delivering(Observers& o) : observers(o) { o.isDelivering = true; }
    ~Delivering() {
        observers.isDelivering = false;
        observers.CloseGaps();
    }
};

void EventSystem::Register(IEventObserver* observer, std::span<const EventType> types) {
    if (!observer || !Instance()) return;
    for (const EventType type : types) Instance()->registeredObservers[type].Add(observer);
}

void EventSystem::Unregister(IEventObserver* observer, std::span<const EventType> types) {
    if (!observer || !Instance()) return;
    for (const EventType type : types) {
        const auto found = Instance()->registeredObservers.find(type);
        if (found != Instance()->registeredObservers.end()) found->second.Remove(observer);
    }
}

void EventSystem::UnregisterFromAll(IEventObserver* observer) {
    if (!observer || !Instance()) return;
    for (auto& [type, observers] : Instance()->registeredObservers) observers.Remove(observer);
    for (auto& [object, source] : Instance()->registeredEventsBySource)
        for (auto& [type, observers] : source.observers) observers->Remove(observer);
}

void EventSystem::AddSourced(IEventObserver* observer, const engine::Object& source, EventType type) {
    if (!observer || !Instance()) return;
    Instance()->ForgetGoneSources();
    // Must come before the entry is made: a new one has no object yet and would be swept away as
    // gone.
    Source& entry = Instance()->registeredEventsBySource[&source];
    if (!entry.object) entry = {engine::Ref<const engine::Object>(&source), {}};  // new, or another object at the place of one that is gone
    auto& observers = entry.observers[type];
    if (!observers) observers = std::make_shared<Observers>();
    observers->Add(observer);
}

// Each time their number has doubled, so that it costs next to nothing.
void EventSystem::ForgetGoneSources() {
    if (registeredEventsBySource.size() < sourcesWorthASearch) return;
    std::erase_if(registeredEventsBySource, [](const auto& entry) { return !entry.second.object; });
    // With 40 live sources left the next search comes at 80; with 20 left it comes at 64.
    sourcesWorthASearch = std::max<size_t>(64, registeredEventsBySource.size() * 2);
}

void EventSystem::RemoveSourced(IEventObserver* observer, const engine::Object& source, EventType type) {
    if (!observer || !Instance()) return;
    const auto entry = Instance()->registeredEventsBySource.find(&source);
    if (entry == Instance()->registeredEventsBySource.end()) return;
    const auto observers = entry->second.observers.find(type);
    if (observers != entry->second.observers.end()) observers->second->Remove(observer);
}

// ---- Raising events

bool EventSystem::IsProcessingEvents() { return Instance() && (Instance()->processingEvents || !Instance()->gameEvents.empty()); }

void EventSystem::Dispatch(Event gameEvent, engine::Data data, engine::Callback<> onPostHandling) {
    EventSystem* const bus = Instance();
    if (!bus) return;
    bus->gameEvents.push_back({gameEvent, std::move(data), std::move(onPostHandling)});
    // Inside a handler the event stays queued, and the loop already running takes it up after the
    // current one and its onPostHandling.
    if (!bus->processingEvents) bus->DispatchNextEvent();
}

void EventSystem::DispatchNextEvent() {
    processingEvents = true;
    while (!gameEvents.empty()) {
        const GameEventData event = std::move(gameEvents.front());
        gameEvents.pop_front();
        try {
            Deliver(event);
        } catch (const std::exception& e) {
            CloseAfterFailure(event, e.what());
            throw;  // nothing further is delivered: the game closes
        }
    }
    // Not reached after a throw: the flag stays set, so later events are queued but not delivered.
    processingEvents = false;
}

void EventSystem::Deliver(const GameEventData& event) {
    if (const auto found = registeredObservers.find(event.gameEvent.Type()); found != registeredObservers.end()) {
        Observers& observers = found->second;
        const Delivering delivering(observers);
        // Counts down, so the latest registered comes first. Whoever registers meanwhile lands
        // behind i and misses this event. The list is read by index because such an addition can
        // move its storage.
        for (size_t i = observers.list.size(); i-- > 0;) {
            if (IEventObserver* const observer = observers.list[i].Get())
                observer->HandleEvent(event.gameEvent, event.data);
            else
                observers.hasGaps = true;
        }
    }
    // Comes after the block, so the list is no longer marked as in delivery. It does not run when
    // a handler throws.
    event.onPostHandling();
}

void EventSystem::CloseAfterFailure(const GameEventData& event, const char* reason) {
    const std::string message =
        engine::Format("[EventSystem] An event (details: name = \"{0}\", data = {1}) triggered an exception.\nException details:\n{2}.",
                       event.gameEvent.Name(), event.data.IsNone() ? "null" : event.data.Describe(), reason);
    DebugTools::LogError(message);
    AnalyticsWrapper::SendGameError(GameErrorCode::Events, message);
    if (SystemManager* system = SystemManager::Instance()) system->CloseGameWithTitleMessage("generic__error", "generic__error_message");
}

void EventSystem::DispatchSourced(const engine::Object& source, Event gameEvent, engine::Data parameter) {
    EventSystem* const bus = Instance();
    if (!bus) return;
    const auto entry = bus->registeredEventsBySource.find(&source);
    // An entry whose object is gone belongs to an earlier object at the same address, so its
    // observers must not hear this event.
    if (entry == bus->registeredEventsBySource.end() || !entry->second.object) return;
    const auto observers = entry->second.observers.find(gameEvent.Type());
    if (observers == entry->second.observers.end()) return;
    // The event shares the list, which so outlives its entry if the source is forgotten before
    // delivery.
    bus->sourcedGameEventsToDispatch.push_back({gameEvent, observers->second, std::move(parameter)});
    if (!bus->processingSourcedEvents) bus->DispatchNextSourcedEvent();
}

void EventSystem::DispatchNextSourcedEvent() {
    // A handler that throws ends its own event alone; the next one drains what is left.
    struct Processing {
        EventSystem& bus;
        // Runs on a throw too; otherwise the flag would stay set and later sourced events would
        // only pile up.
        ~Processing() { bus.processingSourcedEvents = false; }
    } processing{*this};
    processingSourcedEvents = true;
    while (!sourcedGameEventsToDispatch.empty()) {
        const SourcedGameEventToDispatch event = std::move(sourcedGameEventsToDispatch.front());
        sourcedGameEventsToDispatch.pop_front();
        Observers& observers = *event.observers;
        const Delivering delivering(observers);
        const size_t heard = observers.list.size();  // who subscribes meanwhile hears the next one
        // Runs from the oldest registration to the newest, the other way round from Deliver.
        for (size_t i = 0; i < heard; ++i)
            if (IEventObserver* const observer = observers.list[i].Get()) observer->HandleEvent(event.gameEvent, event.parameters);
    }
}

// ---- Designer texts

EventType EventSystem::TryGetTypeFromName(std::string_view name) {
    if (!Instance()) return nullptr;
    const auto found = Instance()->eventTypesToShortenedNames.find(name);
    return found == Instance()->eventTypesToShortenedNames.end() ? nullptr : found->second;
}

std::optional<Event> EventSystem::TryGetDispatchableEvent(std::string_view eventString) {
    const std::vector<std::string> parts = engine::Split(eventString, ".");
    // "GameStateEvent.ParkEntered" gives two parts: the first is looked up among the shortened
    // names, the second among that enumeration's members, here with the value 5.
    if (parts.size() != 2) return std::nullopt;
    const EventType type = TryGetTypeFromName(parts[0]);
    if (!type) return std::nullopt;
    const std::optional<int64_t> value = type->Parse(parts[1]);
    return value ? std::optional(Event(type, *value)) : std::nullopt;
}

}  // namespace Kelvane::Orvo
