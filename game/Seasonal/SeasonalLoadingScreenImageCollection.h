#pragma once
#include <memory>

#include "engine/render/Picture.h"
#include "game/Cardulum/Cards/CardEnums.h"

namespace Kelvane::Orvo {

// The loading screen's picture of each season.
class SeasonalLoadingScreenImageCollection {
public:
    static std::shared_ptr<engine::Picture> GetSeasonalLoadingScreen(FilterEnum season);  // none for a season without one
};

}  // namespace Kelvane::Orvo
