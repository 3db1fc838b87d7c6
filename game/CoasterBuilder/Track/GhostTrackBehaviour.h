#pragma once
#include <memory>

#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {
class Material;
}

namespace Kelvane::Orvo {

// On the model of a type's rails: how a track looks that nobody can ride.
class GhostTrackBehaviour final : public engine::Component {
public:
    REFLECTED;
    std::shared_ptr<engine::Material> ghostMat;
};

}  // namespace Kelvane::Orvo
