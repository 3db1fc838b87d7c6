#include "game/UI/Widgets/ShowTextOnButtonClick.h"

#include "engine/scene/SceneObject.h"
#include "game/ViewManager/GameWarningMessageView.h"

REFLECT(Kelvane::Orvo::ShowTextOnButtonClick, buttonToAffect, message, shouldOnlyUseMessage, disabledColor)

namespace Kelvane::Orvo {

static constexpr engine::Color USUAL_DISABLED_COLOR{0.62f, 0.64f, 0.70f, 1};  // where the template names none

void ShowTextOnButtonClick::OnCreated() {
    if (!buttonToAffect) buttonToAffect = Host().Get<engine::Button>();
    if (!buttonToAffect) return;
    originalClickEvent = buttonToAffect->GetClickEvent();
    disabledClickEvent = std::make_shared<engine::ClickEvent>();
    disabledClickEvent->Add({this, &ShowTextOnButtonClick::ShowMessage});
}

void ShowTextOnButtonClick::SwitchButtonEffect(bool enableButton) {
    if (!buttonToAffect) return;
    buttonToAffect->SetClickEvent(enableButton ? originalClickEvent : disabledClickEvent);
    if (shouldOnlyUseMessage) return;
    const engine::Color color = enableButton                                 ? engine::Color::WHITE
                                : disabledColor == engine::Color::CLEAR ? USUAL_DISABLED_COLOR
                                                                             : disabledColor;
    engine::ColorBlock colors = buttonToAffect->Colors();
    colors.normalColor = colors.highlightedColor = colors.pressedColor = color;
    buttonToAffect->SetColors(colors);
}

void ShowTextOnButtonClick::ShowMessage() const {
    if (!message.empty()) GameWarningMessageView::ShowGameWarningLocalizedMessage(message, GameWarningMessageType::Warning);
}

}  // namespace Kelvane::Orvo
