#pragma once
#include <cstddef>
#include <cstdint>
#include <vector>

namespace Kelvane::Orvo {

// The path search's open nodes, the most promising on top: the one whose CompareTo answers above 0 against the others. Each node keeps its
// place in its field heapIndex, so a node can be in one heap at a time. The nodes belong to the grid.
template <class Node>
class Heap {
public:
    explicit Heap(int32_t maxHeapSize) { items.reserve(static_cast<size_t>(maxHeapSize)); }

    int32_t CurrentItemCount() const { return static_cast<int32_t>(items.size()); }

    void Clear() { items.clear(); }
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

    // Those in the way move over, and the item goes into the gap.
    void SortUp(Node* item) {
        int32_t place = item->heapIndex;
        for (int32_t above = (place - 1) / 2; place > 0 && item->CompareTo(*At(above)) > 0; above = (place - 1) / 2) {
            Put(At(above), place);
            place = above;
        }
        Put(item, place);
    }
    void SortDown(Node* item) {  // from the top
        int32_t place = 0;
        for (int32_t child = 1; child < CurrentItemCount(); child = 2 * place + 1) {
            if (child + 1 < CurrentItemCount() && At(child)->CompareTo(*At(child + 1)) < 0) ++child;
            if (item->CompareTo(*At(child)) >= 0) break;
            Put(At(child), place);
            place = child;
        }
        Put(item, place);
    }
    void Put(Node* item, int32_t place) {
        items[static_cast<size_t>(place)] = item;
        item->heapIndex = place;
    }

    std::vector<Node*> items;  // the children of i are 2i + 1 and 2i + 2
};

}  // namespace Kelvane::Orvo
