/*
 * Lets the base class open or close the bubble and then writes the localized message into it;
 * after closing, Bubble gives none and the text step is skipped.
 */
#include "game/HUD/MainHUDTextBubbleButton.h"

#include "engine/ui/Text.h"
#include "game/L10N/Localization.h"
#include "game/UI/Widgets/TextUIBubble.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(MainHUDTextBubbleButton, messageId)
REFLECT_BASE(MainHUDTextBubbleButton, MainHUDBubbleButton)

void MainHUDTextBubbleButton::ShowBubbleView(bool fromUI) {
    MainHUDBubbleButton::ShowBubbleView(fromUI);
    if (const auto* const bubble = dynamic_cast<TextUIBubble*>(Bubble())) SetText(bubble->message, Localized(messageId));
}

}  // namespace Kelvane::Orvo
