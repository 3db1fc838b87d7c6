/*
 * Estimates from capacities, prices and coverage how full each building gets, what it earns in an
 * hour and how content the guests are. CalculatePeepLoad also adds each building's price bonus to
 * sums shared by the whole park; after the last building SetupPriceBonuses turns these into
 * averages, which the food and fun satisfaction need. The three satisfactions make up that of the
 * park, and ComputePeepValues derives from it the number of guests, the kind of figure that
 * CalculatePeepLoad takes as peepGeneration.
 */
#include "game/Simulation/PresimCalculator.h"

#include <algorithm>
#include <cmath>

#include "engine/core/Numbers.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/StatEnums.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Park/Bricks/BasicBrick.h"
#include "game/Park/Bricks/BreakableBrick.h"
#include "game/Park/Bricks/CollectableBrick.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/GlobalStatsManager.h"
#include "game/Park/ParkStatistics.h"
#include "game/Seasonal/SeasonalManager.h"
#include "game/Simulation/CoverageSystem.h"
#include "game/Simulation/MarketingCampaignsManager.h"
#include "game/Simulation/SimulationData.h"
#include "game/Simulation/SimulationParameters.h"

namespace Kelvane::Orvo {

// ---- Buildings

bool PresimCalculator::IsValidForPeepLoad(const ParkEntity& entity) {
    // Null for a building that can't break, which then counts as whole.
    const auto* const breakable = entity.GetBrick<BreakableBrick>();
    return entity.ConnectedToEntrance() && entity.IsOpen() && !(breakable && breakable->IsBroken());
}

// Each kind gets the guests that are its due in the largest possible park, however much of it there is; its buildings share them by their
// size, their price and their decoration.
void PresimCalculator::CalculatePeepLoad(const ParkEntity& entity, BasicBrick& brick, const ParkStatistics& statistics,
                                         int32_t peepGeneration) {
    int32_t capacity = 0;
    // Empty numbers replace the old ones, so a building that was closed or broke down doesn't go
    // on showing earnings. It adds nothing to the price sums either.
    if (!entity.TryGetStatValue(StatEnum::MaxCapacity, capacity) || !IsValidForPeepLoad(entity)) return brick.SetSimulation({});
    const auto* const cashRegister = entity.GetBrick<CollectableBrick>();
    const auto price =
        cashRegister ? SimulationParameters::GetRidePriceBonus(static_cast<float>(cashRegister->GetPriceDifference())) : std::nullopt;
    // Without a cash register, or without a bonus for its price difference, the price neither
    // draws guests nor keeps them away.
    const float priceBonus = price ? price->priceRatioBonus : 1;
    float current = 0, maximum = 0, decoration = 1;
    const auto counts = [&](float& priceBonuses, float currentOfKind, float maximumOfKind) {
        // Weighted by size, so that large buildings count for more: 30 places at 1.2 and 10 at 0.8
        // add up to 44, which SetupPriceBonuses divides by the 40 places to get 1.1.
        priceBonuses += priceBonus * static_cast<float>(capacity);
        current = currentOfKind, maximum = maximumOfKind;
    };
    switch (entity.card->cardType) {
        case CardTypeEnum::Blueprint:
        case CardTypeEnum::BYO:
        case CardTypeEnum::FlatRide:
            counts(rideAndShopPriceBonus, statistics.currentRideCapacity, statistics.maxRideCapacity);
            // Only rides gain by decoration: an influence of 20 with a bonus of 0.5 makes the
            // factor 1.1.
            decoration += static_cast<float>(entity.GetStatValue(StatEnum::DecorationInfluence)) / 100 *
                          parameters.Bonus(AdjustmentBonusTypesIndex::DecoLoad);
            break;
        case CardTypeEnum::Shop:
            counts(rideAndShopPriceBonus, statistics.currentShopCapacity, statistics.maxShopCapacity);
            break;
        case CardTypeEnum::Resto:
            counts(restoPriceBonus, statistics.currentRestoCapacity, statistics.maxRestoCapacity);
            break;
        default:
            // Bathrooms have no part in the price sums. Whatever else comes here keeps 0 for both
            // values and gets no load.
            if (entity.IsBathroom()) current = statistics.currentToiletCapacity, maximum = statistics.maxToiletCapacity;
    }
    BuildingSimulation numbers;
    const float parkCapacity = statistics.GetCurrentParkCapacity();
    if (current > 0 && maximum > 0) {
        // Say a kind has 300 of 1000 places in the largest park but 40 of 100 in this one: its due
        // is 0.3 / 0.4 = 0.75. With 50 guests, a building of 20 places gets 0.75 * 20 * 0.5 = 7.5
        // of them, and the whole kind 15, which is the 30 percent that it would have in the
        // largest park.
        const float due = maximum / statistics.GetParkMaxCapacity() / (current / parkCapacity);
        numbers.loadPresimulation =
            decoration * (priceBonus * (due * static_cast<float>(capacity) * (static_cast<float>(peepGeneration) / parkCapacity)));
        // Added on top, so neither price nor decoration scales it.
        if (cashRegister && cashRegister->IsInfluencedByInfoBooth())
            numbers.loadPresimulation += parameters.Bonus(AdjustmentBonusTypesIndex::InfoBoothLoad);
    }
    const auto peepsPerHour = [&](float load) {
        // Guests beyond the capacity are lost. If a visit takes 120 seconds there are 30 rounds an
        // hour, so 20 places with a load of 25 serve 600 guests.
        return std::min(static_cast<float>(capacity), load) * (3600 / SimulationParameters::GetPresimTimeInEntityInSeconds());
    };
    const auto campaigns = MarketingCampaignsManager::Instance();
    const float boost = campaigns ? campaigns->GetCurrentPeepsBoost(true) : 0,
                ticket = cashRegister ? static_cast<float>(cashRegister->CurrentPrice()) : 0;
    numbers.peepsPerHourPresimulation = peepsPerHour(numbers.loadPresimulation);
    numbers.cashFlowPresimulation = ticket * numbers.peepsPerHourPresimulation;
    // The load is scaled back before it is capped, so a building that would be full anyway owes
    // nothing to the campaigns: with 20 places, a load of 30 and a boost of 0.5, it is still 20
    // without them.
    numbers.cashFlowWithoutCampaigns = ticket * peepsPerHour(numbers.loadPresimulation / (1 + boost));
    brick.SetSimulation(numbers);
}

// ---- The park

namespace {

// From 0 to 1, and from 0 to 100. "Not a number" is nothing: a kind of which there is none.
float Clamp01(float value) { return std::isnan(value) ? 0 : std::clamp(value, 0.f, 1.f); }
// The test is needed because std::clamp passes "not a number" through: every comparison with it is
// false.
float Clamp100(float value) { return std::isnan(value) ? 0 : std::clamp(value, 0.f, 100.f); }

// What a kind has of the park, beside what it has of the largest possible one.
struct Shares {
    explicit Shares(const ParkStatistics& park) : capacity(park.GetCurrentParkCapacity()), maxCapacity(park.GetParkMaxCapacity()) {}
    float operator()(float current, float maximum) const {
        // 1 means the same share as in the largest park. 20 of 100 places here against 100 of 1000
        // there gives 2. Without any of the kind it is 0, which also avoids dividing by zero.
        return current > 0 && maximum > 0 ? current / capacity / (maximum / maxCapacity) : 0;
    }
    float capacity, maxCapacity;
};

float ApplyExperts(float value, StatEnum stat) {
    const auto experts = GlobalStatsManager::Instance();
    // Limited after the experts, so that their bonus can't lift a value above 100.
    return Clamp100(experts ? experts->ApplyGlobalExpertModification(value, stat) : value);
}

// A part of the value is there in any case, the rest by how much of the park is reached.
float ByCoverage(const AdjustmentValues& row, float coverage) { return row.coverageAdjustment + coverage * (1 - row.coverageAdjustment); }

float InfoBooths(const PresimParameters& parameters) {
    // A coverage can be below zero, as the janitors' case further down shows; it must not lower
    // the satisfaction here.
    return std::max(0.f, CoverageSystem::GetCoverageForType(CoverageTypeEnum::Infobooth)) *
           parameters.Bonus(AdjustmentBonusTypesIndex::InfoBooth);
}

// All rides count, and each age group once more. Of what the player has no ride yet, some is taken as given.
float RideCoverage(const PresimParameters& parameters) {
    const float all = CoverageSystem::GetCoverageForType(CoverageTypeEnum::AllFlatRidesAndCoasters);
    // One figure stands in for the four parts that are added up below, so the sum keeps the same
    // scale.
    if (SystemManager::IsPlayingWaterPark()) return 4 * all;
    const CardInventory& cards = *CardInventory::Instance();
    const float family = cards.OwnsFamilyRides() ? CoverageSystem::GetCoverageForType(CoverageTypeEnum::Family)
                                                 : parameters.InitialCoverage(InitialCoverageValueEnum::Family);
    const float thrill = cards.OwnsThrillRides() ? CoverageSystem::GetThrillAndCoasterCoverage()
                                                 : parameters.InitialCoverage(InitialCoverageValueEnum::Thrill);
    return all + CoverageSystem::GetCoverageForType(CoverageTypeEnum::Junior) + family + thrill;
}

}  // namespace

void PresimCalculator::SetupPriceBonuses(const ParkStatistics& statistics) {
    // Overwrites each sum with its average, so this may run only once, after all buildings have
    // been added: a second call would divide again. Without any places the average is 0.
    const auto mean = [](float& sum, float capacity) { sum = capacity > 0 ? sum / capacity : 0; };
    mean(restoPriceBonus, statistics.currentRestoCapacity);
    mean(rideAndShopPriceBonus, statistics.currentRideCapacity + statistics.currentShopCapacity);
}

void PresimCalculator::CalculateFoodSatisfaction(PresimulationResults& results, const ParkStatistics& statistics) const {
    const AdjustmentValues& row = parameters.Of(AdjustmentIndex::Resto);
    const Shares share(statistics);
    // Food and places each give a share. With a scaling of 2 and the other adjustments at 1, a
    // park that equals the largest one in both gets (1 + 1) / 2 = 1, and more than that brings
    // nothing further.
    const float ratio = Clamp01((share(statistics.currentFood, statistics.maxFood * row.needAdjustment) +
                                 share(statistics.currentRestoCapacity, statistics.maxRestoCapacity * row.capacityAdjustment)) /
                                row.scalingAdjustment);
    // Reads the missing food type from the results, which must therefore be set before this call.
    const float diversity =
        results.lackOfDiversityFoodType == FoodTypeEnum::None ? parameters.Bonus(AdjustmentBonusTypesIndex::RestoDiversity) : 0;
    // With an adjustment of 0.4 and half of the park reached, this is 0.4 + 0.5 * 0.6 = 0.7.
    const float coverage = ByCoverage(row, CoverageSystem::GetCoverageForType(CoverageTypeEnum::Restos));
    // The price weighs only on what the restaurants themselves achieve; info booths and diversity
    // are added in full.
    const float value = InfoBooths(parameters) + restoPriceBonus * (ratio * coverage) + diversity;
    results.foodSatisfaction = ApplyExperts(value * 100, StatEnum::Food);
}

void PresimCalculator::CalculateFunSatisfaction(PresimulationResults& results, const ParkStatistics& statistics) const {
    const AdjustmentValues& ride = parameters.Of(AdjustmentIndex::Ride);
    const AdjustmentValues& shop = parameters.Of(AdjustmentIndex::Shop);
    const Shares share(statistics);
    // Rides and shops are judged as one. Their capacity and need are adjusted by the shop row, the
    // scaling and the coverage by the ride row.
    const float ratio = Clamp01((share(statistics.currentRideCapacity + statistics.currentShopCapacity,
                                       (statistics.maxRideCapacity + statistics.maxShopCapacity) * shop.capacityAdjustment) +
                                 share(statistics.currentRideFun + statistics.currentShopFun,
                                       (statistics.maxRideFun + statistics.maxShopFun) * shop.needAdjustment)) /
                                ride.scalingAdjustment);
    // The paths are one part and RideCoverage adds up four more, hence the division by 5.
    const float coverage = (CoverageSystem::GetPathCoverageForType(CoverageTypeEnum::Fun) + RideCoverage(parameters)) / 5;
    const float entertainers = std::max(0.f, CoverageSystem::GetCoverageForType(CoverageTypeEnum::Entertainer)) *
                               parameters.Bonus(AdjustmentBonusTypesIndex::Entertainer);
    const float decoration = statistics.GetAverageDecorationValue() * parameters.Bonus(AdjustmentBonusTypesIndex::DecoSatisfaction);
    const float value = entertainers + InfoBooths(parameters) + decoration + rideAndShopPriceBonus * (ratio * ByCoverage(ride, coverage));
    results.funSatisfaction = ApplyExperts(value * 100, StatEnum::Fun);
}

void PresimCalculator::CalculateHygieneSatisfaction(PresimulationResults& results, const ParkStatistics& statistics) const {
    const AdjustmentValues& row = parameters.Of(AdjustmentIndex::Toilet);
    const float ratio =
        Clamp01(Shares(statistics)(statistics.currentToiletCapacity, statistics.maxToiletCapacity * row.capacityAdjustment) /
                row.scalingAdjustment);
    const float janitors = CoverageSystem::GetCoverageForType(CoverageTypeEnum::Janitor);
    // Runs from -1 to 1 as the coverage goes from 0 to 1: 0.75 gives 0.5, while 0.25 gives -0.5
    // and takes away from the hygiene. A coverage below zero stands for "no janitors yet" and
    // earns the full bonus.
    const float cleanness =
        janitors < 0 ? 1 : (janitors - 0.5f) * 2;  // half of the paths is neutral. Nobody misses janitors before they exist
    const float value = InfoBooths(parameters) + cleanness * parameters.Bonus(AdjustmentBonusTypesIndex::Janitor) +
                        ratio * ByCoverage(row, CoverageSystem::GetCoverageForType(CoverageTypeEnum::Bathroom)) -
                        statistics.GetAverageNauseaAndHygiene();
    // Limited before the experts as well, since dirt and nausea can push the value below zero and
    // the experts should start from 0 at least.
    results.hygieneSatisfaction = ApplyExperts(Clamp100(value * 100), StatEnum::Hygiene);
}

void PresimCalculator::CalculateParkSatisfaction(PresimulationResults& results) {
    // A plain mean, so the three satisfactions must have been calculated before.
    results.parkSatisfaction = (results.foodSatisfaction + results.funSatisfaction + results.hygieneSatisfaction) / 3;
}

void PresimCalculator::ComputePeepValues(PresimulationResults& results, const ParkStatistics& statistics,
                                         const EntrancePriceBonusData& entrancePrice) {
    const float capacity = statistics.GetCurrentParkCapacity();
    results.parkCapacity = engine::ToInteger(capacity);
    // Needs the park's satisfaction. A capacity of 200 at 75 percent, with a boost of 1.5 and a
    // price bonus of 0.8, gives 1.5 * 150 * 0.8 = 180 guests. A negative product counts as no
    // guests.
    results.peepGeneration =
        std::max(0, engine::ToInteger(GetPeepBoost() * (capacity * (results.parkSatisfaction / 100)) * entrancePrice.entrancePriceBonus));
}

float PresimCalculator::GetPeepBoost() {
    const auto campaigns = MarketingCampaignsManager::Instance();
    const auto seasons = SeasonalManager::Instance();
    // Campaigns and season are added before they multiply anything: 0.5 and 0.2 give 1.7. A
    // manager that isn't there adds nothing.
    return 1 + (campaigns ? campaigns->GetCurrentPeepsBoost(true) : 0) + (seasons ? seasons->GetCurrentSeasonalPeepsBoost() : 0);
}

}  // namespace Kelvane::Orvo
