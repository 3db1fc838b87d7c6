/*
 * Opens and closes the bubble that explains a stat. Presses and closing touches both end in
 * UI_StatTooltipPressed, which starts a task that toggles the bubble in the next frame through
 * Refresh. While the bubble is open, Refresh keeps a callback on the global touch events.
 */
#include "game/Cardulum/Views/StatTooltip.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "game/Core/Device/InputSystem.h"
#include "game/L10N/Localization.h"
#include "game/Sound/SoundManager.h"
#include "game/ViewManager/ScreenParts.h"

REFLECT(Kelvane::Orvo::StatTooltip, bubble, tooltipName, tooltipDescription)
REFLECT_OPERATIONS(Kelvane::Orvo::StatTooltip, UI_StatTooltipPressed)

namespace Kelvane::Orvo {

void StatTooltip::OnCreated() { SetShown(bubble, false); }
void StatTooltip::OnDisabled() {
    // Closes an open bubble along with its component, so its callbacks don't stay on the touch
    // events.
    if (bubble && bubble->IsActive()) Refresh();
}

void StatTooltip::SetString(const std::string& title, const std::string& description, const std::vector<std::string>& parameters) {
    SetText(tooltipName, title.empty() ? title : Localized(title));
    SetDescription(description, parameters);
}
void StatTooltip::SetDescription(const std::string& description, const std::vector<std::string>& parameters) {
    if (description.empty() || parameters.empty())
        return SetText(tooltipDescription, description.empty() ? description : Localized(description));
    const std::vector<engine::FormatValue> values(parameters.begin(), parameters.end());
    SetText(tooltipDescription, Localization::Instance()->TryGetFormattedLocalizedString(description, values));
}

// A frame later, so that the touch which opens it does not close it again.
void StatTooltip::UI_StatTooltipPressed() {
    // A touch on the stat while the bubble is open can arrive both as a click and as a global
    // touch. The running task swallows the second request, which would otherwise toggle the bubble
    // back.
    if (!refreshing.IsRunning()) refreshing = engine::StartTask(RefreshInNextFrame());
}
engine::Task<> StatTooltip::RefreshInNextFrame() {
    co_await engine::NextFrame();
    Refresh();
}

void StatTooltip::Refresh() {
    if (!isActive || !bubble) return;
    const bool opens = !bubble->IsActive();
    SetShown(bubble, opens);
    // Goes through the delayed press instead of Refresh, so the callbacks aren't removed while the
    // event is still calling them.
    const engine::Callback<engine::Vector2> close{this, [this](engine::Vector2) { UI_StatTooltipPressed(); }};
    auto& events = InputSystem::Events();
    if (opens) {
        closeByTouch = close;
        events.onSingleTouchEnded.Add(closeByTouch);
        events.onUiSingleTouchEnded.Add(closeByTouch);
    } else {
        events.onSingleTouchEnded.Remove(closeByTouch);
        events.onUiSingleTouchEnded.Remove(closeByTouch);
    }
    SoundManager::Play(opens ? &SoundBank::PopupOpen : &SoundBank::PopupClose);
}

}  // namespace Kelvane::Orvo
