/*
 * Checks a heap of pointers to nodes that keep their own place in it. Items are added, improved in
 * place and taken out best first.
 */
#include "game/Core/Containers/Heap.h"

#include <gtest/gtest.h>

#include "engine/core/Random.h"

namespace Kelvane::Orvo {
namespace {

struct CostNode {
    int32_t cost = 0, heapIndex = 0;
    // Positive means better, and cheaper is better: cost 1 against cost 2 gives 1.
    int32_t CompareTo(const CostNode& other) const { return other.cost - cost; }
};

TEST(Heap, HandsOutTheBestWhileCostsFall) {
    engine::Random random(5);
    // Sized at once, because the heap points into this vector and growth would move the nodes.
    std::vector<CostNode> nodes(200);
    Heap<CostNode> heap(200);
    for (CostNode& node : nodes) {
        node.cost = random.Range(100, 150);
        heap.Add(&node);
    }
    for (size_t i = 0; i < nodes.size(); i += 3) {
        nodes[i].cost -= random.Range(0, 100);
        // The heap cannot see a cost change, so each one is announced before the next.
        heap.UpdateItem(&nodes[i]);
    }
    std::vector<int32_t> taken, sorted;
    while (heap.CurrentItemCount() > 0) taken.push_back(heap.RemoveFirst()->cost);
    for (const CostNode& node : nodes) sorted.push_back(node.cost);
    std::sort(sorted.begin(), sorted.end());
    // Costs are compared instead of nodes, since equal costs may come out in either order.
    EXPECT_EQ(taken, sorted);
}

TEST(Heap, ContainsOnlyWhatItStillHolds) {
    CostNode best{1}, other{2}, fromALargerHeap{0, 70};
    Heap<CostNode> heap(3);
    // Its heapIndex is already 0 here, so the index alone does not prove membership. An index of
    // 70 in a heap for 3 must not be looked up at all.
    EXPECT_FALSE(heap.Contains(&best));
    heap.Add(&other);
    heap.Add(&best);
    EXPECT_TRUE(heap.Contains(&best) && heap.Contains(&other));
    EXPECT_FALSE(heap.Contains(&fromALargerHeap));
    EXPECT_EQ(heap.RemoveFirst(), &best);
    EXPECT_FALSE(heap.Contains(&best));
    EXPECT_EQ(heap.RemoveFirst(), &other);
    EXPECT_FALSE(heap.Contains(&other));
}

}  // namespace
}  // namespace Kelvane::Orvo
