#pragma once
#include <memory>
#include <vector>

#include "engine/core/Callback.h"
#include "engine/core/Task.h"
#include "engine/core/Vectors.h"
#include "engine/scene/Component.h"

namespace engine {
class Picture;
}

namespace Kelvane::Orvo {

// Some pieces of a reward that burst out and fly to where it is counted, one after the other. Both callbacks come once, however it ends.
class VFX2DAnimationController final : public engine::Component {
public:
    void Explode(const std::shared_ptr<engine::Picture>& picture);

    engine::Vector3 fxDestinationPos{0, 0, 0};  // in screen pixels
    engine::Callback<> onStartedCallback;       // the first piece has arrived
    engine::Callback<> onFinishedCallback;      // the last one has

protected:
    void OnDisabled() override;
    void OnDestroyed() override { CallStartAndEndCallbacks(); }

private:
    void OnArrived(size_t piece);
    void CallStartAndEndCallbacks();

    std::vector<engine::Ref<engine::SceneObject>> vfxChildren;
};

}  // namespace Kelvane::Orvo
