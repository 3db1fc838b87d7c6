#pragma once
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace Kelvane::Orvo {

// On the camera of the card ceremonies. On tablets it stands further back.
class CardUpgradeCeremonyCamera final : public engine::Component {
public:
    REFLECTED;

protected:
    void OnCreated() override;
};

}  // namespace Kelvane::Orvo
