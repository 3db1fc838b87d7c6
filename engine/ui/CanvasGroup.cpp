/*
 * Answers whether an object may be used by walking up its ancestors, and has the selectables below
 * show their state anew when the switch flips.
 */
#include "engine/ui/CanvasGroup.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Selectable.h"

namespace engine {

REFLECT(CanvasGroup, alpha, interactable, catchesTouches, ignoresParents)
REFLECT_BASE(CanvasGroup, Widget)

void CanvasGroup::SetInteractable(bool on) {
    if (std::exchange(interactable, on) == on) return;
    for (Selectable* selectable : Host().GetAllBelow<Selectable>()) selectable->ShowState();
}

bool CanvasGroup::AllowsUse(const SceneObject& object) {
    for (const SceneObject* o = &object; o; o = o->Parent()) {
        const CanvasGroup* group = o->Rect() ? o->Rect()->GetParts().group : nullptr;
        if (!group) continue;
        // Asked before ignoresParents, so a group that ignores its parents still blocks with its
        // own switch.
        if (!group->interactable) return false;
        if (group->ignoresParents) return true;
    }
    return true;
}

}  // namespace engine
