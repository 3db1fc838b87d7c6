/*
 * Gives one colour to each particle system in a list exposed through reflection; Colorize expects
 * no null entries in it.
 */
#include "game/Park/Entities/ParkEntityParticleColorizer.h"

#include "engine/particles/ParticleSystem.h"

REFLECT(Kelvane::Orvo::ParkEntityParticleColorizer, particleSystems)

namespace Kelvane::Orvo {

void ParkEntityParticleColorizer::Colorize(const engine::Color& color) {
    for (engine::ParticleSystem* const particles : particleSystems) particles->SetColor(color);
}

}  // namespace Kelvane::Orvo
