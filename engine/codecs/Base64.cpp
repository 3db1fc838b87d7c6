/*
 * Turns bytes into Base64 text and back. Both decoders share Decode and differ in their alphabet
 * and in how strict they are about the filling; their tables from character to value are built at
 * compile time.
 */
#include "engine/codecs/Base64.h"

#include <array>
#include <cstdint>

namespace engine {
namespace {

constexpr std::string_view STANDARD = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/";
constexpr std::string_view FOR_ADDRESSES = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789-_";
// One above the highest digit value, 63.
constexpr uint8_t NO_DIGIT = 64;

constexpr std::array<uint8_t, 256> Values(std::string_view alphabet) {
    std::array<uint8_t, 256> values{};
    values.fill(NO_DIGIT);
    for (size_t i = 0; i < alphabet.size(); ++i) values[static_cast<unsigned char>(alphabet[i])] = static_cast<uint8_t>(i);
    return values;
}

// `text` comes without its filling.
std::optional<std::string> Decode(std::string_view text, const std::array<uint8_t, 256>& values) {
    // A single digit left over has six bits, too few for a byte.
    if (text.size() % 4 == 1) return std::nullopt;
    std::string bytes;
    bytes.reserve(text.size() * 3 / 4);
    uint32_t bits = 0;
    int count = 0;
    for (const char c : text) {
        const uint8_t value = values[static_cast<unsigned char>(c)];
        if (value == NO_DIGIT) return std::nullopt;
        bits = bits << 6 | value;
        count += 6;
        if (count < 8) continue;
        count -= 8;
        bytes += static_cast<char>(bits >> count);
        // Keeps just the bits that have not yet gone into a byte.
        bits &= (1u << count) - 1;
    }
    // Left-over bits must be zero, so that two texts cannot mean the same bytes: "QQ" gives "A",
    // while "QR" leaves a 1 behind and is refused.
    return bits == 0 ? std::optional(std::move(bytes)) : std::nullopt;
}

std::string_view WithoutFilling(std::string_view text) {
    // Two at most; a third "=" stays and fails in Decode as no digit.
    for (int i = 0; i < 2 && text.ends_with('='); ++i) text.remove_suffix(1);
    return text;
}

}  // namespace

std::string EncodeBase64(std::string_view bytes) {
    std::string text;
    text.reserve((bytes.size() + 2) / 3 * 4);
    for (size_t at = 0; at < bytes.size(); at += 3) {
        const std::string_view three = bytes.substr(at, 3);
        uint32_t bits = 0;
        for (size_t i = 0; i < 3; ++i) bits = bits << 8 | (i < three.size() ? static_cast<unsigned char>(three[i]) : 0u);
        // One byte makes two digits and two bytes make three; "=" fills the rest. "A" becomes
        // "QQ==".
        for (size_t i = 0; i < 4; ++i) text += i <= three.size() ? STANDARD[bits >> (18 - 6 * i) & 63] : '=';
    }
    return text;
}

std::optional<std::string> DecodeBase64(std::string_view text) {
    static constexpr auto VALUES = Values(STANDARD);
    if (text.size() % 4 != 0) return std::nullopt;
    return Decode(WithoutFilling(text), VALUES);
}

std::optional<std::string> DecodeBase64Url(std::string_view text) {
    static constexpr auto VALUES = Values(FOR_ADDRESSES);
    // Filling counts only where it completes a group of four, so "QQ=" is refused.
    return Decode(text.size() % 4 == 0 ? WithoutFilling(text) : text, VALUES);
}

}  // namespace engine
