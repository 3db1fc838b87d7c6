#pragma once
#include "engine/records/Reflect.h"
#include "engine/ui/Widget.h"

namespace engine {

// Fades, switches off or lets touches through for all below it at once.
class CanvasGroup : public Widget {
    REFLECTED;

public:
    float Alpha() const { return alpha; }
    void SetAlpha(float a) { alpha = a; }
    bool IsInteractable() const { return interactable; }
    void SetInteractable(bool on);
    bool CatchesTouches() const { return catchesTouches; }
    void SetCatchesTouches(bool on) { catchesTouches = on; }
    // Groups further up do not count for what is below this one.
    bool IgnoresParents() const { return ignoresParents; }
    void SetIgnoresParents(bool on) { ignoresParents = on; }

    // Whether all groups from an object upwards let it be used.
    static bool AllowsUse(const SceneObject& object);

private:
    float alpha = 1;
    bool interactable = true, catchesTouches = true, ignoresParents = false;
};

}  // namespace engine
