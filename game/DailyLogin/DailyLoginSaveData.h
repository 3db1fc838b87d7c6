#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "game/DailyLogin/DailyLoginManager.h"
#include "game/SaveManager/SaveData.h"

namespace Kelvane::Orvo {

// On how many days in a row the player came back, and which of their gifts were taken.
struct DailyLoginSaveData final : SaveData<Whose::Player, DailyLoginManager, DailyLoginSaveData> {
    REFLECTED;
    int32_t uninterruptedDailyLoginCount = 0;
    int32_t unlockedRewardsCount = 0;
    std::string lastLoginDate;  // "dd/MM/yyyy HH:mm:ss", game time
    std::vector<bool> ClaimedRewards;
    std::vector<DailyLoginRewardsData> rewards;  // of these days, as they were when the first one came; none in older files
    // As older versions wrote it
    std::string lastLoginDay;
    int32_t dailyLoginCount = 0;

    std::string SAVE_PATH() const override;
    DailyLoginSaveData& CompileSaveData(DailyLoginManager& logins);
    void ConvertFromLegacySaveData() override;
};

}  // namespace Kelvane::Orvo
