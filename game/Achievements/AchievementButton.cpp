#include "game/Achievements/AchievementButton.h"

#include "engine/scene/SceneObject.h"
#include "game/Core/NotBuiltYet.h"

REFLECT(Kelvane::Orvo::AchievementButton, check)

namespace Kelvane::Orvo {

void AchievementButton::HandleEvent(const Event&, const engine::Data&) { NOT_BUILT_YET(""); }
void AchievementButton::OnEnabled() { NOT_BUILT_YET(""); }
void AchievementButton::OnDisabled() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
