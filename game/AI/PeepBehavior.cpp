/*
 * Picks the decision tree that fits the peep and runs it once for each call of Execute. The
 * context outlives the run, so the state and the visited entity carry over to the next decision.
 */
#include "game/AI/PeepBehavior.h"

#include <utility>

#include "game/AI/Action.h"
#include "game/AI/PeepTrees.h"
#include "game/AI/StaffActor.h"

namespace Kelvane::Orvo {

PeepBehavior::PeepBehavior(GuestActor& guest) : peepBehaviorTree(PeepTrees::PeepBehaviorRoot()) { behaviorTreeContext.guest = &guest; }

PeepBehavior::PeepBehavior(StaffActor& staff) {
    behaviorTreeContext.staff = &staff;
    if (staff.GetStaffType() == StaffType::Janitor) peepBehaviorTree = PeepTrees::JanitorBehaviour();
    if (staff.GetStaffType() == StaffType::Entertainer) peepBehaviorTree = PeepTrees::EntertainerWander();
}

std::shared_ptr<Action> PeepBehavior::Execute() {
    peepBehaviorTree.Execute(behaviorTreeContext);
    // Empties the context, so a run that chooses nothing does not answer the previous action
    // again.
    return std::exchange(behaviorTreeContext.action, nullptr);
}

}  // namespace Kelvane::Orvo
