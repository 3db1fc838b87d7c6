#pragma once
#include <memory>
#include <string>

#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "engine/ui/Button.h"

namespace engine {
class Picture;
}

namespace Kelvane::Orvo {

// Beside a button that another picture shows to be off. It can be pressed then too, and says why it does nothing.
class DisableButtonWithWarning final : public engine::Component {
public:
    REFLECTED;
    void Disable();
    void Enable();
    void ShowMessage() const;  // one at a time

private:
    void Switch(bool on);

    engine::Button* buttonToAffect = nullptr;  // none: the one on the same object
    bool shouldSwitchSprites = true;
    std::shared_ptr<engine::Picture> originalImage, disabledImage;
    std::string message;
    std::shared_ptr<engine::ClickEvent> originalClickEvent, disabledClickEvent;
};

}  // namespace Kelvane::Orvo
