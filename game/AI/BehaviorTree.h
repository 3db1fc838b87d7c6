#pragma once
#include <concepts>
#include <cstdint>
#include <memory>
#include <utility>
#include <vector>

namespace Kelvane::Orvo {

// How a node's last run ended. What ends Undefined has no say in what its parent comes to.
enum class BehaviorTreeStatus : int32_t { Undefined, Running, Succeeded, Failed };

// A sequence ends with the first child that fails or still runs, a selector with the first one that succeeds.
enum class BehaviorTreeCompositeMode : int32_t { Sequence, Selector };

// What the nodes of a tree know and leave for each other, also from one run to the next. Each kind of tree has its own.
struct BehaviorTreeContext {
    virtual ~BehaviorTreeContext() = default;
};

class BehaviorTreeNode {
public:
    virtual ~BehaviorTreeNode() = default;
    BehaviorTreeStatus Status() const { return status; }

    // Its parent calls the three in this order, for the root there is only the second.
    virtual void OnEnter(BehaviorTreeContext& /*context*/) {}
    void Execute(BehaviorTreeContext& context) { status = DoExecute(context); }
    virtual void OnExit(BehaviorTreeContext& /*context*/) {}

protected:
    virtual BehaviorTreeStatus DoExecute(BehaviorTreeContext& context) = 0;

private:
    BehaviorTreeStatus status = BehaviorTreeStatus::Undefined;
};

// A node that does something: a function of the tree's own kind of context.
template <std::derived_from<BehaviorTreeContext> Context>
class BehaviorTreeLeafNode final : public BehaviorTreeNode {
public:
    using Work = BehaviorTreeStatus (*)(Context&);
    explicit BehaviorTreeLeafNode(Work work) : work(work) {}

protected:
    BehaviorTreeStatus DoExecute(BehaviorTreeContext& context) override { return work(static_cast<Context&>(context)); }

private:
    Work work;
};

// Runs its children until one of them decides, each time from the first one on. Without children it succeeds.
class BehaviorTreeCompositeNode : public BehaviorTreeNode {
public:
    explicit BehaviorTreeCompositeNode(BehaviorTreeCompositeMode mode, bool isRandom = false) : mode(mode), isRandom(isRandom) {}

    void AddChild(std::shared_ptr<BehaviorTreeNode> node) { children.push_back(std::move(node)); }
    template <class Context>
    void AddChild(BehaviorTreeStatus (*leaf)(Context&)) {
        AddChild(std::make_shared<BehaviorTreeLeafNode<Context>>(leaf));
    }

protected:
    BehaviorTreeStatus DoExecute(BehaviorTreeContext& context) override;

private:
    BehaviorTreeCompositeMode mode;
    bool isRandom;  // the children come in another order each time
    std::vector<std::shared_ptr<BehaviorTreeNode>> children;
};

// Decides something anew whenever it is executed. It remembers nothing but what its nodes leave in the context.
class BehaviorTree {
public:
    BehaviorTree() = default;  // does nothing
    explicit BehaviorTree(std::shared_ptr<BehaviorTreeNode> root) : root(std::move(root)) {}
    void Execute(BehaviorTreeContext& context) const {
        if (root) root->Execute(context);
    }

private:
    std::shared_ptr<BehaviorTreeNode> root;
};

}  // namespace Kelvane::Orvo
