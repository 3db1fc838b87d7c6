#pragma once
#include <algorithm>
#include <cstdint>
#include <vector>

namespace Kelvane::Orvo {

// Lets others read a list without changing it. It copies nothing: what the owner changes shows, and the list must outlive it.
template <class T>
class ReadOnlyList {
public:
    ReadOnlyList(const std::vector<T>& list) : list(&list) {}
    ReadOnlyList(const std::vector<T>&&) = delete;

    int32_t Count() const { return static_cast<int32_t>(list->size()); }
    const T& operator[](int32_t index) const { return list->at(static_cast<size_t>(index)); }  // throws std::out_of_range
    bool Contains(const T& element) const { return std::find(begin(), end(), element) != end(); }
    auto begin() const { return list->begin(); }
    auto end() const { return list->end(); }

private:
    const std::vector<T>* list;
};

}  // namespace Kelvane::Orvo
