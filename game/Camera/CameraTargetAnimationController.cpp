#include "game/Camera/CameraTargetAnimationController.h"

#include <utility>

#include "engine/animation/Animator.h"
#include "engine/scene/SceneObject.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Park/World/World.h"

namespace Kelvane::Orvo {

REFLECT(CameraTargetAnimationController, animatorCameraIntro, letterbox)
REFLECT_OPERATIONS(CameraTargetAnimationController, OnCameraFinished)

namespace {

constexpr float BEHIND_THE_GATE = 55;  // where the flight ends
enum IntroAnimation { MainPark = 1, WaterPark, Scenario, CorpChallenge };

IntroAnimation ChooseAnimation() {
    return SystemManager::IsPlayingScenario()    ? Scenario
           : SystemManager::IsPlayingWaterPark() ? WaterPark
           : SystemManager::IsInCorpChallenge()  ? CorpChallenge
                                                 : MainPark;
}

}  // namespace

void CameraTargetAnimationController::Enable(engine::Callback<> onCompleted) {
    onIntroAnimationCompleted = std::move(onCompleted);
    const World* const world = World::Instance();
    Host().SetPosition(world->GetPositionFromBlockIndex({world->WorldWidthSize() / 2, 0}) * engine::FORWARD + engine::FORWARD * BEHIND_THE_GATE);
    if (!animatorCameraIntro || !animatorCameraIntro->Animations()) {
        StartTask(FinishInNextFrame());
        return;
    }
    if (letterbox) letterbox->SetActive(true);
    animatorCameraIntro->SetParameter("AnimationStatus", ChooseAnimation());
    animatorCameraIntro->SetParameter("IsPlayingBigPark", isBigPark);
    animatorCameraIntro->SetEnabled(true);
}
engine::Task<> CameraTargetAnimationController::FinishInNextFrame() {
    co_await engine::NextFrame();
    OnCameraFinished();
}

void CameraTargetAnimationController::Disable() {
    if (animatorCameraIntro) animatorCameraIntro->SetEnabled(false);
    if (letterbox) letterbox->SetActive(false);
}

void CameraTargetAnimationController::OnCameraFinished() { std::exchange(onIntroAnimationCompleted, {})(); }

}  // namespace Kelvane::Orvo
