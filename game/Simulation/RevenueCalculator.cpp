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
    const ParkEntity& entity = basicBrick.Entity();
    float boost = GetRevenueBoostValue(entity) + GetQuintoraLegendaryBoostValue(entity);
    if (const auto* const decorated = entity.GetBrick<DecoratedBrick>()) boost += decorated->GiftTreeBonusValue();
    if (const auto campaigns = MarketingCampaignsManager::Instance()) boost += campaigns->GetCurrentPeepsBoost(true);
    const float peeps = basicBrick.GetSimulation().peepsPerHourPresimulation;
    return engine::ToInteger((peeps + peeps * boost) * currentPrice);
}

// Only the cards of the licensed parks have it.
float RevenueCalculator::GetQuintoraLegendaryBoostValue(const ParkEntity& entity) {
    if (!entity.card || entity.card->seasonal < FilterEnum::QuintoraSeasonYellow || entity.card->seasonal > FilterEnum::Quintora) return 0;
    return static_cast<float>(entity.GetStatValue(StatEnum::RevenueBonus)) / 100;
}

float RevenueCalculator::GetRevenueBoostValue(const ParkEntity& entity) {
    const auto* const cashRegister = entity.GetBrick<CollectableBrick>();
    return cashRegister ? cashRegister->ThemeRevenueBoost() : 0;
}

}  // namespace Kelvane::Orvo
