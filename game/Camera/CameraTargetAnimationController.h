#pragma once
#include "engine/core/Callback.h"
#include "engine/core/Task.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace Kelvane::Orvo {

// The camera's flight into a park, seen between two dark bars. Each kind and size of park has its own. It sits on the target of the park's
// camera.
class CameraTargetAnimationController final : public engine::Component {
public:
    REFLECTED;
    void SetSize(bool isSizeBigPark) { isBigPark = isSizeBigPark; }
    // Answers once, never within the call: at the end of the flight, or in the next frame when there is none.
    void Enable(engine::Callback<> onIntroAnimationCompleted);
    void Disable();

private:
    engine::Task<> FlyIn();

    engine::SceneObject* letterbox = nullptr;
    engine::Callback<> onIntroAnimationCompleted;
    engine::TaskHandle flight;
    bool isBigPark = false;
};

}  // namespace Kelvane::Orvo
