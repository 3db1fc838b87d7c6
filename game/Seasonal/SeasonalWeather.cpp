/*
 * Keeps its object on the camera's line of sight and moves it anew with each update.
 */
#include "game/Seasonal/SeasonalWeather.h"

#include <algorithm>

#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"
#include "game/Core/Maths/CameraUtils.h"

namespace Kelvane::Orvo {

REFLECT(SeasonalWeather, distance)

void SeasonalWeather::OnUpdate() {
    const engine::Camera* const camera = CameraUtils::MainCamera();
    if (!camera) return;
    const engine::Vector3 place = camera->Host().Position(), forward = camera->Host().Forward();
    // The ground is y = 0. From a height of 30 with forward.y at -0.5 it is 60 away, and 70% of
    // that is 42, which is less than distance.
    const float toGround = forward.y < 0 ? place.y / -forward.y : distance;
    Host().SetPosition(place + forward * std::min(distance, toGround * 0.7f));  // not below it
}

}  // namespace Kelvane::Orvo
