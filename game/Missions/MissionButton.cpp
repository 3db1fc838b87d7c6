#include "game/Missions/MissionButton.h"

#include "engine/scene/SceneObject.h"
#include "game/Core/NotBuiltYet.h"
#include "game/UI/Widgets/BadgeCounter.h"

REFLECT(Kelvane::Orvo::MissionButton, newBadge, check, doubleRewardMark)

namespace Kelvane::Orvo {

void MissionButton::HandleEvent(const Event&, const engine::Data&) { NOT_BUILT_YET(""); }
void MissionButton::OnEnabled() { NOT_BUILT_YET(""); }
void MissionButton::OnDisabled() { NOT_BUILT_YET(""); }
void MissionButton::OnUpdate() { NOT_BUILT_YET(""); }
void MissionButton::Refresh() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
