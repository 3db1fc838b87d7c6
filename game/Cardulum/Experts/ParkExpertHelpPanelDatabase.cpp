/*
 * Collects the enabled help rows and sorts them for display.
 */
#include "game/Cardulum/Experts/ParkExpertHelpPanelDatabase.h"

#include <algorithm>

#include "game/GameDatabase/IGameDataProvider.h"

REFLECT(Kelvane::Orvo::ParkExpertHelpPanelInfo, imageID, textLoc, isEnabled, displayIndex)
REFLECT_ROW(Kelvane::Orvo::ParkExpertHelpPanelInfo, .table = "ParkExpertHelpPanelInfo", .zeroWhenMissing = true)

namespace Kelvane::Orvo {

void ParkExpertHelpPanelDatabase::InitializeDatabase(IGameDataProvider& dataProvider) {
    // Nothing is cleared first: a second call on the same object would add each enabled page
    // again.
    for (const ParkExpertHelpPanelInfo& row : dataProvider.GetInstances<ParkExpertHelpPanelInfo>())
        if (row.isEnabled) parkExpertsHelpInfo.push_back(row);
    // Stable, so pages with an equal displayIndex keep the provider's order.
    std::ranges::stable_sort(parkExpertsHelpInfo, {}, &ParkExpertHelpPanelInfo::displayIndex);
}

}  // namespace Kelvane::Orvo
