#pragma once
#include <string>
#include <vector>

namespace Kelvane::Orvo {

// Numbers the entities that stand in the park, so that each can be told by its name.
class ParkEntityNamingManager {
public:
    // Every card of that name counts from 1 again.
    static void InitializeFromDatabase(const std::vector<std::string>& cardNames);
};

}  // namespace Kelvane::Orvo
