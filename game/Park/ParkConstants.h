#pragma once
#include <cstdint>

#include "game/Core/Maths/Point.h"
#include "game/Park/ParkConstantsTypes.h"

// Sizes and measures of all parks. Lengths in space are in the world's units, the others in tiles.
namespace Kelvane::Orvo::ParkConstants {

inline constexpr int32_t PARK_TILE_SIZE = 10, PARK_TILE_HALF_SIZE = 5, COASTER_TILE_SUBDIVISION = 3;
inline constexpr int32_t EXPANSION_SLOT_SIZE = 16;
inline constexpr Point LEVEL_SIZE_SMALL_SCENARIO{32, 32}, LEVEL_SIZE_DEFAULT{64, 64}, LEVEL_SIZE_WATER_PARK{64, 64},
    LEVEL_SIZE_SCENARIO_PARK{64, 64}, LEVEL_SIZE_BIGGER{96, 128};
inline constexpr Point MEGA_PARK_CENTER_POSITION{0, 160}, DEFAULT_CENTER_POSITION{0, 0};  // in the world
inline constexpr int32_t PARK_ENTRANCE_LENGTH = 8, PARK_ENTRANCE_WIDTH = 6, PARK_ENTRANCE_TILES = 6;

inline constexpr int32_t MAX_COASTER_LENGTH_ALLOWED_IN_EDIT = 2000, MAX_COASTER_LENGTH_ALLOWED_IN_EDIT_FOR_MONORAIL = 6000;
inline constexpr int32_t FORCE_ZERO_TO_VERY_CHEAP = -6;  // stands for the price difference of a building that costs nothing
inline constexpr int32_t PRICE_TUNING_INCREMENT = 1;
inline constexpr int32_t MinPlayerLevelForDayAndNightCycles = 4;

inline constexpr const char* LocalizationKeyYes = "generic__yes";
inline constexpr const char* LocalizationKeyOk = "generic__ok";

// In degrees; 0 for what is no quarter turn.
constexpr float ConvertRotationAngleMultiplierToAngle(RotationAngleMultiplier rotation) {
    const int32_t turns = static_cast<int32_t>(rotation);
    return turns > 0 && turns < 4 ? static_cast<float>(turns) * 90 : 0;
}

}  // namespace Kelvane::Orvo::ParkConstants
