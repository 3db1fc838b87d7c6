/*
 * Owns the gesture callbacks, the monitor and the list of touch holds. Adding a listener creates
 * the monitor, which then calls the gestures and asks IsTold what the holds let through.
 */
#include "game/Core/Device/InputSystem.h"

#include <algorithm>

#include "engine/core/PerRun.h"
#include "engine/scene/SceneObject.h"
#include "game/Core/Device/InputMonitor.h"

namespace Kelvane::Orvo {
namespace {
constexpr const char* INPUT_MONITOR_NAME = "InputSystem";
engine::PerRun<InputSystem::Gestures> gestures;
engine::PerRun<engine::Ref<InputMonitor>> monitor;
engine::PerRun<std::vector<const TouchHold*>> holds;
}  // namespace

InputSystem::Gestures& InputSystem::Events() { return *gestures; }

void InputSystem::InitializeInputMonitor() {
    // Each added listener comes through here, so a second call must not create a second monitor.
    if (*monitor) return;
    engine::SceneObject& object = engine::SceneObject::Create(INPUT_MONITOR_NAME);
    object.KeepAcrossScenes();
    *monitor = &object.Add<InputMonitor>();
}

// The list keeps the address of the hold, which is why a hold can't be copied and must remove
// itself when it ends.
TouchHold::TouchHold(std::vector<Gesture> gestures) : allowed(std::move(gestures)) { holds->push_back(this); }
TouchHold::~TouchHold() { std::erase(*holds, this); }

bool InputSystem::IsHeld() { return !holds->empty(); }
bool InputSystem::IsTold(Gesture gesture) {
    // Without holds this is true for every gesture; a hold that names none blocks them all. With
    // {Drag, Back} and {Back}, only Back is told.
    return std::ranges::all_of(*holds, [=](const TouchHold* hold) { return std::ranges::count(hold->allowed, gesture) > 0; });
}

bool InputSystem::HasOngoingOnScreenInput() { return !engine::Input::Touches().empty(); }

void InputSystem::ForceInputStartedOnUI(bool value, Point2 inputPosition) { (*monitor)->ForceInputStartedOnUI(value, inputPosition); }
void InputSystem::ClearPendingHoldInput() {
    if (*monitor) (*monitor)->ClearPendingHoldInput();
}
void InputSystem::SetInputFeedbackTimer(InputFeedbackTimer* timer) {
    // Before there is a monitor the timer isn't kept, so set it after the first listener.
    if (*monitor) (*monitor)->SetInputFeedbackTimer(timer);
}

}  // namespace Kelvane::Orvo
