#pragma once
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace Kelvane::Orvo {

// The camera of every park. It sits on the object of the scene's camera.
class ParkCamera final : public engine::Component {
public:
    REFLECTED;
    float currentZoomDistance = 100, zoomMinDistance = 40;  // from the point on the ground that it looks at

private:
    void OnStarted() override;
};

}  // namespace Kelvane::Orvo
