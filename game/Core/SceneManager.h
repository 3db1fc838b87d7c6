#pragma once
#include "engine/scene/SceneObject.h"

namespace Kelvane::Orvo {

// Takes scene objects out of their place at once, though the engine only removes them at the end of the frame. Each park has its own.
class SceneManager {
public:
    void Initialize();
    void Destroy(engine::SceneObject& objectToDestroy);
    void Dispose();

private:
    engine::Ref<engine::SceneObject> trashCan;
};

}  // namespace Kelvane::Orvo
