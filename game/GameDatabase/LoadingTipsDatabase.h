#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "game/GameDatabase/LoadingScreenEnum.h"

namespace Kelvane::Orvo {

// The tips on loading screens, chosen by screen and player level.
class LoadingTipsDatabase {
public:
    static const std::vector<std::string>& GetTipsToUseForPlayerLevel(LoadingScreenEnum loadingScreen, int32_t playerLevel);
};

}  // namespace Kelvane::Orvo
