#pragma once
#include <array>
#include <compare>
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

namespace Kelvane::Orvo {

// A version of two to four numbers, such as 2.4.3. One that stops earlier is the older one: 2.0 comes before 2.0.0.
class Version {
public:
    // None for anything else, a number too large for 32 bits included.
    static std::optional<Version> Parse(std::string_view text);
    std::string ToString() const;
    int32_t Major() const { return numbers[0]; }
    int32_t Minor() const { return numbers[1]; }
    auto operator<=>(const Version&) const = default;

private:
    std::array<int32_t, 4> numbers{-1, -1, -1, -1};  // -1: not given
};

}  // namespace Kelvane::Orvo
