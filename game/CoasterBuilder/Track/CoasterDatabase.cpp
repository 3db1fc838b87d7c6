/*
 * Reads the coaster tables once from the data provider and then answers lookups of the limits by
 * coaster type.
 */
#include "game/CoasterBuilder/Track/CoasterDatabase.h"

#include "game/GameDatabase/TableFaults.h"

namespace Kelvane::Orvo {

void CoasterDatabase::InitializeDatabase(IGameDataProvider& dataProvider) {
    coasterEINValues = dataProvider.GetInstances<CoasterSimulationEINValuesData>();
    speedFakingData = TableFaults::FirstRow<SpeedFakingData>(dataProvider);
    coasterCameraLevelUnlock = TableFaults::FirstRow<CoasterCameraLevelUnlock>(dataProvider);
    // Emptied first, so that types gone from the tables do not linger after another load.
    coasterLimitationsDatabase.clear();
    for (const CoasterLimitationData& row : dataProvider.GetNonNullInstances<CoasterLimitationData>())
        coasterLimitationsDatabase[row.coasterType] = row;  // a later row counts
}

const CoasterLimitationData& CoasterDatabase::GetLimits(CoasterTypeEnum coasterType) const {
    // A type without a row gets default limits; being static, they outlive the call that returns a
    // reference to them.
    static const CoasterLimitationData none;
    const auto limits = coasterLimitationsDatabase.find(coasterType);
    return limits == coasterLimitationsDatabase.end() ? none : limits->second;
}

}  // namespace Kelvane::Orvo
