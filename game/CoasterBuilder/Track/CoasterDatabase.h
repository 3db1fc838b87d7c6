#pragma once
#include <map>

#include "game/CoasterBuilder/Track/CoasterTuningData.h"
#include "game/GameDatabase/TableRows.h"

namespace Kelvane::Orvo {

class IGameDataProvider;

// What coasters may do and how they are rated. Owned by the park manager, filled when the park opens.
struct CoasterDatabase {
    void InitializeDatabase(IGameDataProvider& dataProvider);

    TableRows<CoasterSimulationEINValuesData> coasterEINValues;  // excitement, intensity, nausea
    SpeedFakingData speedFakingData;
    CoasterCameraLevelUnlock coasterCameraLevelUnlock;
    std::map<CoasterTypeEnum, CoasterLimitationData> coasterLimitationsDatabase;
};

}  // namespace Kelvane::Orvo
