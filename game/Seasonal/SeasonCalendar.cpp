#include "game/Seasonal/SeasonCalendar.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

SeasonCalendar::SeasonCalendar(TableRows<SeasonCalendarData> rows, int32_t startHour, std::string order)
    : rows(std::move(rows)), startHour(startHour), order(std::move(order)) {}
SeasonRun SeasonCalendar::At(engine::DateTime) const {
    NOT_BUILT_YET("");
    return {};
}
SeasonRun SeasonCalendar::ByDate(engine::DateTime) const {
    NOT_BUILT_YET("");
    return {};
}
bool SeasonCalendar::IsPaused() const {
    NOT_BUILT_YET("");
    return false;
}
std::optional<engine::DateTime> SeasonCalendar::NextChange(const SeasonRun&, engine::DateTime) const {
    NOT_BUILT_YET("");
    return {};
}
engine::TimeSpan SeasonCalendar::TimeLeft(const SeasonRun&, engine::DateTime) const {
    NOT_BUILT_YET("");
    return {};
}
std::optional<SeasonRun> SeasonCalendar::Find(FilterEnum, int32_t, int32_t) const {
    NOT_BUILT_YET("");
    return {};
}
const SeasonCalendarData* SeasonCalendar::RowOf(const SeasonRun&) const {
    NOT_BUILT_YET("");
    return nullptr;
}
const SeasonCalendarData* SeasonCalendar::FirstRowOf(FilterEnum) const {
    NOT_BUILT_YET("");
    return nullptr;
}
int32_t SeasonCalendar::DistanceInDays(FilterEnum, engine::DateTime) const {
    NOT_BUILT_YET("");
    return 0;
}
SeasonRun SeasonCalendar::RunOf(const SeasonCalendarData&) const {
    NOT_BUILT_YET("");
    return {};
}

bool IsFilterSeasonal(FilterEnum) {
    NOT_BUILT_YET("");
    return false;
}

}  // namespace Kelvane::Orvo
