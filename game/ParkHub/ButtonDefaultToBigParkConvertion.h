#pragma once
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace Kelvane::Orvo {

// On the hub's button that offers the bigger park: there only while the player can have it.
class ButtonDefaultToBigParkConvertion final : public engine::Component {
public:
    REFLECTED;
    void OnClicked();

protected:
    void OnEnabled() override;
};

}  // namespace Kelvane::Orvo
