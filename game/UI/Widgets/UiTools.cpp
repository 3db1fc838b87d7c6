/*
 * Parses a hex colour and puts the # in front where it is missing: FF0000 and #FF0000 give the
 * same colour.
 */
#include "game/UI/Widgets/UiTools.h"

#include <string>

namespace Kelvane::Orvo::UiTools {

engine::Color GetColorFromHexCode(std::string_view hexCode, const engine::Color& defaultColor) {
    if (hexCode.empty()) return defaultColor;
    return engine::ParseColor(hexCode.starts_with(SHARP) ? std::string(hexCode) : std::string(SHARP).append(hexCode))
        .value_or(defaultColor);
}

}  // namespace Kelvane::Orvo::UiTools
