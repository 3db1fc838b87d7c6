/*
 * Keeps a timer's start, duration and callback, while the lists of TimerManager decide whether it
 * runs. Starting stores the start time and registers the timer; the manager then reads the
 * remaining time and comes back through TryCallCallback. No running flag is kept here, so IsActive
 * asks the manager.
 */
#include "game/Core/Time/Timer.h"

#include "engine/scene/SceneObject.h"
#include "game/Core/DebugTools.h"
#include "game/Core/Time/TimeManager.h"
#include "game/Core/Time/TimerManager.h"

namespace Kelvane::Orvo {

Timer::Timer(TimerParameters data) : timerData(std::move(data)) {
    // Noted while the owner still exists, because TryCallCallback needs its kind once it is gone.
    const engine::Object* const owner = timerData.Owner.Get();
    isOwnerInScene = dynamic_cast<const engine::Component*>(owner) || dynamic_cast<const engine::SceneObject*>(owner);
    SetNewDuration(timerData.Duration);
}

void Timer::StartGameplayTimer() { StartTimer(TimeManager::Instance().GetDateTime()); }

void Timer::StartTimer(engine::DateTime from) {
    // Stored before registering, which computes the end from it.
    startTime = from;
    TimerManager::RegisterActiveTimer(*this, TimeManager::Instance().GetDateTime());
}

void Timer::Interrupt() {
    if (IsActive()) TimerManager::InterruptTimer(*this);
}

bool Timer::IsActive() const { return TimerManager::IsTimerActive(*this); }

engine::TimeSpan Timer::GetRemainingTime(engine::DateTime currentTime) const {
    // Five minutes begun at 12:00 give minus two at 12:07. An infinite timer skips the subtraction
    // and so never runs down.
    return timerData.InfiniteDuration ? INFINITE_DURATION : timerData.Duration - (currentTime - startTime);
}

void Timer::SetNewDuration(engine::TimeSpan duration) {
    timerData.Duration = duration;
    timerData.InfiniteDuration = duration == INFINITE_DURATION;
    TimerManager::FollowNewDuration(*this);
}

bool Timer::TryCallCallback(engine::DateTime currentTime) {
    if (!timerData.Owner) {
        if (isOwnerInScene) DebugTools::LogError("QuelmEngine.Object is null. You probably forgot to interrupt a timer.");
        return false;
    }
    if (!timerData.Callback()) timerData.CallbackWithTime(currentTime);
    return true;
}

}  // namespace Kelvane::Orvo
