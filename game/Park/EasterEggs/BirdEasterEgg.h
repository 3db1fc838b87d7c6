#pragma once
#include <memory>
#include <vector>

#include "engine/core/Task.h"
#include "engine/records/Reflect.h"
#include "engine/scene/SceneObject.h"
#include "game/Park/EasterEggs/TappableEasterEgg.h"

namespace engine {
class Model;
class Template;
}  // namespace engine

namespace Kelvane::Orvo {

// A flock of birds that fly in a wedge. One that is hit tumbles down, and the others are safe until it has.
// It is back when they next fly by.
class BirdEasterEgg final : public TappableEasterEgg {
public:
    REFLECTED;

private:
    void OnCreated() override;
    void OnDisabled() override;
    void OnUpdate() override;
    void OnTap(engine::Vector2 screenPoint) override;
    engine::Vector3 PlaceOf(size_t bird) const;
    engine::Task<> HitBird(engine::Ref<engine::SceneObject> bird);

    std::shared_ptr<engine::Model> model;
    int32_t count = 7;
    std::shared_ptr<engine::Template> particlesTemplate;  // bursts where one is hit
    std::vector<engine::SceneObject*> birds;
    std::vector<bool> isDown;
    engine::TaskHandle hitBirdTask;
};

}  // namespace Kelvane::Orvo
