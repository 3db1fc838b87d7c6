#pragma once
#include <cstdint>
#include <string>

#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"

namespace Kelvane::Orvo {

// Where a special piece stands in a coaster's track.
struct SpecialtyPieceData {
    REFLECTED;
    int32_t index = -1;              // of the track's point that is its first
    std::string filename;            // of its points
    std::string identificationName;  // of its card
    engine::Vector3 center{0, 0, 0};
    bool isMirrored = false;
    engine::Vector3 orientation{0, 0, 0};
    float manualRotation = 0;  // in degrees
};

}  // namespace Kelvane::Orvo
