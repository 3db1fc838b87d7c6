#pragma once
#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {
class Selectable;
}

namespace Kelvane::Orvo {

// Makes a button a little smaller while a finger is on it.
class TapAnim final : public engine::Component {
public:
    REFLECTED;

private:
    void OnStarted() override;
    void OnUpdate() override;
    void OnLateUpdate() override;

    float scaleFactor = 0.09f, animationSpeed = 1;
    engine::Ref<engine::Selectable> button;
    engine::Vector3 initialScale{1, 1, 1}, scaleToReach{1, 1, 1};
};

}  // namespace Kelvane::Orvo
