#pragma once
#include "engine/ui/Text.h"
#include "game/UI/Widgets/BasicUIBubble.h"

namespace Kelvane::Orvo {

// A bubble with a message.
class TextUIBubble final : public BasicUIBubble {
public:
    REFLECTED;
    engine::Label* message = nullptr;
};

}  // namespace Kelvane::Orvo
