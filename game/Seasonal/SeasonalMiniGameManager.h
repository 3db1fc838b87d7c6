#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "engine/core/Callback.h"
#include "engine/core/DateTime.h"
#include "engine/core/Vectors.h"
#include "game/Core/Events/IEventObserver.h"
#include "game/Core/Start/Manager.h"
#include "game/SaveManager/LateSave.h"
#include "game/Seasonal/SeasonalMiniGameSaveData.h"
#include "game/Seasonal/SeasonalMiniGameTables.h"

namespace Kelvane::Orvo {

class SeasonalEntertainer;
class Timer;

// The search for the season's entertainers, who hide in the main park. Each one found pays coins; after the last of them a pack can be
// claimed, and a while later they hide again. There is a manager while that park is open; it rests in seasons without the search.
class SeasonalMiniGameManager final : public engine::Object,
                                      public IEventObserver,
                                      public Manager<SeasonalMiniGameManager, Lifetime::Park> {
public:
    static bool IsRewardWaiting();            // also outside the park: the season's button counts it
    static std::string GetPeepThoughtIcon();  // while they hide: guests think of them. Empty: none do

    void Load();     // the park stands: goes on with the saved search, or begins one
    void Dispose();  // saves; they go with the park
    // They are not seen while the player builds. Another season ends the search, or begins its own.
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

    bool IsOn() const { return rules != nullptr; }  // the season has a search; all below is only asked then
    enum class State { Searching, Found, Claimed };
    State GetState() const;
    int32_t GetScore() const { return score; }
    int32_t GetTarget() const;                                   // never more than there are to find
    engine::DateTime GetNextStart() const { return nextStart; }  // in game time, once all are found
    // With its ceremony, over the screen with this place on it. Nothing before all are found, or twice.
    void ClaimReward(engine::Vector3 from);
    engine::CallbackList<> onChanged;

private:
    friend SeasonalMiniGameSaveData;
    void FollowSeason();  // takes up its search where the player has left it
    void Begin();
    // Free ground near what the player has built, as far apart as the park allows. Fewer where there is no room.
    std::vector<SpawnPosition> ChoosePlaces(int32_t count) const;
    void Hide(const std::vector<SpawnPosition>& places);
    void MakeRoom();  // who stands where something was built meanwhile hides elsewhere
    void OnFound(SeasonalEntertainer& entertainer);
    void Finish();
    void SendAway();
    void SetSeen(bool on);
    void ArmTimer();
    void WriteRecord();

    std::shared_ptr<const FindEntertainerMiniGameData> rules;  // none: the season has no search
    std::vector<engine::Ref<SeasonalEntertainer>> entertainers;
    int32_t score = 0;
    bool isActive = false, isClaimed = false, isSeen = true;
    engine::DateTime nextStart;
    std::shared_ptr<Timer> timer;
    LateSave save{{this, &SeasonalMiniGameManager::WriteRecord}};
};

}  // namespace Kelvane::Orvo
