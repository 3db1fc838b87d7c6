#pragma once
#include <string_view>

#include "engine/core/Vectors.h"

namespace Kelvane::Orvo::UiTools {

inline constexpr std::string_view SHARP = "#";

// A colour as game data writes it, with "#" or without; `defaultColor` for an empty or bad code.
engine::Color GetColorFromHexCode(std::string_view hexCode, const engine::Color& defaultColor);

}  // namespace Kelvane::Orvo::UiTools
