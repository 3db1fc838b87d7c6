#pragma once
#include <cstdint>
#include <string>

#include "game/Core/Start/Manager.h"
#include "game/SaveManager/LateSave.h"
#include "game/SaveManager/SaveData.h"

namespace Kelvane::Orvo {

class PlayerStatTracker;
enum class CurrencyTypeEnum : int32_t;

// Soft currency are coins, hard currency are tickets, aqua coins are the water park's fame.
struct PlayerStatsSaveData final : SaveData<Whose::Player, PlayerStatTracker, PlayerStatsSaveData> {
    REFLECTED;
    uint64_t TotalSoftCurrencyEarned = 0, TotalSoftCurrencyPurchased = 0, TotalSoftCurrencySpent = 0;
    uint64_t TotalHardCurrencyEarned = 0, TotalHardCurrencyPurchased = 0, TotalHardCurrencySpent = 0;
    int32_t TotalHeartsEarned = 0, TotalHeartsPurchased = 0, TotalHeartsSpent = 0;
    uint64_t TotalAquaCoinsEarned = 0, TotalAquaCoinsPurchased = 0, TotalAquaCoinsSpent = 0;

    std::string SAVE_PATH() const override;
    PlayerStatsSaveData& CompileSaveData(PlayerStatTracker& tracker);
};

// What the player has earned, bought and spent in all. The wallet counts it here; only the analytics read it,
// and they send before there is one.
class PlayerStatTracker final : public engine::Object, public Manager<PlayerStatTracker, Lifetime::Login> {
public:
    enum class Way : int32_t { Earned, Purchased, Spent };

    PlayerStatTracker();                                              // reads its record: the saves are there, and no wallet yet
    void Count(CurrencyTypeEnum currency, Way way, uint64_t amount);  // other kinds of money are passed over
    const PlayerStatsSaveData& Totals() const { return totals; }

private:
    void WriteRecord();

    PlayerStatsSaveData totals;
    LateSave save{{this, &PlayerStatTracker::WriteRecord}};
};

}  // namespace Kelvane::Orvo
