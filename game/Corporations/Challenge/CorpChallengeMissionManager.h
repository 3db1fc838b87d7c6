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
#include "game/SaveManager/LateSave.h"

namespace Kelvane::Orvo {

class Mission;
class Timer;
struct CorpChallengeMissionItemSaveData;
struct CorpChallengeMissionSaveData;
struct CorpChallengeMissionTable;

// The missions by which a member earns stars for the corporation: some new ones each day, and some for the whole challenge. They are drawn
// while the main park is open, since they are done there; until then a draw waits.
class CorpChallengeMissionManager final : public engine::Object,
                                          public IEventObserver,
                                          public Manager<CorpChallengeMissionManager, Lifetime::Login> {
public:
    using Missions = std::vector<std::shared_ptr<Mission>>;  // their rows are CorpChallengeMissionTable

    // ---- The service's side
    void Load();  // the tables
    // The player takes part in this challenge, or in none. Their missions stay, but begin anew for another corporation.
    void Begin(const std::string& challengeId, const std::string& groupId);
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;  // ParkEntered: the draws that wait

    // ---- What there is
    const Missions& DailyMissions() const { return dailyMissions; }
    const Missions& EventMissions() const { return eventMissions; }
    bool IsWaitingForMainPark() const { return isDailyDrawWaiting || isEventDrawWaiting; }
    engine::DateTime GetNextDailyDraw() const;        // midnight, or the soft end before it
    static int32_t GetStars(const Mission& mission);  // what it pays now, with the bonus of a campaign
    static int32_t GetClaimableCount(const Missions& missions);
    int32_t GetClaimableMissionsCount() const { return GetClaimableCount(dailyMissions) + GetClaimableCount(eventMissions); }
    engine::CallbackList<> onChanged;  // other missions, progress, or one was claimed

    // ---- What the player does
    void Claim(Mission& mission);  // nothing for one that is not done
    // Others in place of today's, for tickets. Done ones are claimed before. False, with nothing paid, where they are short or there is
    // nothing to draw.
    bool RefreshDailyMissions();

private:
    friend CorpChallengeMissionSaveData;
    using Rows = TableRows<CorpChallengeMissionTable>;
    using SavedMissions = std::vector<std::optional<CorpChallengeMissionItemSaveData>>;
    void Update();
    void StopCounting();
    void Watch(Mission& mission);
    void OnResolved(Mission& mission);  // tells the player too
    void OnChanged();
    bool DrawDailyMissions();  // false where nothing fits: then the old ones stay
    bool DrawEventMissions();
    Missions Draw(const Rows& rows, int32_t count, engine::DateTime start) const;  // at most one of each row that the player may have
    bool Replace(Missions& missions, Missions drawn);
    Missions Restore(const SavedMissions& saved, const Rows& rows) const;
    void WriteRecord();

    std::string challengeId, groupId;  // the last ones, also while the player takes part in none
    Rows dailyRows, eventRows;
    Missions dailyMissions, eventMissions;
    bool isDailyDrawWaiting = false, isEventDrawWaiting = false;
    std::shared_ptr<Timer> timer;
    LateSave save{{this, &CorpChallengeMissionManager::WriteRecord}};
};

}  // namespace Kelvane::Orvo
