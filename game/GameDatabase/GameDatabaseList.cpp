/*
 * Picks the engine types whose reflection names a table and brings entry keys into one spelling
 * for lookups.
 */
#include "game/GameDatabase/GameDatabaseList.h"

#include <algorithm>
#include <stdexcept>

namespace Kelvane::Orvo {

std::vector<const engine::Type*> GameDatabaseList::Types() {
    std::vector<const engine::Type*> types = engine::AllTypes();
    std::erase_if(types, [](const engine::Type* type) { return type->row.table.empty(); });
    return types;
}

std::string_view GameDatabaseList::KeyOf(const engine::Type& type) {
    if (type.row.table.empty()) throw std::out_of_range("The row type " + std::string(type.name) + " has no table of its own");
    return type.row.table;
}

std::string GameDatabaseList::GetNormalizedEntryKey(std::string_view dataKey) {
    std::string key(dataKey);
    std::replace(key.begin(), key.end(), '\\', '/');
    // For a key of nothing but slashes the search gives npos, which min cuts to the length, so the
    // result is empty. "\a\b" becomes "a/b".
    return key.erase(0, std::min(key.find_first_not_of('/'), key.size()));
}

}  // namespace Kelvane::Orvo
