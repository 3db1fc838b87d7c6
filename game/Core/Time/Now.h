#pragma once
#include "game/Core/Time/TimeManager.h"

namespace Kelvane::Orvo {

// Game time, by which every rule waits.
inline engine::DateTime Now() { return TimeManager::Instance().GetDateTime(); }

}  // namespace Kelvane::Orvo
