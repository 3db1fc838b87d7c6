#pragma once
#include <algorithm>
#include <string_view>

#include "services/Analytics/AnalyticsService.h"

namespace Kelvane::Orvo {

// What those who run the game were told in this run, the oldest first.
inline const auto& Reports() { return static_cast<services::EmbeddedAnalytics&>(services::AnalyticsService::Instance()).events; }
inline int64_t CountReports(std::string_view name) {
    return std::ranges::count(Reports(), name, &services::EmbeddedAnalytics::Event::name);
}

}  // namespace Kelvane::Orvo
