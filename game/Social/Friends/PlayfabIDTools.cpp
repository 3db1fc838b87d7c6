#include "game/Social/Friends/PlayfabIDTools.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

std::string PlayfabIDTools::PlayfabIDWithDashes(std::string_view) {
    NOT_BUILT_YET("");
    return {};
}
std::string PlayfabIDTools::GetCleanPlayfabID(std::string_view) {
    NOT_BUILT_YET("");
    return {};
}

}  // namespace Kelvane::Orvo
