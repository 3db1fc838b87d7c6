#pragma once
#include <cstdint>
#include <memory>

#include "engine/core/Object.h"
#include "game/AI/BehaviorTree.h"

namespace Kelvane::Orvo {

class Action;
class GuestActor;
class ParkEntity;
class StaffActor;

// What a peep's tree works with.
struct PeepBehaviorContext final : BehaviorTreeContext {
    // What the last run has come to, or what this one is looking for.
    enum class BehaviorState : int32_t {
        None,
        FindEntityForLowestNeed,
        FindEntityForMiddleNeed,
        FindEntityForHighestNeed,
        ReadyToUseEntity,  // it has set off to the entity
        JustUsedEntity,
        StaffWander,
        StaffWave,
        StaffFindTrash,
        StaffClean,
        Exit
    };

    BehaviorState behaviorState = BehaviorState::None;
    GuestActor* guest = nullptr;            // whose tree it is: a guest's,
    StaffActor* staff = nullptr;            // or that of a member of staff
    engine::Ref<ParkEntity> visitedEntity;  // where the guest has just been, also in vain
    std::shared_ptr<Action> action;         // what this run has chosen; the last one counts
};

// Decides what a peep does next.
class PeepBehavior {
public:
    explicit PeepBehavior(GuestActor& guest);
    explicit PeepBehavior(StaffActor& staff);
    // None when there is nothing to do in this frame. What is answered has not begun, and may be dropped.
    std::shared_ptr<Action> Execute();

private:
    BehaviorTree peepBehaviorTree;
    PeepBehaviorContext behaviorTreeContext;
};

}  // namespace Kelvane::Orvo
