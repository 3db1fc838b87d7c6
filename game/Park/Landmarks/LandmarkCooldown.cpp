/*
 * Runs a landmark's rest on a timer in game time, where a set timer means that it rests, and takes
 * up a saved rest from its old start.
 */
#include "game/Park/Landmarks/LandmarkCooldown.h"

#include "game/Core/Time/TimeManager.h"
#include "game/Core/Time/Timer.h"

namespace Kelvane::Orvo {

void LandmarkCooldown::Start(engine::TimeSpan duration) {
    start = TimeManager::Instance().GetDateTime();
    timer = Timer::CreateTimer(
        this,
        [this] {
            // Cleared before the callback, so that onFinished finds the rest over and a Start
            // called from it keeps its new timer.
            timer = nullptr;
            onFinished();
        },
        duration);
    timer->StartTimer(start);
}

void LandmarkCooldown::Restore(const std::string& savedStart, engine::TimeSpan duration) {
    timer = nullptr;
    const auto saved = engine::ParseDate(savedStart);
    const engine::DateTime now = TimeManager::Instance().GetDateTime();
    if (!saved || *saved + duration <= now) return;
    Start(duration);
    // With a saved start at 10:00 and two hours of rest, a restore at 11:00 leaves one hour.
    if (*saved < now) timer->StartTimer(start = *saved);
}

engine::TimeSpan LandmarkCooldown::GetRemainingTime() const {
    return timer ? std::max(engine::TimeSpan(), timer->GetRemainingTime(TimeManager::Instance().GetDateTime())) : engine::TimeSpan();
}
std::string LandmarkCooldown::GetSavedStart() const { return timer ? engine::ToText(start) : std::string(); }

}  // namespace Kelvane::Orvo
