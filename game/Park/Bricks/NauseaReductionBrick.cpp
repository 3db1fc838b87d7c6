/*
 * Gives its entity's nausea reduction for a level with the sign turned, so -15 comes back as 15,
 * and replaces the base's table rule with its own choice of entities.
 */
#include "game/Park/Bricks/NauseaReductionBrick.h"

#include "game/Cardulum/Cards/StatEnums.h"
#include "game/Park/Bricks/BrickKinds.h"
#include "game/Park/Bricks/RideableBrick.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Entities/ParkEntityIdentityHelper.h"

namespace Kelvane::Orvo {

static const bool kind = BrickKinds::Add<NauseaReductionBrick>();

int32_t NauseaReductionBrick::GetNauseaReduction(int32_t level) const {
    int32_t reduction = 0;
    Entity().TryGetStatValue(StatEnum::NauseaReduction, level, reduction);  // shown with a minus
    return -reduction;
}
bool NauseaReductionBrick::CanInfluence(const ParkEntity& entity) const {
    // Rides that reduce nausea themselves are left out, so two of them side by side do not affect
    // each other.
    return entity.GetBrick<RideableBrick>() && !ParkEntityIdentityHelper::IsNauseaReduction(entity);
}

}  // namespace Kelvane::Orvo
