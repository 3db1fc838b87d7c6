#pragma once
#include <optional>

#include "engine/core/Callback.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "game/Core/Device/TouchHold.h"

namespace engine {
class Animator;
}

namespace Kelvane::Orvo {

// Covers the camera while much changes in the park. Its owner makes it, sets both callbacks and puts it below the camera; its animation
// calls it when all is covered and when all is to be seen again. Screens, touches and the back button are off as long as it is there.
class CameraCoveringPlaneFXController final : public engine::Component {
public:
    REFLECTED;
    using ContinueAction = engine::Callback<>;

    void OnCameraCovered();
    void OnCameraShouldUncover();
    void OnAnimationDone();

    // Does the heavy work and calls the action after it.
    engine::Callback<const ContinueAction&> OnCameraCoveredCallback;
    engine::Callback<> OnAnimationDoneCallback;

private:
    void OnEnabled() override;
    void OnDisabled() override { ReleaseInterface(); }
    void ReleaseInterface();

    engine::Ref<engine::Animator> animator;  // none: the one on the same object
    engine::Ref<engine::SceneObject> loadingCircleTransform;
    std::optional<TouchHold> touches;
};

}  // namespace Kelvane::Orvo
