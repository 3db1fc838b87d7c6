#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "engine/records/Reflect.h"
#include "engine/spline/SplinePoint.h"

namespace Kelvane::Orvo {

// The points of a special piece in its own space, as its file has them: a list for each of their values.
struct SpecialtyPiecePoints {
    REFLECTED;
    static std::shared_ptr<const SpecialtyPiecePoints> Load(const std::string& name);  // none without such a file
    std::vector<engine::SplinePoint> GetSplinePoints(bool inverted) const;             // inverted: from the last to the first

    std::vector<engine::Vector3> points_position;
    std::vector<engine::Vector3> points_tanget;  // spelled so in all files
    std::vector<engine::Vector3> points_tangent2, points_normal;
    std::vector<engine::Color> points_color;
    std::vector<float> points_size;
    std::vector<int32_t> points_type;
    bool isClosed = false;
    std::string filename, name, description;
    int32_t type = 0;
};

}  // namespace Kelvane::Orvo
