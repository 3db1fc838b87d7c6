#pragma once
#include <vector>

#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {
class RectTransform;
}

namespace Kelvane::Orvo {

// A layer of a background, such as clouds or houses: its elements drift past without end. What has left it on one side comes in again on
// the other.
class DriftingLayer final : public engine::Component {
public:
    REFLECTED;
    void SetSpeed(float unitsPerSecond) { speed = unitsPerSecond; }

private:
    void OnUpdate() override;

    std::vector<engine::RectTransform*> elements;
    float speed = 0;  // to the right; below 0 to the left
};

}  // namespace Kelvane::Orvo
