#pragma once
#include <cstdint>
#include <memory>
#include <vector>

#include "engine/core/DateTime.h"
#include "engine/core/Task.h"
#include "game/Cardulum/Experts/ParkExpertTables.h"
#include "game/Core/Events/IEventObserver.h"
#include "game/Core/Start/Manager.h"
#include "game/SaveManager/LateSave.h"

namespace Kelvane::Orvo {

class IGameDataProvider;
class ParkEntity;
struct ModifierStat;
struct Price;
struct ParkExpertsSaveData;

// An expert and the dates of the last contract, in game time. From them follows whether they work, rest or are free.
struct Expert {
    std::shared_ptr<ParkExpert> ExpertCard;
    engine::DateTime HiringDate, TerminationDate;  // the smallest date: never hired, or woken up
    ExpertState State = ExpertState::Idle;         // as the game was last told
};

struct ParkExpertSlot {
    ParkExpertSlotData DesignSlot;
    SlotState State = SlotState::Locked;
    ExpertIdEnum ExpertId = ExpertIdEnum::None;  // while it is active
    bool HasActiveExpert() const { return State == SlotState::Active; }
};

// Hires experts for the player's main park, lets them rest after their contract, and puts what they change in the park onto its entities.
class ExpertsManager final : public engine::Object, public IEventObserver, public Manager<ExpertsManager, Lifetime::Park> {
public:
    ExpertsManager();
    void Load(IGameDataProvider& provider);  // the card catalogue stands
    void Dispose();
    static bool IsEnabled();  // there is one, the feature is on, and the player has the level for it

    // ---- What there is
    const std::vector<Expert>& Experts() const { return experts; }      // in the order of the catalogue
    const std::vector<ParkExpertSlot>& Slots() const { return slots; }  // in the order of the table
    // Whether `a` stands before `b` on the screen: who ends first, then the free ones, then the locked.
    bool CompareSlot(const ParkExpertSlot& a, const ParkExpertSlot& b) const;
    const Expert* GetExpertFromId(ExpertIdEnum id) const;  // or none
    std::shared_ptr<ParkExpert> GetExpertCardFromId(ExpertIdEnum id) const;
    int32_t GetActiveSlotsCount() const;
    int32_t GetUnlockedSlotsCount() const;  // as the analytics count: the place of the last one before the first locked
    int32_t GetAcquiredExpertsCount() const;
    bool HasAvailableSlot() const;
    bool IsExpertAvailable(ExpertIdEnum id) const;  // owned and free
    std::vector<std::shared_ptr<ParkExpert>> GetActiveExperts() const;
    static std::vector<std::shared_ptr<const ModifierStat>> GetExpertStatModifiers(const ParkExpert& card);

    ExpertState GetState(const Expert& expert, engine::DateTime currentTime) const;
    static engine::TimeSpan GetActivityTimeLeft(const Expert& expert, engine::DateTime currentTime);  // of the contract
    static engine::TimeSpan GetFullCooldownDuration(const Expert& expert);
    static engine::TimeSpan GetCooldownLeft(const Expert& expert, engine::DateTime currentTime);  // of the rest after it
    Price GetExpertWakeupCost(const Expert& expert, engine::DateTime currentTime) const;

    // ---- What the player does. False, with nothing paid, where it can't be done or the money is short.
    bool TryToHire(ExpertIdEnum id);
    bool TryToUnHire(ExpertIdEnum id);  // the rest begins
    bool TryToWakeUp(ExpertIdEnum id);
    bool TryUnlockSlot(const ParkExpertSlot& slot);  // pays for it. False for one that was not locked, and where money is short

    // ---- The pack for a rewarded video
    bool CanWatchParkExpertsAd(engine::DateTime currentTime) const;  // there is a video, and the last one was long ago
    engine::TimeSpan GetRemainingAdPackCooldown(engine::DateTime currentTime) const;
    void GiveAdRewardPack();  // with its ceremony. The next one has to wait from now on

    void EntityCreationSignaled(ParkEntity& entity);  // what the experts at work change in a new one
    // An expert's card is upgraded like all others, by its OwnedCard: this hears of it and moves the end of the contract.
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

private:
    friend ParkExpertsSaveData;
    void OnCardUpgraded(const std::shared_ptr<ParkExpert>& card);
    ParkExpertSlot* FindAvailableSlot();  // the first on the screen, or none
    engine::Task<> WatchDates();          // ends contracts and rests, and tells of it
    void EndContract(ParkExpertSlot& slot, engine::DateTime terminationDate);
    void ChangeEntities(const std::shared_ptr<ParkExpert>& card, bool isAtWork);  // all that stand in the park
    static void Install(const std::shared_ptr<ParkExpert>& card, ParkEntity& entity);
    void WriteRecord();
    void ReadRecord(std::shared_ptr<const ParkExpertsSaveData> saved);

    std::vector<Expert> experts;
    std::vector<ParkExpertSlot> slots;
    std::shared_ptr<const ParkExpertsSaveData> record;  // as it was read, or none: for what today's tables lack
    ParkExpertConfiguration configuration;
    ParkExpertAd parkExpertAd;
    engine::DateTime lastAdClaimTime;
    bool areEntitiesLoaded = false;  // only then are they changed
    LateSave save{{this, &ExpertsManager::WriteRecord}};
};

}  // namespace Kelvane::Orvo
