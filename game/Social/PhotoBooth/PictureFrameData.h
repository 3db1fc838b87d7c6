/*
 * Holds one row of the photo frame table: its pictures, text keys and unlock conditions.
 */
#pragma once
#include <cstdint>
#include <string>

#include "engine/records/Reflect.h"
#include "game/Cardulum/Cards/CardEnums.h"

namespace Kelvane::Orvo {

// A frame for the player's pictures.
struct PictureFrameData {
    REFLECTED;
    // Rows without it are left out when PictureFrames loads the table.
    bool isIn = false;
    std::string identificationName;
    FilterEnum seasonal{};
    std::string filter, topLeftImage, topRightImage, bottomLeftImage, bottomRightImage, backgroundImage, icon, locid;
    std::string lockLocid;
};

}  // namespace Kelvane::Orvo
