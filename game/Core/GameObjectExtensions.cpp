/*
 * Measures the world box around the renderers in a scene object's hierarchy.
 */
#include "game/Core/GameObjectExtensions.h"

#include "engine/render/Renderer.h"
#include "engine/scene/SceneObject.h"

engine::Box Kelvane::Orvo::GameObjectExtensions::GetHierarchyBounds(const engine::SceneObject& root) {
    const auto renderers = root.GetAllBelow<engine::Renderer>();
    // With nothing to draw, the box is a point at the root.
    if (renderers.empty()) return {root.Position(), root.Position()};
    // Starting from a real box keeps the world's origin out of the result.
    engine::Box bounds = renderers.front()->WorldBox();  // counts also when it is switched off
    for (const engine::Renderer* renderer : renderers) {
        if (!renderer->IsEnabled() || renderer->IsParticles()) continue;
        const engine::Box box = renderer->WorldBox();
        bounds.Include(box.min);
        bounds.Include(box.max);
    }
    return bounds;
}
