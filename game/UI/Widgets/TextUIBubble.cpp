/*
 * Registers the bubble's message field and its base class for reflection.
 */
#include "game/UI/Widgets/TextUIBubble.h"

namespace Kelvane::Orvo {

REFLECT(TextUIBubble, message)
REFLECT_BASE(TextUIBubble, BasicUIBubble)

}  // namespace Kelvane::Orvo
