#include "game/DebugTools/Cheats.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

bool Cheats::Add(List) {
    NOT_BUILT_YET("");
    return false;
}
std::vector<Cheat> Cheats::GetAll() {
    NOT_BUILT_YET("");
    return {};
}
bool Cheats::AreAllowed() {
    NOT_BUILT_YET("");
    return false;
}

}  // namespace Kelvane::Orvo
