#include "game/Player/Account.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

Account* Account::Instance() {
    NOT_BUILT_YET("the player's account: there is none");
    return nullptr;
}

}  // namespace Kelvane::Orvo
