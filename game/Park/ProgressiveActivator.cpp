/*
 * Counts unscaled time down and activates one child whenever it runs out, the first in the first
 * update; past the last child it disables itself.
 */
#include "game/Park/ProgressiveActivator.h"

#include "engine/core/Clock.h"
#include "engine/scene/SceneObject.h"

namespace Kelvane::Orvo {

REFLECT(ProgressiveActivator, offsetDuration)

void ProgressiveActivator::OnUpdate() {
    offsetTimer -= engine::Clock::UnscaledDeltaTime();
    if (offsetTimer > 0) return;
    offsetTimer = offsetDuration;
    if (engine::SceneObject* const next = Host().Child(child++))
        next->SetActive(true);
    else
        SetEnabled(false);
}

}  // namespace Kelvane::Orvo
