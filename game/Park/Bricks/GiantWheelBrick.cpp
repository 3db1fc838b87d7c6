/*
 * Chooses the rides that a giant wheel influences and answers its excitement bonus for a given
 * level.
 */
#include "game/Park/Bricks/GiantWheelBrick.h"

#include "game/Cardulum/Cards/StatEnums.h"
#include "game/Park/Bricks/BrickKinds.h"
#include "game/Park/Bricks/RideableBrick.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Entities/ParkEntityIdentityHelper.h"

namespace Kelvane::Orvo {

static const bool kind = BrickKinds::Add<GiantWheelBrick>();

int32_t GiantWheelBrick::GetExcitementBonus(int32_t level) const {
    // Answered as it is if TryGetStatValue sets nothing.
    int32_t bonus = 0;
    Entity().TryGetStatValue(StatEnum::ExcitementBonus, level, bonus);
    return bonus;
}
bool GiantWheelBrick::CanInfluence(const ParkEntity& entity) const {
    // Wheels are left out, so two of them side by side don't raise each other.
    return entity.GetBrick<RideableBrick>() && !ParkEntityIdentityHelper::IsGiantWheel(entity);
}

}  // namespace Kelvane::Orvo
