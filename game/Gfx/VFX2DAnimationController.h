#pragma once
#include <vector>

#include "engine/core/Callback.h"
#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace Kelvane::Orvo {

// Some pieces of a reward that have burst out. They fly to where the reward is counted, one after the other. Both callbacks come once,
// however it ends.
class VFX2DAnimationController final : public engine::Component {
public:
    REFLECTED;
    void OnExplosionOver();  // called by the animation of the burst
    void CallStartAndEndCallbacks();

    engine::Vector3 fxDestinationPos{0, 0, 0};
    engine::Callback<> onStartedCallback;   // the first piece has arrived
    engine::Callback<> onFinishedCallback;  // the last one has

protected:
    void OnDestroyed() override { CallStartAndEndCallbacks(); }

private:
    std::vector<engine::Ref<engine::SceneObject>> vfxChildren;
    float intervalBetweenMoves = 0.1f, moveItemTime = 0.5f;  // seconds
};

}  // namespace Kelvane::Orvo
