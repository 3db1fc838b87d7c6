/*
 * Shows garbage on path tiles with objects that are reused instead of being created each time. The
 * pool makes a stock of hidden objects for each level, and Show lends one to a tile by making it
 * active. Being inactive is what marks an object as free, so nothing else may hide or show them.
 * Levels run from 1, while the pools are indexed from 0.
 */
#include "game/Simulation/GarbagePool.h"

#include "engine/core/PerRun.h"
#include "engine/render/Renderer.h"
#include "engine/resources/Assets.h"
#include "engine/resources/Template.h"
#include "game/Camera/ParkCamera.h"
#include "game/Core/Maths/RandomNumberGenerator.h"
#include "game/Park/World/World.h"
#include "game/Park/World/WorldBlock.h"

namespace Kelvane::Orvo {

REFLECT(GarbagePool, level1GarbageMeshes, level2GarbageMeshes, level3GarbageMeshes)

static constexpr std::array INITIAL_GARBAGE_POOL_SIZES{20, 10, 5};  // by level, of each model
static engine::PerRun<engine::Ref<GarbagePool>> instance;

engine::Found<GarbagePool> GarbagePool::Instance() { return instance->Get(); }

void GarbagePool::OnCreated() {
    *instance = this;
    for (int32_t level = 1; level <= WorldBlock::MAX_GARBAGE_LEVEL; ++level) {
        const auto models = GetModels(level).size();
        // Three models on level 1 make 3 * 20 = 60 objects. A level without models makes none,
        // which keeps MakeGarbageMesh from dividing by zero.
        for (size_t made = models * static_cast<size_t>(INITIAL_GARBAGE_POOL_SIZES[static_cast<size_t>(level - 1)]); made > 0; --made)
            MakeGarbageMesh(level);
    }
    // Runs after the stock is made, so that tiles already dirty take from it.
    if (const World* const world = World::Instance())
        for (const auto& [index, block] : world->GetPathFindingBlocks()) Show(index, block->Get3DPosition(), block->GetGarbageLevel());
}

void GarbagePool::OnDestroyed() {
    // Cleared just by the pool that is registered, so that a newer one stays in place.
    if (Instance() == this) *instance = nullptr;
}

const std::vector<std::shared_ptr<engine::Template>>& GarbagePool::GetModels(int32_t level) const {
    return level == 1 ? level1GarbageMeshes : level == 2 ? level2GarbageMeshes : level3GarbageMeshes;
}

void GarbagePool::MakeGarbageMesh(int32_t level) {
    auto& pool = pools[static_cast<size_t>(level - 1)];
    const auto& models = GetModels(level);
    // Needs at least one model. The pool's size picks the next: with 3 models and 4 objects made,
    // index 1 is used.
    engine::SceneObject& garbage = models[pool.size() % models.size()]->Instantiate(&Host());
    for (auto* const piece : garbage.GetAllBelow<engine::MeshRenderer>()) piece->Host().SetLayer(ParkCamera::SMALL_THINGS_LAYER);
    garbage.SetActive(false);
    pool.push_back(&garbage);
}

engine::SceneObject* GarbagePool::GetGarbageMeshForLevel(int32_t level) {
    if (GetModels(level).empty()) return nullptr;
    auto& pool = pools[static_cast<size_t>(level - 1)];
    for (const auto& garbage : pool)
        if (!garbage->IsActive()) return garbage.Get();
    // With the stock used up the pool grows by one, and the new object stays in it for later.
    MakeGarbageMesh(level);
    return pool.back().Get();
}

void GarbagePool::Show(Point tile, const engine::Vector3& position, int32_t garbageLevel) {
    // The old object is given back first, so it is free again for this very call. Its entry must
    // go too, because emplace below would not replace it.
    if (const auto shown = shownGarbage.find(tile); shown != shownGarbage.end()) {
        if (shown->second) shown->second->SetActive(false);
        shownGarbage.erase(shown);
    }
    // Level 0 ends here, with the tile already cleared.
    if (garbageLevel < 1 || garbageLevel > WorldBlock::MAX_GARBAGE_LEVEL) return;
    engine::SceneObject* const garbage = GetGarbageMeshForLevel(garbageLevel);
    if (!garbage) return;
    garbage->SetPosition(position);
    garbage->SetEulerAngles({0, RandomNumberGenerator::Range(0, 360), 0});
    garbage->SetActive(true);
    shownGarbage.emplace(tile, garbage);
}

}  // namespace Kelvane::Orvo
