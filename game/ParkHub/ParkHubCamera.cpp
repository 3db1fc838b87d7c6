#include "game/ParkHub/ParkHubCamera.h"

#include "engine/render/Camera.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

REFLECT(ParkHubCamera)

void ParkHubCamera::OnStarted() {
    NOT_BUILT_YET("moving the hub's camera");
    CameraUtils::SetMainCamera(engine::Camera::Main());
    CameraUtils::SetParkHubCamera(this);
}

}  // namespace Kelvane::Orvo
