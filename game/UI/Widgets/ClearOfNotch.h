#pragma once
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace Kelvane::Orvo {

// Ends its element, which fills the screen, beside the notch. What stands at the sides of the screen belongs below one.
class ClearOfNotch final : public engine::Component {
public:
    REFLECTED;

private:
    void OnEnabled() override;
    void OnDisabled() override;
    void MakeRoom();
};

}  // namespace Kelvane::Orvo
