/*
 * On each update, turns the object the way the main camera faces.
 */
#include "game/UI/Widgets/RotateCanvasTowardsCamera.h"

#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"

namespace Kelvane::Orvo {

REFLECT(RotateCanvasTowardsCamera)
REFLECT(RotateTextTowardsCamera, text)
REFLECT_BASE(RotateTextTowardsCamera, RotateCanvasTowardsCamera)

void RotateCanvasTowardsCamera::OnUpdate() {
    // The target is the object's own position plus the camera's forward, so where the panel stands
    // does not tilt it.
    if (const engine::Camera* camera = engine::Camera::Main())
        Host().LookAt(Host().Position() + camera->Host().Forward(), camera->Host().Up());
}

}  // namespace Kelvane::Orvo
