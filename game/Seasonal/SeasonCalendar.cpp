/*
 * Works out from the table's rows and the operators' order which season is on, and for how long.
 * At follows the order first and falls back to ByDate; its run then goes to TimeLeft, NextChange
 * or RowOf. RunOf makes a run of a row anew for each question, so nothing is cached and a new
 * order counts at once.
 */
#include "game/Seasonal/SeasonCalendar.h"

#include <algorithm>
#include <limits>

#include "engine/records/Enum.h"

namespace Kelvane::Orvo {

using engine::DateTime;

using engine::TimeSpan;

// ---- The calendar

SeasonCalendar::SeasonCalendar(TableRows<SeasonCalendarData> table, int32_t hour, std::string ordered)
    : rows(std::move(table)), startHour(hour), order(std::move(ordered)) {}

SeasonRun SeasonCalendar::RunOf(const SeasonCalendarData& row) const {
    // A row with an unreadable day keeps this beginning, which no usual time reaches. Its season
    // and event ID are filled in all the same, so an order can still name it.
    SeasonRun run{.season = row.season, .eventID = row.eventID, .begin = DateTime::MAX_VALUE};  // never
    const auto first = DateUtils::StringToDate(row.firstActiveDay), last = DateUtils::StringToDate(row.endDate);
    if (!first || !last) return run;
    run.begin = *first + TimeSpan::FromHours(startHour);
    run.end = *last + TimeSpan::FromHours(startHour);
    return run;
}

SeasonRun SeasonCalendar::ByDate(DateTime time) const {
    // The first row whose time fits decides, both ends included. If it may not trigger, the answer
    // is no season, even where a later row fits too.
    for (const SeasonCalendarData& row : rows)
        if (const SeasonRun run = RunOf(row); run.begin <= time && time <= run.end) return row.canTrigger ? run : SeasonRun{};
    return {};
}

SeasonRun SeasonCalendar::At(DateTime time) const {
    // "Xmas,7" asks for the row of Xmas with event ID 7; "Xmas" alone takes the first row of that
    // season.
    const size_t comma = order.find(',');
    const std::string name = order.substr(0, comma), eventID = comma == order.npos ? "" : order.substr(comma + 1);
    for (const SeasonCalendarData& row : rows) {
        if (name.empty() || engine::NameOf(row.season) != name || (!eventID.empty() && row.eventID != eventID)) continue;
        SeasonRun run = RunOf(row);
        run.isOrdered = true;
        return run;
    }
    // No row fits the order. A season known by name is on even so, without event ID or dates; an
    // empty or unknown name leaves it to the table.
    const FilterEnum season = engine::FindMember<FilterEnum>(name).value_or(FilterEnum::None);
    return season == FilterEnum::None ? ByDate(time) : SeasonRun{.season = season, .isOrdered = true};
}

TimeSpan SeasonCalendar::TimeLeft(const SeasonRun& run, DateTime time) const {
    if (run.isOrdered) return TimeSpan::MAX_VALUE;
    // RunOf has added the hour once already: with hour 10, a run.end at 10:00 becomes 20:00 here.
    const DateTime end = run.end + TimeSpan::FromHours(startHour);
    return run && run.begin <= time && time <= end ? end - time : TimeSpan::ZERO;
}

std::optional<DateTime> SeasonCalendar::NextChange(const SeasonRun& run, DateTime time) const {
    if (run.isOrdered) return std::nullopt;
    if (run) return time + TimeLeft(run, time) + TimeSpan::FromSeconds(1);  // it is still on in its last moment
    // The earliest beginning after time. Rows with bad days drop out, since theirs is not below
    // MAX_VALUE.
    std::optional<DateTime> next;
    for (const SeasonCalendarData& row : rows)
        if (const DateTime begin = RunOf(row).begin; begin > time && begin < next.value_or(DateTime::MAX_VALUE)) next = begin;
    return next;
}

// Only where the table has a row for it.
bool SeasonCalendar::IsPaused() const {
    return order == "None" && std::ranges::find(rows, FilterEnum::None, &SeasonCalendarData::season) != rows.end();
}

// ---- Questions of others

std::optional<SeasonRun> SeasonCalendar::Find(FilterEnum season, int32_t year, int32_t month) const {
    // Counts months through, so that years need no case of their own: December 2024 is 24300,
    // January 2025 is 24301. A run across New Year is found in both.
    const auto monthOf = [](DateTime date) { return date.Year() * 12 + date.Month(); };
    for (const SeasonCalendarData& row : rows) {
        const SeasonRun run = RunOf(row);
        if (row.season == season && run.begin != DateTime::MAX_VALUE && monthOf(run.begin) <= year * 12 + month &&
            monthOf(run.end) >= year * 12 + month)
            return run;
    }
    return {};
}

const SeasonCalendarData* SeasonCalendar::RowOf(const SeasonRun& run) const {
    // Runs are equal by season and event ID, not by dates, so this finds the row of an ordered run
    // too.
    const auto found = std::ranges::find_if(rows, [&](const auto& row) { return run == RunOf(row); });
    return found == rows.end() ? nullptr : &*found;
}

const SeasonCalendarData* SeasonCalendar::FirstRowOf(FilterEnum season) const {
    const auto found = std::ranges::find(rows, season, &SeasonCalendarData::season);
    return found == rows.end() ? nullptr : &*found;
}

int32_t SeasonCalendar::DistanceInDays(FilterEnum season, DateTime date) const {
    // Stands for "none yet". It has to be tested before std::abs, which can't turn the smallest
    // number positive.
    int32_t nearest = std::numeric_limits<int32_t>::min();
    for (const SeasonCalendarData& row : rows) {
        const SeasonRun run = RunOf(row);
        if (row.season != season || run.begin == DateTime::MAX_VALUE) continue;
        // 3 days before one run and 5 after another gives -3. Of two equally near, the earlier row
        // stays.
        const int32_t distance = date < run.begin ? (date - run.begin).Days() : date > run.end ? (date - run.end).Days() : 0;
        if (nearest == std::numeric_limits<int32_t>::min() || std::abs(distance) < std::abs(nearest)) nearest = distance;
    }
    return nearest;
}

bool IsFilterSeasonal(FilterEnum filter) {
    using enum FilterEnum;
    // A season missing from this list counts as a theme, so a new one has to be added here.
    constexpr FilterEnum SEASONS[] = {Xmas, Medieval, Vltine, Easter, Summer, Hlwn, Quintora, Ombrel, PMW, CNY, Domvar};
    return std::ranges::find(SEASONS, filter) != std::end(SEASONS);
}

}  // namespace Kelvane::Orvo
