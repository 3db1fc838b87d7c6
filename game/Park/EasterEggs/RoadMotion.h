#pragma once
#include <vector>

#include "engine/core/Vectors.h"
#include "engine/scene/Component.h"

namespace Kelvane::Orvo {

// Drives along a way, again and again. Its ends lie where nobody sees them.
class RoadMotion final : public engine::Component {
public:
    // In the space of its object's parent. `gone` is the share of the way that lies behind it already.
    void Drive(std::vector<engine::Vector3> newWay, float newSpeed, float gone);

private:
    void OnUpdate() override;

    std::vector<engine::Vector3> way;
    float speed = 0;   // units a second
    size_t next = 1;   // the point ahead
    float length = 0;  // of the piece that it is on
    float done = 0;    // of that
};

}  // namespace Kelvane::Orvo
