#include "game/MiniGames/MiniGamePanel.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Core/NotBuiltYet.h"
#include "game/UI/Widgets/Countdown.h"

namespace Kelvane::Orvo {

REFLECT(MiniGamePanel, gameName, description, preview, lockedMessage, playButton, playButtonText, priceIcon, price, freePlayIn, eventGroup,
        earnedVozivud)
REFLECT_OPERATIONS(MiniGamePanel, UI_Press)

void MiniGamePanel::Show(MiniGameTypeEnum) { NOT_BUILT_YET(""); }
void MiniGamePanel::ShowEvent(bool, int32_t) { NOT_BUILT_YET(""); }
void MiniGamePanel::ShowPrice() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
