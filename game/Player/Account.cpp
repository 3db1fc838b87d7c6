#include "game/Player/Account.h"

#include "game/Core/SystemManager.h"

namespace Kelvane::Orvo {

Account* Account::Instance() { return SystemManager::IsInitialized() ? SystemManager::Instance()->account.get() : nullptr; }

}  // namespace Kelvane::Orvo
