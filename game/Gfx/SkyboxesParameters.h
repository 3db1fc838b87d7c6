#pragma once
#include <array>
#include <vector>

#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/resources/Asset.h"
#include "game/Cardulum/Cards/CardEnums.h"
#include "game/Gfx/DayNightCycleControllerTypes.h"

namespace Kelvane::Orvo {

// How a park looks at one time of the day: the sun, the light from all sides and the sky.
struct SkyboxMaterial {
    REFLECTED;
    engine::Vector3 sunAngles{50, -38, 0};
    engine::Color sunColor{1, 0.88f, 0.66f, 1}, ambient{0.56f, 0.595f, 0.72f, 1};
    engine::Color skyColor{0.33f, 0.66f, 0.93f, 1}, horizonColor{0.80f, 0.91f, 0.96f, 1};
    float sunIntensity = 0.6f, night = 0;  // `night`: how much lamps and windows glow
};

struct SeasonalDayTimeSkyboxMaterials {
    REFLECTED;
    FilterEnum season{};
    SkyboxMaterial sunrise, day, sunset, night;
    const SkyboxMaterial& At(DayNightState state) const;
};

// The looks of all times of the day, by season. That of None serves those without their own.
class SkyboxesParameters final : public engine::Asset {
public:
    REFLECTED;
    std::vector<SeasonalDayTimeSkyboxMaterials> skyboxParameters;

    const SeasonalDayTimeSkyboxMaterials* TryGetSkyboxParameters(FilterEnum season) const;  // or none. Of several the last
};

}  // namespace Kelvane::Orvo
