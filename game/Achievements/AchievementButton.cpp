/*
 * Shows the check mark while there is an achievement manager with something to claim; without a
 * manager it stays hidden.
 */
#include "game/Achievements/AchievementButton.h"

#include "engine/scene/SceneObject.h"
#include "game/Achievements/AchievementManager.h"
#include "game/ViewManager/ScreenParts.h"

REFLECT(Kelvane::Orvo::AchievementButton, check)

namespace Kelvane::Orvo {

void AchievementButton::Refresh() { SetShown(check, AchievementManager::HasInstance() && AchievementManager::Instance()->HasClaimable()); }

}  // namespace Kelvane::Orvo
