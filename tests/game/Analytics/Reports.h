#pragma once
#include <algorithm>
#include <string_view>
#include <variant>

#include "services/Analytics/AnalyticsService.h"

namespace Kelvane::Orvo {

// What those who run the game were told in this run, the oldest first.
inline const auto& Reports() { return static_cast<services::EmbeddedAnalytics&>(services::AnalyticsService::Instance()).events; }
inline int64_t CountReports(std::string_view name) {
    return std::ranges::count(Reports(), name, &services::EmbeddedAnalytics::Event::name);
}

// A value of the newest report of this name; the type's first one where there is none.
template <class T>
T Reported(std::string_view name, std::string_view key) {
    const auto report = std::find_if(Reports().rbegin(), Reports().rend(), [&](const auto& each) { return each.name == name; });
    if (report != Reports().rend())
        for (const auto& [parameter, value] : report->parameters)
            if (parameter == key) return std::get<T>(value);
    return {};
}

}  // namespace Kelvane::Orvo
