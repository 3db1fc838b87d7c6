#pragma once
#include <string>
#include <string_view>

#include "game/GameDatabase/GameDatabaseList.h"
#include "game/GameDatabase/TableRows.h"

namespace Kelvane::Orvo {

// A source of tables, asked for the rows of a type. A table is named by its entry key; without one it is the key that the row type's
// REFLECT_ROW(Type, .table = "Key") names. Tables are read once and then kept, so asking again is cheap: an AfterRead of a row must
// depend on the row alone.
class IGameDataProvider {
public:
    virtual ~IGameDataProvider() = default;

    // The first row. Without one the answer is none, or a row of zeros for types described with `.zeroWhenMissing = true`.
    template <class T>
    std::shared_ptr<const T> GetInstance(std::string_view dataKey) {
        const TableRows<T> rows = GetInstances<T>(dataKey);
        if (!rows.empty()) return rows.Row(0);
        return engine::TypeOf<T>().row.zeroWhenMissing ? std::make_shared<const T>() : nullptr;
    }
    template <class T>
    std::shared_ptr<const T> GetInstance() {
        return GetInstance<T>(GameDatabaseList::KeyOf(engine::TypeOf<T>()));
    }

    // False when there is no such table, which is not the same as an empty one.
    template <class T>
    TableRows<T> GetInstances(std::string_view dataKey) {
        return std::static_pointer_cast<const std::vector<T>>(FindTable(RowKind::Of<T>(), dataKey));
    }
    template <class T>
    TableRows<T> GetInstances() {
        return GetInstances<T>(GameDatabaseList::KeyOf(engine::TypeOf<T>()));
    }

    // A missing table is an empty one.
    template <class T>
    TableRows<T> GetNonNullInstances(std::string_view dataKey) {
        const TableRows<T> rows = GetInstances<T>(dataKey);
        return rows ? rows : TableRows<T>(std::vector<T>());
    }
    template <class T>
    TableRows<T> GetNonNullInstances() {
        return GetNonNullInstances<T>(GameDatabaseList::KeyOf(engine::TypeOf<T>()));
    }

    // The table as a std::vector of the row type, or none. The one operation that each provider has of its own.
    virtual std::shared_ptr<const void> FindTable(const RowKind& kind, std::string_view dataKey) = 0;
};

}  // namespace Kelvane::Orvo
