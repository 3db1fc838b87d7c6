#pragma once
#include <cstdint>
#include <optional>
#include <string>

#include "engine/core/DateTime.h"
#include "game/GameDatabase/TableRows.h"
#include "game/Seasonal/SeasonTables.h"

namespace Kelvane::Orvo {

// One run of a season.
struct SeasonRun {
    FilterEnum season{};     // None: no season
    std::string eventID;     // of its row; empty without one: it has no milestones then
    bool isOrdered = false;  // by the operators: no date ends it
    engine::DateTime begin, end;

    explicit operator bool() const { return season != FilterEnum::None; }
    bool operator==(const SeasonRun& other) const { return season == other.season && eventID == other.eventID; }
};

// Which season is on when. It knows its table and what the operators have set, and nothing of the running game. Times are game time. A
// season is on from the operators' hour of its first day to the same hour of its last.
class SeasonCalendar {
public:
    SeasonCalendar() = default;
    // `order`: "" for the table alone, "Xmas" or "Xmas,<event id>" for that season whatever the date, "None" for a pause (only where the
    // table has a row of that season).
    SeasonCalendar(TableRows<SeasonCalendarData> rows, int32_t startHour, std::string order);
    void SetOrder(std::string newOrder) { order = std::move(newOrder); }
    const TableRows<SeasonCalendarData>& Rows() const { return rows; }

    SeasonRun At(engine::DateTime time) const;      // by the operators' order, else by the table
    SeasonRun ByDate(engine::DateTime time) const;  // by the table alone
    bool IsPaused() const;                          // nothing begins, ends or is saved
    // When it has to be asked again: the run's end, or the next beginning. None when nothing changes any more. A run that is on gets that
    // hour once more on its last day before it ends.
    std::optional<engine::DateTime> NextChange(const SeasonRun& run, engine::DateTime time) const;
    engine::TimeSpan TimeLeft(const SeasonRun& run, engine::DateTime time) const;  // the longest span for one that no date ends

    // The run that lies in this month, at least in part.
    std::optional<SeasonRun> Find(FilterEnum season, int32_t year, int32_t month) const;
    const SeasonCalendarData* RowOf(const SeasonRun& run) const;    // or none
    const SeasonCalendarData* FirstRowOf(FilterEnum season) const;  // or none
    // To its nearest run: below 0 before its beginning, above 0 after its end, the smallest number for a season that never comes.
    int32_t DistanceInDays(FilterEnum season, engine::DateTime date) const;

private:
    SeasonRun RunOf(const SeasonCalendarData& row) const;  // one with a bad day is never on

    TableRows<SeasonCalendarData> rows;
    int32_t startHour = 0;
    std::string order;
};

// Whether the filter is that of a season, and not of a theme.
bool IsFilterSeasonal(FilterEnum filter);

}  // namespace Kelvane::Orvo
