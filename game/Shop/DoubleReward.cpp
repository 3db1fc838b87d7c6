/*
 * Answers whether rewards count double at a given time, and when the period around it or after it
 * begins and ends. No state is kept: each question reads the table's rows anew, turns the active
 * ones into periods where they have one, and picks one of these. The public methods and both
 * reminders share that pick, so they agree on the period when asked with the same time. Only
 * IsDoubleReward looks at the player's level.
 */
#include "game/Shop/DoubleReward.h"

#include "engine/core/TimeZone.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Start/StartUp.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/DateUtils.h"
#include "game/Core/Time/TimeManager.h"
#include "game/Core/Time/TimeUtils.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/Notifications/NotificationTypes.h"
#include "game/Notifications/Reminders.h"
#include "game/Park/ParkStartUp.h"
#include "game/Player/Account.h"

namespace Kelvane::Orvo {

// When rewards count double: on dates, or each week between two hours. A day is counted from Sunday.
struct DoubleXPParameters {
    REFLECTED;
    bool stateWithinDates = false, isActive = false;
    std::string activityPeriods;  // "dd/MM/yyyy-dd/MM/yyyy", parted by commas
    int32_t startingDay = 0, startingHour = 0, endingDay = 0, endingHour = 0;
    int32_t redWarning = 0, levelUnlock = 0;
};

}  // namespace Kelvane::Orvo

REFLECT(Kelvane::Orvo::DoubleXPParameters, stateWithinDates, isActive, activityPeriods, startingDay, startingHour, endingDay, endingHour,
        redWarning, levelUnlock)
REFLECT_ROW(Kelvane::Orvo::DoubleXPParameters, .table = "DoubleXPParameters")

namespace Kelvane::Orvo {

// Program start only registers this. The object is made when loading comes to the step.
static const bool made =
    StartUp::Add(LoadingStepId::InitializeGameDatabaseDependentSystems, 17, [](SystemManager&) { DoubleReward::Create(); });

namespace {

// The row goes along with its period, as callers need its level and its warning hours too.
struct Found {
    DoubleXPParameters row;
    DateUtils::DateInterval period;
};

// The one that a row has then. That of a week may be still to come, that of dates is on.
std::optional<DateUtils::DateInterval> GetPeriod(const DoubleXPParameters& row, engine::DateTime time) {
    // Dates count only when the row has both the flag and a text. With the flag and an empty text
    // it falls back to the weekly hours.
    if (!row.stateWithinDates || row.activityPeriods.empty()) {
        const auto [start, end] = TimeUtils::ComputeStartingAndEndingDatesForCurrentTimeZone(time, row.startingHour, row.startingDay,
                                                                                             row.endingHour, row.endingDay);
        return DateUtils::DateInterval{start, end};
    }
    std::vector<DateUtils::DateInterval> periods;
    DateUtils::TryParseDateIntervalList(row.activityPeriods, periods);
    auto period = DateUtils::TryGetIntervalContainingDate(time, periods);
    // The text names days, not hours: a period up to the 12th is given an end at 00:00 on the
    // 13th.
    if (period) period->endDate = period->endDate.Date() + engine::TimeSpan::FromDays(1);  // with its last day
    return period;
}

// The period that is on, of the last such row, or else the next one.
std::optional<Found> Find(engine::DateTime time) {
    std::optional<Found> running, next;
    for (const DoubleXPParameters& row : SystemManager::Instance()->StaticGameDataProvider().GetInstances<DoubleXPParameters>()) {
        const auto period = row.isActive ? GetPeriod(row, time) : std::nullopt;
        if (!period) continue;
        // Both ends belong to the period. A later running row replaces an earlier one, so the
        // table's order decides between overlaps. Among the others the earliest start wins, and on
        // a tie the row that came first.
        if (period->startDate <= time && time <= period->endDate)
            running = Found{row, *period};
        else if (!next || period->startDate < next->period.startDate)
            next = Found{row, *period};
    }
    return running ? running : next;
}

}  // namespace

bool DoubleReward::IsDoubleReward(engine::DateTime time) const {
    const auto found = Find(time);
    // Find may hand back a period that is not on at this time, so the bounds are tested again.
    return found && found->period.startDate <= time && time <= found->period.endDate && Account::GetPlayerLevel() >= found->row.levelUnlock;
}
std::optional<engine::DateTime> DoubleReward::TryGetDoubleRewardDateTime(engine::DateTime time, bool isStartingDateDesired) const {
    const auto found = Find(time);
    if (!found) return {};
    // The level is not looked at here: a player below it still gets the dates.
    return isStartingDateDesired ? found->period.startDate : found->period.endDate;
}
int32_t DoubleReward::RedWarningHours() const {
    const auto found = Find(TimeManager::Instance().GetDateTime());
    // 0 when no row gives a period. The hours may also be those of a period that is not on now.
    return found ? found->row.redWarning : 0;
}

static bool IsOnWeekend(engine::DateTime time) {
    using enum engine::DayOfWeek;
    const engine::DayOfWeek day = engine::TimeZone::Local().ToLocal(time).GetDayOfWeek();
    return day == Friday || day == Saturday || day == Sunday;
}

bool DoubleReward::IsWeekend(engine::DateTime time) const {
    const auto found = Find(time);
    // A period that ends on Monday at 00:00 still belongs to the weekend: a minute less makes it
    // Sunday 23:59. The days are those of the local time zone, and Friday is one of them.
    return found && IsOnWeekend(found->period.startDate) && IsOnWeekend(found->period.endDate - engine::TimeSpan::FromMinutes(1));
}

// ---- Reminders: the next period begins, four hours are left of this one

static const bool reminders =
    Reminders::Add("pushnotes__double_reward_started", NotificationChannel::Event,
                   []() -> std::optional<engine::DateTime> {
                       const engine::DateTime now = TimeManager::Instance().GetDateTime();
                       const auto found = Find(now);
                       if (!found) return {};
                       const bool comesEachWeek = !found->row.stateWithinDates || found->row.activityPeriods.empty();
                       const engine::DateTime start = found->period.startDate;
                       // For a weekly period that has begun, the next beginning is a week later:
                       // begun on Friday at 18:00, it gives the Friday after at 18:00. Dated
                       // periods don't repeat and keep their start.
                       return start <= now && comesEachWeek ? start + engine::TimeSpan::FromDays(7) : start;
                   }) &&
    Reminders::Add("pushnotes__double_reward_ending", NotificationChannel::Event, []() -> std::optional<engine::DateTime> {
        const auto found = Find(TimeManager::Instance().GetDateTime());
        // A period that ends at 22:00 gives 18:00.
        return found ? std::optional(found->period.endDate - engine::TimeSpan::FromHours(4)) : std::nullopt;
    });

}  // namespace Kelvane::Orvo
