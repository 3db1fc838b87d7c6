#include "game/Shop/PackPurchase.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

engine::Task<bool> PackPurchase::Ask(std::string) {
    NOT_BUILT_YET("");
    co_return false;
}
bool PackPurchase::IsGoingOn() {
    NOT_BUILT_YET("");
    return false;
}

}  // namespace Kelvane::Orvo
