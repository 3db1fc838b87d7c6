/*
 * Counts the guests inside a park entity and holds what the last presimulation found out about it.
 * SetSimulation brings in new numbers, GetRideLoad and GetCashFlowWithModifiers turn them into a
 * load and an hourly revenue when asked, and FindStat offers load and satisfaction as stats.
 * Satisfaction has its own calculation, which weighs price, need, quality and decoration, and
 * stays until the next one. The guest count is not written to the record.
 */
#include "game/Park/Bricks/BasicBrick.h"

#include <algorithm>
#include <cmath>
#include <optional>

#include "engine/core/Numbers.h"
#include "game/Cardulum/Cards/AttractionData.h"
#include "game/Cardulum/Cards/BaseCoasterData.h"
#include "game/Cardulum/Cards/CoasterPartData.h"
#include "game/Cardulum/Cards/StatEnums.h"
#include "game/Core/DebugTools.h"
#include "game/Park/Bricks/BrickKinds.h"
#include "game/Park/Bricks/CollectableBrick.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Entities/ParkEntityComponent.h"
#include "game/Park/Entities/ParkEntitySaveData.h"
#include "game/Park/Park.h"
#include "game/Park/ParkStatistics.h"
#include "game/Simulation/MarketingCampaignsManager.h"
#include "game/Simulation/PresimCalculator.h"
#include "game/Simulation/PresimParameters.h"
#include "game/Simulation/RevenueCalculator.h"
#include "game/Simulation/SimulationParameters.h"

