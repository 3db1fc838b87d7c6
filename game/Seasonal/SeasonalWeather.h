#pragma once
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace Kelvane::Orvo {

// What a season lets fall: snow, leaves, petals. It comes down before the camera wherever that looks, so a few flakes fill any park.
class SeasonalWeather final : public engine::Component {
public:
    REFLECTED;

private:
    void OnUpdate() override;

    float distance = 70;  // from the camera
};

}  // namespace Kelvane::Orvo
