/*
 * Binds the three kinds of tuning rows to their tables by name and reads all the tables in one go.
 */
#include "game/Simulation/PresimParameters.h"

#include "game/GameDatabase/IGameDataProvider.h"

REFLECT(Kelvane::Orvo::AdjustmentValues, building, coverageAdjustment, needAdjustment, capacityAdjustment, satisfactionAdjustment,
        scalingAdjustment, maxNeedAdjustment, buildingNeedAdjustment)
REFLECT_ROW(Kelvane::Orvo::AdjustmentValues, .table = "AdjustmentValues")
REFLECT(Kelvane::Orvo::AdjustmentBonusValues, bonusType, bonus)
REFLECT_ROW(Kelvane::Orvo::AdjustmentBonusValues, .table = "BonusValues")
REFLECT(Kelvane::Orvo::InitialCoverageValue, rideType, value)
REFLECT_ROW(Kelvane::Orvo::InitialCoverageValue, .table = "InitialValue")

namespace Kelvane::Orvo {

PresimParameters PresimParameters::InitializeParametersFromDB(IGameDataProvider& provider) {
    // The braces fill the members by position, so this order must follow their declaration in
    // PresimParameters.
    return {provider.GetInstances<AdjustmentValues>(), provider.GetInstances<AdjustmentBonusValues>(),
            provider.GetInstances<InitialCoverageValue>()};
}

}  // namespace Kelvane::Orvo
