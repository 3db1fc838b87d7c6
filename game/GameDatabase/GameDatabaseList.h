#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "engine/records/Reflect.h"

namespace Kelvane::Orvo {

// The row types that have a table of their own, and the entry keys of those tables.
class GameDatabaseList {
public:
    static std::vector<const engine::Type*> Types();  // sorted by name
    // Throws std::out_of_range for a type without a table of its own: its readers must name one.
    static std::string_view KeyOf(const engine::Type& type);
    // Slashes for backslashes, and none in front.
    static std::string GetNormalizedEntryKey(std::string_view dataKey);
};

}  // namespace Kelvane::Orvo
