#pragma once
#include <vector>

#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/resources/Asset.h"
#include "game/Cardulum/Cards/CardEnums.h"

namespace Kelvane::Orvo {

// The light at one time of the day: where the sun stands and how it shines, the light from all sides,
// and the sky from its top to the horizon.
struct SkyboxMaterial {
    REFLECTED;
    engine::Vector3 sunAngles{50, -38, 0};
    engine::Color sunColor, ambient, sky, horizon;
    float sunIntensity = 0, night = 0;  // night: how much lamps and windows glow
};

struct SeasonalDayTimeSkyboxMaterials {
    REFLECTED;
    FilterEnum season{};  // None: for all that have no entry
    SkyboxMaterial sunrise, day, sunset, night;
};

// The skies of the parks, by season.
class SkyboxesParameters final : public engine::Asset {
public:
    REFLECTED;
    std::vector<SeasonalDayTimeSkyboxMaterials> skyboxParameters;

    const SeasonalDayTimeSkyboxMaterials* TryGetSkyboxParameters(FilterEnum season) const;  // or none
};

}  // namespace Kelvane::Orvo
