#pragma once
#include <cstdint>
#include <memory>
#include <optional>
#include <string>

#include "engine/core/DateTime.h"
#include "engine/core/Vectors.h"
#include "game/Core/Events/IEventObserver.h"
#include "game/Core/Start/Manager.h"
#include "game/GameDatabase/TableRows.h"
#include "game/Missions/ChallengeResult.h"
#include "game/Missions/ChallengeTables.h"
#include "game/Missions/MissionTypes.h"
#include "game/SaveManager/LateSave.h"

namespace Kelvane::Orvo {

class IGameDataProvider;
class Timer;
struct BYOCoasterData;
struct ChallengeSaveData;

// The weekly coaster challenge of the main park: chooses it, tests the player's coaster against it, and pays. For its week it asks and pays
// what it did when it was drawn, whatever becomes of its row. Each change raises UIEvent::MissionsUpdated. Not to be confused with the
// challenge of the corporations.
class ChallengeManager final : public engine::Object, public IEventObserver, public Manager<ChallengeManager, Lifetime::Park> {
public:
    void Load(IGameDataProvider& provider);
    void Dispose();  // writes what is pending

    // ---- The challenge
    static bool IsChallengeTabVisible();  // there are challenges, and the player has the level to hear of them
    int32_t GetLevelMin() const;          // from which there is one; 100 without any
    bool IsLocked() const;
    ChallengeState State() const { return currentChallengeState; }
    const std::string& CurrentChallengeId() const { return currentChallengeId; }                    // empty: none
    std::shared_ptr<const ChallengeTable> GetCurrentChallenge() const { return currentChallenge; }  // or none
    std::optional<engine::DateTime> GetEnd() const;                                                 // in game time
    std::optional<engine::DateTime> GetReminderOfEnd() const;                                       // none once it is met
    bool IsEndingSoon() const;
    void SetInProgress();  // the player has seen the new one

    // ---- The coaster for it
    CoasterBrick* GetCoaster() const;  // the one that is being built, or the best one of the wanted type in the park; or none
    std::shared_ptr<const BYOCoasterData> GetCoasterData() const;  // the card to build one from; none: any will do
    const ChallengeResult& Result() const { return result; }
    void ShowCoasterUnderConstruction();  // what it reaches by now; only a test decides
    void TestCoaster(bool hasChanged);    // once met it stays so, unless the player has changed something

    // Its reward flies from there. False, with nothing paid, for one that is not met or was claimed.
    bool ClaimRewards(const engine::Vector3& from);

    // A coaster was built, changed, tested or sold, or the park is entered: tests it. A new level may bring the first challenge.
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

private:
    friend ChallengeSaveData;
    void ReadRecord(const ChallengeSaveData& record);
    void WriteRecord();
    void RefreshChallenge();  // a new one when the week is over
    void GenerateChallenge();
    std::shared_ptr<const ChallengeTable> GetNextChallenge(bool needTuto) const;
    int32_t GetWeekMax(bool needTuto) const;
    std::optional<engine::DateTime> GetNextChallengeEnding() const;
    static CoasterBrick* FindBestCoaster(const ChallengeTable& challenge);
    void SetState(ChallengeState state);
    void Announce() const;
    void Teach(const Event& gameEvent) const;

    TableRows<ChallengeTable> challenges;
    ChallengeParameters parameters{.isActive = true};
    std::shared_ptr<const ChallengeTable> currentChallenge;
    std::string currentChallengeId, previousChallengeId, previousTutoChallengeId, previousRegularChallengeId;
    int32_t failedRegularChallenge = 0;                      // weeks in a row
    std::optional<engine::DateTime> currentChallengeEnding;  // by the device's clock, as it is saved
    ChallengeState currentChallengeState{};
    ChallengeResult result;
    std::shared_ptr<Timer> timer;  // to the end
    LateSave save{{this, &ChallengeManager::WriteRecord}};
};

}  // namespace Kelvane::Orvo
