#pragma once
#include "engine/scene/SceneObject.h"
#include "game/Core/Containers/AbstractPool.h"

namespace Kelvane::Orvo {

// Copies of one scene object, made below a parent and inactive while they are free. For lists too long to make all their parts; none of
// the game's own is.
class GameObjectPool : public AbstractPool<engine::SceneObject> {
public:
    GameObjectPool(engine::SceneObject& referenceObject, engine::SceneObject* parent, int32_t startCount);

protected:
    engine::SceneObject& CreateInstance() override;
    void Deactivate(engine::SceneObject& instance) override;

private:
    engine::Ref<engine::SceneObject> referenceObject, parent;
};

}  // namespace Kelvane::Orvo
