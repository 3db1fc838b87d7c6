/*
 * Reads numbers from text, writes them back and compares floats, with std::from_chars and
 * std::to_chars doing the conversion. Parsing trims first, then accepts the text only if the
 * number uses up all that is left. Writing goes through one helper for integers and one for
 * floats, which fill a local buffer and return a copy.
 */
#include "engine/core/Numbers.h"

#include <algorithm>
#include <charconv>

#include "engine/core/Text.h"

namespace engine {

bool Approximately(float a, float b) {
    const float larger = std::max(std::abs(a), std::abs(b));
    // The tolerance grows with the larger value: near 1000 it is about 0.001. Close to zero that
    // share would vanish, so a few of the smallest float steps take over.
    return std::abs(b - a) < std::max(1e-6f * larger, 8 * std::numeric_limits<float>::denorm_min());
}

template <class T>
std::optional<T> ParseNumber(std::string_view text) {
    text = Trim(text);
    if (text.starts_with('+')) {
        text.remove_prefix(1);
        // from_chars reads a minus itself, so "+-5" would otherwise pass as -5.
        if (text.starts_with('-')) return std::nullopt;
    }
    const char* end = text.data() + text.size();
    if constexpr (std::is_floating_point_v<T>) {
        // "inf", "nan" and hexadecimal forms are no numbers here.
        if (text.find_first_not_of("0123456789+-.eE") != text.npos) return std::nullopt;
    }
    T value{};
    const auto [stop, error] = std::from_chars(text.data(), end, value);
    // "12x" stops before the end. Empty text stops at the end, so the error has to be tested too.
    if (stop != end || error == std::errc::invalid_argument) return std::nullopt;
    if (error == std::errc::result_out_of_range) {
        if constexpr (std::is_floating_point_v<T>) {
            // Too small to hold is 0; only too large is refused. from_chars gives both the same answer.
            const auto wide = static_cast<double>(std::strtold(std::string(text).c_str(), nullptr));
            // A double from "1e-400" becomes 0, while "1e400" comes out infinite and is refused.
            if (std::abs(wide) < 1) return T{0};
        }
        return std::nullopt;
    }
    return value;
}
// The template's body is only in this source, so a further kind needs its own line here to link.
template std::optional<int32_t> ParseNumber(std::string_view);
template std::optional<uint32_t> ParseNumber(std::string_view);
template std::optional<int64_t> ParseNumber(std::string_view);
template std::optional<uint64_t> ParseNumber(std::string_view);
template std::optional<float> ParseNumber(std::string_view);
template std::optional<double> ParseNumber(std::string_view);

namespace {

template <class T>
std::string IntegerText(T value) {
    // The longest 64-bit integer takes 20 characters, sign included.
    char buffer[24];
    return {buffer, std::to_chars(buffer, std::end(buffer), value).ptr};
}

template <class T>
std::string FloatText(T value) {
    if (std::isnan(value)) return "NaN";
    if (std::isinf(value)) return value > 0 ? "Infinity" : "-Infinity";
    // Plain digits for all that people write so, powers of ten beyond.
    const T size = std::abs(value);
    // 0.00001 is still written plainly, 1e15 already as "1e+15". The bounds also keep the plain
    // form well within the buffer.
    const bool plain = size == 0 || (size >= T(1e-5) && size < T(1e15));
    char buffer[64];
    const auto format = plain ? std::chars_format::fixed : std::chars_format::scientific;
    return {buffer, std::to_chars(buffer, std::end(buffer), value, format).ptr};
}

}  // namespace

std::string ToText(int32_t value) { return IntegerText(value); }
std::string ToText(uint32_t value) { return IntegerText(value); }
std::string ToText(int64_t value) { return IntegerText(value); }
std::string ToText(uint64_t value) { return IntegerText(value); }
std::string ToText(float value) { return FloatText(value); }
std::string ToText(double value) { return FloatText(value); }

}  // namespace engine
