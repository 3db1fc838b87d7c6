/*
 * Raises the decoration of a trophy by the strongest dragon that influences it. FindStat answers
 * for that stat only and returns an empty optional for others.
 */
#include "game/Park/Bricks/PropBrick.h"

#include <algorithm>

#include "engine/core/Numbers.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/StatEnums.h"
#include "game/Park/Bricks/BrickKinds.h"
#include "game/Park/Bricks/DragonEntertainerBrick.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Entities/ParkEntityIdentityHelper.h"

namespace Kelvane::Orvo {

static const bool kind = BrickKinds::Add<PropBrick>();

float PropBrick::GetHighestDecorationBoostMultiplier() const {
    float highest = 1;
    if (!ParkEntityIdentityHelper::IsTrophy(Entity())) return highest;
    // Boosts do not add up: 1.2 and 1.5 give 1.5. GetInfluencersOf returns only entities that have
    // a brick of this kind, so it can be asked directly.
    for (const ParkEntity* const dragon : InfluenceBrick::GetInfluencersOf(Entity(), DragonEntertainerBrick::TYPE))
        highest = std::max(highest, dragon->GetBrick<DragonEntertainerBrick>()->GetProvidedTrophyDecorationBoost());
    return highest;
}

std::optional<int32_t> PropBrick::FindStat(StatEnum stat, int32_t level) const {
    if (stat != StatEnum::Decoration) return {};
    int32_t own = 0;
    Entity().card->TryGetStatValue(stat, level, own);
    // Rounded up, so 5 at a multiplier of 1.5 gives 8.
    return engine::CeilToInteger(static_cast<float>(own) * GetHighestDecorationBoostMultiplier());
}

}  // namespace Kelvane::Orvo
