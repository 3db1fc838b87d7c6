#pragma once
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace Kelvane::Orvo {

// The two looks of a button that can be on or off. For templates: the code of no screen asks for it.
class HudToggleContentSwitcher final : public engine::Component {
public:
    REFLECTED;
    bool IsOn() const;
    void SetOn(bool on);

private:
    engine::SceneObject *toggleOnGroup = nullptr, *toggleOffGroup = nullptr;
};

}  // namespace Kelvane::Orvo
