#pragma once
#include "engine/scene/Component.h"

namespace Kelvane::Orvo {

// While it is enabled, the park's garbage is seen and new garbage comes.
class JanitorSystemVisualBehaviour final : public engine::Component {
protected:
    void OnCreated() override;  // brings the pool
    void OnEnabled() override;
    void OnUpdate() override;
    void OnDisabled() override;

private:
    engine::Ref<engine::SceneObject> garbageObjectsParent;
    float secondsSinceSpawn = 0;
};

}  // namespace Kelvane::Orvo
