#include "game/Park/Bricks/PropBrick.h"

#include <algorithm>

#include "game/Park/Bricks/BrickKinds.h"
#include "game/Park/Bricks/DragonEntertainerBrick.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Entities/ParkEntityIdentityHelper.h"

namespace Kelvane::Orvo {

static const bool kind = BrickKinds::Add<PropBrick>();

float PropBrick::GetHighestDecorationBoostMultiplier() const {
    float highest = 1;
    if (!ParkEntityIdentityHelper::IsTrophy(Entity())) return highest;
    for (const ParkEntity* const dragon : InfluenceBrick::GetInfluencersOf(Entity(), DragonEntertainerBrick::TYPE))
        highest = std::max(highest, dragon->GetBrick<DragonEntertainerBrick>()->GetProvidedTrophyDecorationBoost());
    return highest;
}

}  // namespace Kelvane::Orvo
