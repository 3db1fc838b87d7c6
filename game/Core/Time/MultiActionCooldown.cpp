/*
 * Lets the actions of several objects share one cooldown, kept as the time of the last run.
 */
#include "game/Core/Time/MultiActionCooldown.h"

#include <algorithm>

#include "engine/core/Clock.h"

namespace Kelvane::Orvo {

void MultiActionCooldown::AddAction(const engine::Object& object, engine::Callback<> action) {
    // Taking out the old entry first keeps one action per object.
    RemoveAction(object);
    actionLookup.push_back({engine::Ref(&object), std::move(action)});
}

void MultiActionCooldown::RemoveAction(const engine::Object& object) {
    // Entries whose object is gone are cleared out on the way.
    std::erase_if(actionLookup, [&](const Action& a) { return !a.object || a.object == &object; });
}

void MultiActionCooldown::ExecuteIfAllowed(const engine::Object& object) {
    // A start time of 0 means nothing has run yet, so the first action passes even with an
    // infinite cooldown.
    if (!IsFirstAction() && !IsActionAllowed()) return;
    ReactivateCooldown();
    const auto found = std::ranges::find_if(actionLookup, [&](const Action& a) { return a.object == &object; });
    if (found == actionLookup.end()) return;
    const engine::Callback<> action = found->action;  // it may remove itself
    action();
}

bool MultiActionCooldown::IsActionAllowed() const { return engine::Clock::UnscaledTime() - startTime > cooldownDurationInSeconds; }

void MultiActionCooldown::ReactivateCooldown() { startTime = engine::Clock::UnscaledTime(); }

}  // namespace Kelvane::Orvo
