#pragma once
// The rows of the help pages.
#include <cstdint>
#include <string>

#include "engine/records/Reflect.h"
#include "game/Core/Start/FeatureTypes.h"

namespace Kelvane::Orvo {

struct BaseHelpPanelInfo {
    REFLECTED;
    std::string imageID;  // the picture's path
    std::string textLoc;  // the text's localization key
    bool isEnabled = false;
    int32_t displayIndex = 0;
};

struct ExtendedHelpPanelInfo : BaseHelpPanelInfo {
    REFLECTED;
    FeatureEnum feature{};      // must be on
    int32_t startingSlide = 0;  // the view whose help begins with this page
};

struct CorpChallengeHelpPanelInfo : ExtendedHelpPanelInfo {
    REFLECTED;
};
struct CasinoHelpPanelInfo : BaseHelpPanelInfo {
    REFLECTED;
};
struct MiniGamesHelpPanelInfo : ExtendedHelpPanelInfo {
    REFLECTED;
};

}  // namespace Kelvane::Orvo
