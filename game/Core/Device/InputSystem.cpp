#include "game/Core/Device/InputSystem.h"

#include "engine/core/PerRun.h"
#include "engine/scene/SceneObject.h"
#include "game/Core/Device/InputMonitor.h"

namespace Kelvane::Orvo {
namespace {
constexpr const char* INPUT_MONITOR_NAME = "InputSystem";
engine::PerRun<InputSystem::Gestures> gestures;
engine::PerRun<engine::Ref<InputMonitor>> monitor;
}  // namespace

InputSystem::Gestures& InputSystem::Events() { return *gestures; }

void InputSystem::InitializeInputMonitor() {
    if (*monitor) return;
    engine::SceneObject& object = engine::SceneObject::Create(INPUT_MONITOR_NAME);
    object.KeepAcrossScenes();
    *monitor = &object.Add<InputMonitor>();
}

void InputSystem::SetAllDispatch(bool on) {
    Gestures& g = Events();
    for (bool* enable : {&g.OnScreenInputEnable, &g.OnScreenInputOnUIEnable, &g.OnTapEnable, &g.OnHoldEnable, &g.OnHoldEndedEnable,
                         &g.OnDragEnable, &g.OnUiDragEnable, &g.OnDragAxisEnable, &g.OnMultiDragEnable, &g.OnPinchEnable, &g.OnTwistEnable})
        *enable = on;
}

void InputSystem::DisableAllInputs() {
    InitializeInputMonitor();
    (*monitor)->inputsDisabled = true;
}
void InputSystem::EnableAllInputs() {
    if (*monitor) (*monitor)->inputsDisabled = false;
}
bool InputSystem::InputsDisabled() { return *monitor && (*monitor)->inputsDisabled; }
bool InputSystem::HasOngoingOnScreenInput() { return !engine::Input::Touches().empty(); }

void InputSystem::ForceInputStartedOnUI(bool value, Point2 inputPosition) { (*monitor)->ForceInputStartedOnUI(value, inputPosition); }
void InputSystem::ClearPendingHoldInput() {
    if (*monitor) (*monitor)->ClearPendingHoldInput();
}
void InputSystem::SetInputFeedbackTimer(InputFeedbackTimer* timer) {
    if (*monitor) (*monitor)->SetInputFeedbackTimer(timer);
}

}  // namespace Kelvane::Orvo
