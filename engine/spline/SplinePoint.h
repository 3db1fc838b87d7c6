#pragma once
#include "engine/core/Object.h"
#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"

namespace engine {

class SplineNode;

// How a curve passes a point: its two tangents in one line and equally long, each for itself, or only in one line.
enum class SplinePointType : int32_t { SmoothMirrored, Broken, SmoothFree };

struct SplinePoint {
    REFLECTED;
    SplinePointType type = SplinePointType::SmoothMirrored;
    Vector3 position{0, 0, 0};
    Color color{1, 1, 1, 1};
    Vector3 normal{0, 1, 0};
    float size = 1;
    Vector3 tangent{0, 0, 0}, tangent2{0, 0, 0};
    Ref<SplineNode> connectedNode;  // moves with the point
};

}  // namespace engine
