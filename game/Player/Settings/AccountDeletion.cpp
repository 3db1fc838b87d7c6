#include "game/Player/Settings/AccountDeletion.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

engine::Task<> AccountDeletion::Start() {
    NOT_BUILT_YET("");
    co_return;
}

}  // namespace Kelvane::Orvo
