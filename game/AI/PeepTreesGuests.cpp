/*
 * Decides what a guest does next. NodeUseRide takes the state that the last run left and either
 * uses the entity that the guest has reached or gives way to the leaving test and then to the
 * search. The leaves work together through the context: behaviorState carries the need or the
 * step, visitedEntity the place not to choose again, and action the result. The guest's
 * destinationEntity links the choice made in one run to the use in a later one.
 */
#include <algorithm>
#include <optional>
#include <utility>

#include "game/AI/GuestActor.h"
#include "game/AI/PeepActions.h"
#include "game/AI/PeepThoughtData.h"
#include "game/AI/PeepTrees.h"
#include "game/AI/PeepsThoughtsDisplayManager.h"
#include "game/Core/Maths/RandomNumberGenerator.h"
#include "game/Park/Bricks/BasicBrick.h"
#include "game/Park/Bricks/BreakableBrick.h"
#include "game/Park/Bricks/CollectableBrick.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Park.h"
#include "game/Park/World/World.h"
#include "game/Park/World/WorldBlock.h"
#include "game/Simulation/SimulationData.h"
#include "game/Simulation/SimulationParameters.h"

namespace Kelvane::Orvo {

using BehaviorState = PeepBehaviorContext::BehaviorState;

namespace {

// Goes from the lowest need to the highest and then back to None, with which NodeFindEntity finds
// nothing. A state outside this round comes back unchanged.
BehaviorState NextNeed(BehaviorState state) {
    switch (state) {
        case BehaviorState::None:
            return BehaviorState::FindEntityForLowestNeed;
        case BehaviorState::FindEntityForLowestNeed:
            return BehaviorState::FindEntityForMiddleNeed;
        case BehaviorState::FindEntityForMiddleNeed:
            return BehaviorState::FindEntityForHighestNeed;
        case BehaviorState::FindEntityForHighestNeed:
            return BehaviorState::None;
        default:
            return state;
    }
}

// Why a guest that has come to the entity can't use it, if so.
struct Refusal {
    ThoughtType thought = ThoughtType::None;
    bool looksElsewhere = false;  // also when there is no other entity in the park
};
// The order of the tests decides which thought the guest gets: a broken ride that is also cut off
// from the guest's block counts as not connected.
std::optional<Refusal> GetRefusal(const GuestActor& guest, const ParkEntity& entity) {
    const WorldBlock* const block = guest.GetAwareness().GetCurrentBlock();
    const BasicBrick* const basic = entity.GetBrick<BasicBrick>();
    const BreakableBrick* const breakable = entity.GetBrick<BreakableBrick>();
    const CollectableBrick* const cashRegister = entity.GetBrick<CollectableBrick>();
    // Without a cash register, or with a default price of 0, there is nothing to judge, and the
    // price counts as right.
    const auto price = cashRegister && cashRegister->GetDefaultPrice() != 0
                           ? SimulationParameters::GetRidePriceBonus(static_cast<float>(cashRegister->GetPriceDifference()))
                           : std::nullopt;
    const bool isFull = basic && basic->IsFull();
    const bool isPriceRight =
        !price || price->priceRatioBonus >= guest.Profile().priceRatioTolerance || price->status < EntrancePriceBonusTypeEnum::Expensive;

    if (!block || !block->IsConnectedToParkEntity(entity)) return Refusal{ThoughtType::CannotRideNotConnected};
    // A full ride is worth a thought only from this load on. Below it the later tests still run,
    // and if none of them applies, the last return sends the guest elsewhere without a thought.
    // isFull implies that basic is set.
    if (isFull && basic->GetRideLoad() >= SimulationParameters::Row<PBTriggersRideFull>()->fullRidelCheckTresholdMax)
        return Refusal{ThoughtType::CannotRideFullRide};
    if (breakable && breakable->IsBroken()) return Refusal{ThoughtType::CannotRideBroken};
    // A refusal without a thought is not the same as nullopt, which means that the guest may go
    // in.
    if (!entity.IsOpen()) return Refusal{};
    if (!isFull && isPriceRight) return std::nullopt;
    if (price && price->status == EntrancePriceBonusTypeEnum::TooExpensive) return Refusal{ThoughtType::CannotRideTooExpensive};
    return Refusal{.looksElsewhere = true};
}

// Each visit does, also one in vain.
void Tire(GuestActor& guest) {
    const auto decay = SimulationParameters::GetPeepActivityOvertimeDecayData();
    guest.needs.AddValuesToNeeds({.fun = static_cast<float>(decay->funPerActivityDecay),
                                  .hygiene = static_cast<float>(decay->hygienePerActivityDecay),
                                  .satiety = static_cast<float>(decay->foodPerActivityDecay)});
}

}  // namespace

BehaviorTreeStatus NodeUseRide(PeepBehaviorContext& context) {
    GuestActor& guest = *context.guest;
    // Taken and reset in one step, so that a state is acted on in a single run. Each way out that
    // sets no new state leaves None.
    const BehaviorState state = std::exchange(context.behaviorState, BehaviorState::None);
    if (state == BehaviorState::JustUsedEntity) {
        // visitedEntity is not touched here and still names the entity of the run before, so the
        // search that follows does not send the guest straight back to it.
        Tire(guest);
        context.action = engine::Make<RandomWalkAction>(guest, true);
        return BehaviorTreeStatus::Undefined;  // unless there is something better to do
    }
    ParkEntity* const entity = state == BehaviorState::ReadyToUseEntity ? guest.destinationEntity.Get() : nullptr;
    // Written even when it is null, which lifts the exclusion: after a stroll the guest may choose
    // the same entity again.
    context.visitedEntity = entity;
    if (!entity || entity->IsDisposed()) return BehaviorTreeStatus::Failed;

    const std::optional<Refusal> refusal = GetRefusal(guest, *entity);
    if (!refusal) {
        context.action = engine::Make<UseRideAction>(guest);
        // Makes the next run tire the guest for this visit.
        context.behaviorState = BehaviorState::JustUsedEntity;
        return BehaviorTreeStatus::Succeeded;
    }
    Tire(guest);
    guest.ExpressIdea({refusal->thought, entity});
    // Failing passes control on to the leaving test and the search. If this is the only entity in
    // the park, a refusal that does not look elsewhere ends in a stroll at once, and leaving is
    // not tested in this run.
    if (refusal->looksElsewhere || Park::Instance()->GetTotalParkEntitiesAmount() != 1) return BehaviorTreeStatus::Failed;
    return NodeWalkRandomDestination(context);
}

BehaviorTreeStatus NodeLeavingParkTest(PeepBehaviorContext& context) {
    GuestActor& guest = *context.guest;
    const Needs& needs = guest.needs;
    const bool isStayOver =
        guest.TimeAliveLeft() <= 0 || static_cast<int32_t>(guest.visitedEntitiesId.size()) >= SimulationParameters::GetMaxPeepActivities();
    // The comparison is strict, and one low need is enough: if the critical value were 20, a guest
    // whose lowest need is 20 would leave and one with 21 would stay.
    if (!isStayOver && !guest.forceLeavePark &&
        std::min({needs.Fun(), needs.Satiety(), needs.Hygiene()}) >
            SimulationParameters::GetPeepNeedGaugeValue(PeepNeedState::Critical, false))
        return BehaviorTreeStatus::Failed;
    guest.destinationEntity = nullptr;
    guest.SetExit();
    context.action = engine::Make<WalkToDestinationAction>(guest, *World::Instance()->EntranceBlock(), true);
    context.behaviorState = BehaviorState::Exit;

    const PeepsThoughtsDisplayManager& thoughts = *PeepsThoughtsDisplayManager::Instance();
    // A guest whose time or visits are used up leaves with a thought that fits its mood; one that
    // is forced out before that leaves without any.
    if (isStayOver) {
        guest.ExpressIdea({thoughts.GetLeavingThought(guest.GetSatisfactionState())});
    } else if (!guest.forceLeavePark && thoughts.Parameters().ShouldFlagBubble(ThoughtType::DecidedToLeavePark)) {
        // The first match wins: with fun and satiety both at the minimum, only the thought about
        // fun is expressed. A need that is critical but still above the minimum gives none.
        for (const auto& [need, thought] : {std::pair{needs.Fun(), ThoughtType::DecidedToLeaveParkLowFun},
                                            {needs.Hygiene(), ThoughtType::DecidedToLeaveParkLowHygiene},
                                            {needs.Satiety(), ThoughtType::DecidedToLeaveParkLowFood}})
            if (need <= Need::MIN_NEED_VALUE && thoughts.CheckPresimSatisfactionThresholds(thought)) {
                guest.ExpressIdea({thought});
                break;
            }
    }
    return BehaviorTreeStatus::Succeeded;
}

BehaviorTreeStatus NodeSelectNeedToAttend(PeepBehaviorContext& context) {
    // In the guest's tree NodeUseRide has left None by the time this runs, so the search begins
    // with the lowest need.
    context.behaviorState = NextNeed(context.behaviorState);
    return BehaviorTreeStatus::Undefined;
}

BehaviorTreeStatus NodeFindEntity(PeepBehaviorContext& context) {
    GuestActor& guest = *context.guest;
    // Stays empty in a state that names no need, and the node then fails.
    std::vector<ParkEntity*> entities;
    if (context.behaviorState == BehaviorState::FindEntityForLowestNeed)
        entities = guest.GetAwareness().GetEntitiesForTypes(guest.needs.GetMinNeedEntityTypes());
    else if (context.behaviorState == BehaviorState::FindEntityForMiddleNeed)
        entities = guest.GetAwareness().GetEntitiesForTypes(guest.needs.GetMiddleNeedEntityTypes());
    else if (context.behaviorState == BehaviorState::FindEntityForHighestNeed)
        entities = guest.GetAwareness().GetEntitiesForTypes(guest.needs.GetMaxNeedEntityTypes());
    std::erase(entities, context.visitedEntity.Get());  // or it would never come away from it
    if (entities.empty()) {
        context.behaviorState = NextNeed(context.behaviorState);
        return BehaviorTreeStatus::Failed;
    }
    // The list has at least one entry here, so the index fits as long as Range leaves out its
    // upper end.
    guest.destinationEntity = entities[static_cast<size_t>(RandomNumberGenerator::Range(0, static_cast<int32_t>(entities.size())))];
    return BehaviorTreeStatus::Succeeded;
}

BehaviorTreeStatus NodeWalkToDestination(PeepBehaviorContext& context) {
    GuestActor& guest = *context.guest;
    // The destination must be set, which the sequence ensures by running NodeFindEntity first.
    const GridNode* const tile = Awareness::GetEntranceOrNearestNodeToEntity(*guest.destinationEntity);
    if (!tile) {
        context.behaviorState = NextNeed(context.behaviorState);
        return BehaviorTreeStatus::Failed;
    }
    // A guest that already stands on the tile gets no action; the ready state alone makes the next
    // run use the entity.
    const bool isThere = tile == guest.GetAwareness().GetCurrentBlock();
    context.action = isThere ? nullptr : engine::Make<WalkToDestinationAction>(guest, *tile);  // and not the stroll that was chosen before
    context.behaviorState = BehaviorState::ReadyToUseEntity;
    return BehaviorTreeStatus::Succeeded;
}

BehaviorTreeStatus NodeWalkRandomDestination(PeepBehaviorContext& context) {
    context.action = engine::Make<RandomWalkAction>(*context.guest);
    // The next run starts over with the lowest need and has no entity to use.
    context.behaviorState = BehaviorState::None;
    return BehaviorTreeStatus::Succeeded;
}

}  // namespace Kelvane::Orvo
