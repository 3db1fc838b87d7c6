#include "game/Player/TaskReward.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

void TaskReward::Give(const engine::Vector3&) const { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