namespace Kelvane::Orvo {

static const bool kind = BrickKinds::Add<BasicBrick>();

// ---- Guests inside

bool BasicBrick::IsFull() const { return peepsInEntity >= Entity().GetStatValue(StatEnum::MaxCapacity); }

// A guest who comes while the entity is full is not counted and does not advance the sound counter
// either.
void BasicBrick::AddPeepToEntity() {
    if (IsFull()) return;
    ++peepsInEntity;
    CountPeepsForSound();
}
// Stops at 0, so a guest who leaves without having been counted cannot make the number negative.
void BasicBrick::RemovePeepFromEntity() { peepsInEntity = std::max(0, peepsInEntity - 1); }

void BasicBrick::CountPeepsForSound() {
    constexpr int32_t MAX_PEEPS_FOR_SOUND = 10;
    // Stepped before the test, so the first guest gives 1 and the tenth wraps from 9 to 0, which
    // plays the sound.
    peepCounterForSound = (peepCounterForSound + 1) % MAX_PEEPS_FOR_SOUND;
    if (peepCounterForSound == 0 && Entity().GetComponent()) Entity().GetComponent()->PlaySoundOnPeeps();
}

// ---- Its numbers

// What it earns by is saved, so that a night away brings it.
void BasicBrick::SetSimulation(const BuildingSimulation& numbers) {
    const bool earnsAsBefore = numbers.cashFlowPresimulation == simulation.cashFlowPresimulation;
    simulation = numbers;
    presimulationValueDirty = false;
    // Other numbers may change without settling the cash register or asking for a save.
    if (earnsAsBefore) return;
    if (auto* const cashRegister = Entity().GetBrick<CollectableBrick>()) cashRegister->Settle();
    if (Park* const park = Park::Instance()) park->RequestSave();
}

std::optional<int32_t> BasicBrick::FindStat(StatEnum stat, int32_t) const {
    // A satisfaction of 0 counts as not known, so the brick gives no answer. Others lose their
    // fraction: 79.9 becomes 79.
    if (stat == StatEnum::Satisfaction && averageSatisfaction != 0) return static_cast<int32_t>(averageSatisfaction);
    if (stat == StatEnum::PeepLoad && Entity().card->HasStatValue(stat)) return engine::CeilToInteger(100 * std::min(1.0f, GetRideLoad()));
    return {};
}

float BasicBrick::GetRideLoad() const {
    const auto capacity = static_cast<float>(Entity().GetStatValue(StatEnum::MaxCapacity));
    if (capacity <= 0) return 0;
    const auto campaigns = MarketingCampaignsManager::Instance();
    // With 30 guests at a time, a boost of 0.2 and a capacity of 50 this is 30 * 1.2 / 50 = 0.72.
    // It may exceed 1; FindStat caps it.
    return simulation.loadPresimulation * (1 + (campaigns ? campaigns->GetCurrentPeepsBoost(true) : 0)) / capacity;
}

float BasicBrick::GetCashFlowWithModifiers() const {
    if (simulation.peepsPerHourPresimulation <= 0) return 0;
    // Passes on the income per guest: 600 an hour from 120 guests is 5. The check above keeps the
    // division from meeting 0.
    return static_cast<float>(
        RevenueCalculator::GetHourlyRevenue(*this, simulation.cashFlowPresimulation / simulation.peepsPerHourPresimulation));
}

// ---- How guests like it

namespace {

// What a kind of building is for, and what the park has of that beside the most that it could have.
struct Kind {
    StatEnum need{};
    AdjustmentIndex adjustment{};
    float current = 0, maximum = 0;
};
std::optional<Kind> GetKind(const ParkEntity& entity, const ParkStatistics& park) {
    const float fun = park.currentRideFun + park.currentShopFun, maxFun = park.maxRideFun + park.maxShopFun;
    const BaseCardData* const card = entity.card.get();
    // Asked first, so a bathroom counts as one whatever the class of its card.
    if (entity.IsBathroom()) return Kind{StatEnum::Hygiene, AdjustmentIndex::Toilet};
    if (dynamic_cast<const RestoData*>(card)) return Kind{StatEnum::Food, AdjustmentIndex::Resto, park.currentFood, park.maxFood};
    if (dynamic_cast<const RideData*>(card) || dynamic_cast<const BaseCoasterData*>(card))
        return Kind{StatEnum::Excitement, AdjustmentIndex::Ride, fun, maxFun};
    if (dynamic_cast<const ShopData*>(card)) return Kind{StatEnum::Fun, AdjustmentIndex::Shop, fun, maxFun};
    return {};
}

// The best that the building could ever offer. A coaster's own card has no excitement: its base set's best one counts.
bool TryGetBest(const ParkEntity& entity, StatEnum need, int32_t& best) {
    constexpr int32_t HIGHEST_LEVEL = 100;
    if (dynamic_cast<const ShopData*>(entity.card.get())) return entity.TryGetStatValue(need, HIGHEST_LEVEL, best);
    // A value of 0 is no answer here: only a coaster with a base set gets a second chance, and
    // others fail.
    if (entity.card->TryGetStatValue(need, HIGHEST_LEVEL, best) && best > 0) return true;
    const auto* const coaster = dynamic_cast<const BaseCoasterData*>(entity.card.get());
    return coaster && coaster->baseSet && coaster->baseSet->TryGetStatValue(need, HIGHEST_LEVEL, best);
}

}  // namespace

void BasicBrick::CalculateBuildingSatisfaction(const PresimParameters& parameters, const ParkStatistics& statistics) {
    const auto* const cashRegister = Entity().GetBrick<CollectableBrick>();
    // Without a cash register, or when not valid for the peep load, the old value is dropped,
    // whereas the later early returns leave it as it was.
    if (!cashRegister || !PresimCalculator::IsValidForPeepLoad(Entity())) {
        averageSatisfaction = 0;
        return;
    }
    const auto price = SimulationParameters::GetRidePriceBonus(static_cast<float>(cashRegister->GetPriceDifference()));
    if (!price)
        return DebugTools::LogError("Error on CalculatingBuildingSatisfaction for: " + Entity().GetParkEntityName() +
                                    " Could not find valid pricebonus");
    const std::optional<Kind> kind = GetKind(Entity(), statistics);
    int32_t offered = 0, best = 0;
    if (!kind || !Entity().TryGetStatValue(kind->need, offered) || !TryGetBest(Entity(), kind->need, best)) return;

    const AdjustmentValues& row = parameters.Of(kind->adjustment);
    const float allCurrent = statistics.currentFood + statistics.currentRideFun + statistics.currentShopFun;
    const float allMaximum = statistics.maxFood + statistics.maxRideFun + statistics.maxShopFun;
    // Compares how far the park meets this need with how far it meets all of them: food at 20 of
    // 50 and everything at 80 of 100 give 0.4 / 0.8 = 0.5.
    const float need = allMaximum * kind->current / (allCurrent * kind->maximum);
    const float share = need / (need < 1 ? row.needAdjustment : row.buildingNeedAdjustment);
    const float quality = static_cast<float>(offered) / (row.maxNeedAdjustment * static_cast<float>(best));
    const float decoration = parameters.Bonus(AdjustmentBonusTypesIndex::DecoSatisfaction) *
                             static_cast<float>(Entity().GetStatValue(StatEnum::DecorationInfluence));
    // NaN, such as from 0 / 0, is caught before std::min, which would return 1 for it and so grant
    // a full share. For example, decoration 5, price bonus 1, share 0.5, adjustment 1 and quality
    // 0.75 give 5 + 37.5 = 42.5.
    const float value = std::isnan(share) || std::isnan(quality) ? 0
                                                                 : decoration + 100 * price->priceRatioBonus * std::min(1.f, share) *
                                                                                    row.satisfactionAdjustment * std::min(1.f, quality);
    // std::clamp would let NaN through, hence the second test.
    averageSatisfaction = std::isnan(value) ? 0 : std::clamp(value, 0.f, 100.f);
}

// ---- Its record

void BasicBrick::LoadDatafromSaveData(const ParkEntitySaveData& record) {
    // The record has no cash flow without campaigns, so the whole cash flow takes its place until
    // the next SetSimulation. Assigning directly also keeps loading from requesting a save.
    simulation = {.peepsPerHourPresimulation = record.peepsPerHourPresimulation,
                  .cashFlowPresimulation = record.cashFlowPresimulation,
                  .cashFlowWithoutCampaigns = record.cashFlowPresimulation,
                  .loadPresimulation = record.loadPresimulation,
                  .numRequestsPresimulation = record.numRequestsPresimulation};
    averageSatisfaction = record.avgSatisfaction;
}
void BasicBrick::WriteTo(ParkEntitySaveData& record) const {
    record.peepsPerHourPresimulation = simulation.peepsPerHourPresimulation;
    record.cashFlowPresimulation = simulation.cashFlowPresimulation;
    record.loadPresimulation = simulation.loadPresimulation;
    record.numRequestsPresimulation = simulation.numRequestsPresimulation;
    record.avgSatisfaction = averageSatisfaction;
}

}  // namespace Kelvane::Orvo
