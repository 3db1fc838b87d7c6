#pragma once
#include "game/Park/Bricks/Brick.h"

// Kinds of bricks without a class of their own: they only say what an entity is, for who asks it with HasBrick.
namespace Kelvane::Orvo::PlainBricks {

constexpr BrickType BathroomBrick{110}, InfoBoothBrick{140}, MaintenanceBrick{190}, RestoBrick{210}, FlatBrick{220}, ShopBrick{230};

}  // namespace Kelvane::Orvo::PlainBricks
