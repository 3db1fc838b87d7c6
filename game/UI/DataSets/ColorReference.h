/*
 * Holds shared colours as constants and as tables, so that screens agree on them.
 */
#pragma once
#include <map>

#include "engine/core/Vectors.h"
#include "game/Cardulum/Cards/CardEnums.h"

// The colours that several screens share.
namespace Kelvane::Orvo::ColorReference {

using engine::Color;

// Red, green, blue and alpha run from 0 to 1; the final 1 makes it opaque.
inline constexpr Color LIGHT_GRAY{0.7f, 0.7f, 0.7f, 1};
inline constexpr Color BLUE_FONT_COLOR{0.02f, 0.36f, 0.45f, 1};
inline constexpr Color YELLOW_FONT_COLOR{0.984f, 0.765f, 0.282f, 1};
inline constexpr Color CARD_COLOR_COMMON{0.02f, 0.4f, 0.96f, 1};
inline constexpr Color CARD_COLOR_RARE{1, 0.53f, 0.12f, 1};
inline constexpr Color CARD_COLOR_EPIC{0.77f, 0.18f, 0.8f, 1};
inline constexpr Color CARD_COLOR_LEGENDARY{0.98f, 0.88f, 0, 1};

// Defined once in the source file, unlike the constants above, which can be used at compile time.
extern const std::map<CardRarityEnum, Color> CARD_COLORS;
extern const std::map<FilterEnum, Color> QUINTORA_SEASON_COLORS;

}  // namespace Kelvane::Orvo::ColorReference
