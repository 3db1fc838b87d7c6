#pragma once
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace Kelvane::Orvo {

// Beside a button: lets it be heard.
class ButtonClick final : public engine::Component {
public:
    REFLECTED;
    void OnClick();
};

}  // namespace Kelvane::Orvo
