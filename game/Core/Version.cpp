/*
 * Reads dotted text into an array of numbers and writes it back. Places without a number keep -1,
 * which ToString leaves out, so 2.4 does not come back as 2.4.-1.-1.
 */
#include "game/Core/Version.h"

#include <algorithm>

#include "engine/core/Numbers.h"
#include "engine/core/Text.h"

namespace Kelvane::Orvo {

std::optional<Version> Version::Parse(std::string_view text) {
    const std::vector<std::string> parts = engine::Split(text, ".");
    Version version;
    if (parts.size() < 2 || parts.size() > version.numbers.size()) return {};
    for (size_t i = 0; i < parts.size(); ++i) {
        const auto number = engine::ParseNumber<int32_t>(parts[i]);
        // The digit check turns away signs, so no parsed part can be mistaken for the -1 of an
        // empty place.
        if (!number || parts[i].find_first_not_of("0123456789") != std::string::npos) return {};
        version.numbers[i] = *number;
    }
    return version;
}

std::string Version::ToString() const {
    std::string text;
    for (const int32_t number : numbers)
        if (number >= 0) text += (text.empty() ? "" : ".") + engine::ToText(number);
    return text;
}

}  // namespace Kelvane::Orvo
