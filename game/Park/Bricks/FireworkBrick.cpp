/*
 * Registers the firework brick and reflects its two fields, speedStep and colors.
 */
#include "game/Park/Bricks/FireworkBrick.h"

#include "game/Park/Bricks/BrickKinds.h"

namespace Kelvane::Orvo {

REFLECT(FireworkBrick, speedStep, colors)
static const bool kind = BrickKinds::Add<FireworkBrick>();

}  // namespace Kelvane::Orvo
