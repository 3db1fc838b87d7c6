/*
 * Keeps the game clock: the last time the server told, plus the time that has passed on the
 * engine's clock since. A request waits for a connection and for the PlayFab login, then calls a
 * cloud script and tries again after failures until its attempts are used up. Going to the
 * background takes the clock offline and remembers when that was; the return asks the server anew,
 * and a long absence leads to a reload of the park. Timers and the ten-minute event advance only
 * while the clock is online.
 */
#include "game/Core/Time/TimeManager.h"

#include "engine/app/Engine.h"
#include "engine/core/Clock.h"
#include "engine/core/Numbers.h"
#include "engine/core/TimeZone.h"
#include "engine/records/Reflect.h"
#include "engine/scene/SceneObject.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Backend/CloudScriptRevision.h"
#include "game/Backend/SocialPlatformsManager.h"
#include "game/Core/DebugTools.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/ConnectionManager.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/CoroutineRunner.h"
#include "game/Core/Time/ITimeShifter.h"
#include "game/Core/Time/TimerManager.h"
#include "game/L10N/Localization.h"
#include "services/PlayFab/PlayFabClientAPI.h"

namespace Kelvane::Orvo {
namespace {

constexpr engine::TimeSpan PERIODIC_REFRESH{10 * engine::TimeSpan::PER_MINUTE};

// What the backend's function "GetDateTime" answers.
struct ServerTimeAnswer {
    std::string messageValue;  // milliseconds since 1970-01-01 00:00 UTC
    REFLECTED;
};
REFLECT(ServerTimeAnswer, messageValue)

std::optional<engine::DateTime> ReadServerTime(const std::string& functionResult) {
    ServerTimeAnswer answer;
    engine::ReadReport report;  // its caller tells that it is unusable
    if (!engine::ReadRecord(functionResult, answer, &report)) return std::nullopt;
    const std::optional<double> milliseconds = engine::ParseNumber<double>(answer.messageValue);
    if (!milliseconds) return std::nullopt;
    return engine::DateTime::FromUnixMilliseconds(engine::ToInteger<int64_t>(*milliseconds));
}

bool IsConnected() {
    std::string error;
    return ConnectionManager::GetLastInternetConnectionCheckResult(error);
}

}  // namespace

// Brings the engine's frames, pauses and focus changes to the clock, which is no component itself.
// It checks the reference before each call, so nothing happens once the clock is gone.
class TimeManager::FrameNotices final : public engine::Component {
public:
    engine::Ref<TimeManager> clock;

private:
    void OnUpdate() override {
        if (clock) clock->OnFrame();
    }
    void OnPaused(bool paused) override {
        if (clock) clock->OnPause(paused);
    }
    // Losing the focus counts as a pause, so one departure can reach OnPause twice.
    void OnFocus(bool focused) override { OnPaused(!focused); }
};

// ---- Its life

std::shared_ptr<TimeManager> TimeManager::Create() {
    const auto clock = ManagerOnDemand::Create();
    engine::SceneObject& object = engine::SceneObject::Create("TimeManager");
    // Without this the clock would get no more frames after a change of scene.
    object.KeepAcrossScenes();
    object.Add<FrameNotices>().clock = clock;
    return clock;
}

// Until the server answers, time runs on from the host's UTC time, so GetDateTime is usable from
// the start.
TimeManager::TimeManager() : utcDateTime(GetDefaultTime()), answeredAt(engine::Clock::UnscaledTime()) {}

void TimeManager::Initialize(ITimeShifter* timeShifter) {
    // From here on a return from the background asks for the time; before, OnPause(false) asks for
    // nothing, since the first request is made here.
    isInitialized = true;
    RequestDateTimeServer(true);
    if (timeShifter) timeShifter->SetShifterAndScaler({this, &TimeManager::ShiftTime}, {this, &TimeManager::SetTimeScale});
}

void TimeManager::OnFrame() {
    // The return only sets the flag, and the request goes out in the first frame with a time scale
    // of 1. Clearing it first gives one request per return.
    if (mustRequest && TimeScale() == 1) {
        mustRequest = false;
        RequestDateTimeServer(false);
    }
    if (!isOnline) return;
    // The frame's seconds become ticks, the unit in which the periodic sum is kept.
    RefreshPeriodicCheck(engine::TimeSpan(engine::ToInteger<int64_t>(engine::Clock::DeltaTime() * float{engine::TimeSpan::PER_SECOND})));
    TimerManager::Update(GetDateTime());
}

// Of several reports in a row the first counts: the game has been away since then.
void TimeManager::OnPause(bool paused) {
    isAway = paused;
    if (paused) {
        // Taken only while online. A second report finds isOnline already false and so can't
        // overwrite the moment of departure.
        if (isOnline) internalDateTime = GetServerTime();
        isOnline = false;
        // Leaving again before the request went out cancels it; the next return sets the flag
        // anew.
        mustRequest = false;
    } else if (isInitialized) {
        mustRequest = true;
    }
}

// However much time is added, the event comes at most once and the rest is kept: 9 minutes plus 25
// make 34, which gives one event and leaves 4.
void TimeManager::RefreshPeriodicCheck(engine::TimeSpan timeAdded) {
    const engine::TimeSpan sum = timeSinceLastTenMinutes + timeAdded;
    if (sum >= PERIODIC_REFRESH) EventSystem::Dispatch<GameplayEvent::TenMinutesPassed>();
    timeSinceLastTenMinutes = engine::TimeSpan(sum.Ticks() % PERIODIC_REFRESH.Ticks());
    // A shift backwards can leave a negative rest, since % keeps the sign: 3 minutes less 5 give
    // -2, which becomes 8. So the value stays from 0 to below ten minutes.
    if (timeSinceLastTenMinutes < engine::TimeSpan::ZERO) timeSinceLastTenMinutes += PERIODIC_REFRESH;
}

// Game time itself stays: only the periodic event comes earlier.
void TimeManager::ShiftTime(engine::TimeSpan timeShift) { RefreshPeriodicCheck(timeShift); }

void TimeManager::SetTimeScale(float) {}  // the engine's time scale is the only one

// ---- Asking the backend

void TimeManager::RequestDateTimeServer(bool bypassInternetConnectionCheck) {
    // This ends only the waiting in RequestDateTime. A cloud script call already sent, or a retry
    // already planned, goes on by itself.
    request.Stop();  // one that still waits for a connection
    request = engine::StartTask(RequestDateTime(bypassInternetConnectionCheck));
}

// First waits for a connection, unless told to skip that, then for the login. If PlayFab is
// already connected the check starts at once, else the login event starts it.
engine::Task<> TimeManager::RequestDateTime(bool bypassInternetConnectionCheck) {
    if (!bypassInternetConnectionCheck) {
        co_await engine::Until(&ConnectionManager::HasResult);  // the return from the background has begun a new try
        if (!IsConnected()) {
            while (!ConnectionManager::StartCheckForInternetConnection(RETRY_CONNECTION_POPUP_MESSAGE)) co_await engine::NextFrame();
            co_await engine::Until(&ConnectionManager::CheckingDone);
            co_await engine::Until(&IsConnected);  // it may have ended without, and the player tries again later
        }
    }
    if (SocialPlatformsManager::IsPlayfabConnected()) {
        StartTimeCheck(true);
        co_return;
    }
    auto& authenticated = SocialPlatformsManager::OnPlayFabAuthenticated();
    authenticated.Remove({this, &TimeManager::StartTimeCheck});  // an earlier request may wait as well
    authenticated.Add({this, &TimeManager::StartTimeCheck});
}

void TimeManager::StartTimeCheck(bool success) {
    // The subscription serves one login; left in place, each later one would start another check.
    SocialPlatformsManager::OnPlayFabAuthenticated().Remove({this, &TimeManager::StartTimeCheck});
    if (!success) return;
    GetDateTimeWithRetries(INTERNET_CONNECTION_MAX_ATTEMPTS_COUNT);
}

// `retries` is the number of further attempts after this one: starting with 2, calls go out at 2,
// 1 and 0, and -1 closes the game.
void TimeManager::GetDateTimeWithRetries(int retries) {
    if (isAway) return;  // the return asks anew
    if (retries < 0) {
        if (SystemManager* const system = SystemManager::Instance())
            system->CloseGame(Localized(GET_DATE_TIME_ERROR_TITLE), GET_DATE_TIME_ERROR_MESSAGE);
        return;
    }
    services::ExecuteCloudScriptRequest request;
    request.FunctionName = "GetDateTime";
    request.SpecificRevision = CloudScriptRevision::SocialPlatformRevision();
    // Both callbacks capture `retries` by value, so a late answer goes on with the count of its
    // own attempt.
    services::PlayFabClientAPI::Instance().ExecuteCloudScript(
        request, {this, [=, this](const services::ExecuteCloudScriptResult& result) { ResultDateTime(result.FunctionResult, retries); }},
        {this, [=, this](const services::PlayFabError& error) {
             AnalyticsWrapper::SendOnlineResponse(
                 OnlineCall::FetchServerTime, false,
                 engine::Format("[TimeManager] - GetDateTime CloudScript failed. Error message: {0}", error.GenerateErrorReport()));
             RetryAfterASecond(retries);
         }});
}

void TimeManager::RetryAfterASecond(int retries) {
    // The second is scaled frame time, so a slower time scale also stretches the wait.
    CoroutineRunner::DelayedInvocation({this, [=, this] { GetDateTimeWithRetries(retries - 1); }}, 1);
}

// An answer without a usable time counts as a failed attempt.
void TimeManager::ResultDateTime(const std::string& functionResult, int retries) {
    // An answer that arrives while the game is away is dropped, as its time would be outdated on
    // return; OnPause has a new request made then.
    if (isAway) return;
    const std::optional<engine::DateTime> time = ReadServerTime(functionResult);
    if (!time) {
        if (functionResult.empty())
            DebugTools::LogError("Error in CloudScript GetDateTime");
        else
            AnalyticsWrapper::SendOnlineResponse(OnlineCall::FetchServerTime, false, "Error in CloudScript GetDateTime: dateTime null");
        RetryAfterASecond(retries);
        return;
    }
    SetServerDateTime(*time);
    // Must stand between its neighbours: it compares the new server time with the departure, and
    // it does nothing once isOnline is true.
    RequestReloadAfterLongAbsence();
    isOnline = true;
}

// The two values belong together: the clock adds the time since answeredAt to utcDateTime, so
// setting only one would make it jump.
void TimeManager::SetServerDateTime(engine::DateTime time) {
    utcDateTime = time;
    answeredAt = engine::Clock::UnscaledTime();
}

void TimeManager::RequestReloadAfterLongAbsence() {
    const engine::TimeSpan longest = ConvertMinutesToTimeSpan(ELAPSED_TIME_NEEDED_BEFORE_FORCE_RELOAD);
    // Without a recorded departure, as after the first start, there is no absence to measure. One
    // of exactly the longest time does not reload yet.
    if (isOnline || !internalDateTime || GetServerTime() - *internalDateTime <= longest) return;
    AnalyticsWrapper::SendGameError(GameErrorCode::Debug, "TimeManager: application needs to be reloaded.");
    EventSystem::Dispatch<GameStateEvent::ReloadParkRequested>();
}

// ---- Telling the time

engine::DateTime TimeManager::GetDefaultTime() { return engine::Engine::Get().GetHost().UtcNow(); }
float TimeManager::TimeScale() const { return engine::Clock::TimeScale(); }

// At a time scale of 1 this equals GetServerTime: 30 seconds after an answer of 12:00:00 both give
// 12:00:30.
engine::DateTime TimeManager::GetDateTime() const {
    return utcDateTime + engine::TimeSpan::FromSeconds((engine::Clock::UnscaledTime() - answeredAt) * TimeScale());
}

// Leaves out the time scale, so that absences are measured in real time.
engine::DateTime TimeManager::GetServerTime() const {
    return utcDateTime + engine::TimeSpan::FromSeconds(engine::Clock::UnscaledTime() - answeredAt);
}

// The sign is turned round: a zone two hours ahead gives minus two hours.
engine::TimeSpan TimeManager::GetTimeZone() const { return -engine::TimeZone::Local().AheadAt(GetDateTime()); }

double TimeManager::GetDeltaTime(std::optional<engine::DateTime>& lastTime) const {
    const engine::DateTime now = GetDateTime();
    // The exchange hands over the old time and stores the new one, so repeated calls give
    // adjoining spans. With no earlier time the first call gives 0 and only sets the start.
    return GetDeltaTime(now, std::exchange(lastTime, now));
}

// In minutes with fractions: 90 seconds give 1.5. If either time is missing the answer is 0.
double TimeManager::GetDeltaTime(std::optional<engine::DateTime> time, std::optional<engine::DateTime> lastTime) {
    return time && lastTime ? (*time - *lastTime).TotalMinutes() : 0;
}

bool TimeManager::IsTimeOver(double waitTimeInMinute, engine::DateTime lastTime) const {
    // Strictly more: at exactly the wait time it is not over yet.
    return (GetDateTime() - lastTime).TotalMinutes() > waitTimeInMinute;
}

engine::DateTime TimeManager::GetDateTimeForWaitTime(double waitTimeInMinute, std::optional<engine::DateTime> startTime) const {
    return startTime.value_or(GetDateTime()) + ConvertMinutesToTimeSpan(waitTimeInMinute);
}

// No date is neither in the future nor in the past, and a date equal to the base is neither as
// well. Without a base the game clock's time is used.
bool TimeManager::IsDateTimeInTheFuture(std::optional<engine::DateTime> timeToCheck, std::optional<engine::DateTime> timeBase) const {
    return timeToCheck && *timeToCheck > timeBase.value_or(GetDateTime());
}

bool TimeManager::IsDateTimeInThePast(std::optional<engine::DateTime> timeToCheck, std::optional<engine::DateTime> timeBase) const {
    return timeToCheck && *timeToCheck < timeBase.value_or(GetDateTime());
}

// Compares calendar days only: from 23:59, a time two minutes later is in the future, while from
// 08:00, 20:00 on the same day is not.
bool TimeManager::IsDayInTheFuture(std::optional<engine::DateTime> timeToCheck, std::optional<engine::DateTime> timeBase) const {
    return timeToCheck && timeToCheck->Date() > timeBase.value_or(GetDateTime()).Date();
}

}  // namespace Kelvane::Orvo
