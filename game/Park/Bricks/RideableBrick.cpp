/*
 * Works out a ride's excitement and nausea from its own values and from the entities that
 * influence it. Excitement is raised by a percentage, while nausea is lowered by plain points. A
 * coaster takes its excitement from its track and gets no nausea value here.
 */
#include "game/Park/Bricks/RideableBrick.h"

#include <algorithm>

#include "engine/core/Numbers.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/StatEnums.h"
#include "game/Park/Bricks/BrickKinds.h"
#include "game/Park/Bricks/CoasterBrick.h"
#include "game/Park/Bricks/GiantWheelBrick.h"
#include "game/Park/Bricks/NauseaReductionBrick.h"
#include "game/Park/Entities/ParkEntity.h"

namespace Kelvane::Orvo {

static const bool kind = BrickKinds::Add<RideableBrick>();

// The percentages are added, not multiplied: wheels of 10 and 15 give 25.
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

// A coaster's ratings are those of its track, and nobody near it changes its nausea.
std::optional<int32_t> RideableBrick::FindStat(StatEnum stat, int32_t level) const {
    const auto* const coaster = Entity().GetBrick<CoasterBrick>();
    int32_t own = 0;
    if (stat == StatEnum::Excitement) {
        if (coaster)
            own = coaster->GetRatings().excitement;
        else
            Entity().card->TryGetStatValue(stat, level, own);
        // An own value of 15 with a bonus of 10 gives 15 * 110 / 100 = 16.5, rounded up to 17. The
        // cast comes before the division, which would otherwise drop the fraction.
        return engine::CeilToInteger(static_cast<float>(own * (100 + ExcitementBonus())) / 100);
    }
    if (stat != StatEnum::Nausea || coaster) return {};
    Entity().card->TryGetStatValue(stat, level, own);
    // A reduction of 8 on a nausea of 5 gives 0, not -3.
    return std::max(0, own - NauseaReduction());
}

}  // namespace Kelvane::Orvo
