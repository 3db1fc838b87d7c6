#pragma once
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "game/Core/Start/FeatureTypes.h"

namespace Kelvane::Orvo {

// Belongs to a feature that can be switched off from afar.
class FeatureConditionalComponent : public engine::Component {
public:
    REFLECTED;
    bool IsFeatureEnabled();

protected:
    FeatureEnum feature{};
    bool isFeatureEnabled = false;  // the last answer
};

}  // namespace Kelvane::Orvo
