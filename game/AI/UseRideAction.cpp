/*
 * Keeps a guest hidden in a building for the length of a visit, then works out what a visit does
 * to its needs and which thought it has. The constructor and FinishUsing are a pair: one adds the
 * guest to the building's brick, the other takes it off again. Run waits in between, lets the
 * guest choose what comes next and closes with End, which hands the outcome of ApplyEffects to the
 * guest. ApplyEffects changes the needs by the kind of building and asks LookAround for a thought
 * when the building itself gave none.
 */
#include <algorithm>
#include <optional>
#include <utility>

#include "engine/scene/SceneObject.h"
#include "game/AI/GuestActor.h"
#include "game/AI/PeepActions.h"
#include "game/AI/PeepComponent.h"
#include "game/AI/PeepsThoughtsDisplayManager.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/StatEnums.h"
#include "game/Cardulum/Experts/ExpertsManager.h"
#include "game/Core/DebugTools.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Park/Bricks/BasicBrick.h"
#include "game/Park/Bricks/CollectableBrick.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Entities/ParkEntityComponent.h"
#include "game/Park/World/WorldBlock.h"
#include "game/Scenario/ScenarioManager.h"
#include "game/Simulation/SimulationData.h"
#include "game/Simulation/SimulationManager.h"
#include "game/Simulation/SimulationParameters.h"

