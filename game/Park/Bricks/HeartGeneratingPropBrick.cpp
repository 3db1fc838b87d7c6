/*
 * Supplies TimerBrick with the time, amount and currency of a prop that makes hearts. The time
 * comes from the card's data, the amount from a stat of the entity.
 */
#include "game/Park/Bricks/HeartGeneratingPropBrick.h"

#include "game/Cardulum/Cards/PropData.h"
#include "game/Cardulum/Cards/StatEnums.h"
#include "game/Park/Bricks/BrickKinds.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Player/WalletTypes.h"

namespace Kelvane::Orvo {

static const bool kind = BrickKinds::Add<HeartGeneratingPropBrick>();

int32_t HeartGeneratingPropBrick::GetGenerationTimeInSeconds() const {
    const auto* const data = dynamic_cast<const HeartGeneratingPropData*>(card.get());
    // The production time depends on the level and is turned into seconds: 5 gives 300. A card
    // with other data, or no card, gives 0.
    return data ? data->ProductionTime(Entity().Level()) * 60 : 0;
}
int32_t HeartGeneratingPropBrick::GetGeneratedCurrencyValue() const { return Entity().GetStatValue(StatEnum::HeartGeneration); }
CurrencyTypeEnum HeartGeneratingPropBrick::GetGeneratedCurrencyType() const { return CurrencyTypeEnum::Heart; }

}  // namespace Kelvane::Orvo
