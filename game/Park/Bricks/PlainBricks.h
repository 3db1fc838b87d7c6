#pragma once
#include "game/Park/Bricks/BrickKinds.h"

// Kinds of bricks without a class of their own: they only say what an entity is, for who asks it with HasBrick.
namespace Kelvane::Orvo::PlainBricks {

inline const BrickType BathroomBrick = BrickKinds::AddPlain(110), InfoBoothBrick = BrickKinds::AddPlain(140),
                       MaintenanceBrick = BrickKinds::AddPlain(190), RestoBrick = BrickKinds::AddPlain(210),
                       FlatBrick = BrickKinds::AddPlain(220), ShopBrick = BrickKinds::AddPlain(230);

}  // namespace Kelvane::Orvo::PlainBricks
