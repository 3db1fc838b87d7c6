#include "game/DebugTools/SaveReport.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

std::string SaveReport::Write() {
    NOT_BUILT_YET("");
    return {};
}
std::string SaveReport::Restore(std::string_view) {
    NOT_BUILT_YET("");
    return {};
}

}  // namespace Kelvane::Orvo
