#pragma once
#include <concepts>

namespace Kelvane::Orvo {

// The types of data that an event carries; `void` stands for none.
template <class First, class... Others>
struct Carries {
    using Main = First;
    static constexpr bool IS_CERTAIN = sizeof...(Others) == 0;
    template <class T>
    static constexpr bool Has = std::same_as<T, First> || (std::same_as<T, Others> || ...);
    template <class T>
    static constexpr bool HasBaseOf = std::derived_from<T, First> || (std::derived_from<T, Others> || ...);
};

template <auto EVENT>
struct DataOf : Carries<void> {};

}  // namespace Kelvane::Orvo

// Says beside an event's enumeration what data the event carries, an object by its class; without such a line it carries none. With several
// types it carries one of them, with `void` behind them maybe none.
//
//     EVENT_DATA(UIEvent::SelectTab, int32_t)  // the tab
#define EVENT_DATA(event, ...) \
    template <>                \
    struct DataOf<event> : Carries<__VA_ARGS__> {};
