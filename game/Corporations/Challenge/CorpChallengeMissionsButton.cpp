#include "game/Corporations/Challenge/CorpChallengeMissionsButton.h"

#include "engine/scene/SceneObject.h"
#include "game/Core/NotBuiltYet.h"
#include "game/UI/Widgets/BadgeCounter.h"

namespace Kelvane::Orvo {

REFLECT(CorpChallengeMissionsButton, displayContent, notificationBadge)
REFLECT_OPERATIONS(CorpChallengeMissionsButton, UI_OpenMissions)

void CorpChallengeMissionsButton::UI_OpenMissions() { NOT_BUILT_YET(""); }
void CorpChallengeMissionsButton::OnEnabled() { NOT_BUILT_YET(""); }
void CorpChallengeMissionsButton::Refresh() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
