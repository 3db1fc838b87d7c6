/*
 * Switches a button off while it can still be pressed: its whole click event is swapped for one
 * that shows a message, and its graphic is tinted. OnCreated has to run first, since it finds the
 * button and keeps the original event.
 */
#include "game/UI/Widgets/ShowTextOnButtonClick.h"

#include <utility>

#include "engine/scene/SceneObject.h"
#include "engine/ui/Theme.h"
#include "game/ViewManager/GameWarningMessageView.h"

REFLECT(Kelvane::Orvo::ShowTextOnButtonClick, message, shouldOnlyUseMessage, disabledColor)

namespace Kelvane::Orvo {

void ShowTextOnButtonClick::OnCreated() {
    buttonToAffect = Host().Get<engine::Button>();
    if (!buttonToAffect) return;
    originalClickEvent = buttonToAffect->GetClickEvent();
    disabledClickEvent = std::make_shared<engine::ClickEvent>();
    disabledClickEvent->Add({this, &ShowTextOnButtonClick::ShowMessage});
}

void ShowTextOnButtonClick::SwitchButtonEffect(bool enableButton) {
    if (!buttonToAffect) return;
    buttonToAffect->SetClickEvent(enableButton ? originalClickEvent : disabledClickEvent);
    // The click event is swapped by now; only the colour is left alone.
    if (shouldOnlyUseMessage) return;
    engine::Graphic* const ground = buttonToAffect->TargetGraphic();
    // usualColor has a value only while the tint is on. Switching off twice therefore stops here,
    // and the tint is not saved as the usual colour.
    if (!ground || enableButton != usualColor.has_value()) return;
    // The exchange empties usualColor, so the next switch off saves the colour afresh.
    if (enableButton) return ground->SetColor(*std::exchange(usualColor, {}));
    usualColor = ground->GetColor();
    // CLEAR stands for no colour of its own, and the theme's is used.
    ground->SetColor(disabledColor == engine::Color::CLEAR ? engine::Theme::Current().offColor : disabledColor);
}

void ShowTextOnButtonClick::ShowMessage() const {
    if (!message.empty()) GameWarningMessageView::ShowGameWarningLocalizedMessage(message, GameWarningMessageType::Warning);
}

}  // namespace Kelvane::Orvo
