#pragma once
#include <memory>
#include <optional>
#include <string>

#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "engine/ui/Button.h"

namespace Kelvane::Orvo {

// Beside a button that another colour shows to be off. It can be pressed then too, and says why it does nothing.
class ShowTextOnButtonClick final : public engine::Component {
public:
    REFLECTED;
    void SwitchButtonEffect(bool enableButton);
    bool IsButtonOff() const { return buttonToAffect && buttonToAffect->GetClickEvent() == disabledClickEvent; }
    void SetMessage(std::string localizationKey) { message = std::move(localizationKey); }
    void ShowMessage() const;  // one at a time

private:
    void OnCreated() override;

    engine::Button* buttonToAffect = nullptr;  // the one on the same object
    std::string message;
    bool shouldOnlyUseMessage = false;  // the button looks the same when it is off
    engine::Color disabledColor = engine::Color::CLEAR;
    std::optional<engine::Color> usualColor;  // while it is off
    std::shared_ptr<engine::ClickEvent> originalClickEvent, disabledClickEvent;
};

}  // namespace Kelvane::Orvo
