#include "game/Simulation/SimulationParameters.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

float SimulationParameters::GetVIPDurabilityBonus() {
    NOT_BUILT_YET("VIPs: there are none");
    return 0;
}
float SimulationParameters::GetVIPWaterParkLegendaryDiscount() {
    NOT_BUILT_YET("VIPs: there are none");
    return 1;
}

}  // namespace Kelvane::Orvo
