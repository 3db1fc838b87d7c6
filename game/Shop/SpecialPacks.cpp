/*
 * Keeps one map from a pack's id to what it brings besides its row: Add fills it, Find looks it
 * up.
 */
#include "game/Shop/SpecialPacks.h"

#include <map>
#include <stdexcept>

namespace Kelvane::Orvo {

// Filled before main, by lines in many sources.
static std::map<std::string, SpecialPack>& Packs() {
    // Made at the first call, so it is there however early a source calls Add, and never deleted.
    static auto* packs = new std::map<std::string, SpecialPack>;
    return *packs;
}

bool SpecialPacks::Add(const char* packId, SpecialPack pack) {
    if (!Packs().emplace(packId, pack).second) throw std::logic_error(std::string("SpecialPacks: ") + packId + " is there already.");
    return true;
}
const SpecialPack* SpecialPacks::Find(const std::string& packId) {
    const auto found = Packs().find(packId);
    return found == Packs().end() ? nullptr : &found->second;
}

}  // namespace Kelvane::Orvo
