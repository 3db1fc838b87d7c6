/*
 * The coroutines behind what guests and staff do. Each starts one walk or animation, waits for it,
 * and only then applies what follows from it: guests pay for the way with their needs and may give
 * up on the park, a janitor reports the cleaned spot. Nothing after the wait happens if the action
 * is dropped before.
 */
#include "game/AI/PeepActions.h"

#include "game/AI/GuestActor.h"
#include "game/AI/PeepComponent.h"
#include "game/AI/StaffActor.h"
#include "game/Park/Park.h"
#include "game/Park/World/WorldBlock.h"
#include "game/Simulation/JanitorSystem.h"

namespace Kelvane::Orvo {

static int32_t CountEntities() {
    const Park* const park = Park::Instance();
    return park ? park->GetTotalParkEntitiesAmount() : 0;
}

engine::Task<> RandomWalkAction::Run() {
    auto way = sendToNeighbour ? guest.Controller().SendToNeighbourBlock() : guest.Controller().SelectRandomDestination();
    const WalkingFinishedEventArgs walk = co_await way;
    guest.ApplyTravelDecay(walk);
    if (CountEntities() < 1) guest.forceLeavePark = true;
}

engine::Task<> WalkToDestinationAction::Run() {
    auto way = guest.Controller().GoToDestination(destination, guest.destinationEntity, isWalkingToEntrance);
    const WalkingFinishedEventArgs walk = co_await way;
    guest.ApplyTravelDecay(walk);
    // With a single entity left, a failed walk leaves nothing else to try. With two or more the
    // guest stays and may choose another.
    if (!walk.result && CountEntities() <= 1) guest.forceLeavePark = true;
}

engine::Task<> StaffRandomWalkAction::Run() {
    auto way = staff.Controller().SelectRandomStaffDestination(&staff);
    co_await way;
}

engine::Task<> JanitorFindTrashAction::Run() {
    const WorldBlock* const here = staff.GetAwareness().GetCurrentBlock();
    const WorldBlock* nearest = nullptr;
    // The closest dirty block of the work area wins, and of equally close ones the first. Without
    // a current block or any dirt the janitor just wanders.
    if (here)
        for (const WorldBlock* const block : staff.GetWorkArea())
            if (!block->IsClean() && (!nearest || block->GetSqrDistance(*here) < nearest->GetSqrDistance(*here))) nearest = block;
    auto way = nearest ? staff.Controller().GoToDestination(nearest) : staff.Controller().SelectRandomStaffDestination(&staff);
    co_await way;
}

engine::Task<> JanitorCleanAction::Run() {
    staff.Body().Animate({AnimType::Clean});
    co_await engine::Until([this] { return !staff.Body().IsAnimating(); });
    // Reported where the janitor stands after the animation, and not at all without a system.
    if (JanitorSystem* const janitors = JanitorSystem::Instance()) janitors->DispatchTrashCleaned(staff.Position());
}

engine::Task<> EntertainerWaveAction::Run() {
    staff.Body().Animate({AnimType::Wave});
    co_await engine::Until([this] { return !staff.Body().IsAnimating(); });
}

}  // namespace Kelvane::Orvo
