#pragma once
#include "engine/physics/Collider.h"

namespace engine {

// Looks along its object's +z.
class Camera : public Component {
public:
    REFLECTED;
    static Camera* Main();  // the first enabled one
    Ray RayThrough(Vector2 screenPoint) const;
    Vector3 WorldToScreen(const Vector3& world) const;  // pixels, and the distance before the camera

    float fieldOfView = 60;  // from top to bottom, in degrees

protected:
    void OnEnabled() override;
    void OnDisabled() override;
};

}  // namespace engine
