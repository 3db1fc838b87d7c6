/*
 * Turns each eye to its target's position in the late update; pairs lacking either object are
 * passed over.
 */
#include "game/Gfx/ObjectTargeting.h"

#include "engine/scene/SceneObject.h"

REFLECT(Kelvane::Orvo::ObjectTargeting::Settings, eye, target)

namespace Kelvane::Orvo {

REFLECT(ObjectTargeting, targetSettings)

void ObjectTargeting::OnLateUpdate() {
    for (const Settings& settings : targetSettings)
        if (settings.eye && settings.target) settings.eye->LookAt(settings.target->Position());
}

}  // namespace Kelvane::Orvo
