#pragma once
#include "game/UI/ActivatorComponent.h"
#include "game/UI/FeatureConditionalComponent.h"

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
