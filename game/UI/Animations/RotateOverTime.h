/*
 * A component that turns its object at a rate which can be changed while it runs.
 */
#pragma once
#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace Kelvane::Orvo {

// Turns its object steadily.
class RotateOverTime final : public engine::Component {
public:
    REFLECTED;
    void SetParameters(const engine::Vector3& newAxis, float newDegreesPerSecond);

private:
    void OnUpdate() override;

    // Its length counts as well: {0, 0, 2} turns twice as fast.
    engine::Vector3 axis{0, 0, 1};
    // The sign sets the direction; at -25 a full turn takes 14.4 seconds.
    float degreesPerSecond = -25;
};

}  // namespace Kelvane::Orvo
