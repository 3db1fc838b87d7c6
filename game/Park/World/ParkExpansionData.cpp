/*
 * Registers the fields of a land row by name and ties the row type to the table "ParkExpansion".
 */
#include "game/Park/World/ParkExpansionData.h"

#include "game/Core/Start/FeatureTypes.h"

namespace Kelvane::Orvo {

REFLECT(ParkExpansionData, Id, bottomLeftXIndex, bottomLeftYIndex, topRightXIndex, topRightYIndex, pLevelRequired, cost, costTicket,
        isLockedForNewPark, accessControlFeature)
REFLECT_ROW(ParkExpansionData, .table = "ParkExpansion")

}  // namespace Kelvane::Orvo
