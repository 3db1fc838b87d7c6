#pragma once
#include <memory>

#include "engine/records/Reflect.h"
#include "game/Park/EasterEggs/TappableEasterEgg.h"

namespace engine {
class SoundClip;
class Template;
}  // namespace engine

namespace Kelvane::Orvo {

// A single thing in the air. A bird falls when it is hit.
class FlyingEasterEgg final : public TappableEasterEgg {
public:
    REFLECTED;

private:
    void OnTap(engine::Vector2 screenPoint) override;
    engine::Task<> HitBird();

    std::shared_ptr<engine::Template> particlesTemplate;  // or none
    engine::Vector3 particlesOffset{0, 0, 0};             // in its own axes
    bool isBird = false;
    std::shared_ptr<engine::SoundClip> sound;  // none: a shot
};

}  // namespace Kelvane::Orvo
