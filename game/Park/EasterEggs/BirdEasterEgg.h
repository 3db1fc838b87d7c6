#pragma once
#include <memory>

#include "engine/records/Reflect.h"
#include "game/Park/EasterEggs/TappableEasterEgg.h"

namespace engine {
class ParticleSystem;
class Template;
}  // namespace engine

namespace Kelvane::Orvo {

// A flock of birds, drawn as particles. One that is hit tumbles down, and the others are safe until it has.
class BirdEasterEgg final : public TappableEasterEgg {
public:
    REFLECTED;

private:
    void OnTap(engine::Vector2 screenPoint) override;
    engine::Task<> HitBird(uint32_t randomSeed);

    std::shared_ptr<engine::Template> particlesTemplate;
    engine::ParticleSystem* flock = nullptr;
    engine::TaskHandle hitBirdTask;
};

}  // namespace Kelvane::Orvo
