#pragma once
#include "game/GameDatabase/IGameDataProvider.h"

// What the databases do when a table lacks a row that they need, or has one twice. Each leaves one error line with the file and the row.
namespace Kelvane::Orvo::TableFaults {

// A row that repeats the key of an earlier one, which counts. `row` counts from 0.
void ReportRepeated(std::string_view table, size_t row, std::string_view key);

void ReportMissing(std::string_view table);

// The row of a table that has one. Without it the answer is a row of zeros.
template <class T>
T FirstRow(IGameDataProvider& dataProvider) {
    const TableRows<T> rows = dataProvider.GetInstances<T>();
    if (!rows.empty()) return rows[0];
    ReportMissing(GameDatabaseList::KeyOf(engine::TypeOf<T>()));
    return {};
}

}  // namespace Kelvane::Orvo::TableFaults
