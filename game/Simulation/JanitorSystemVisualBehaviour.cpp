/*
 * Times new garbage and shows the pool's objects while the component is enabled. The pool is
 * created under this host, enabling and disabling switch it on and off, and OnUpdate adds up frame
 * time until it reaches the spawn rate of JanitorSystem.
 */
#include "game/Simulation/JanitorSystemVisualBehaviour.h"

#include "engine/core/Clock.h"
#include "engine/resources/Assets.h"
#include "engine/resources/Template.h"
#include "engine/scene/SceneObject.h"
#include "game/Simulation/GarbagePool.h"
#include "game/Simulation/JanitorSystem.h"

namespace Kelvane::Orvo {

void JanitorSystemVisualBehaviour::OnCreated() {
    if (const auto pool = engine::Assets::Load<engine::Template>(GarbagePool::GARBAGE_POOL_PREFAB_PATH))
        garbageObjectsParent = &pool->Instantiate(&Host());
}

void JanitorSystemVisualBehaviour::OnEnabled() {
    // Time spent hidden does not count; the wait starts anew.
    secondsSinceSpawn = 0;
    if (garbageObjectsParent) garbageObjectsParent->SetActive(true);
}

void JanitorSystemVisualBehaviour::OnDisabled() {
    if (garbageObjectsParent) garbageObjectsParent->SetActive(false);
}

void JanitorSystemVisualBehaviour::OnUpdate() {
    JanitorSystem* const janitors = JanitorSystem::Instance();
    if (!janitors) return;
    secondsSinceSpawn += engine::Clock::DeltaTime();
    if (secondsSinceSpawn < janitors->GetCurrentGarbageSpawnRate()) return;
    secondsSinceSpawn = 0;
    janitors->SpawnGarbage();
}

}  // namespace Kelvane::Orvo
