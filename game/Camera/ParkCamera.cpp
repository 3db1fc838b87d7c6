#include "game/Camera/ParkCamera.h"

#include "engine/render/Camera.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

REFLECT(ParkCamera, currentZoomDistance, zoomMinDistance)

void ParkCamera::OnStarted() {
    NOT_BUILT_YET("moving the park's camera");
    CameraUtils::SetMainCamera(engine::Camera::Main());
    CameraUtils::SetParkCamera(this);
}

}  // namespace Kelvane::Orvo
