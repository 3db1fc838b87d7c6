/*
 * Maps the tail of a hexadecimal id to a fixed fraction, without random numbers or stored state.
 */
#include "game/Analytics/TelemetrySampling.h"

#include <charconv>
#include <cstdint>

#include "engine/core/Text.h"

float Kelvane::Orvo::TelemetrySampling::GetPlayerSpecificTestRate(std::string_view playerHexadecimalID, int samplingPrecisionInBits) {
    const auto digitCount = static_cast<size_t>(samplingPrecisionInBits + 4) / 4;
    if (playerHexadecimalID.size() < digitCount) return -1;
    const std::string_view digits = engine::Trim(playerHexadecimalID.substr(playerHexadecimalID.size() - digitCount));
    uint64_t number = 0;
    const auto [end, error] = std::from_chars(digits.data(), digits.data() + digits.size(), number, 16);
    if (error != std::errc() || end != digits.data() + digits.size()) return -1;
    // The precision must be from 1 to 63. With 8 bits, "1A2F" gives the digits "A2F", the mask
    // keeps 2F, and the result is 47 / 255, about 0.18.
    const uint64_t mask = (uint64_t{1} << samplingPrecisionInBits) - 1;
    return static_cast<float>(number & mask) / static_cast<float>(mask);
}
