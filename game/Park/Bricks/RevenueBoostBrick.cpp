/*
 * Reads the revenue bonus of its entity at a given level and limits its influence to entities with
 * a CollectableBrick. Whether theme or type fit is decided by that brick, which is handed the
 * boosting entity.
 */
#include "game/Park/Bricks/RevenueBoostBrick.h"

#include "game/Cardulum/Cards/StatEnums.h"
#include "game/Park/Bricks/BrickKinds.h"
#include "game/Park/Bricks/CollectableBrick.h"
#include "game/Park/Entities/ParkEntity.h"

namespace Kelvane::Orvo {

static const bool kind = BrickKinds::Add<RevenueBoostBrick>();

int32_t RevenueBoostBrick::GetRevenue(int32_t level) const {
    int32_t percent = 0;
    Entity().TryGetStatValue(StatEnum::RevenueBonus, level, percent);
    return percent;
}
bool RevenueBoostBrick::CanInfluence(const ParkEntity& entity) const {
    const auto* const cashRegister = entity.GetBrick<CollectableBrick>();
    return cashRegister && cashRegister->CanBeAffectedByThemedOrTypeBonus(Entity());
}

}  // namespace Kelvane::Orvo
