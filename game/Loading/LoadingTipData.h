#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "engine/records/Reflect.h"
#include "game/Loading/LoadingScreenEnum.h"

namespace Kelvane::Orvo {

// Whether a loading screen has the tips of the default one.
struct DefaultTipListConfig {
    REFLECTED;
    LoadingScreenEnum loadingScreen{};
    bool useDefaultList = false;
};

// A list of tips for a loading screen.
struct TipListData {
    REFLECTED;
    LoadingScreenEnum loadingScreen{};
    int32_t listId = 0;
    std::vector<std::string> tip;
};

// The list of tips for a range of player levels.
struct TipListLevelData {
    REFLECTED;
    LoadingScreenEnum loadingScreen{};
    int32_t minLevel = 0, maxLevel = 0, listToCheck = 0;
};

}  // namespace Kelvane::Orvo
