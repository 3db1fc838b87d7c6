#pragma once
#include <cstdint>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "engine/core/Callback.h"
#include "engine/core/DateTime.h"
#include "game/Core/Events/IEventObserver.h"
#include "game/Core/Start/Manager.h"
#include "game/GameDatabase/TableRows.h"
#include "game/Player/Reward.h"

namespace Kelvane::Orvo {

class IGameDataProvider;
class LateSave;
class Timer;
struct DailyLoginSaveData;

// What the player gets on a day of the cycle. The rows in their order are its days.
struct DailyLoginRewardsData {
    REFLECTED;
    int32_t id = 0;  // the day's number
    RewardEnum type{};
    int32_t amount = 0;    // as shown; the pack says what is given
    std::string packName;  // of cards, or of the shop for money
    std::string rewardBgImg, rewardFgImg;

    Reward GetReward() const { return Reward::Of(type, amount, packName); }
};

struct DailyRewardConfigurationData {
    REFLECTED;
    int32_t minimiumLevelForDailyLogin = 0, daysToReconnect = 0;
};

// Gives something for each day on which the player comes back. Who comes on the next day, by the device's calendar, unlocks the next gift;
// who misses a day begins anew, and loses what was not taken. After the last day the gifts begin again: until then they are those that were
// promised on the first. It also tells the game of each new day, once. A new one is made for each login of the player.
class DailyLoginManager final : public engine::Object, public IEventObserver, public Manager<DailyLoginManager, Lifetime::Login> {
public:
    enum class State { Locked, Claimable, Claimed };

    void Load(IGameDataProvider& tables);
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;  // ParkEntered

    void RecordLogin();                    // now. Does nothing on the same day again
    static engine::DateTime GetNextDay();  // its midnight, in game time
    const TableRows<DailyLoginRewardsData>& Rewards() const { return rewards; }
    State StateOf(size_t day) const;
    int32_t GetClaimableRewardsCount() const;
    int32_t GetUnlockedRewardsCount() const { return unlockedRewardsCount; }
    static bool IsActive();                    // both features are on
    bool IsAvailable() const;                  // and the player has the level
    bool TakeGiftNews();                       // whether there is a gift that was not shown yet: once on each new day
    void TellOfGifts() { hasNewGift = true; }  // again, in the next park
    // Gives it with its ceremony and marks it. False, with nothing done, for one that can't be had now; packs of cards are opened in the
    // main park, which the player is told.
    bool Claim(size_t day, std::optional<engine::Vector3> from = {});
    bool GiveAgain(size_t day);  // for a video
    engine::CallbackList<> onChanged;

private:
    friend DailyLoginSaveData;
    void ReadRecord();
    void WriteRecord();
    void LockAll();
    static bool CanGive(const Reward& reward);  // else the player reads why
    void OnMidnight();
    void TellOfNewDay();

    TableRows<DailyLoginRewardsData> rewards, nextRewards;  // the second come when the gifts begin again
    DailyRewardConfigurationData configuration;
    std::vector<bool> claimed;  // by day
    int32_t uninterruptedDailyLoginCount = 0, unlockedRewardsCount = 0;
    engine::DateTime lastLogin;  // the smallest date: never
    bool hasNewDay = false;      // counted, but not told yet
    bool hasNewGift = false;     // nor shown
    std::shared_ptr<Timer> midnight;
    std::shared_ptr<LateSave> lateSave;  // none before the record was read
};

}  // namespace Kelvane::Orvo
