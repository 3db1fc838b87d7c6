#pragma once
#include <functional>

namespace Kelvane::Orvo::EnumerableExtensions {

// Empties `result` and fills it with what `valueSelector` takes from each element, under the key that `indexer` gives; of elements with one
// key the last stays. There may be no source.
template <class Source, class Indexer, class ValueSelector, class Map>
void IndexBy(const Source* source, const Indexer& indexer, const ValueSelector& valueSelector, Map& result) {
    result.clear();
    if (!source) return;
    for (const auto& element : *source) result[std::invoke(indexer, element)] = std::invoke(valueSelector, element);
}

// The same with the elements themselves.
template <class Source, class Indexer, class Map>
void IndexBy(const Source* source, const Indexer& indexer, Map& result) {
    IndexBy(source, indexer, std::identity(), result);
}

}  // namespace Kelvane::Orvo::EnumerableExtensions
