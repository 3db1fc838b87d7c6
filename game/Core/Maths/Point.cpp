/*
 * Does the arithmetic of grid points with wrapping helpers, because overflow of signed integers is
 * undefined in C++.
 */
#include "game/Core/Maths/Point.h"

#include <cmath>
#include <stdexcept>

#include "engine/core/Numbers.h"

REFLECT(Kelvane::Orvo::Point, x, y)

namespace Kelvane::Orvo {

using engine::WrapAdd;
using engine::WrapMultiply;
using engine::WrapSubtract;

Point Point::operator+(Point other) const { return {WrapAdd(x, other.x), WrapAdd(y, other.y)}; }
Point Point::operator-(Point other) const { return {WrapSubtract(x, other.x), WrapSubtract(y, other.y)}; }

int32_t& Point::operator[](int32_t index) {
    if (index == 0) return x;
    if (index == 1) return y;
    throw std::out_of_range("a point has only x and y");
}

// The squares wrap as well: lengths up to 46340 fit, while 46341 along one axis already gives a
// negative number.
int32_t Point::SqrMagnitude() const { return WrapAdd(WrapMultiply(x, x), WrapMultiply(y, y)); }
float Point::Magnitude() const { return std::sqrt(static_cast<float>(SqrMagnitude())); }
// (3,4) gives 4 + 3 * 1024 = 3076. A y of 1024 would collide with the next x: (0,1024) and (1,0)
// both give 1024.
int32_t Point::GetHashCode() const { return WrapAdd(y, WrapMultiply(x, MAXIMUM_Y_VALUE)); }
std::string Point::ToString() const { return engine::ToText(x) + "," + engine::ToText(y); }

}  // namespace Kelvane::Orvo
