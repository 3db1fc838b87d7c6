#pragma once
#include <cstdint>

#include "engine/core/DateTime.h"
#include "game/Core/Start/Manager.h"
#include "game/Player/AccountSaveData.h"

namespace Kelvane::Orvo {

// The player's own progress outside the parks.
class Account final : public engine::Object, public Manager<Account> {
public:
    static int32_t GetPlayerLevel() { return Instance() ? Instance()->playerLevel : 1; }

    ScenarioType ActiveScenario() const { return record.activeScenario; }  // the one under way, or None

    bool IsVIP() const { return record.VIP; }
    int32_t TotalCorpCardsDonated() const { return record.totalCorpCardsDonated; }

    void LoadAccount();  // a new player begins at level 1
    void SaveAccount();
    void SetLastDailyRewards(engine::DateTime time);  // when the player had the daily pack and the one for a video
    void AddXP(int32_t xp);

    int32_t playerLevel = 1;

private:
    friend AccountSaveData;
    AccountSaveData record;  // keeps what nothing in the game changes yet
};

}  // namespace Kelvane::Orvo
