#include "engine/render/Camera.h"

#include "engine/core/PerRun.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Canvas.h"

namespace engine {
namespace {
PerRun<std::vector<Camera*>> enabledCameras;
}

REFLECT(Camera, fieldOfView)

Camera* Camera::Main() { return enabledCameras->empty() ? nullptr : enabledCameras->front(); }
void Camera::OnEnabled() { enabledCameras->push_back(this); }
void Camera::OnDisabled() { std::erase(*enabledCameras, this); }

Ray Camera::RayThrough(Vector2 screenPoint) const {
    const Vector2 screen = Canvas::ScreenSize();
    const float slope = std::tan(glm::radians(fieldOfView) / 2) * 2 / screen.y;
    const Vector2 fromCenter = (screenPoint - screen / 2.f) * slope;
    return {Host().Position(), Host().DirectionToWorld({fromCenter, 1})};
}

Vector3 Camera::WorldToScreen(const Vector3& world) const {
    const Vector2 screen = Canvas::ScreenSize();
    const float slope = std::tan(glm::radians(fieldOfView) / 2) * 2 / screen.y;
    const Vector3 local = Host().PointToLocal(world);
    return {screen / 2.f + Vector2(local) / (local.z * slope), local.z};
}

}  // namespace engine
