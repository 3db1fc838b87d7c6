#include "game/Seasonal/SeasonCalendar.h"

#include "engine/records/Enum.h"
#include "game/Core/NotBuiltYet.h"
#include "game/Seasonal/SeasonalEventMilestoneTracker.h"

namespace Kelvane::Orvo {

using engine::DateTime;

using engine::TimeSpan;

// ---- The calendar

SeasonCalendar::SeasonCalendar(TableRows<SeasonCalendarData> table, int32_t hour, std::string ordered)
    : rows(std::move(table)), startHour(hour), order(std::move(ordered)) {}

SeasonRun SeasonCalendar::RunOf(const SeasonCalendarData& row) const {
    SeasonRun run{.season = row.season, .eventID = row.eventID, .begin = DateTime::MAX_VALUE};  // never
    const auto first = DateUtils::StringToDate(row.firstActiveDay), last = DateUtils::StringToDate(row.endDate);
    if (!first || !last) return run;
    run.begin = *first + TimeSpan::FromHours(startHour);
    run.end = *last + TimeSpan::FromHours(startHour);
    return run;
}

SeasonRun SeasonCalendar::ByDate(DateTime time) const {
    for (const SeasonCalendarData& row : rows)
        if (const SeasonRun run = RunOf(row); run.begin <= time && time <= run.end) return row.canTrigger ? run : SeasonRun{};
    return {};
}

SeasonRun SeasonCalendar::At(DateTime time) const {
    const size_t comma = order.find(',');
    const std::string name = order.substr(0, comma), eventID = comma == order.npos ? "" : order.substr(comma + 1);
    for (const SeasonCalendarData& row : rows) {
        if (name.empty() || engine::NameOf(row.season) != name || (!eventID.empty() && row.eventID != eventID)) continue;
        SeasonRun run = RunOf(row);
        run.isOrdered = true;
        return run;
    }
    const FilterEnum season = engine::FindMember<FilterEnum>(name).value_or(FilterEnum::None);
    return season == FilterEnum::None ? ByDate(time) : SeasonRun{.season = season, .isOrdered = true};
}

TimeSpan SeasonCalendar::TimeLeft(const SeasonRun& run, DateTime time) const {
    if (run.isOrdered) return TimeSpan::MAX_VALUE;
    const DateTime end = run.end + TimeSpan::FromHours(startHour);
    return run && run.begin <= time && time <= end ? end - time : TimeSpan::ZERO;
}

std::optional<DateTime> SeasonCalendar::NextChange(const SeasonRun& run, DateTime time) const {
    if (run.isOrdered) return std::nullopt;
    if (run) return time + TimeLeft(run, time);
    std::optional<DateTime> next;
    for (const SeasonCalendarData& row : rows)
        if (const DateTime begin = RunOf(row).begin; begin > time && begin < next.value_or(DateTime::MAX_VALUE)) next = begin;
    return next;
}

bool SeasonCalendar::IsPaused() const {
    NOT_BUILT_YET("");
    return false;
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
bool IsFilterSeasonal(FilterEnum) {
    NOT_BUILT_YET("");
    return false;
}

}  // namespace Kelvane::Orvo
