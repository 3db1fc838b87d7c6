#pragma once
#include <cstddef>
#include <initializer_list>
#include <list>
#include <unordered_map>
#include <utility>

namespace engine {

// A map that is walked in the order of insertion. Writing to a key that is there keeps its place. Pointers and iterators to an entry
// stay good until that entry is erased.
template <class K, class V, class Hash = std::hash<K>>
class OrderedMap {
public:
    using key_type = K;
    using mapped_type = V;
    using value_type = std::pair<const K, V>;
    using iterator = typename std::list<value_type>::iterator;
    using const_iterator = typename std::list<value_type>::const_iterator;

    OrderedMap() = default;
    OrderedMap(std::initializer_list<value_type> list) {
        for (const value_type& e : list) emplace(e.first, e.second);
    }
    OrderedMap(const OrderedMap& o) {
        for (const value_type& e : o) emplace(e.first, e.second);
    }
    OrderedMap(OrderedMap&& o) noexcept { swap(o); }
    OrderedMap& operator=(OrderedMap o) noexcept {
        swap(o);
        return *this;
    }
    void swap(OrderedMap& o) noexcept {
        entries.swap(o.entries);
        places.swap(o.places);
    }

    iterator begin() { return entries.begin(); }
    iterator end() { return entries.end(); }
    const_iterator begin() const { return entries.begin(); }
    const_iterator end() const { return entries.end(); }
    size_t size() const { return entries.size(); }
    bool empty() const { return entries.empty(); }

    iterator find(const K& key) {
        const auto place = places.find(key);
        return place == places.end() ? end() : place->second;
    }
    const_iterator find(const K& key) const { return const_cast<OrderedMap*>(this)->find(key); }
    bool contains(const K& key) const { return places.contains(key); }

    // Adds the entry at the end unless the key is there already. Answers the entry and whether it is new.
    template <class... A>
    std::pair<iterator, bool> emplace(const K& key, A&&... value) {
        if (const auto found = find(key); found != end()) return {found, false};
        entries.emplace_back(std::piecewise_construct, std::forward_as_tuple(key), std::forward_as_tuple(std::forward<A>(value)...));
        const auto added = std::prev(end());
        places.emplace(key, added);
        return {added, true};
    }
    V& operator[](const K& key) { return emplace(key).first->second; }

    size_t erase(const K& key) {
        const auto place = places.find(key);
        if (place == places.end()) return 0;
        const auto entry = place->second;
        places.erase(place);  // first, since `key` may be the entry's own
        entries.erase(entry);
        return 1;
    }
    iterator erase(const_iterator entry) {
        places.erase(entry->first);
        return entries.erase(entry);
    }
    void clear() {
        places.clear();
        entries.clear();
    }

    // Equal entries in the same order.
    bool operator==(const OrderedMap& o) const { return entries == o.entries; }

private:
    std::list<value_type> entries;
    std::unordered_map<K, iterator, Hash> places;
};

}  // namespace engine
