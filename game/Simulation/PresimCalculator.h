#pragma once
#include <cstdint>

#include "game/Simulation/PresimParameters.h"
#include "game/Simulation/PresimulationResults.h"

namespace Kelvane::Orvo {

class BasicBrick;
class ParkEntity;
struct EntrancePriceBonusData;
struct ParkStatistics;

// The park as a statistical model: from what is built it tells how many guests come, how content they are, and how many of them each
// building serves. The simulation manager goes through these steps from top to bottom. A row that the tables lack throws std::out_of_range.
class PresimCalculator {
public:
    explicit PresimCalculator(IGameDataProvider& provider) : parameters(PresimParameters::InitializeParametersFromDB(provider)) {}
    const PresimParameters& Parameters() const { return parameters; }

    void ResetValuesForNewPresimCalculation() { restoPriceBonus = rideAndShopPriceBonus = 0; }

    // ---- For each building. The load starts from the guests of the run before.
    static bool IsValidForPeepLoad(const ParkEntity& entity);  // connected, open and not broken
    void CalculatePeepLoad(const ParkEntity& entity, BasicBrick& brick, const ParkStatistics& statistics, int32_t peepGeneration);

    // ---- For the park
    void SetupPriceBonuses(const ParkStatistics& statistics);
    void CalculateFoodSatisfaction(PresimulationResults& results, const ParkStatistics& statistics) const;
    void CalculateFunSatisfaction(PresimulationResults& results, const ParkStatistics& statistics) const;
    void CalculateHygieneSatisfaction(PresimulationResults& results, const ParkStatistics& statistics) const;
    static void CalculateParkSatisfaction(PresimulationResults& results);
    static void ComputePeepValues(PresimulationResults& results, const ParkStatistics& statistics,
                                  const EntrancePriceBonusData& entrancePrice);
    static float GetPeepBoost();  // the factor of campaigns and seasons

private:
    PresimParameters parameters;
    float restoPriceBonus = 0, rideAndShopPriceBonus = 0;  // sums while the buildings are walked, then means
};

}  // namespace Kelvane::Orvo
