#pragma once
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace Kelvane::Orvo {

// Makes its element as wide as the screen is in proportion to its height.
class ResolutionScaler final : public engine::Component {
public:
    REFLECTED;

private:
    void OnCreated() override;
};

}  // namespace Kelvane::Orvo
