#pragma once
#include <memory>

#include "engine/core/Task.h"
#include "engine/records/Reflect.h"
#include "game/Park/EasterEggs/TappableEasterEgg.h"

namespace engine {
class Model;
class SoundClip;
class Template;
}  // namespace engine

namespace Kelvane::Orvo {

// A single thing in the air, with a collider. A bird falls when it is hit, and is back when it next flies by.
class FlyingEasterEgg final : public TappableEasterEgg {
public:
    REFLECTED;

private:
    void OnCreated() override;
    void OnDisabled() override;
    void OnTap(engine::Vector2 screenPoint) override;
    engine::Task<> HitBird();

    std::shared_ptr<engine::Model> model;
    std::shared_ptr<engine::Template> particlesTemplate;  // or none
    engine::Vector3 particlesOffset{0, 0, 0};             // in its own axes
    bool isBird = false;
    std::shared_ptr<engine::SoundClip> sound;  // none: a shot
    engine::Vector3 home{0, 0, 0};
    engine::Quaternion homeRotation{1, 0, 0, 0};
};

}  // namespace Kelvane::Orvo
