/*
 * Binds a brick to its entity and card, neither of which changes afterwards.
 */
#include "game/Park/Bricks/Brick.h"

#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Park/Entities/ParkEntity.h"

namespace Kelvane::Orvo {

Brick::Brick(ParkEntity& entity, std::shared_ptr<BaseCardData> card) : card(std::move(card)), entity(&entity) {}

}  // namespace Kelvane::Orvo
