#pragma once
#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/resources/Asset.h"

namespace Kelvane::Orvo {

// How the camera frames an entity whose colours are being chosen.
class ColorCameraSettings final : public engine::Asset {
public:
    REFLECTED;
    engine::Vector3 cameraOffset{0, 0, 0};
    float zoomLevel = 0;
    bool resetCameraOrientation = false;
};

}  // namespace Kelvane::Orvo
