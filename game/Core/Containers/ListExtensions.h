#pragma once
#include <algorithm>
#include <cstdint>
#include <utility>

#include "engine/core/Random.h"

namespace Kelvane::Orvo::ListExtensions {

// Every order is as likely. Draws from the engine's source.
template <class List>
void Shuffle(List& list) {
    const auto count = static_cast<int32_t>(std::size(list));
    if (count < 2) return;
    for (int32_t i = 0; i < count; ++i)
        std::swap(list[static_cast<size_t>(i)], list[static_cast<size_t>(engine::Random::Shared().Range(i, count))]);
}

// Removes an element at once, however long the list: the last one takes its place. An index outside the list throws std::out_of_range.
template <class List>
void RemoveAtSwapWithLast(List& list, int32_t index) {
    auto& removed = list.at(static_cast<size_t>(index));
    if (&removed != &list.back()) removed = std::move(list.back());
    list.pop_back();
}

// The same with the first element that equals the given one, if there is any.
template <class List, class T>
void RemoveSwapWithLast(List& list, const T& elementToRemove) {
    const auto found = std::find(list.begin(), list.end(), elementToRemove);
    if (found != list.end()) RemoveAtSwapWithLast(list, static_cast<int32_t>(found - list.begin()));
}

// The same for each of the elements: one that is given twice goes twice.
template <class List, class Elements>
void RemoveAll(List& list, const Elements& elementsToRemove) {
    for (const auto& element : elementsToRemove) RemoveSwapWithLast(list, element);
}

// Whether one of the `count` elements from `startIndex` equals the value. Leaving the list on the way throws std::out_of_range.
template <class List, class T>
bool RangeContains(const List& list, int32_t startIndex, int32_t count, const T& value) {
    for (int32_t i = 0; i < count; ++i)
        if (list.at(static_cast<size_t>(startIndex + i)) == value) return true;
    return false;
}

}  // namespace Kelvane::Orvo::ListExtensions
