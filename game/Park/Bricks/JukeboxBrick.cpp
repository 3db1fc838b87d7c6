/*
 * Tells its TimerBrick base how long generation takes, how much it yields and in which currency.
 * The time comes from the card, the amount from a stat of the entity.
 */
#include "game/Park/Bricks/JukeboxBrick.h"

#include "game/Cardulum/Cards/ServiceData.h"
#include "game/Cardulum/Cards/StatEnums.h"
#include "game/Park/Bricks/BrickKinds.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Player/WalletTypes.h"

namespace Kelvane::Orvo {

static const bool kind = BrickKinds::Add<JukeboxBrick>();

int32_t JukeboxBrick::GetGenerationTimeInSeconds() const {
    const auto* const data = dynamic_cast<const JukeboxData*>(card.get());
    // Minutes to seconds: 5 becomes 300. A card that is not JukeboxData gives 0.
    return data ? data->GetProductionTimeForLevel(Entity().Level()) * 60 : 0;
}
int32_t JukeboxBrick::GetGeneratedCurrencyValue() const { return Entity().GetStatValue(StatEnum::CorpCoinGeneration); }
CurrencyTypeEnum JukeboxBrick::GetGeneratedCurrencyType() const { return CurrencyTypeEnum::CorpCoin; }

}  // namespace Kelvane::Orvo
