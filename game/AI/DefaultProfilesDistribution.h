#pragma once
#include "game/AI/PeepProfile.h"

namespace Kelvane::Orvo {

// Who comes to the park, by the weights of the tables.
class DefaultProfilesDistribution {
public:
    static PeepProfile GetPeepGenerationData();  // drawn anew for each guest
};

}  // namespace Kelvane::Orvo
