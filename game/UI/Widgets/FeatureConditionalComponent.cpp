/*
 * Asks the feature manager anew at each call, so the stored flag is only as fresh as the last
 * call.
 */
#include "game/UI/Widgets/FeatureConditionalComponent.h"

#include "game/Core/Start/FeatureStateManager.h"

namespace Kelvane::Orvo {

REFLECT(FeatureConditionalComponent, feature, isFeatureEnabled)

bool FeatureConditionalComponent::IsFeatureEnabled() { return isFeatureEnabled = FeatureStateManager::Instance().IsFeatureActive(feature); }

}  // namespace Kelvane::Orvo
