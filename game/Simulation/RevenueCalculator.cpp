/*
 * Multiplies the guests per hour of the last simulation by the price and by the boosts of
 * neighbours, card and campaign. Each boost is a ratio that is 0 when its source is absent, which
 * leaves the product unchanged.
 */
#include "game/Simulation/RevenueCalculator.h"

#include "engine/core/Numbers.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/StatEnums.h"
#include "game/Park/Bricks/BasicBrick.h"
#include "game/Park/Bricks/CollectableBrick.h"
#include "game/Park/Bricks/DecoratedBrick.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Simulation/MarketingCampaignsManager.h"

namespace Kelvane::Orvo {

int32_t RevenueCalculator::GetHourlyRevenue(const BasicBrick& basicBrick, float currentPrice) {
    const auto campaigns = MarketingCampaignsManager::Instance();
    const float campaign = campaigns ? campaigns->GetCurrentCoinsBoost(true) : 0;
    // With 60 guests an hour, a price of 5, a help of 1.5 and a campaign of 0.2 this is 60 * 5 *
    // 1.5 * 1.2 = 540.
    return engine::ToInteger(basicBrick.GetSimulation().peepsPerHourPresimulation * currentPrice * GetHelp(basicBrick.Entity()) *
                             (1 + campaign));
}

float RevenueCalculator::GetHelp(const ParkEntity& entity) {
    const auto* const decorated = entity.GetBrick<DecoratedBrick>();
    // The boosts multiply instead of adding up: 0.5 and 0.2 give 1.8, not 1.7.
    return (1 + (decorated ? decorated->GiftTreeBonusValue() : 0)) * (1 + GetRevenueBoostValue(entity)) *
           (1 + GetQuintoraLegendaryBoostValue(entity));
}

// Only the cards of the licensed parks have it.
float RevenueCalculator::GetQuintoraLegendaryBoostValue(const ParkEntity& entity) {
    // Compares by position, so every value between these two in FilterEnum counts as well.
    if (!entity.card || entity.card->seasonal < FilterEnum::QuintoraSeasonYellow || entity.card->seasonal > FilterEnum::Quintora) return 0;
    // The stat is in percent: 25 becomes 0.25.
    return static_cast<float>(entity.GetStatValue(StatEnum::RevenueBonus)) / 100;
}

float RevenueCalculator::GetRevenueBoostValue(const ParkEntity& entity) {
    const auto* const cashRegister = entity.GetBrick<CollectableBrick>();
    return cashRegister ? cashRegister->ThemeRevenueBoost() : 0;
}

}  // namespace Kelvane::Orvo
