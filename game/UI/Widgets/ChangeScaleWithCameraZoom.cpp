/*
 * Rescales the object at each update by how far the park camera is zoomed out.
 */
#include "game/UI/Widgets/ChangeScaleWithCameraZoom.h"

#include <cmath>

#include "engine/scene/SceneObject.h"
#include "game/Camera/ParkCamera.h"
#include "game/Core/Maths/CameraUtils.h"

namespace Kelvane::Orvo {

REFLECT(ChangeScaleWithCameraZoom)

void ChangeScaleWithCameraZoom::OnStarted() {
    parkCamera = CameraUtils::GetParkCamera();
    // Taken once, as multiplying the current scale instead would make it grow at each update.
    initialScale = Host().LocalScale();
}

void ChangeScaleWithCameraZoom::OnUpdate() {
    constexpr float STARTING_SCALE = 1;
    // With zoomMinDistance 10, a distance of 10 gives twice the initial scale and one of 30 four
    // times.
    if (const ParkCamera* camera = parkCamera.Get())
        Host().SetLocalScale(initialScale * (std::abs(camera->currentZoomDistance / camera->zoomMinDistance) + STARTING_SCALE));
}

}  // namespace Kelvane::Orvo
