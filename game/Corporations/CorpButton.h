#pragma once
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace Kelvane::Orvo {

// Leads to the player's corporation.
class CorpButton final : public engine::Component {
public:
    REFLECTED;
    void UI_OpenCorp();
};

}  // namespace Kelvane::Orvo
