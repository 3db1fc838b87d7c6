/*
 * Answers which features are switched on: there is no instance to get, and each feature counts as
 * active.
 */
#include "game/Player/FeatureStateManager.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

FeatureStateManager* FeatureStateManager::Instance() {
    NOT_BUILT_YET("the switches of features: there are none");
    return nullptr;
}
bool FeatureStateManager::IsFeatureActive(FeatureEnum) const {
    NOT_BUILT_YET("the switches of features: all are on");
    return true;
}

}  // namespace Kelvane::Orvo
