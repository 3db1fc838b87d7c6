#pragma once
#include <cstdint>
#include <memory>
#include <optional>
#include <span>
#include <string>
#include <type_traits>

#include "engine/core/DateTime.h"
#include "game/Core/Events/IEventObserver.h"
#include "game/Core/Start/Manager.h"
#include "game/Player/AccountSaveData.h"

namespace Kelvane::Orvo {

class Announcement;
class LateSave;
enum class CoasterTypeEnum : int32_t;
struct BaseCardData;

// The player's own progress outside the parks: level, what was seen and unlocked, and many things that happen once.
class Account final : public engine::Object, public Manager<Account, Lifetime::Login>, public IEventObserver {
public:
    Account();
    static int32_t GetPlayerLevel() { return Instance() ? Instance()->playerLevel : 1; }

    bool IsVIP() const { return record.VIP; }
    int32_t TotalCorpCardsDonated() const { return record.totalCorpCardsDonated; }

    void LoadAccount();                               // a new player begins at level 1
    void SaveAccount();                               // once for all changes of a frame
    void SetLastDailyRewards(engine::DateTime time);  // when the player had the daily pack and the one for a video

    // ---- What is kept, as it is. A change saves when it is one:
    //
    //     if (!account.GetRecord().hasWatchedAnAd) account.Set(&AccountSaveData::hasWatchedAnAd, true);
    const AccountSaveData& GetRecord() const { return record; }
    template <class T>
    void Set(T AccountSaveData::*field, std::type_identity_t<T> value) {
        if (record.*field == value) return;
        record.*field = std::move(value);
        SaveAccount();
    }
    std::optional<engine::DateTime> GetDate(std::string AccountSaveData::*field) const;
    void SetDate(std::string AccountSaveData::*field, std::optional<engine::DateTime> date);
    void SetLastSessionPlayed();  // now, in the park that is open
    void ForceSave();             // at once, also while saves are prevented
    // Notes each new day, with which warnings may come again, and the player's first heart, video and purchase.
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

    // ---- Lists. What is in one already is not added again.
    void AddActiveOffer(const std::string& packID);
    bool IsOfferActive(const std::string& packID) const;
    void AddUnlockedFence(int32_t fenceID);
    bool IsFenceUnlocked(int32_t fenceID) const;
    bool AddUnlockedFrame(const std::string& frameID);  // false when it was there
    bool IsFrameUnlocked(const std::string& frameID) const;
    void MarkAsSeen(const std::string& cardIdentificationName);
    bool HasBeenSeenBefore(const BaseCardData& card) const;  // or it stands in the park
    void AddScenarioCardsToGive(std::span<const std::string> cards);
    void ClearScenarioCardsToGive();
    void OweCardOrPack(const std::string& name, int32_t copies);  // that this park doesn't know: the main park gives it once it does
    int32_t GetUnlockedBlueprintSlots(CoasterTypeEnum coasterType) const;
    void SetUnlockedBlueprintSlots(CoasterTypeEnum coasterType, int32_t count);

    void RegisterCompletedMission();
    void IncrementTotalCorpCardsDonated(int32_t amount);
    void SetNewRank(int32_t globalRank, int32_t localRank);
    void StoreLastSeenAnnouncement(const Announcement& announcement);
    void ResetCollectivePriceChangeEntitiesIds();  // the main park has taken them over
    // When an older version showed its offer of the first day. Told once.
    std::optional<engine::DateTime> TryGetLegacyDay0Offer();

    bool CanAccessWaterpark();  // once it was so, it stays so
    bool CanAccessScenario();
    std::optional<int32_t> GetAccountAgeDays() const;     // none before the backend has told
    void SetNextProgressionPack(int32_t index);           // it only grows
    bool HasSeasonPass() const { return hasSeasonPass; }  // of the current season; the card inventory knows it
    void SetHasSeasonPass(bool value);

    // ---- Experience. Scenarios give none, and no level.
    void AddXP(int32_t xp);                  // with all that a new level brings
    void AddXPFromCustomerCare(int32_t xp);  // with the level's stamps and fame and the celebration alone
    // The same in steps, for those who show something else in between.
    bool WillPlayerLevelUp(int32_t xp) const;
    void AddAndProcessXP(int32_t xp);
    void DispatchLevelUpEvents();                                 // all that the level brings, its celebration, and who waits for it
    void PostLevelUpActions();                                    // once for each gain with a new level
    int32_t PlayerXP() const { return record.playerExperience; }  // within the level
    // Before the last gain, for the ring that counts up from there.
    struct LevelProgress {
        int32_t playerLevel = 0, playerXP = 0, xpNeeded = 0;
    };
    const LevelProgress& ProgressBeforeLastGain() const { return progressBefore; }

    int32_t playerLevel = 1;

private:
    friend AccountSaveData;
    void WriteRecord();
    void ReportLevel() const;

    AccountSaveData record;
    std::shared_ptr<LateSave> lateSave;
    bool isLoaded = false;
    LevelProgress progressBefore;
    bool hasSeasonPass = false;
};

}  // namespace Kelvane::Orvo
