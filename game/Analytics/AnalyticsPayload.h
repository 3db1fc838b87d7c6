#pragma once
#include <concepts>
#include <string>
#include <string_view>

#include "engine/core/OrderedMap.h"
#include "engine/records/Enum.h"
#include "services/Analytics/AnalyticsService.h"

namespace Kelvane::Orvo {

// One value that an event carries: a text, a flag or a number. An enumeration travels as its member's name.
class AnalyticsPayloadValue {
public:
    AnalyticsPayloadValue() = default;
    AnalyticsPayloadValue(const char* text) : value(std::string(text)) {}
    AnalyticsPayloadValue(std::string_view text) : value(std::string(text)) {}
    AnalyticsPayloadValue(std::string text) : value(std::move(text)) {}
    template <class T>
    requires(std::same_as<T, bool> || std::same_as<T, int32_t> || std::same_as<T, int64_t> || std::same_as<T, uint64_t> ||
             std::same_as<T, float> || std::same_as<T, double>) AnalyticsPayloadValue(T v)
        : value(v) {}
    template <class E>
    requires std::is_enum_v<E> AnalyticsPayloadValue(E member) : value(engine::ToText(member)) {}

    const services::AnalyticsValue& Get() const { return value; }
    std::string ToText() const;
    bool operator==(const AnalyticsPayloadValue&) const = default;

private:
    services::AnalyticsValue value;
};

// What an event tells, in the order given: {{"level", 5}, {"context", GameStatusEnum::ParkHub}}.
using AnalyticsPayload = engine::OrderedMap<std::string, AnalyticsPayloadValue>;

}  // namespace Kelvane::Orvo
