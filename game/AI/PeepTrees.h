#pragma once
#include <memory>

#include "game/AI/PeepBehavior.h"

namespace Kelvane::Orvo {

// The trees by which peeps decide.
class PeepTrees {
public:
    // Uses the entity that it has walked to; leaves when it must; else looks for one that serves its needs, the most urgent first; else
    // wanders.
    static BehaviorTree PeepBehaviorRoot();
    static BehaviorTree JanitorBehaviour();   // to the next dirty tile, and cleans
    static BehaviorTree EntertainerWander();  // walks, and waves

private:
    static std::shared_ptr<BehaviorTreeNode> SelectDestinationForNeedsAndWalk();
    static std::shared_ptr<BehaviorTreeNode> SelectDestinationAndWalk();
};

// ---- Their leaves. Those that succeed have mostly chosen an action.

// Guests (PeepTreesGuests.cpp)
BehaviorTreeStatus NodeUseRide(PeepBehaviorContext& context);
BehaviorTreeStatus NodeLeavingParkTest(PeepBehaviorContext& context);
BehaviorTreeStatus NodeSelectNeedToAttend(PeepBehaviorContext& context);  // has no say: only turns to the next need
BehaviorTreeStatus NodeFindEntity(PeepBehaviorContext& context);  // for the need that the state names; in vain, the next one's turn comes
BehaviorTreeStatus NodeWalkToDestination(PeepBehaviorContext& context);
BehaviorTreeStatus NodeWalkRandomDestination(PeepBehaviorContext& context);

// Staff (PeepTreesStaff.cpp). Each fails when it was the last one to succeed, so that they take turns.
BehaviorTreeStatus NodeJanitorFindTrash(PeepBehaviorContext& context);
BehaviorTreeStatus NodeJanitorClean(PeepBehaviorContext& context);
BehaviorTreeStatus NodeFindStaffDestination(PeepBehaviorContext& context);
BehaviorTreeStatus NodeEntertainerWave(PeepBehaviorContext& context);

}  // namespace Kelvane::Orvo
