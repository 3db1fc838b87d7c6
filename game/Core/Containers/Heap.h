#pragma once
#include <cstddef>
#include <cstdint>
#include <utility>
#include <vector>

namespace Kelvane::Orvo {

// The path search's open nodes, the most promising on top: the one whose CompareTo answers above 0 against the others. Each node keeps its
// place in its field heapIndex, so a node can be in one heap at a time. The nodes belong to the grid.
template <class Node>
class Heap {
public:
    explicit Heap(int32_t maxHeapSize) { items.reserve(static_cast<size_t>(maxHeapSize)); }

    int32_t CurrentItemCount() const { return static_cast<int32_t>(items.size()); }

    void Add(Node* item) {
        item->heapIndex = CurrentItemCount();
        items.push_back(item);
        SortUp(item);
    }
    // Only while there is one.
    Node* RemoveFirst() {
        Node* const first = items.front();
        Node* const last = items.back();
        items.pop_back();
        if (last != first) {
            items.front() = last;
            last->heapIndex = 0;
            SortDown(last);
        }
        return first;
    }
    // After the item's cost went down.
    void UpdateItem(Node* item) { SortUp(item); }
    // The item may still carry a place from another search.
    bool Contains(const Node* item) const {
        return item->heapIndex >= 0 && item->heapIndex < CurrentItemCount() && At(item->heapIndex) == item;
    }

private:
    Node* At(int32_t index) const { return items[static_cast<size_t>(index)]; }

    void SortUp(Node* item) {
        while (item->heapIndex > 0) {
            Node* const parent = At((item->heapIndex - 1) / 2);
            if (item->CompareTo(*parent) <= 0) return;
            Swap(item, parent);
        }
    }
    void SortDown(Node* item) {  // from the top
        for (int32_t left = 1; left < CurrentItemCount(); left = 2 * item->heapIndex + 1) {
            Node* child = At(left);
            if (left + 1 < CurrentItemCount() && child->CompareTo(*At(left + 1)) < 0) child = At(left + 1);
            if (item->CompareTo(*child) >= 0) return;
            Swap(item, child);
        }
    }
    void Swap(Node* itemA, Node* itemB) {
        std::swap(items[static_cast<size_t>(itemA->heapIndex)], items[static_cast<size_t>(itemB->heapIndex)]);
        std::swap(itemA->heapIndex, itemB->heapIndex);
    }

    std::vector<Node*> items;  // the children of i are 2i + 1 and 2i + 2
};

}  // namespace Kelvane::Orvo
