/*
 * Switches on the range frames of entities through their guides and remembers whom it framed, so
 * that Clear can switch the same ones off again. The length of that list also sets how high the
 * next frame of another entity lies.
 */
#include "game/Simulation/InfluenceFrames.h"

#include <utility>

#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Entities/ParkEntityComponent.h"
#include "game/Park/Entities/ParkEntityGuides.h"

namespace Kelvane::Orvo {

static ParkEntityGuides* GetGuides(const ParkEntity& entity) {
    ParkEntityComponent* const component = entity.GetComponent();
    return component ? &component->Guides() : nullptr;
}

void InfluenceFrames::ShowOwn(ParkEntity& entity) {
    ParkEntityGuides* const guides = GetGuides(entity);
    if (!guides) return;
    guides->ShowAreaOfInfluence(true, {0.42f, 0.87f, 1, 1});
    framed.emplace_back(&entity);
}
void InfluenceFrames::ShowOther(ParkEntity& entity) {
    constexpr float STEP = 0.001f;  // in height, so that frames that cross don't flicker
    ParkEntityGuides* const guides = GetGuides(entity);
    if (!guides || !(entity.ConnectedToPath() || entity.IsDecoration())) return;
    // Each further frame lies one step higher: with three framed already, this one is raised by
    // 0.003.
    guides->ShowAreaOfInfluence(false, engine::Color::WHITE, STEP * static_cast<float>(framed.size()));
    framed.emplace_back(&entity);
}
void InfluenceFrames::Clear() {
    // The list is emptied before the loop runs, and references whose entity has gone are skipped.
    for (const engine::Ref<ParkEntity>& entity : std::exchange(framed, {}))
        if (ParkEntityGuides* const guides = entity ? GetGuides(*entity) : nullptr) guides->HideInfluence();
}

}  // namespace Kelvane::Orvo
