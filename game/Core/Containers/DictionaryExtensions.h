#pragma once
#include <functional>
#include <stdexcept>

// Fills maps. For "the value of a key, made when missing" a map has its own [].
namespace Kelvane::Orvo::DictionaryExtensions {

// A key that the map has already throws std::invalid_argument; what was added before it stays.
template <class Map, class Key, class Value>
void Add(Map& dictionary, const Key& key, const Value& value) {
    if (!dictionary.emplace(key, value).second) throw std::invalid_argument("an item with the same key has already been added");
}

// Adds each row under its key, as above. In a map of lists each row goes to the end of its key's list instead, and no keys clash.
template <class Map, class Rows, class GetKey>
void AddRange(Map& dictionary, const Rows& range, const GetKey& getKeyFunc) {
    for (const auto& row : range) {
        if constexpr (requires(typename Map::mapped_type list) { list.push_back(row); })
            dictionary[std::invoke(getKeyFunc, row)].push_back(row);
        else
            Add(dictionary, std::invoke(getKeyFunc, row), row);
    }
}

// Adds every pair of another map, as Add does.
template <class Map, class Source>
void AddRange(Map& target, const Source& source) {
    for (const auto& [key, value] : source) Add(target, key, value);
}

}  // namespace Kelvane::Orvo::DictionaryExtensions
