#pragma once
#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace Kelvane::Orvo {

// Lets the picture on its object's surface flow, such as water.
class Water_01 final : public engine::Component {
public:
    REFLECTED;

protected:
    void OnLateUpdate() override;

private:
    engine::Vector2 uvAnimationRate{1, 0};  // of the picture's size, a second
    engine::Vector2 uvOffset{0, 0};
};

}  // namespace Kelvane::Orvo
