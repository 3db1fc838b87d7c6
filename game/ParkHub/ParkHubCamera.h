#pragma once
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace Kelvane::Orvo {

// The camera of the map from which the parks are entered. It sits on the object of the scene's camera.
class ParkHubCamera final : public engine::Component {
public:
    REFLECTED;

private:
    void OnStarted() override;
};

}  // namespace Kelvane::Orvo
