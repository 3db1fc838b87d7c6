#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <utility>

#include "engine/core/DateTime.h"

// Weekly hours of the player's own clock, and the backend's timestamps: milliseconds since 1970-01-01 00:00 UTC, written as a number.
namespace Kelvane::Orvo::TimeUtils {

// The week's window that `currentDate` lies in, or else the next one, in game time. It opens and closes at a whole hour (0 to 23) of a day
// (0 is Sunday) on the player's clock, each one second early.
std::pair<engine::DateTime, engine::DateTime> ComputeStartingAndEndingDatesForCurrentTimeZone(engine::DateTime currentDate, int startHour,
                                                                                              int startDay, int endHour, int endDay);
bool IsWithinTime(engine::DateTime currentDate, int startHour, int startDay, int endHour, int endDay);

// From the timestamp until now, negative for one to come; none for a text that is no number. Now by the game's clock, or the backend's.
std::optional<engine::TimeSpan> GetTimeLapse(std::string_view timestamp);
std::optional<engine::TimeSpan> GetServerTimeLapse(std::string_view timestamp);

std::string ConvertDaysToMs(int32_t days);

}  // namespace Kelvane::Orvo::TimeUtils
