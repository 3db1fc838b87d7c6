#pragma once
#include "game/UI/Widgets/ActivatorComponent.h"
#include "game/UI/Widgets/FeatureConditionalComponent.h"

namespace Kelvane::Orvo {

// Hides an object while its feature is off.
class FeatureConditionalDeactivatorComponent final : public FeatureConditionalComponent {
public:
    REFLECTED;

private:
    void OnStarted() override {
        if (activatorComponent) activatorComponent->RegisterRequest(this, IsFeatureEnabled());
    }
    engine::Ref<ActivatorComponent> activatorComponent;
};

}  // namespace Kelvane::Orvo
