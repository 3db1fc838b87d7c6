#pragma once
#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace Kelvane::Orvo {

class ParkCamera;

// Grows its object while the park's camera goes away from the ground, so that it stays easy to see.
class ChangeScaleWithCameraZoom final : public engine::Component {
public:
    REFLECTED;

private:
    void OnStarted() override;
    void OnUpdate() override;

    engine::Ref<ParkCamera> parkCamera;
    engine::Vector3 initialScale{1, 1, 1};
};

}  // namespace Kelvane::Orvo
