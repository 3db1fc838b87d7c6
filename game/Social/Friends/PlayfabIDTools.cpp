/*
 * Writes a player id as a code in groups of four and strips a typed code back to the id.
 */
#include "game/Social/Friends/PlayfabIDTools.h"

namespace Kelvane::Orvo {

std::string PlayfabIDTools::PlayfabIDWithDashes(std::string_view playerId) {
    constexpr size_t GROUP = 4;
    const std::string id = GetCleanPlayfabID(playerId);
    std::string code;
    // The last group may be shorter: "AB12CD345" becomes "AB12-CD34-5". Dashes already there were
    // removed, so they never double.
    for (size_t from = 0; from < id.size(); from += GROUP) code += (from ? "-" : "") + id.substr(from, GROUP);
    return code;
}

std::string PlayfabIDTools::GetCleanPlayfabID(std::string_view typed) {
    std::string id(typed);
    std::erase_if(id, [](char c) { return c == ' ' || c == '-'; });
    return id;
}

}  // namespace Kelvane::Orvo
