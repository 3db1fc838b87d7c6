#include "game/Simulation/SimulationParameters.h"

#include "game/Core/NotBuiltYet.h"
#include "game/Core/Start/SystemManager.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/Simulation/SimulationData.h"

namespace Kelvane::Orvo {

float SimulationParameters::GetVIPDurabilityBonus() {
    NOT_BUILT_YET("VIPs: there are none");
    return 0;
}
float SimulationParameters::GetVIPWaterParkLegendaryDiscount() {
    NOT_BUILT_YET("VIPs: there are none");
    return 1;
}
// The first row of a table for the place that the player is in, or one of `otherwise`.
template <class Row>
static Row FirstRow(Row otherwise) {
    if (!SystemManager::IsInitialized()) return otherwise;
    const auto rows = SystemManager::Instance()->GameDataProvider().GetInstances<Row>();
    return rows.empty() ? otherwise : rows[0];
}
int32_t SimulationParameters::GetDefaultStartingPriceValue() { return FirstRow(DefaultPriceData{.startingPrice = 1}).startingPrice; }
int32_t SimulationParameters::GetPeepParkKnowledge() { return FirstRow(GeneralPeepStatsData{.parkKnowledge = 1}).parkKnowledge; }
int32_t SimulationParameters::GetPeepOverallSatisfactionIndex(float satisfaction) {
    if (!SystemManager::IsInitialized()) return 0;
    const auto bands = SystemManager::Instance()->GameDataProvider().GetInstances<PeepOverallSatisfactionData>();
    int32_t index = 0;
    while (static_cast<size_t>(index) + 1 < bands.size() &&
           satisfaction >= static_cast<float>(bands[static_cast<size_t>(index) + 1].satisfactionTresholdMin))
        ++index;
    return index;
}

}  // namespace Kelvane::Orvo
