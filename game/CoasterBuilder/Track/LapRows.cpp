/*
 * Turns a lap's figures into seven named rows for the player.
 */
#include "game/CoasterBuilder/Track/LapRows.h"

#include <cmath>

namespace Kelvane::Orvo {

std::vector<LapRow> RowsOfLap(const TrackLayoutParameters& lap) {
    // Times are divided by 60, so 90 becomes 1.5. Speed is converted first and rounded after, so
    // that no rounding error is multiplied.
    return {{"Duration", lap.duration / 60},
            {"AvSpeed", std::nearbyint(TrackLayoutParameters::ToKilometresPerHour(lap.averageSpeed))},
            {"AirTimeCount", lap.airTime / 60},
            {"AvBanking", std::nearbyint(lap.averageBanking)},
            {"AvHeight", std::nearbyint(lap.averageHeight)},
            {"DropCount", static_cast<float>(lap.drops)},
            {"InversionCount", static_cast<float>(lap.inversions)}};
}

}  // namespace Kelvane::Orvo
