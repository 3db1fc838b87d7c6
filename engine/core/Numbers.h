#pragma once
// Numbers: conversions, roundings and texts. Nothing here depends on the process's locale.
#include <cmath>
#include <concepts>
#include <cstdint>
#include <limits>
#include <optional>
#include <string>
#include <string_view>

namespace engine {

// Cuts toward zero and stops at the ends of the type; "not a number" gives 0. Every float becomes an integer here.
template <std::integral To = int32_t>
constexpr To ToInteger(double value) {
    // The smallest value is a power of two (or 0) and so exact; the largest is one below such a power.
    constexpr double END = 2.0 * static_cast<double>(std::numeric_limits<To>::max() / 2 + 1);
    if (value >= END) return std::numeric_limits<To>::max();
    if (value <= static_cast<double>(std::numeric_limits<To>::min())) return std::numeric_limits<To>::min();
    return value == value ? static_cast<To>(value) : To{0};
}

// Half goes to the even neighbour: 0.5 gives 0, 1.5 gives 2.
inline double Round(double value) { return std::nearbyint(value); }
inline float Round(float value) { return std::nearbyint(value); }

template <std::integral To = int32_t>
To RoundToInteger(double value) {
    return ToInteger<To>(Round(value));
}
template <std::integral To = int32_t>
To FloorToInteger(double value) {
    return ToInteger<To>(std::floor(value));
}
template <std::integral To = int32_t>
To CeilToInteger(double value) {
    return ToInteger<To>(std::ceil(value));
}

// 32-bit sums that wrap around, as hashes and old counters need them.
constexpr int32_t WrapAdd(int32_t a, int32_t b) { return static_cast<int32_t>(static_cast<uint32_t>(a) + static_cast<uint32_t>(b)); }
constexpr int32_t WrapSubtract(int32_t a, int32_t b) { return static_cast<int32_t>(static_cast<uint32_t>(a) - static_cast<uint32_t>(b)); }
constexpr int32_t WrapMultiply(int32_t a, int32_t b) { return static_cast<int32_t>(static_cast<uint32_t>(a) * static_cast<uint32_t>(b)); }

// Equal but for the last digits that a float can hold.
bool Approximately(float a, float b);

// The whole text as a number; none when it is anything else or does not fit. Blanks around it and a leading "+" are allowed.
// Kinds: int32_t, uint32_t, int64_t, uint64_t, float, double.
template <class T>
std::optional<T> ParseNumber(std::string_view text);

// Integers plainly; floats as the shortest decimal text that reads back as the same value.
std::string ToText(int32_t value);
std::string ToText(uint32_t value);
std::string ToText(int64_t value);
std::string ToText(uint64_t value);
std::string ToText(float value);
std::string ToText(double value);

}  // namespace engine
