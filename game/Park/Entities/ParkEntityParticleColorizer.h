#pragma once
#include <vector>

#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {
class ParticleSystem;
}

namespace Kelvane::Orvo {

// Lets the particles of a model take part in its tints.
class ParkEntityParticleColorizer final : public engine::Component {
public:
    REFLECTED;
    void Colorize(const engine::Color& color);

private:
    std::vector<engine::ParticleSystem*> particleSystems;
};

}  // namespace Kelvane::Orvo
