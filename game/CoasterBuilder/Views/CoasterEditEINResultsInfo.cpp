/*
 * Splits the three ratings of a coaster into the parts that the results steps add up. The
 * constructor takes the base from the card, the inserts and design from the brick's bonuses and
 * the legendary part from the entity's stats, all as a snapshot. NameOfRating turns a number into
 * a word separately from it.
 */
#include "game/CoasterBuilder/Views/CoasterEditEINResultsInfo.h"

#include "engine/core/Numbers.h"
#include "game/Cardulum/Cards/BaseCoasterData.h"
#include "game/Cardulum/Cards/StatEnums.h"
#include "game/Core/Start/SystemManager.h"
#include "game/L10N/Localization.h"
#include "game/L10N/LocalizationData.h"
#include "game/Park/Bricks/CoasterBrick.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Simulation/SimulationParameters.h"

namespace Kelvane::Orvo {

static CoasterEditEINResultsInfo::Rating RatingOf(const ParkEntity& coaster, StatEnum stat, int32_t baseSet, int32_t specialInserts,
                                                  int32_t design) {
    // Stays 0 if there is no unmodified value, and the whole total then counts as legendary.
    int32_t plain = 0;
    coaster.TryGetUnmodifiedStatValueForDisplayOnly(stat, plain);
    const int32_t total = coaster.GetStatValue(stat);
    // Legendary is what modifiers change, and can be negative. With 40 from the base, 6 from
    // inserts, 4 from design, 50 unmodified and 58 in total, it is 8, and the steps read 40, 46,
    // 50, 58.
    return {.baseSet = baseSet, .specialInserts = specialInserts, .design = design, .legendary = total - plain, .total = total};
}

CoasterEditEINResultsInfo::CoasterEditEINResultsInfo(const ParkEntity& coaster, const TrackLayoutParameters& layout)
    : coaster(&coaster), layout(layout) {
    // The coaster must have its brick and card; neither is checked here.
    const CoasterBrick& brick = *coaster.GetBrick<CoasterBrick>();
    const BaseCoasterData& card = *brick.baseCoasterData;
    const CoasterRatings &inserts = brick.GetSpecialInsertBonus(), &design = brick.GetLayoutBonus();
    excitement = RatingOf(coaster, StatEnum::Excitement, card.excitementTotal, inserts.excitement, design.excitement);
    intensity = RatingOf(coaster, StatEnum::Intensity, card.intensityTotal, inserts.intensity, design.intensity);
    nausea = RatingOf(coaster, StatEnum::Nausea, card.nauseaTotal, inserts.nausea, design.nausea);
    specialInsertsCount = brick.GetNumberOfSpecialInserts();
    // Rounded up, so 120.2 is shown as 121.
    coasterLength = engine::CeilToInteger(layout.length);
    coasterMaxLength = brick.MaxLength();
    capacity = brick.MaxCapacity();
}

// In the water park each rating has its own scale.
std::string CoasterEditEINResultsInfo::NameOfRating(StatEnum stat, int32_t value) {
    const auto points = static_cast<float>(value);
    // Outside the water park the stat makes no difference. Inside it, whatever is neither
    // excitement nor intensity is read on the nausea scale.
    const RidePreferenceEnum level = !SystemManager::IsPlayingWaterPark() ? SimulationParameters::GetRideStatType(points)
                                     : stat == StatEnum::Excitement       ? SimulationParameters::GetRideExcitementType(points)
                                     : stat == StatEnum::Intensity        ? SimulationParameters::GetRideIntensityType(points)
                                                                          : SimulationParameters::GetRideNauseaType(points);
    return Localization::Instance()->GetLocalizedStringFromEnum<RideIntensityToLocKey>(level);
}

}  // namespace Kelvane::Orvo
