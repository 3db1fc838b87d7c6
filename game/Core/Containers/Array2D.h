#pragma once
#include <algorithm>
#include <cstdint>
#include <vector>

#include "game/Core/Maths/Point.h"

namespace Kelvane::Orvo {

// A grid of values in one flat storage, row after row. Outside the grid every value reads as T's default and writing does nothing.
template <class T>
class Array2D {
public:
    int32_t Width() const { return width; }
    int32_t Height() const { return height; }
    int32_t Length() const { return static_cast<int32_t>(datas.size()); }

    // Only sets the size; Create makes the storage for it, with new values.
    void Setup(int32_t newWidth, int32_t newHeight) {
        width = newWidth;
        height = newHeight;
    }
    void Create() { datas = std::vector<T>(static_cast<size_t>(width) * static_cast<size_t>(height)); }
    void Clear() { *this = {}; }

    // By flat index, by position, or by column and row.
    const T& Get(int32_t index) const { return Has(index) ? datas[static_cast<size_t>(index)] : NONE; }
    const T& Get(Point position) const { return Has(position) ? Get(Coord(position)) : NONE; }
    const T& Get(int32_t x, int32_t y) const { return Get(Point{x, y}); }
    void Set(int32_t index, T value) {
        if (Has(index)) datas[static_cast<size_t>(index)] = std::move(value);
    }
    void Set(Point position, T value) {
        if (Has(position)) Set(Coord(position), std::move(value));
    }
    void Set(int32_t x, int32_t y, T value) { Set(Point{x, y}, std::move(value)); }

    // From flat index to position and back, without a look at the height.
    Point Coord(int32_t index) const { return width ? Point{index % width, index / width} : Point{}; }
    int32_t Coord(Point position) const { return position.y * width + position.x; }

private:
    // The storage may be smaller than the size, between Setup and Create, or larger.
    bool Has(int32_t index) const { return index >= 0 && index < std::min(int64_t{width} * height, static_cast<int64_t>(datas.size())); }
    bool Has(Point p) const { return p.x >= 0 && p.y >= 0 && p.x < width && p.y < height; }

    static inline const T NONE{};
    int32_t width = 0, height = 0;
    std::vector<T> datas;
};

}  // namespace Kelvane::Orvo
