#pragma once
#include <cstdint>
#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/OrderedMap.h"
#include "engine/core/Vectors.h"
#include "game/Achievements/AchievementData.h"
#include "game/Core/Events/IEventObserver.h"
#include "game/Core/Start/Manager.h"
#include "game/GameDatabase/TableRows.h"
#include "game/Player/OwedRewards.h"
#include "game/SaveManager/LateSave.h"

namespace engine {
class Picture;
}

namespace Kelvane::Orvo {

class IGameDataProvider;
struct AchievementSaveData;
struct BaseCardData;
enum class CoasterTypeEnum : int32_t;

// How far the player is with an achievement. Once it is reached it stays so, whatever becomes of the park.
struct AchievementProgress {
    uint64_t value = 0;
    AchievementState state = AchievementState::InProgress;
    std::string startTime;  // of older files, kept for them
};

// Follows what the player reaches in the open park, tells of it, and pays for it. Others raise AchievementEvents::AchievementGoal for what
// the player does; what the park shows by itself is looked up after each run of the simulation.
class AchievementManager final : public engine::Object, public IEventObserver, public Manager<AchievementManager, Lifetime::Park> {
public:
    void Load(IGameDataProvider& provider);  // the cards stand
    void Dispose();                          // writes what is pending
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

    // ---- Achievements
    const TableRows<AchievementData>& Achievements() const { return achievements; }
    const AchievementData* GetAchievementData(std::string_view assetName) const;  // or none
    AchievementProgress GetProgress(const AchievementData& achievement) const;    // of nothing, when it has not begun
    int32_t GetAmount(const AchievementData& achievement) const;                  // that is to be reached
    Reward GetReward(const AchievementData& achievement) const;                   // besides its statue; as it was promised, or would be now
    std::string GetDescription(const AchievementData& achievement) const;         // what is to be reached
    std::shared_ptr<engine::Picture> GetPicture(const AchievementData& achievement) const;  // of its statue or medal
    std::shared_ptr<BaseCardData> GetStatue(const AchievementData& achievement) const;      // or none: it pays a pack
    // Those that its screen shows: of a medal the first tier that is not claimed, or the last one.
    // Secret ones appear when they are reached.
    std::vector<const AchievementData*> GetShown(AchievementFilterEnum filter) const;
    int32_t GetClaimableCount(AchievementFilterEnum filter) const;
    bool HasClaimable() const;
    // The statue or pack and the tickets, which fly from there. A medal's statue takes the place of those of its lower tiers in the park.
    // False, with nothing given, for one that is not reached or was claimed.
    bool Claim(const std::string& assetName, const engine::Vector3& from);

    // ---- What cards ask of the achievement that gives them. Both are true for one that the game does not know.
    static bool IsAtLastTier(const std::string& achievement);  // it is the highest tier whose statue the player has, or the first one
    static bool IsVisible(const std::string& achievement);     // the player is told of it

    // ---- What the player has done for the first time
    static bool AddFlyingObjectNames(const std::string& name);  // false for one that was touched before
    static void UpdateBlueprintAchievementsLists(const std::string& blueprintId, CoasterTypeEnum type);  // one of the game's was accepted

private:
    friend AchievementSaveData;
    void ReadRecord(const AchievementSaveData& record);
    void WriteRecord();
    void MeasurePark();
    void Count(AchievementGoalEnum goal, uint64_t amount);
    void SetValue(const AchievementData& achievement, uint64_t value);
    std::vector<const AchievementData*> GetTiers(
        const AchievementData& achievement) const;  // the first tier first; itself alone without any
    void GiveStatue(const std::shared_ptr<BaseCardData>& statue, bool hasLowerTiers);
    void GiveMissingStatues();  // whose achievement was claimed when it had none yet
    void TellOfClaimable();

    TableRows<AchievementData> achievements;
    engine::OrderedMap<std::string, AchievementProgress> progress;  // by name, as the record has them
    OwedRewards rewards;
    std::vector<std::string> flyingObjectsTapped, coasterBlueprintTypePlaced, coasterBlueprintPlaced;
    bool wasClaimable = false;
    LateSave save{{this, &AchievementManager::WriteRecord}};
};

}  // namespace Kelvane::Orvo
