#pragma once
#include "engine/records/Reflect.h"
#include "engine/spline/SplinePoint.h"

namespace Kelvane::Orvo {

// A point of a coaster's track as it is saved: places have five decimals, so that the same track gives the same text.
struct SplinePointD {
    REFLECTED;
    struct Vector {
        REFLECTED;
        double x = 0, y = 0, z = 0;
    };

    static SplinePointD FromSplinePoint(const engine::SplinePoint& point);
    engine::SplinePoint ToSplinePoint() const;

    engine::SplinePointType _type = engine::SplinePointType::SmoothMirrored;
    Vector position;
    engine::Color color;
    Vector normal;
    double size = 0;
    Vector tangent, tangent2;                       // the track computes its own; they stay zero
    engine::Ref<engine::SplineNode> connectedNode;  // of the living track, not saved
};

}  // namespace Kelvane::Orvo
