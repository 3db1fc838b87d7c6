/*
 * Builds a flock under one object, moves it in a wedge and lets a tap bring down one bird at a
 * time. isDown runs parallel to birds and decides who moves a bird: OnUpdate while it is false,
 * the HitBird task once it is true. Switching the object off puts the whole flock back.
 */
#include "game/Park/EasterEggs/BirdEasterEgg.h"

#include <algorithm>
#include <cmath>

#include "engine/core/Clock.h"
#include "engine/models/BuiltModel.h"
#include "engine/models/Model.h"
#include "engine/physics/Collider.h"
#include "engine/render/Camera.h"
#include "engine/resources/Template.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/Park/EasterEggs/FallingBird.h"
#include "game/Sound/SoundManager.h"

namespace Kelvane::Orvo {

REFLECT(BirdEasterEgg, model, count, particlesTemplate)

void BirdEasterEgg::OnCreated() {
    for (int32_t i = 0; model && i < count; ++i) {
        birds.push_back(&model->Build(&Host()));
        birds.back()->Get<engine::BuiltModel>()->SetTime(0.13 * i);
    }
    isDown.resize(birds.size());
}
void BirdEasterEgg::OnDisabled() {
    TappableEasterEgg::OnDisabled();
    // Only the flags and the tumbled rotation need a reset, since OnUpdate sets the position of
    // each bird that is not down.
    std::fill(isDown.begin(), isDown.end(), false);
    for (engine::SceneObject* const bird : birds) bird->SetLocalEulerAngles({0, 0, 0});
}

// The first one leads; the others follow to both sides, each a little up and down.
engine::Vector3 BirdEasterEgg::PlaceOf(size_t bird) const {
    // Bird 0 has row 0; birds 1 and 2 share row 1 at x 5.5 and -5.5, and bird 3 starts row 2 at x
    // 11.
    const auto row = static_cast<float>((bird + 1) / 2), side = bird % 2 ? 1.f : -1.f, number = static_cast<float>(bird);
    return {side * row * 5.5f, std::sin(engine::Clock::Time() * 1.7f + number * 2) * 0.9f, -row * 5 + std::sin(number * 5) * 0.8f};
}
void BirdEasterEgg::OnUpdate() {
    for (size_t i = 0; i < birds.size(); ++i)
        if (!isDown[i]) birds[i]->SetLocalPosition(PlaceOf(i));
}

void BirdEasterEgg::OnTap(engine::Vector2 screenPoint) {
    constexpr float REACH = 3.5f, MIDDLE = 1.6f;
    const engine::Camera* const camera = CameraUtils::MainCamera();
    if (!camera || hitBirdTask.IsRunning()) return;
    const engine::Ray ray = camera->RayThrough(screenPoint);
    for (size_t i = 0; i < birds.size(); ++i) {
        const engine::Vector3 place = birds[i]->Position() + engine::UP * MIDDLE;
        // For a ray direction of length 1, the cross product's length is the distance of the
        // bird's middle from the ray, so no collider is needed.
        if (isDown[i] || glm::length(glm::cross(place - ray.origin, ray.direction)) > REACH) continue;
        // Set before the task starts, or OnUpdate would pull the falling bird back into the wedge.
        isDown[i] = true;
        SoundManager::Play(&SoundBank::Shotgun);
        CountFlyingObject();
        if (particlesTemplate) particlesTemplate->Instantiate(place);
        hitBirdTask = StartTask(HitBird(birds[i]));
        return;
    }
}
engine::Task<> BirdEasterEgg::HitBird(engine::Ref<engine::SceneObject> bird) {
    FallingBird fall;
    while (bird && fall.Step(*bird, engine::Clock::DeltaTime())) co_await engine::NextFrame();
}

}  // namespace Kelvane::Orvo
