#pragma once
#include <vector>

#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {
class MeshRenderer;
}

namespace Kelvane::Orvo {

// A piece of the fence around the player's land.
class ParkFence final : public engine::Component {
public:
    REFLECTED;
    std::vector<engine::MeshRenderer*> Renderers() const;  // its own and those below
};

}  // namespace Kelvane::Orvo
