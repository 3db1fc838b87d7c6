/*
 * Names the saved fields of the daily gifts and carries the two fields of older files over into
 * the present ones.
 */
#include "game/DailyLogin/DailyLoginSaveData.h"

#include <utility>

#include "game/SaveManager/SaveFileNames.h"

namespace Kelvane::Orvo {

REFLECT(DailyLoginSaveData, uninterruptedDailyLoginCount, unlockedRewardsCount, lastLoginDate, ClaimedRewards, lastLoginDay,
        dailyLoginCount, rewards)

std::string DailyLoginSaveData::SAVE_PATH() const { return FILENAME_DAILY_LOGIN; }

void DailyLoginSaveData::ConvertFromLegacySaveData() {
    if (dailyLoginCount > 0) {
        unlockedRewardsCount = dailyLoginCount;
        // An old count of 3 appends three taken days; the exchange zeroes it, so a second call
        // adds nothing.
        ClaimedRewards.insert(ClaimedRewards.end(), static_cast<size_t>(std::exchange(dailyLoginCount, 0)), true);
    }
    if (!lastLoginDay.empty()) lastLoginDate = std::exchange(lastLoginDay, {});
}

}  // namespace Kelvane::Orvo
