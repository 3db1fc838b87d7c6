#include "game/Park/Bricks/RideableBrick.h"

#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/StatEnums.h"
#include "game/Park/Bricks/BrickKinds.h"
#include "game/Park/Bricks/GiantWheelBrick.h"
#include "game/Park/Bricks/NauseaReductionBrick.h"
#include "game/Park/Entities/ParkEntity.h"

namespace Kelvane::Orvo {

static const bool kind = BrickKinds::Add<RideableBrick>();

int32_t RideableBrick::ExcitementBonus() const {
    int32_t bonus = 0;
    for (const ParkEntity* const wheel : InfluenceBrick::GetInfluencersOf(Entity(), GiantWheelBrick::TYPE))
        bonus += wheel->GetBrick<GiantWheelBrick>()->GetExcitementBonus(wheel->Level());
    return bonus;
}

int32_t RideableBrick::NauseaReduction() const {
    int32_t nausea = 0, reduction = 0;
    if (!card->TryGetStatValue(StatEnum::Nausea, card->GetLevel(), nausea)) return 0;
    for (const ParkEntity* const ride : InfluenceBrick::GetInfluencersOf(Entity(), NauseaReductionBrick::TYPE))
        reduction += ride->GetBrick<NauseaReductionBrick>()->GetNauseaReduction(ride->Level());
    return reduction;
}

}  // namespace Kelvane::Orvo
