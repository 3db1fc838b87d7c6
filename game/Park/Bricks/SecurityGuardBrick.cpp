/*
 * Says what the entity generates: hearts, with the amount taken from its HeartGeneration stat and
 * the period from its card at the entity's level.
 */
#include "game/Park/Bricks/SecurityGuardBrick.h"

#include "game/Cardulum/Cards/ServiceData.h"
#include "game/Cardulum/Cards/StatEnums.h"
#include "game/Park/Bricks/BrickKinds.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Player/WalletTypes.h"

namespace Kelvane::Orvo {

static const bool kind = BrickKinds::Add<SecurityGuardBrick>();

int32_t SecurityGuardBrick::GetGenerationTimeInSeconds() const {
    const auto* const data = dynamic_cast<const SecurityGuardBoothData*>(card.get());
    // A production time of 5 gives 300 seconds; a card of another type gives 0.
    return data ? data->ProductionTime(Entity().Level()) * 60 : 0;
}
int32_t SecurityGuardBrick::GetGeneratedCurrencyValue() const { return Entity().GetStatValue(StatEnum::HeartGeneration); }
CurrencyTypeEnum SecurityGuardBrick::GetGeneratedCurrencyType() const { return CurrencyTypeEnum::Heart; }

}  // namespace Kelvane::Orvo
