#pragma once
#include <cstddef>
#include <cstdint>
#include <functional>
#include <string>

#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"

namespace Kelvane::Orvo {

// A tile of the park's grid, a distance between two, or a size in tiles. Its sums wrap around at 32 bits.
struct Point {
    REFLECTED;
    int32_t x = 0, y = 0;

    static constexpr int32_t MAXIMUM_Y_VALUE = 1024;  // no park is deeper, so each of its tiles has a hash of its own
    static const Point ZERO;

    bool operator==(const Point&) const = default;
    Point operator+(Point other) const;
    Point operator-(Point other) const;
    int32_t& operator[](int32_t index);  // 0 is x, 1 is y; any other throws std::out_of_range
    int32_t operator[](int32_t index) const { return Point(*this)[index]; }
    explicit operator engine::Vector2() const { return {x, y}; }

    int32_t SqrMagnitude() const;
    float Magnitude() const;
    int32_t GetSqrDistance(Point other) const { return (*this - other).SqrMagnitude(); }
    int32_t GetHashCode() const;
    std::string ToString() const;  // "3,4"
};
inline constexpr Point Point::ZERO{};

// Compares and hashes the points of sets and maps whose y may lie beyond a park's:
// std::unordered_set<Point, PointComparer, PointComparer>. All others need no comparer.
struct PointComparer {
    static bool Equals(Point a, Point b) { return a == b; }
    static int32_t GetHashCode(Point p) { return p.x ^ static_cast<int32_t>(static_cast<uint32_t>(p.y) << 16); }

    bool operator()(Point a, Point b) const { return Equals(a, b); }
    size_t operator()(Point p) const { return static_cast<uint32_t>(GetHashCode(p)); }
};

}  // namespace Kelvane::Orvo

template <>
struct std::hash<Kelvane::Orvo::Point> {
    size_t operator()(Kelvane::Orvo::Point p) const { return static_cast<uint32_t>(p.GetHashCode()); }
};
