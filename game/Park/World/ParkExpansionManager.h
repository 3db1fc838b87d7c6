#pragma once

namespace Kelvane::Orvo {

// Knows the land that belongs to the bigger park, and which of it the player has bought.
class ParkExpansionManager {
public:
    // Whether the device has the memory for all land that was bought.
    static bool MatchesMemoryRequirements();
};

}  // namespace Kelvane::Orvo
