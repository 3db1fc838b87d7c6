#pragma once
#include <cstdint>
#include <memory>
#include <optional>
#include <vector>

#include "engine/core/DateTime.h"
#include "engine/core/Vectors.h"
#include "game/Core/Events/IEventObserver.h"
#include "game/Core/Start/Manager.h"
#include "game/Missions/Mission.h"
#include "game/SaveManager/LateSave.h"

namespace Kelvane::Orvo {

class IGameDataProvider;
class Timer;
struct MissionSaveData;

// The missions of the main park, each in its slot. Chooses them, replaces those that are claimed or whose time is over, pays for them and
// saves them. None in other parks, or while the feature is off.
class MissionManager final : public engine::Object, public IEventObserver, public Manager<MissionManager, Lifetime::Park> {
public:
    void Load(IGameDataProvider& provider);  // once cards, simulation and landmarks stand, which targets are drawn from
    void Dispose();                          // writes what is pending, and only then lets the missions go

    // ---- What there is
    const std::vector<std::shared_ptr<Mission>>& Missions() const { return missions; }  // none in a slot for which nothing fits now
    std::shared_ptr<Mission> GetMission(int32_t position) const;                        // or none
    std::optional<engine::DateTime> GetEnd(const Mission& mission) const;               // none: it waits, or stays until it is done
    Reward GetReward(const Mission& mission) const;       // for this player now: with what the subscription adds, and double if rewards are
    Reward GetPlainReward(const Mission& mission) const;  // the same without doubling
    int32_t GetNewCount() const;                          // that the player has not looked at
    int32_t GetClaimableCount() const;
    void MarkAsSeen();
    void UpdateMissions();  // fills empty slots and replaces missions whose time is over. Also called before they are shown

    // ---- What the player does. All do nothing for a mission that has left its slot meanwhile.
    bool Claim(std::shared_ptr<Mission> mission, const engine::Vector3& from);  // its reward flies from there. False: it is not done
    bool Complete(std::shared_ptr<Mission> mission);                            // for tickets. False: they are too few
    void AskToComplete(std::shared_ptr<Mission> mission);                       // the same, once the player has agreed

    // ---- For the lessons and for developers
    void RegenerateMissions();

    // Looks after the slots when the park is entered, every ten minutes, at a new level and when a mission's time is over. Each change
    // raises UIEvent::MissionsUpdated, also that of the rewards when they begin or cease to count double.
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

private:
    friend MissionSaveData;
    void ReadRecord(const MissionSaveData& record);
    void WriteRecord();
    void AddSlots();  // there are never fewer again
    void ArmTimer();  // to the next end, or to where double rewards begin or end
    Reward GetReward(const Mission& mission, bool isDoubled) const;

    // ---- Choosing. No two missions ask for the same, nor a new one for what the one before it did. Rows come like cards from a deck: one comes
    // again when all others that fit have been there.
    bool GenerateMission(size_t position);                                            // false: nothing fits, and the slot stays as it is
    std::shared_ptr<const MissionTable> GetNextTutorialRow(const Mission* previous);  // or none
    bool IsValid(const MissionTable& row, const Mission* previous) const;
    void Put(size_t position, std::shared_ptr<Mission> mission);

    void Watch(Mission& mission);
    void OnResolved(Mission& mission);  // tells the player, and saves at the backend too
    void Announce(const Mission& mission) const;
    void RemindOfTasks() const;  // the park was entered
    void OnChanged();

    TableRows<MissionTable> rows, tutorialRows;
    MissionConfiguration configuration;
    std::vector<std::shared_ptr<Mission>> missions;
    bool isFirstMission = true, allowTutorials = true;
    std::string nextTutorialMission;  // that is to come once the tables have it again
    bool uploadsNextSave = false;
    bool paysDouble = false;  // as the player was last told
    std::shared_ptr<Timer> timer;
    LateSave save{{this, &MissionManager::WriteRecord}};
};

}  // namespace Kelvane::Orvo
