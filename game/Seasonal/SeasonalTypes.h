#pragma once
#include <cstdint>
#include <string>

#include "game/Core/Events/EventData.h"

namespace Kelvane::Orvo {

enum class FilterEnum : int32_t;

// The season's looks go on or off, or another season begins.
enum class SeasonalEvent : int32_t {
    EnableSeasonal,
    DisableSeasonal,
    SeasonUpdated,
};
EVENT_DATA(SeasonalEvent::EnableSeasonal, FilterEnum)   // the season
EVENT_DATA(SeasonalEvent::DisableSeasonal, FilterEnum)  // the season
EVENT_DATA(SeasonalEvent::SeasonUpdated, FilterEnum)    // the season, or None

// The search for the season's entertainers.
enum class SeasonalMiniGameEvent : int32_t {
    RewardClaimed,
    EntertainerCollected,
};
EVENT_DATA(SeasonalMiniGameEvent::EntertainerCollected, std::string)  // the progress to show

// The season's info screen was closed.
enum class SeasonalViewEvent : int32_t { Closed };

// What the season's milestones ask for.
enum class SeasonalObjectiveEnum : int32_t { None, MissionCompleted, CardUpgraded };

}  // namespace Kelvane::Orvo
