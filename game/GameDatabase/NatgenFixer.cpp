/*
 * Goes through the row types that have a table and logs those whose reflection doesn't meet the
 * needs of reading and row replacement.
 */
#include "game/GameDatabase/NatgenFixer.h"

#include "engine/core/Log.h"
#include "game/GameDatabase/GameDatabaseList.h"

namespace Kelvane::Orvo {

bool NatgenFixer::IsFixed(const engine::Type& type) {
    if (!type.row.read) return false;
    // Without a main key no rows are ever replaced, so there is nothing more to check.
    if (type.row.mainKey.empty()) return true;
    const engine::Field* key = type.FindField(type.row.mainKey);
    // ParameterOverrideProvider reads this field as a std::string without a check of its own.
    return key && key->codec->kind == engine::Kind::Text;
}

bool NatgenFixer::AreGameDatabaseListTypesFixed() {
    bool fixed = true;
    for (const engine::Type* type : GameDatabaseList::Types()) {
        if (IsFixed(*type)) continue;
        engine::LogError("You must add type " + std::string(type->name) + " to NatgenFixer.");
        fixed = false;
    }
    return fixed;
}

}  // namespace Kelvane::Orvo
