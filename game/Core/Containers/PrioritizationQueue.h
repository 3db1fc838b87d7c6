#pragma once
#include <algorithm>
#include <cstdint>
#include <vector>

namespace Kelvane::Orvo {

// A queue from which the smallest priority leaves first; among equals, the first that came.
template <class T>
class PrioritizationQueue {
public:
    struct Entry {
        T element;
        int32_t priority;
        uint64_t number;  // of its coming
    };
    size_t Count() const { return entries.size(); }
    void Enqueue(T element, int32_t priority) {
        const auto place = std::ranges::upper_bound(entries, priority, {}, &Entry::priority);
        entries.insert(place, {std::move(element), priority, ++lastNumber});
    }
    bool Exists(const T& element) const { return std::ranges::find(entries, element, &Entry::element) != entries.end(); }
    bool Any(const auto& test) const { return std::ranges::any_of(entries, test, &Entry::element); }
    // Takes out the first that passes the test, if there is one.
    bool RemoveFirst(const auto& test) {
        const auto found = std::ranges::find_if(entries, test, &Entry::element);
        if (found == entries.end()) return false;
        entries.erase(found);
        return true;
    }
    const Entry& At(size_t place) const { return entries.at(place); }  // in the order in which they leave
    bool Remove(const Entry& entry) {
        return std::erase_if(entries, [&](const Entry& e) { return e.number == entry.number; }) > 0;
    }

private:
    std::vector<Entry> entries;
    uint64_t lastNumber = 0;
};

}  // namespace Kelvane::Orvo
