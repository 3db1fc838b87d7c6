/*
 * Runs the children of a composite node in turn and derives its status from theirs.
 */
#include "game/AI/BehaviorTree.h"

#include "game/Core/Maths/RandomNumberGenerator.h"

namespace Kelvane::Orvo {

BehaviorTreeStatus BehaviorTreeCompositeNode::DoExecute(BehaviorTreeContext& context) {
    if (children.empty()) return BehaviorTreeStatus::Succeeded;
    // Shuffles the stored list itself, so the next run starts from this order. The test for no
    // children must come first, or size() - 1 would wrap round.
    if (isRandom)
        for (size_t i = children.size() - 1; i > 0; --i)
            std::swap(children[i], children[static_cast<size_t>(RandomNumberGenerator::Range(0, static_cast<int32_t>(i) + 1))]);
    const bool isSelector = mode == BehaviorTreeCompositeMode::Selector;
    for (const std::shared_ptr<BehaviorTreeNode>& child : children) {
        child->OnEnter(context);
        child->Execute(context);
        child->OnExit(context);
        const BehaviorTreeStatus status = child->Status();
        // Undefined stops neither kind, and a selector also passes over Running. Children that all
        // end Undefined make a sequence succeed and a selector fail.
        if (isSelector ? status == BehaviorTreeStatus::Succeeded
                       : status == BehaviorTreeStatus::Failed || status == BehaviorTreeStatus::Running)
            return status;
    }
    return isSelector ? BehaviorTreeStatus::Failed : BehaviorTreeStatus::Succeeded;
}

}  // namespace Kelvane::Orvo
