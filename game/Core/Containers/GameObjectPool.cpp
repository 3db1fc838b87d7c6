#include "game/Core/Containers/GameObjectPool.h"

namespace Kelvane::Orvo {

GameObjectPool::GameObjectPool(engine::SceneObject& reference, engine::SceneObject* p, int32_t startCount)
    : referenceObject(&reference), parent(p) {
    CreateInstances(startCount);
}

engine::SceneObject& GameObjectPool::CreateInstance() {
    engine::SceneObject& instance = engine::SceneObject::Copy(*referenceObject, parent.Get());
    Deactivate(instance);  // a derived pool's own, but for those that the constructor makes
    return instance;
}

void GameObjectPool::Deactivate(engine::SceneObject& instance) { instance.SetActive(false); }

}  // namespace Kelvane::Orvo
