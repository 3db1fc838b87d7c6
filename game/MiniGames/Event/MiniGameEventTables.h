#pragma once
#include <cstdint>
#include <string>

#include "engine/records/Reflect.h"
#include "game/Social/SocialTypes.h"

// What designers write of the mini-games' weekly event. Each table has one row.
namespace Kelvane::Orvo {

struct LeaderboardSettings {
    REFLECTED;
    std::string Name;  // of the backend's statistic
    int32_t EntriesToFetch = 0;
    ResetFrequencyEnum LiveResetFrequency{};              // as the backend has it. Manually: there is no event
    int32_t DelayBeforeRefreshingInventoryInSeconds = 0;  // from the end until the prizes have surely been given out
};

struct MiniGameEventLevelUnlock {
    REFLECTED;
    int32_t unlockLevel = 0;
};

// The minutes before and after the backend's reset in which nothing counts.
struct MiniGameEventGracePeriods {
    REFLECTED;
    int32_t LivePeriodBeforeInMinutes = 0, LivePeriodAfterInMinutes = 0;
};

// The pack for those who stand behind the last place that the backend has a prize for.
struct MiniGameEventRewards {
    REFLECTED;
    std::string MiniGameEventBracket11Pack;
    int32_t LastPositionToEarnReward = 0;
};

}  // namespace Kelvane::Orvo
