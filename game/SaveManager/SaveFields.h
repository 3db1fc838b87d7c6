#pragma once
// What several records share in how they keep their values.
#include <cstddef>
#include <cstdint>

#include "engine/core/Numbers.h"

namespace Kelvane::Orvo {

// Lists that are read side by side, the entries at one place belonging together, must have one length.
template <class First, class... More>
bool AreEquallyLong(const First& first, const More&... more) {
    return ((more.size() == first.size()) && ...);
}

// An entry of a list that may be shorter than those beside it; a new one where it has ended.
template <class List>
typename List::value_type EntryOf(const List& list, size_t place) {
    return place < list.size() ? typename List::value_type(list[place]) : typename List::value_type();
}

// A value that outgrew its old field counts there only in files written before it had a new one.
inline uint64_t NewOrLegacy(uint64_t value, double legacyValue) { return value ? value : engine::ToInteger<uint64_t>(legacyValue); }

}  // namespace Kelvane::Orvo
