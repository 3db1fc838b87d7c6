#pragma once
#include <memory>
#include <optional>
#include <string>

#include "engine/core/Callback.h"
#include "engine/core/DateTime.h"
#include "engine/core/Task.h"
#include "game/Core/Start/Manager.h"

namespace Kelvane::Orvo {

class ITimeShifter;

// The game clock. Game time is what the backend last said (in UTC) plus the time since, at the engine's time scale; the device's clock
// only serves until the first answer. Every rule that waits reads this clock. It is offline while the game is in the background and until
// the backend has answered after that; timers stand still meanwhile. It belongs to the run and is made at first use.
class TimeManager final : public engine::Object, public ManagerOnDemand<TimeManager> {
public:
    static constexpr const char* GET_DATE_TIME_ERROR_TITLE = "error_title_data_problem";
    static constexpr const char* GET_DATE_TIME_ERROR_MESSAGE = "TimeManager:GetDateTimeFromPlayfab";
    static constexpr const char* RETRY_CONNECTION_POPUP_MESSAGE = "popup__social__retry_connection__message";
    static constexpr int INTERNET_CONNECTION_MAX_ATTEMPTS_COUNT = 3;
    static constexpr float ELAPSED_TIME_NEEDED_BEFORE_FORCE_RELOAD = 10;  // minutes

    static std::shared_ptr<TimeManager> Create();
    static engine::DateTime GetDefaultTime();  // the device's, in UTC
    static float GetForceReloadDeltaTimeInMinutes() { return ELAPSED_TIME_NEEDED_BEFORE_FORCE_RELOAD; }
    static engine::TimeSpan ConvertMinutesToTimeSpan(double minutes) { return engine::TimeSpan::FromMinutes(minutes); }

    TimeManager();
    // Asks the backend for the time, and hands a shifter the operations that it moves the clock with.
    void Initialize(ITimeShifter* timeShifter = nullptr);
    void RequestDateTimeServer(bool bypassInternetConnectionCheck);
    bool IsOnline() const { return isOnline; }

    engine::DateTime GetDateTime() const;    // game time
    engine::DateTime GetServerTime() const;  // the backend's own, whatever the time scale
    engine::TimeSpan GetTimeZone() const;    // what turns the device's local time into universal time
    float TimeScale() const;

    // Minutes from `lastTime` to now, 0 when it has no value; it becomes now.
    double GetDeltaTime(std::optional<engine::DateTime>& lastTime) const;
    // Minutes from `lastTime` to `time`, 0 when either has no value.
    static double GetDeltaTime(std::optional<engine::DateTime> time, std::optional<engine::DateTime> lastTime);
    bool IsTimeOver(double waitTimeInMinute, engine::DateTime lastTime) const;
    // Where no start or base is given, now is meant.
    engine::DateTime GetDateTimeForWaitTime(double waitTimeInMinute, std::optional<engine::DateTime> startTime = {}) const;
    // All false for a date without a value.
    bool IsDateTimeInTheFuture(std::optional<engine::DateTime> timeToCheck, std::optional<engine::DateTime> timeBase = {}) const;
    bool IsDateTimeInThePast(std::optional<engine::DateTime> timeToCheck, std::optional<engine::DateTime> timeBase = {}) const;
    bool IsDayInTheFuture(std::optional<engine::DateTime> timeToCheck, std::optional<engine::DateTime> timeBase = {}) const;

private:
    class FrameNotices;  // the component that brings the frames, pauses and resumes

    void OnFrame();
    void OnPause(bool paused);
    void RefreshPeriodicCheck(engine::TimeSpan timeAdded);
    void ShiftTime(engine::TimeSpan timeShift);
    void SetTimeScale(float timeScale);

    engine::Task<> RequestDateTime(bool bypassInternetConnectionCheck);
    void StartTimeCheck(bool success);
    void GetDateTimeWithRetries(int retries);
    void RetryAfterASecond(int retries);
    void ResultDateTime(const std::string& functionResult, int retries);
    void SetServerDateTime(engine::DateTime time);
    void RequestReloadAfterLongAbsence();

    engine::DateTime utcDateTime;                      // the last answer's
    std::optional<engine::DateTime> internalDateTime;  // the backend's time when the clock last went offline
    double answeredAt;                                 // by the engine's clock of real time
    engine::TimeSpan timeSinceLastTenMinutes;
    engine::TaskHandle request;
    bool isInitialized = false, isOnline = false, isAway = false;
    bool mustRequest = false;  // the game came back; waits until its time runs at normal speed
};

}  // namespace Kelvane::Orvo
