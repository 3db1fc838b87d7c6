#pragma once
#include <cstdint>
#include <string>
#include <type_traits>

#include "engine/core/Data.h"
#include "engine/records/Reflect.h"
#include "game/Core/Events/EventData.h"

namespace Kelvane::Orvo {

// An event enumeration, by its description; two enumerations never share one.
using EventType = const engine::EnumType*;

// A value of any described event enumeration. Compare it with a member: `if (gameEvent == GameStateEvent::ParkEntered)`.
class Event {
public:
    template <class E>
    requires std::is_enum_v<E> Event(E v) : type(&engine::EnumOf<E>()), value(static_cast<int64_t>(v)) {}
    Event(EventType t, int64_t v) : type(t), value(v) {}

    EventType Type() const { return type; }
    int64_t Value() const { return value; }
    template <class E>
    bool Is() const {
        return type == &engine::EnumOf<E>();
    }
    // The member, for a switch. Only after Is<E>().
    template <class E>
    E As() const {
        return static_cast<E>(value);
    }
    template <class E>
    requires std::is_enum_v<E>
    bool operator==(E v) const { return value == static_cast<int64_t>(v) && Is<E>(); }
    bool operator==(const Event&) const = default;
    std::string Name() const;  // "GameStateEvent.ParkEntered"

    // What came with the event E, none when this is another one: `if (const auto* const tab = gameEvent.Need<UIEvent::SelectTab>(data))`.
    // Of an event with several types of data, T says which one is meant; it is none when another one came, or nothing.
    template <auto E, class T = typename DataOf<E>::Main>
    auto Need(const engine::Data& data) const {
        static_assert(DataOf<E>::template Has<T>, "this event carries other data: see its EVENT_DATA");
        if (*this != E) return decltype(data.As<T>()){};
        return DataOf<E>::IS_CERTAIN ? data.Need<T>() : data.As<T>();
    }

private:
    EventType type;
    int64_t value;
};

}  // namespace Kelvane::Orvo
