#pragma once
#include "game/Park/ParkStatistics.h"

namespace Kelvane::Orvo {

class Park;

// Sums up what the buildings of a park offer, anew each time.
class ParkStatisticsCalculator {
public:
    void CalculateMaxCapacityValues();  // once for each park: they depend on the cards alone
    void RecalculateAllParkStatisticsValues(const Park& park);

    ParkStatistics parkStatistics;
};

}  // namespace Kelvane::Orvo
