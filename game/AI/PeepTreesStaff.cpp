/*
 * Lets janitors and entertainers alternate between two actions. Each leaf calls TakeTurn with its
 * own action and state, and behaviorState remembers whose turn was last.
 */
#include "game/AI/PeepActions.h"
#include "game/AI/PeepTrees.h"
#include "game/AI/StaffActor.h"

namespace Kelvane::Orvo {

using BehaviorState = PeepBehaviorContext::BehaviorState;

template <class Doing>
static BehaviorTreeStatus TakeTurn(PeepBehaviorContext& context, BehaviorState turn) {
    // Failing lets the selector try the other leaf. A janitor in state None looks for trash; in
    // the next run that leaf fails and cleaning succeeds; in the third, looking for trash succeeds
    // again.
    if (context.behaviorState == turn) return BehaviorTreeStatus::Failed;
    context.action = engine::Make<Doing>(*context.staff);
    context.behaviorState = turn;
    return BehaviorTreeStatus::Succeeded;
}

BehaviorTreeStatus NodeJanitorFindTrash(PeepBehaviorContext& context) {
    return TakeTurn<JanitorFindTrashAction>(context, BehaviorState::StaffFindTrash);
}
BehaviorTreeStatus NodeJanitorClean(PeepBehaviorContext& context) {
    return TakeTurn<JanitorCleanAction>(context, BehaviorState::StaffClean);
}
BehaviorTreeStatus NodeFindStaffDestination(PeepBehaviorContext& context) {
    return TakeTurn<StaffRandomWalkAction>(context, BehaviorState::StaffWander);
}
BehaviorTreeStatus NodeEntertainerWave(PeepBehaviorContext& context) {
    return TakeTurn<EntertainerWaveAction>(context, BehaviorState::StaffWave);
}

}  // namespace Kelvane::Orvo
