#pragma once
#include "engine/core/Object.h"
#include "game/Player/FeatureTypes.h"

namespace Kelvane::Orvo {

// Knows which features are switched on.
class FeatureStateManager final : public engine::Object {
public:
    static FeatureStateManager* Instance();  // none before the start-up has made it
    bool IsFeatureActive(FeatureEnum feature) const;
};

}  // namespace Kelvane::Orvo
