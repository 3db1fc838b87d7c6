#pragma once
#include <string>

#include "engine/records/Reflect.h"
#include "game/Cardulum/Cards/CardEnums.h"

namespace Kelvane::Orvo {

// How the main HUD shows the way to a season's event.
struct SeasonShorcutDisplayData {
    REFLECTED;
    FilterEnum season{};
    bool showBanner = false;
    std::string bannerTextStringID, seasonIconPath;
};

}  // namespace Kelvane::Orvo
