#pragma once
#include <map>
#include <stdexcept>
#include <vector>

#include "game/GameDatabase/TableRows.h"

namespace Kelvane::Orvo {

// Unites tables by a key of their rows: a row of a later table takes the place of an earlier one with the same key.
class IndexedCompactor {
public:
    // Throws std::invalid_argument for no tables, a missing one, or one that has a key twice.
    template <class T, class Selector>
    static std::vector<T> Compact(const std::vector<TableRows<T>>& lists, const Selector& selector) {
        if (lists.empty()) throw std::invalid_argument("There are no tables to unite");
        std::vector<T> rows;
        std::map<std::decay_t<std::invoke_result_t<Selector, const T&>>, std::pair<size_t, size_t>> places;  // by key: row, last table
        for (size_t i = 0; i < lists.size(); ++i) {
            if (!lists[i]) throw std::invalid_argument("A table to unite is missing");
            for (const T& row : lists[i]) {
                const auto [place, isNew] = places.try_emplace(selector(row), rows.size(), i);
                if (!isNew && place->second.second == i) throw std::invalid_argument("A table to unite has a key twice");
                place->second.second = i;
                if (isNew)
                    rows.push_back(row);
                else
                    rows[place->second.first] = row;
            }
        }
        return rows;
    }
};

}  // namespace Kelvane::Orvo
