/*
 * Makes the four stat colours known to reflection and registers their set as a data asset.
 */
#include "game/UI/DataSets/StatColorSelector.h"

#include "engine/resources/DataAsset.h"

namespace Kelvane::Orvo {

REFLECT(StatColorSelector, LegendaryStatModifierColor, ParkExpertModifierColor, Default, Transparent)
static const bool registered = engine::RegisterDataAsset<StatColorSelector>();

}  // namespace Kelvane::Orvo
