/*
 * Keeps a list of the enabled covers and calls the world hidden while at least one of them is
 * opaque: one without a CanvasGroup counts as such, one faded to alpha 0.99 no longer does.
 */
#include "engine/ui/WorldCover.h"

#include <algorithm>
#include <vector>

#include "engine/core/PerRun.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/CanvasGroup.h"

namespace engine {

REFLECT(WorldCover)

static PerRun<std::vector<const WorldCover*>> covers;

void WorldCover::OnEnabled() { covers->push_back(this); }
void WorldCover::OnDisabled() { std::erase(*covers, this); }

bool WorldCover::IsWorldHidden() {
    return std::ranges::any_of(*covers, [](const WorldCover* cover) {
        const auto* const group = cover->Host().Get<CanvasGroup>();
        return !group || group->Alpha() >= 1;
    });
}

}  // namespace engine
