/*
 * Moves a camera by touch: a drag sets a velocity, and each update applies it, keeps the camera
 * within reach of its starting point and lets the velocity fade.
 */
#include "game/Playground/DragCamera.h"

#include "engine/core/Clock.h"
#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"
#include "game/Core/Device/InputSystem.h"

namespace Kelvane::Orvo {

REFLECT(DragCamera, reach)

void DragCamera::OnStarted() {
    home = Host().Position();
    InputSystem::Events().onDrag.Add({this, &DragCamera::OnDrag});
    InputSystem::Events().onPinch.Add({this, &DragCamera::OnPinch});
}

void DragCamera::OnDestroyed() {
    InputSystem::Events().onDrag.Remove({this, &DragCamera::OnDrag});
    InputSystem::Events().onPinch.Remove({this, &DragCamera::OnPinch});
}

engine::Vector3 DragCamera::GroundAt(engine::Vector2 pixel) const {
    const engine::Ray ray = Host().Get<engine::Camera>()->RayThrough(pixel);
    // Near the horizon the ground runs away; there it counts as far, but not endless.
    const float slope = std::min(ray.direction.y, -0.05f);
    // The ray meets y = 0 after height / -slope: from height 10 with slope -0.5 that is 20
    // lengths, and at most 200 near the horizon.
    return ray.origin + ray.direction * (ray.origin.y / -slope);
}

void DragCamera::OnDrag(engine::Vector2 from, engine::Vector2 to) {
    const engine::Vector3 move = GroundAt(from) - GroundAt(to);
    // Dividing by the frame time lets the multiplication in OnUpdate give back the dragged
    // distance; the lower bound avoids a division by zero.
    velocity = engine::Vector3(move.x, 0, move.z) / std::max(engine::Clock::DeltaTime(), 0.001f);
}

void DragCamera::OnPinch(float ratio) { Host().Translate({0, 0, ratio * reach}); }

void DragCamera::OnUpdate() {
    const float seconds = engine::Clock::DeltaTime();
    engine::Vector3 offset = Host().Position() + velocity * seconds - home;
    if (const float distance = glm::length(offset); distance > reach) offset *= reach / distance;
    Host().SetPosition(home + offset);
    // Fades by time, not by frames: after 0.1 seconds about 37 percent is left.
    velocity *= std::exp(-10 * seconds);
}

}  // namespace Kelvane::Orvo
