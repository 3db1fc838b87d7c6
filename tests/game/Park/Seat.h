/*
 * Swaps the main camera for one of its own at a given place, and swaps back on destruction. The
 * main camera is looked up before the new one is added, so park can't refer to the seat's own.
 */
#pragma once
#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"

namespace Kelvane::Orvo {

// Looks at the park from anywhere, as from a coaster, while it lives.
class Seat {
public:
    Seat(const engine::Vector3& from, const engine::Vector3& eulerAngles) : park(*engine::Camera::Main()) {
        object.SetPosition(from);
        object.SetEulerAngles(eulerAngles);
        auto& eye = object.Add<engine::Camera>();
        eye.skyColor = park.skyColor;
        eye.clearColor = park.clearColor;
        park.SetEnabled(false);
    }
    ~Seat() {
        // Off before the park's camera comes back, so the picture doesn't depend on when Destroy
        // takes effect.
        object.SetActive(false);
        object.Destroy();
        park.SetEnabled(true);
    }
    Seat(const Seat&) = delete;
    Seat& operator=(const Seat&) = delete;

private:
    engine::Camera& park;
    engine::SceneObject& object = engine::SceneObject::Create("Seat");
};

}  // namespace Kelvane::Orvo
