/*
 * Passes on the source's table and, where the override system has entries for its key, swaps
 * single rows in a copy, matched by the text of their main key.
 */
#include "game/GameDatabase/ParameterOverrideProvider.h"

#include "game/GameDatabase/EngagementParameterOverrideSystem.h"

namespace Kelvane::Orvo {

std::shared_ptr<const void> ParameterOverrideProvider::FindTable(const RowKind& kind, std::string_view dataKey) {
    std::shared_ptr<const void> table = sourceProvider->FindTable(kind, dataKey);
    const engine::Field* mainKey = kind.type.row.mainKey.empty() ? nullptr : kind.type.FindField(kind.type.row.mainKey);
    // Nothing to replace, or no key to match rows by: the source's table goes out uncopied.
    if (!table || !mainKey || !overrideSystem->HasOverrides(dataKey)) return table;

    const engine::ItemAccess& items = *kind.list.items;
    // The source may keep its table and share it with other readers, so the changes go into a
    // copy.
    const std::shared_ptr<void> replaced = kind.copyList(table.get());
    for (size_t i = 0; i < items.count(replaced.get()); ++i) {
        void* const row = items.at(replaced.get(), i);
        const auto& key = *static_cast<const std::string*>(mainKey->In(row));
        if (key.empty()) continue;
        if (const auto replacement = overrideSystem->FindOverride(kind, dataKey, key)) kind.assignRow(row, replacement.get());
    }
    return replaced;
}

}  // namespace Kelvane::Orvo
