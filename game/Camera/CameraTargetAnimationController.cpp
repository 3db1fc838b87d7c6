/*
 * Flies the camera from a high, distant view down to the gate when a park opens. Enable shows the
 * bars and starts FlyIn, which picks a flight for the kind of park, lets a tween shrink the
 * offsets to nothing and then runs the callback. SetSize has to come before Enable, because the
 * flight is chosen as it starts. The bars stay until Disable.
 */
#include "game/Camera/CameraTargetAnimationController.h"

#include <utility>

#include "engine/animation/Tween.h"
#include "engine/scene/SceneObject.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Park/World/World.h"

namespace Kelvane::Orvo {

REFLECT(CameraTargetAnimationController, letterbox)

namespace {

constexpr float BEHIND_THE_GATE = 32;  // where the flight ends
constexpr float LOOKS_UP = 14;         // at the beginning, towards the horizon

// Where it begins, seen from there: high above the gate, with all of the park and the country behind it.
struct Flight {
    float seconds;
    engine::Vector3 from;
    float yaw, distance;  // further away than at the end
};
Flight ChooseFlight(bool isBigPark) {
    // The kind of play is decided first; the park's size only counts when none of these three
    // applies.
    if (SystemManager::IsPlayingScenario()) return {3, {0, 0, 170}, -40, 150};
    if (SystemManager::IsPlayingWaterPark()) return {4, {90, 0, 280}, -60, 170};
    if (SystemManager::IsInCorpChallenge()) return {2, {0, 0, 90}, 0, 90};
    return isBigPark ? Flight{5, {0, 0, 210}, 25, 700} : Flight{4, {0, 0, 130}, 25, 480};
}

}  // namespace

void CameraTargetAnimationController::Enable(engine::Callback<> onCompleted) {
    onIntroAnimationCompleted = std::move(onCompleted);
    if (letterbox) letterbox->SetActive(true);
    flight = StartTask(FlyIn());
}

engine::Task<> CameraTargetAnimationController::FlyIn() {
    const World* const world = World::Instance();
    const engine::Vector3 gate = world->GetPositionFromBlockIndex({world->WorldWidthSize() / 2, 0});
    // The direction here and the camera's rest below are read before the tween moves anything.
    // They are the pose in which the flight ends, so both must be in their final state when it
    // starts.
    const engine::Vector3 end(0, 0, gate.z + BEHIND_THE_GATE), direction = Host().LocalEulerAngles();
    engine::SceneObject& camera = *Host().Child(size_t{0});
    const engine::Vector3 rest = camera.LocalPosition();
    const Flight way = ChooseFlight(isBigPark);
    const auto movement = engine::StartTween(Host(), way.seconds, [=, this, &camera](float share) {
        // Falls from 1 to 0. In the small ordinary park the flight starts 130 up, turned by 25
        // degrees and 480 further back; at a share of 0.5 it is 65, 12.5 and 240.
        const float left = 1 - share;
        Host().SetPosition(end + way.from * left);
        Host().SetLocalEulerAngles(direction + engine::Vector3(-LOOKS_UP * left, way.yaw * left, 0));
        camera.SetLocalPosition(rest - engine::FORWARD * (way.distance * left));
    });
    movement->SetEase(engine::Ease::InOutSine);
    co_await engine::WaitFor(movement);
    std::exchange(onIntroAnimationCompleted, {})();
}

void CameraTargetAnimationController::Disable() {
    // Stopped before its end, the flight does not reach the line that runs the callback.
    flight.Stop();
    if (letterbox) letterbox->SetActive(false);
}

}  // namespace Kelvane::Orvo
