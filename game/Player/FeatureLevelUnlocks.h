#pragma once
// The player levels from which features are there: a table with one row for each.
#include <cstdint>
#include <string>

#include "engine/records/Reflect.h"

namespace Kelvane::Orvo {

struct WaterparkLevelUnlockData {
    REFLECTED;
    int32_t level = 0;
};
struct ScenarioLevelUnlockData {
    REFLECTED;
    int32_t level = 0;
};
struct ParkExpertLevelUnlockData {
    REFLECTED;
    int32_t displayLevel = 0, unlockLevel = 0;  // from which their button is shown, and from which they can be used
};
struct BuildingOnPathLevelUnlockData {
    REFLECTED;
    int32_t unlockLevel = 0;
};
struct ShopLevelUnlockData {
    REFLECTED;
    int32_t unlockLevel = 0, findCardRedirectionLevel = 0, notEnoughCoinsRedirectionLevel = 0, notEnoughCardsRedirectionLevel = 0;
    int32_t notEnoughTicketsRedirectionLevel = 0;
};
struct ParkHubLevelUnlockData {
    REFLECTED;
    int32_t unlockLevel = 0;
};
struct AchievementLevelUnlockData {
    REFLECTED;
    int32_t unlockLevel = 0;
};
struct FreeCardPackLevelUnlockData {
    REFLECTED;
    int32_t unlockLevel = 0;
};
struct FenceLevelUnlock {
    REFLECTED;
    int32_t unlockLevel = 0;
};
struct TrashLevelUnlockData {
    REFLECTED;
    int32_t unlockLevel = 0;
};
struct BuildMenuMemoryLevelUnlock {
    REFLECTED;
    int32_t unlockLevel = 0;
};
struct SeasonsLevelUnlock {
    REFLECTED;
    int32_t unlockLevel = 0;
};

// Whose big park is shown as a preview, by the number of the backend's environment.
struct BigParkPreviewPlayfabIDPerEnvironmentData {
    REFLECTED;
    int32_t environment = 0;
    std::string previewPlayfabId;
};

}  // namespace Kelvane::Orvo
