#pragma once
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace Kelvane::Orvo {

// For a panel that stands where the park's screen has its buttons: they make room while it is seen.
class PanelOnHud final : public engine::Component {
public:
    REFLECTED;

private:
    void OnEnabled() override;
    void OnDisabled() override;
};

}  // namespace Kelvane::Orvo
