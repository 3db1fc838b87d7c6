#include "game/Player/Account.h"

#include "game/Core/NotBuiltYet.h"
#include "game/Core/SystemManager.h"

namespace Kelvane::Orvo {

Account* Account::Instance() { return SystemManager::IsInitialized() ? SystemManager::Instance()->account.get() : nullptr; }
void Account::AddXP(int32_t) { NOT_BUILT_YET("experience"); }

}  // namespace Kelvane::Orvo
