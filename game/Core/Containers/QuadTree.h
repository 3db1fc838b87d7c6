#pragma once
#include <algorithm>
#include <bit>
#include <cstdint>
#include <vector>

#include "game/Core/Maths/Point.h"

namespace Kelvane::Orvo {

// What the quad trees share: values by tile, of which only tiles that were ever written take memory. It covers a square whose side is the
// grid's longer one, rounded up to a power of two; tiles outside read as never written and are not written.
template <class T>
class QuadTreeBase {
public:
    // The stored values, in the order in which their tiles were first written. Outside them: T's default, and writing does nothing.
    int32_t DataLength() const { return static_cast<int32_t>(datas.size()); }
    T Get(int32_t index) const { return index >= 0 && index < DataLength() ? datas[static_cast<size_t>(index)] : T{}; }
    void Set(int32_t index, T value) {
        if (index >= 0 && index < DataLength()) datas[static_cast<size_t>(index)] = std::move(value);
    }

protected:
    QuadTreeBase(Point size, int32_t valuesATile)
        : side(static_cast<int32_t>(std::bit_ceil(static_cast<uint32_t>(std::max({size.x, size.y, 1}))))), valuesATile(valuesATile) {
        AddNode(4);
    }

    // The index of a tile's first value; NONE for one that was never written.
    int32_t Find(Point position) const {
        if (!Covers(position)) return NONE;
        int32_t node = 0;
        for (int32_t half = side / 2; half > 0; half /= 2) {
            node = tree[Quadrant(node, position, half)];
            if (node == NONE) return NONE;
        }
        return tree[static_cast<size_t>(node)];
    }
    // The same, after making what the tile lacks; NONE only outside the square.
    int32_t FindOrAdd(Point position) {
        if (!Covers(position)) return NONE;
        int32_t node = 0;
        for (int32_t half = side / 2; half > 0; half /= 2) {
            const size_t entry = Quadrant(node, position, half);
            if (tree[entry] == NONE) {
                const int32_t added = AddNode(half > 1 ? 4 : 1);
                tree[entry] = added;
            }
            node = tree[entry];
        }
        int32_t& first = tree[static_cast<size_t>(node)];
        if (first == NONE) {
            first = DataLength();
            datas.resize(datas.size() + static_cast<size_t>(valuesATile));
        }
        return first;
    }

private:
    static constexpr int32_t NONE = -1;

    bool Covers(Point p) const { return p.x >= 0 && p.y >= 0 && p.x < side && p.y < side; }
    // The entry of the quarter that holds the position. The bit of `half` tells the near from the far half on each axis.
    static size_t Quadrant(int32_t node, Point p, int32_t half) {
        return static_cast<size_t>(node + ((p.x & half) ? 1 : 0) + ((p.y & half) ? 2 : 0));
    }
    int32_t AddNode(size_t entries) {
        const auto node = static_cast<int32_t>(tree.size());
        tree.resize(tree.size() + entries, NONE);
        return node;
    }

    int32_t side, valuesATile;
    // A branch is four entries, one a quarter, each with the place of the next node. A leaf is one entry with the index of the tile's
    // first value. The root stands at 0.
    std::vector<int32_t> tree;
    std::vector<T> datas;
};

// One value a tile.
template <class T>
class QuadTree final : public QuadTreeBase<T> {
public:
    explicit QuadTree(Point size) : QuadTreeBase<T>(size, 1) {}

    using QuadTreeBase<T>::Get;
    using QuadTreeBase<T>::Set;
    T Get(Point position) const { return Get(this->Find(position)); }
    void Set(Point position, T value) { Set(this->FindOrAdd(position), std::move(value)); }
};

// A fixed number of values a tile, each in its slot.
template <class T>
class QuadTreeArray final : public QuadTreeBase<T> {
public:
    QuadTreeArray(Point size, int32_t arraySize) : QuadTreeBase<T>(size, arraySize), arraySize(arraySize) {}

    using QuadTreeBase<T>::Get;
    using QuadTreeBase<T>::Set;
    T Get(Point position, int32_t slot) const {
        const int32_t first = Has(slot) ? this->Find(position) : -1;
        return first < 0 ? T{} : Get(first + slot);
    }
    void Set(Point position, int32_t slot, T value) {
        const int32_t first = Has(slot) ? this->FindOrAdd(position) : -1;
        if (first >= 0) Set(first + slot, std::move(value));
    }

private:
    bool Has(int32_t slot) const { return slot >= 0 && slot < arraySize; }
    int32_t arraySize;
};

}  // namespace Kelvane::Orvo
