#pragma once
#include <algorithm>
#include <cstdint>
#include <vector>

namespace Kelvane::Orvo {

// A queue from which the smallest priority leaves first; among equals, the first that came.
template <class T>
class PrioritizationQueue {
public:
    size_t Count() const { return entries.size(); }
    void Enqueue(T element, int32_t priority) {
        const auto place = std::ranges::upper_bound(entries, priority, {}, &Entry::priority);
        entries.insert(place, {std::move(element), priority});
    }
    bool Exists(const T& element) const { return std::ranges::find(entries, element, &Entry::element) != entries.end(); }
    const T& Peek() const { return entries.at(0).element; }
    bool TryPeek(T& element, int32_t& priority) const {
        if (entries.empty()) return false;
        element = entries.front().element;
        priority = entries.front().priority;
        return true;
    }
    bool TryDequeue(T& element, int32_t& priority) {
        if (!TryPeek(element, priority)) return false;
        entries.erase(entries.begin());
        return true;
    }

private:
    struct Entry {
        T element;
        int32_t priority;
    };
    std::vector<Entry> entries;
};

}  // namespace Kelvane::Orvo
