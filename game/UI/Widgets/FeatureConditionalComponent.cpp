#include "game/UI/Widgets/FeatureConditionalComponent.h"

#include "game/Core/Start/FeatureStateManager.h"

namespace Kelvane::Orvo {

REFLECT(FeatureConditionalComponent, feature, isFeatureEnabled)

bool FeatureConditionalComponent::IsFeatureEnabled() {
    const FeatureStateManager* const features = FeatureStateManager::Instance();
    return isFeatureEnabled = !features || features->IsFeatureActive(feature);
}

}  // namespace Kelvane::Orvo
