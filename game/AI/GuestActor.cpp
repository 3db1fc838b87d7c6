/*
 * Adds to the actor what only a guest has: time left in the park, needs, and a thought to express.
 * Update lets the time run down, walks wear the needs down by their length, and
 * RandomizeLifeParameters gives a guest the state of one who has been in the park for a while.
 */
#include "game/AI/GuestActor.h"

#include <algorithm>

#include "game/AI/Action.h"
#include "game/AI/PeepBehavior.h"
#include "game/Core/Maths/RandomNumberGenerator.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Simulation/JanitorSystem.h"
#include "game/Simulation/SimulationData.h"
#include "game/Simulation/SimulationManager.h"
#include "game/Simulation/SimulationParameters.h"

namespace Kelvane::Orvo {

GuestActor::GuestActor(PeepComponent& body, const PeepProfile& profile)
    : Actor(body),
      profile(profile),
      timeAliveLeft(SimulationParameters::GetPeepMaxStayingTimeInSeconds()),
      timeInRide(SimulationParameters::GetRandonVisualTimeInEntityInSeconds()) {
    behavior = std::make_shared<PeepBehavior>(*this);
}

void GuestActor::Update(float seconds) {
    // Counted before the base update, so an action chosen in this frame already sees the new time.
    // It stops at 0.
    timeAliveLeft = std::max(0.f, timeAliveLeft - seconds);
    Actor::Update(seconds);
}

void GuestActor::RandomizeLifeParameters() {
    const auto parameters = SimulationParameters::GetPeepRandomizationParameters();
    const float share = RandomNumberGenerator::Range(parameters->timeAliveLeftFactor, 1.f);
    timeAliveLeft *= share;
    // One draw serves all three needs, so they shift together: down, not at all or up. With a
    // share of 0.5, a fun factor of 10 and a park value of 60, fun becomes 55, 60 or 65.
    const float difference = share * static_cast<float>(RandomNumberGenerator::Range(-1, 2));
    const SimulationManager* const simulation = SimulationManager::Instance();
    // Without a simulation the needs stay as they were, though the time has already been cut.
    if (!simulation) return;
    const PresimulationResults& park = simulation->GetPresimulationResults();
    needs.SetNeedsToValues({.fun = difference * parameters->funChangingFactor + park.funSatisfaction,
                            .hygiene = difference * parameters->hygieneChangingFactor + park.hygieneSatisfaction,
                            .satiety = difference * parameters->satietyChangingFactor + park.foodSatisfaction});
}

PeepSatisfactionState GuestActor::GetSatisfactionState() const {
    return static_cast<PeepSatisfactionState>(SimulationParameters::GetPeepOverallSatisfactionIndex(GetSatisfaction() / 100));
}

void GuestActor::ExpressIdea(PeepThoughtEventArgs thought) {
    // A newer thought replaces one that still waits; during a ride none is taken.
    if (thought && !usingRide) nextThought = std::move(thought);
}

void GuestActor::ApplyTravelDecay(const WalkingFinishedEventArgs& walk) {
    const auto decay = SimulationParameters::GetPeepTravelOvertimeDecayData();
    // Whole tens only: a walk of 9 waypoints gives 0, one of 45 gives 4.
    const int32_t tiles = walk.distance / 10;
    // The limit is on the count, not on the loss: 4 with a limit of 3 and -0.5 each comes to -1.5.
    const auto loss = [tiles](float perTile, int32_t most) { return perTile * static_cast<float>(std::min(most, tiles)); };
    const JanitorSystem* const janitors = JanitorSystem::Instance();
    needs.AddValuesToNeeds({.fun = loss(decay->funPerTileDecay, decay->maxFunPerTileDecay),
                            .hygiene = loss(decay->hygienePerTileDecay, decay->maxHygienePerTileDecay) +
                                       (janitors ? janitors->GetHygienePenaltyFromJanitorCoverage() : 0),
                            .satiety = loss(decay->foodPerTileDecay, decay->maxFoodPerTileDecay)});
}

}  // namespace Kelvane::Orvo
