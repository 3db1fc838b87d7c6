/*
 * Registers the list of park templates as a reflected data asset and finds the template for a
 * given kind of park.
 */
#include "game/Park/ParkAssetsConfiguration.h"

#include <algorithm>

#include "engine/resources/DataAsset.h"

namespace Kelvane::Orvo {

REFLECT(ParkAssetsConfiguration::ParkAssets, parkType, asset)
REFLECT(ParkAssetsConfiguration, parkAssets)
static const bool registered = engine::RegisterDataAsset<ParkAssetsConfiguration>();

// The first match counts, so a second entry for the same type is not reached.
std::shared_ptr<engine::Template> ParkAssetsConfiguration::GetData(GameStatusEnum parkType) const {
    const auto found = std::ranges::find(parkAssets, parkType, &ParkAssets::parkType);
    return found == parkAssets.end() ? nullptr : found->asset;
}

}  // namespace Kelvane::Orvo
