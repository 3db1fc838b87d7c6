#pragma once
#include <vector>

#include "game/CoasterBuilder/Track/TrackLayoutParameters.h"

namespace Kelvane::Orvo {

// What a player reads of a lap, in the units that he knows: one for each stat, by its name.
struct LapRow {
    const char* stat = nullptr;
    float value = 0;
};
std::vector<LapRow> RowsOfLap(const TrackLayoutParameters& lap);

}  // namespace Kelvane::Orvo
