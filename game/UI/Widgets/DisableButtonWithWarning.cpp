/*
 * Swaps the whole click event of a button between its own and one that shows a warning, and its
 * picture along with it. Enable and Disable both go through Switch, which finds the button and
 * prepares the two events when first needed.
 */
#include "game/UI/Widgets/DisableButtonWithWarning.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Image.h"
#include "game/ViewManager/GameWarningMessageView.h"

REFLECT(Kelvane::Orvo::DisableButtonWithWarning, buttonToAffect, shouldSwitchSprites, originalImage, disabledImage, message)

namespace Kelvane::Orvo {

void DisableButtonWithWarning::Disable() { Switch(false); }
void DisableButtonWithWarning::Enable() { Switch(true); }

void DisableButtonWithWarning::Switch(bool on) {
    if (!buttonToAffect) buttonToAffect = Host().Get<engine::Button>();
    if (!buttonToAffect) return;
    // Done once, while the button still has its own event; taken later, the warning could be
    // stored as the original. A click event set on the button afterwards is replaced by the stored
    // one at the next Enable.
    if (!disabledClickEvent) {
        originalClickEvent = buttonToAffect->GetClickEvent();
        disabledClickEvent = std::make_shared<engine::ClickEvent>();
        disabledClickEvent->Add({this, &DisableButtonWithWarning::ShowMessage});
    }
    buttonToAffect->SetClickEvent(on ? originalClickEvent : disabledClickEvent);
    auto* const image = buttonToAffect->Host().Get<engine::Image>();
    if (shouldSwitchSprites && image) image->SetPicture(on ? originalImage : disabledImage);
}

void DisableButtonWithWarning::ShowMessage() const {
    if (!message.empty()) GameWarningMessageView::ShowGameWarningLocalizedMessage(message, GameWarningMessageType::Warning);
}

}  // namespace Kelvane::Orvo
