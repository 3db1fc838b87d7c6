#pragma once
#include "game/Core/Start/GameStatusEnum.h"
#include "game/UI/Widgets/ActivatorComponent.h"

namespace Kelvane::Orvo {

// Hides an object outside one kind of park.
class ParkConditionalDeactivatorComponent final : public engine::Component {
public:
    REFLECTED;

protected:
    void OnStarted() override;

private:
    GameStatusEnum park{};
    engine::Ref<ActivatorComponent> activatorComponent;
};

}  // namespace Kelvane::Orvo
