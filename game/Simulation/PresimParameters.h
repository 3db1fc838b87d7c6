#pragma once
#include <cstdint>
#include <string>

#include "engine/records/Reflect.h"
#include "game/GameDatabase/TableRows.h"
#include "game/Simulation/SimulationTypes.h"

namespace Kelvane::Orvo {

class IGameDataProvider;

// How a kind of building is weighed in the simulation.
struct AdjustmentValues {
    REFLECTED;
    std::string building;
    float coverageAdjustment = 0, needAdjustment = 0, capacityAdjustment = 0, satisfactionAdjustment = 0, scalingAdjustment = 0;
    float maxNeedAdjustment = 0, buildingNeedAdjustment = 0;
};

// What a service or a decoration adds.
struct AdjustmentBonusValues {
    REFLECTED;
    std::string bonusType;
    float bonus = 0;
};

// The reach that counts for rides of which the player owns no card yet.
struct InitialCoverageValue {
    REFLECTED;
    std::string rideType;
    float value = 0;
};

// The tables that tune the simulation, whose rows stand in the order of their enumerations. One that is missing throws std::out_of_range.
struct PresimParameters {
    TableRows<AdjustmentValues> adjustmentValues;
    TableRows<AdjustmentBonusValues> bonusValues;
    TableRows<InitialCoverageValue> initialCoverageValues;

    static PresimParameters InitializeParametersFromDB(IGameDataProvider& provider);
    const AdjustmentValues& Of(AdjustmentIndex building) const { return adjustmentValues[static_cast<size_t>(building)]; }
    float Bonus(AdjustmentBonusTypesIndex type) const { return bonusValues[static_cast<size_t>(type)].bonus; }
    float InitialCoverage(InitialCoverageValueEnum rides) const { return initialCoverageValues[static_cast<size_t>(rides)].value; }
};

}  // namespace Kelvane::Orvo
