/*
 * Registers the sky data as a loadable asset and looks up its entries by season.
 */
#include "game/Gfx/SkyboxesParameters.h"

#include <algorithm>

#include "engine/resources/DataAsset.h"

REFLECT(Kelvane::Orvo::SkyboxMaterial, sunAngles, sunColor, ambient, sky, horizon, sunIntensity, night)
REFLECT(Kelvane::Orvo::SeasonalDayTimeSkyboxMaterials, season, sunrise, day, sunset, night)
REFLECT(Kelvane::Orvo::SkyboxesParameters, skyboxParameters)

namespace Kelvane::Orvo {

static const bool registered = engine::RegisterDataAsset<SkyboxesParameters>();

const SeasonalDayTimeSkyboxMaterials* SkyboxesParameters::TryGetSkyboxParameters(FilterEnum season) const {
    // A linear search by the season member; with duplicates the first wins. The returned pointer
    // reaches into the vector, so changing the vector can invalidate it.
    const auto found = std::ranges::find(skyboxParameters, season, &SeasonalDayTimeSkyboxMaterials::season);
    return found == skyboxParameters.end() ? nullptr : &*found;
}

}  // namespace Kelvane::Orvo
