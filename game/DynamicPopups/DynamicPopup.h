#pragma once
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace Kelvane::Orvo {

// The layout of a pop-up that is made from the game data.
class DynamicPopup final : public engine::Component {
public:
    REFLECTED;
};

}  // namespace Kelvane::Orvo
