/*
 * Limits the influence of this brick to trophies and answers the boost that they get from it, read
 * from the entity's own stat.
 */
#include "game/Park/Bricks/DragonEntertainerBrick.h"

#include "game/Cardulum/Cards/StatEnums.h"
#include "game/Park/Bricks/BrickKinds.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Entities/ParkEntityIdentityHelper.h"

namespace Kelvane::Orvo {

static const bool kind = BrickKinds::Add<DragonEntertainerBrick>();

float DragonEntertainerBrick::GetProvidedTrophyDecorationBoost() const {
    // The stat is not divided by 100: a value of 2 answers 2.0.
    return static_cast<float>(Entity().GetStatValue(StatEnum::TrophyDecorationBonus));
}
bool DragonEntertainerBrick::CanInfluence(const ParkEntity& entity) const { return ParkEntityIdentityHelper::IsTrophy(entity); }

}  // namespace Kelvane::Orvo
