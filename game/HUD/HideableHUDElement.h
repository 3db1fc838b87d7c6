#pragma once
#include "engine/records/Reflect.h"
#include "engine/scene/SceneObject.h"

namespace Kelvane::Orvo {

// A button or bar that may be hidden for two reasons which don't know of each other: its screen does not want it now, or something above
// the screen, such as the tutorial, takes it away for a while. Its object is active while neither holds.
class HideableHUDElement : public engine::Component {
public:
    REFLECTED;
    bool WantsToBeEnabled() const { return wantsToBeEnabled; }
    void SetWantsToBeEnabled(bool enabled);
    bool IsForcedHidden() const { return isForcedHidden; }
    void SetForcedHidden(bool hidden);
    void SetInteractable(bool interactable);  // of its first button; it is grey without

    // Each look takes the other's place.
    void SetGrayedOut(bool isGrayedOut);
    void SetDarken(bool isDarken);
    bool IsOff() const { return isOff; }  // by its look. Touched, it may say why

private:
    void UpdateVisibility();

    bool wantsToBeEnabled = true, isForcedHidden = false, isOff = false;
};

}  // namespace Kelvane::Orvo
