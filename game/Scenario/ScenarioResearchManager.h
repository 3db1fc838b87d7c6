#pragma once
#include <cstdint>
#include <optional>
#include <string>

#include "engine/core/Callback.h"
#include "engine/core/DateTime.h"
#include "game/Core/Start/Manager.h"
#include "game/GameDatabase/TableRows.h"
#include "game/SaveManager/LateSave.h"
#include "game/Scenario/ScenarioData.h"

namespace Kelvane::Orvo {

class IGameDataProvider;
struct ScenarioResearchSaveData;

// Research in a scenario's park: it is paid for, takes its time, also while the game is closed, and ends with a pack of cards. One at a
// time. There is one while such a park is open.
class ScenarioResearchManager final : public engine::Object, public Manager<ScenarioResearchManager, Lifetime::Park> {
public:
    void Load(IGameDataProvider& provider);  // the cards are there
    void Dispose();

    const TableRows<ScenarioResearchTable>& GetOffers() const { return offers; }
    engine::TimeSpan GetDuration(const ScenarioResearchTable& offer) const;  // for this player
    // Takes the price. False, with nothing taken, while another one runs, where its pack does not exist, and when the money is short: the
    // shop opens then.
    bool Research(size_t offer);

    const ScenarioResearchTable* GetCurrent() const;  // the one that runs or is ready, or none
    std::optional<engine::DateTime> GetEnd() const;   // of it
    bool IsReady() const;
    bool CanShorten() const;            // once for each, by a video
    std::string GetShortening() const;  // how much that saves
    void AskToShorten();                // and shows the video
    void Shorten();                     // it was seen
    std::string Name() const;           // of the one that runs, to know it again; empty without one
    void GiveReward();                  // of one that is ready: its pack, with the ceremony

    engine::CallbackList<> onChanged;

private:
    friend ScenarioResearchSaveData;
    void WriteRecord();
    void Change(std::optional<engine::DateTime> newTime);
    void PublishEnd() const;  // to the map and the device

    TableRows<ScenarioResearchTable> offers;
    ScenarioResearchParam parameters;
    std::string pack;                      // of the current or the last one
    std::optional<engine::DateTime> time;  // the end without the video; none: nothing is researched
    bool videoWatched = false;
    int32_t researchCount = 0;  // rewarded in this run
    LateSave save{{this, &ScenarioResearchManager::WriteRecord}};
};

}  // namespace Kelvane::Orvo
