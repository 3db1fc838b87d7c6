/*
 * Builds the trees by which guests and staff decide. Composite wraps its arguments into one
 * selector or sequence node, and the guest's tree nests these: a selector whose last child is the
 * search, which is itself a selector over find-and-walk sequences. The leaves hand their results
 * to each other through the PeepBehaviorContext.
 */
#include "game/AI/PeepTrees.h"

namespace Kelvane::Orvo {

template <class... Children>
static std::shared_ptr<BehaviorTreeNode> Composite(BehaviorTreeCompositeMode mode, Children... inOrder) {
    // Children are added in argument order, so the order in a selector is the priority.
    auto node = std::make_shared<BehaviorTreeCompositeNode>(mode);
    (node->AddChild(inOrder), ...);
    return node;
}

BehaviorTree PeepTrees::PeepBehaviorRoot() {
    return BehaviorTree(
        Composite(BehaviorTreeCompositeMode::Selector, &NodeUseRide, &NodeLeavingParkTest, SelectDestinationForNeedsAndWalk()));
}

BehaviorTree PeepTrees::JanitorBehaviour() {
    return BehaviorTree(Composite(BehaviorTreeCompositeMode::Selector, &NodeJanitorFindTrash, &NodeJanitorClean));
}

BehaviorTree PeepTrees::EntertainerWander() {
    return BehaviorTree(Composite(BehaviorTreeCompositeMode::Selector, &NodeFindStaffDestination, &NodeEntertainerWave));
}

std::shared_ptr<BehaviorTreeNode> PeepTrees::SelectDestinationForNeedsAndWalk() {
    // NodeFindEntity turns to the next need when it fails, so the same sequence stands here once
    // for each of the three needs.
    return Composite(BehaviorTreeCompositeMode::Selector, &NodeSelectNeedToAttend, SelectDestinationAndWalk(), SelectDestinationAndWalk(),
                     SelectDestinationAndWalk(), &NodeWalkRandomDestination);
}

std::shared_ptr<BehaviorTreeNode> PeepTrees::SelectDestinationAndWalk() {
    return Composite(BehaviorTreeCompositeMode::Sequence, &NodeFindEntity, &NodeWalkToDestination);
}

}  // namespace Kelvane::Orvo
