#pragma once
#include <map>

#include "engine/core/Object.h"
#include "game/CoasterBuilder/Track/CoasterTuningData.h"
#include "game/Core/Start/Manager.h"
#include "game/GameDatabase/TableRows.h"

namespace Kelvane::Orvo {

class IGameDataProvider;

// What coasters may do and how they are rated. Filled when a park opens, since each kind of park has its own tables.
struct CoasterDatabase final : engine::Object, Manager<CoasterDatabase, Lifetime::Park> {
    void InitializeDatabase(IGameDataProvider& dataProvider);
    const CoasterLimitationData& GetLimits(CoasterTypeEnum coasterType) const;  // a type without a row can't be built: all is 0

    TableRows<CoasterSimulationEINValuesData> coasterEINValues;  // excitement, intensity, nausea
    SpeedFakingData speedFakingData;
    CoasterCameraLevelUnlock coasterCameraLevelUnlock;
    std::map<CoasterTypeEnum, CoasterLimitationData> coasterLimitationsDatabase;
};

}  // namespace Kelvane::Orvo
