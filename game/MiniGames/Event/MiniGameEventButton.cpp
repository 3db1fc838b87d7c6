#include "game/MiniGames/Event/MiniGameEventButton.h"

#include "engine/scene/SceneObject.h"
#include "game/Core/NotBuiltYet.h"
#include "game/UI/Widgets/BadgeCounter.h"

namespace Kelvane::Orvo {

REFLECT(MiniGameEventButton, displayContent, notificationBadge)
REFLECT_OPERATIONS(MiniGameEventButton, UI_OpenLeaderboard)

void MiniGameEventButton::UI_OpenLeaderboard() { NOT_BUILT_YET(""); }
void MiniGameEventButton::OnEnabled() { NOT_BUILT_YET(""); }
void MiniGameEventButton::Refresh() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