namespace Kelvane::Orvo {

// The guest must have a destination already, as the constructor uses it at once. The action keeps
// its own reference, so the building left is the one entered, even if the guest's destination
// changes meanwhile.
UseRideAction::UseRideAction(GuestActor& guest) : guest(guest), entity(guest.destinationEntity) {
    guest.usingRide = true;
    if (auto* const brick = entity->GetBrick<BasicBrick>()) brick->AddPeepToEntity();
}

engine::Task<> UseRideAction::Run() {
    guest.Body().Animate({AnimType::Hide});
    co_await engine::Seconds(guest.TimeInRide());
    guest.usingRide = false;  // who has had enough says so on the way out
    guest.ChooseNextAction();
    FinishUsing();
    End();
}

// The exchange empties entity first, so a second call does nothing and the guest is taken off
// once. A building disposed of during the visit is left alone.
void UseRideAction::FinishUsing() {
    if (ParkEntity* const left = std::exchange(entity, nullptr).Get(); left && !left->IsDisposed())
        if (auto* const brick = left->GetBrick<BasicBrick>()) brick->RemovePeepFromEntity();
}

void UseRideAction::End() {
    // This is the destination as it stands after ChooseNextAction; entity is already empty here.
    ParkEntity* const next = guest.destinationEntity.Get();
    const ParkEntityComponent* const component = next && !next->IsDisposed() ? next->GetComponent() : nullptr;
    // ApplyEffects runs only beyond this distance, so a closer guest keeps its needs as they are,
    // besides showing no bubble.
    if (!component || glm::distance(guest.Position(), component->Host().Position()) <= MIN_RIDE_DISTANCE_SHOW_BUBBLE) return;
    guest.ExpressIdea(ApplyEffects(*next));
}

// ---- What a use does to the needs

namespace {

using PriceBonus = std::optional<RidePriceRatioBonusInfo>;

// Visits are remembered by the card's name, so a second building with the same card earns nothing.
// A name is added only when a bonus is paid, and LookAround uses the list's length to time the
// mid-life mood.
float GetFirstTimeBonus(GuestActor& guest, const ParkEntity& entity) {
    const int32_t bonus = SimulationParameters::GetFirstTimeBonusValue();
    if (!entity.card || bonus == 0) return 0;
    const std::string& id = entity.card->identificationName;
    if (std::ranges::find(guest.visitedEntitiesId, id) != guest.visitedEntitiesId.end()) return 0;
    guest.visitedEntitiesId.push_back(id);
    return static_cast<float>(bonus);
}

// Empty in two cases: the building has no cash register, or no bonus was found for the price
// difference. ApplyEffects tells them apart by looking for the brick again.
PriceBonus GetPrice(const ParkEntity& entity) {
    const CollectableBrick* const cashRegister = entity.GetBrick<CollectableBrick>();
    return cashRegister ? SimulationParameters::GetRidePriceBonus(static_cast<float>(cashRegister->GetPriceDifference())) : std::nullopt;
}

ThoughtType Ride(GuestActor& guest, const ParkEntity& entity, float priceRatio, float firstTimeBonus) {
    ThoughtType thought = ThoughtType::None;
    float fun = 0;
    int32_t excitement = 0, intensity = 0;
    if (entity.TryGetStatValue(StatEnum::Excitement, excitement) && entity.TryGetStatValue(StatEnum::Intensity, intensity)) {
        const int32_t preference =
            SimulationParameters::GetIPrefBonusValue(static_cast<float>(intensity), guest.Profile().peepCategory.ridePreference);
        const float decoration = static_cast<float>(entity.GetStatValue(StatEnum::DecorationInfluence));
        // For example, a decoration factor of 0.5, decoration 10, price ratio 1.2, excitement 40,
        // preference 5 and a first-time bonus of 3 give 5 + 54 + 3 = 62. Without both excitement
        // and intensity fun stays 0, even on a first visit.
        fun = SimulationParameters::GetDecoBonusValue() * decoration + priceRatio * static_cast<float>(excitement + preference) +
              firstTimeBonus;
        if (preference >= 1) thought = ThoughtType::FavoriteRideFeedback;
    }
    const WorldBlock* const here = guest.GetAwareness().GetCurrentBlock();
    // Litter is looked at last and replaces the favorite-ride thought.
    if (here && here->HasGarbageNearby()) thought = PeepsThoughtsDisplayManager::Instance()->GetJanitorDirtyTriggerThought();
    const float nausea = static_cast<float>(entity.GetStatValue(StatEnum::Nausea));
    const auto decay = SimulationParameters::GetPeepActivityOvertimeDecayData();
    // Nausea is negated: a factor of 0.5 and a nausea of 20 take 10 off hygiene, before the amount
    // per activity is added.
    guest.needs.AddValuesToNeeds(
        {.fun = fun,
         .hygiene = SimulationParameters::GetHygieneBonusValue(nausea) * -nausea + static_cast<float>(decay->hygienePerActivityDecay),
         .satiety = static_cast<float>(decay->foodPerActivityDecay)});
    return thought;
}

// Needs an entity with a card, which ApplyEffects ensures by choosing this from the card's type.
ThoughtType Eat(GuestActor& guest, const ParkEntity& entity) {
    ThoughtType thought = ThoughtType::None;
    int32_t food = 0;
    if (entity.TryGetStatValue(StatEnum::Food, food)) {
        const FoodTypeEnum served = entity.card->GetFoodType();
        if (served == guest.Profile().foodPreference || served == FoodTypeEnum::All) {
            const int32_t bonus = SimulationParameters::GetFoodPreferenceBonusValue();
            // The bonus feeds the guest too: food 30 with a bonus of 10 adds 40 to satiety. With a
            // bonus of 0 a match brings no thought.
            food += bonus;
            if (bonus >= 1) thought = ThoughtType::FavoriteFoodFeedback;
        }
    }
    const auto decay = SimulationParameters::GetPeepActivityOvertimeDecayData();
    guest.needs.AddValuesToNeeds({.fun = static_cast<float>(decay->funPerActivityDecay),
                                  .hygiene = static_cast<float>(decay->hygienePerActivityDecay - entity.GetStatValue(StatEnum::Hygiene)),
                                  .satiety = static_cast<float>(food)});
    return thought;
}

// What the guest notices when the building itself gave it nothing to think of.
PeepThoughtEventArgs LookAround(GuestActor& guest, ParkEntity& entity, const PriceBonus& price) {
    PeepsThoughtsDisplayManager& thoughts = *PeepsThoughtsDisplayManager::Instance();
    // The order of these checks is their rank: the first that has something to say ends the
    // search.
    if (price && price->status == SimulationParameters::GetBestEntrancePriceBonusEnumValue()) return {ThoughtType::FoundGoodDeal, &entity};
    if (thoughts.ShouldNoticeDecoration(entity)) return {ThoughtType::DecorationFeedback, &entity};
    if (ParkEntity* const entertainer = thoughts.ShouldNoticeEntertainer(guest)) return {ThoughtType::EntertainerFeedback, entertainer};
    if (!guest.midLifeMoodThoughtHandled &&
        thoughts.ShouldPeepDisplayMidLifeMoodThought(static_cast<int32_t>(guest.visitedEntitiesId.size()))) {
        // Set even if no mood comes of it, so that this is not tried again; without a mood the
        // search goes on below.
        guest.midLifeMoodThoughtHandled = true;
        if (const ThoughtType mood = thoughts.GetMoodThought(guest.GetSatisfactionState()); mood != ThoughtType::None) return {mood};
    }
    if (const ThoughtType critical = thoughts.GetCriticalConditionThought(guest); critical != ThoughtType::None) return {critical};
    if (const ThoughtType info = thoughts.GetInfoBoothCoverageThought(); info != ThoughtType::None) return {info};
    if (!ScenarioManager::AreRidesUnbreakable())
        if (const ThoughtType mechanics = thoughts.GetMechanicBoothCoverage(); mechanics != ThoughtType::None) return {mechanics};
    if (const ThoughtType janitors = thoughts.GetJanitorBoothCoverage(); janitors != ThoughtType::None) return {janitors};
    if (const ThoughtType entertainers = thoughts.GetEntertainerBoothCoverage(); entertainers != ThoughtType::None) return {entertainers};
    if (const ThoughtType capacity = thoughts.GetBuildingCapacityThought(entity); capacity != ThoughtType::None) return {capacity};
    if (const ThoughtType quality = thoughts.GetBuildingQualityThought(entity); quality != ThoughtType::None) return {quality};
    const SimulationManager* const simulation = SimulationManager::Instance();
    return {simulation ? thoughts.GetFoodDiversityThought(simulation->GetPresimulationResults().lackOfDiversityFoodType)
                       : ThoughtType::None};
}

}  // namespace

PeepThoughtEventArgs UseRideAction::ApplyEffects(ParkEntity& visited) {
    PeepsThoughtsDisplayManager& thoughts = *PeepsThoughtsDisplayManager::Instance();
    // Worked out before the early returns below, so a first visit is used up even when an expert
    // or a mini-game takes the guest's mind and the needs stay unchanged.
    const float firstTimeBonus = GetFirstTimeBonus(guest, visited);
    const PriceBonus price = GetPrice(visited);
    if (!price && visited.GetBrick<CollectableBrick>())
        DebugTools::LogError("Error: could not find ride price bonus information, check the database!");
    const float priceRatio = price ? price->priceRatioBonus : 1;

    // Who has a mini-game or an expert in mind forgets all else.
    if (const ExpertsManager* const experts = ExpertsManager::Instance())
        if (const auto active = experts->GetActiveExperts(); !active.empty())
            if (PeepThoughtEventArgs thought = thoughts.GetParkExpertThought(active)) return thought;
    if (SystemManager::IsPlayingMainPark())
        if (const ThoughtType thought = thoughts.GetSeasonalMiniGameThought(); thought != ThoughtType::None) return {thought};

    const auto decay = SimulationParameters::GetPeepActivityOvertimeDecayData();
    // Shops and utilities start from these values and replace one of them. Ride and Eat put
    // together their own, and for other kinds of card nothing is added.
    Needs::Values change{.fun = static_cast<float>(decay->funPerActivityDecay),
                         .hygiene = static_cast<float>(decay->hygienePerActivityDecay),
                         .satiety = static_cast<float>(decay->foodPerActivityDecay)};
    ThoughtType thought = ThoughtType::None;
    switch (visited.card ? visited.card->cardType : CardTypeEnum::None) {
        case CardTypeEnum::BYO:
        case CardTypeEnum::FlatRide:
            thought = Ride(guest, visited, priceRatio, firstTimeBonus);
            break;
        case CardTypeEnum::Resto:
            thought = Eat(guest, visited);
            break;
        case CardTypeEnum::Shop:
            // A price ratio of 0.8, a fun stat of 50 and a first-time bonus of 3 give 43.
            change.fun = priceRatio * static_cast<float>(visited.GetStatValue(StatEnum::Fun)) + firstTimeBonus;
            guest.needs.AddValuesToNeeds(change);
            break;
        case CardTypeEnum::Utilities:
            change.hygiene = visited.IsBathroom() ? 100 : 0;
            guest.needs.AddValuesToNeeds(change);
            break;
        default:
            break;
    }
    if (thought != ThoughtType::None) return {thought, &visited};
    return LookAround(guest, visited, price);
}

}  // namespace Kelvane::Orvo
