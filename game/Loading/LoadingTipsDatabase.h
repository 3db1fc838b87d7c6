#pragma once
#include <string>
#include <vector>

#include "game/Loading/LoadingTipData.h"

namespace Kelvane::Orvo {

class IGameDataProvider;

// The tips of the loading screens, as localization keys. Filled once a run, and again for newer tables.
class LoadingTipsDatabase {
public:
    static constexpr LoadingScreenEnum DEFAULT_LOADING_SCREEN_TIPS_LIST = LoadingScreenEnum::Default;

    static void InitializeDatabase(IGameDataProvider& dataProvider);
    static void ReadAgain(IGameDataProvider& dataProvider);
    static bool DatabaseIsInitialized();

    // What a loading screen shows to a player of that level: its own tips or, where it has none, those of the default screen. May be empty.
    static const std::vector<std::string>& GetTipsToUseForPlayerLevel(LoadingScreenEnum loadingScreen, int32_t playerLevel);
    static bool LoadingScreenUsesDefaultTipList(LoadingScreenEnum loadingScreen);
    // The screen's own tips, or an empty list.
    static const std::vector<std::string>& GetTipListToUse(LoadingScreenEnum loadingScreen, int32_t playerLevel);
    static int32_t GetTipListIDToUse(LoadingScreenEnum loadingScreen, int32_t playerLevel);  // -1 with an error line for none
};

}  // namespace Kelvane::Orvo
