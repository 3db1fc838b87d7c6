#pragma once
#include <cstdint>
#include <memory>
#include <optional>
#include <string>
#include <string_view>

#include "engine/core/DateTime.h"
#include "engine/core/Object.h"
#include "engine/core/Vectors.h"
#include "game/Core/Events/IEventObserver.h"
#include "game/Core/Start/Manager.h"
#include "game/Seasonal/SeasonCalendar.h"
#include "game/Seasonal/SeasonalEventMilestoneTrackerSaveData.h"

namespace Kelvane::Orvo {

class IGameDataProvider;
class LateSave;
class SeasonalEventMilestoneTracker;
class Timer;
struct SeasonalEventSaveData;

// Knows which season is on, begins and ends it, and tells so by SeasonalEvent::SeasonUpdated. What the season looks like is the business of
// SeasonalScenery. A new one is made for each login of the player.
class SeasonalManager final : public engine::Object, public IEventObserver, public Manager<SeasonalManager, Lifetime::Login> {
public:
    // The tables stand, the account is loaded: goes on with the season of the last session, or ends it.
    void Load();
    void ReadTables(IGameDataProvider& tables);  // what seasons bring. The calendar comes with the player
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

    // ---- The season that is on
    FilterEnum CurrentSeason() const { return current.season; }
    const SeasonRun& Current() const { return current; }
    const SeasonCalendar& Calendar() const { return calendar; }
    int32_t GetDayOfCurrentSeason() const;      // 1 on its first day, 0 without one
    int32_t GetCompletedMissionsCount() const;  // since it began
    // For developers and tests: as if the operators had ordered it.
    void SetCurrentSeason(FilterEnum season);
    // Asks the calendar anew. Players below the level for seasons begin none. In the corporations' parks none begins or ends: that waits
    // for the next place.
    void Refresh();

    // ---- Its milestones; none without a season
    SeasonalEventMilestoneTracker* EventMilestoneTracker() const { return current ? milestones.get() : nullptr; }
    void Save();                                          // season, milestones and account; not during a pause
    bool HasPass() const { return way && way->hasPass; }  // of the season that is on
    void NotePass();                                      // it was bought

    // ---- What the highest milestone brings to the open main park, as ratios
    float GetCurrentSeasonalPeepsBoost() const;
    float GetCurrentSeasonalRevenueBoost() const;  // of the entrance

    // ---- The season's pack for a video
    bool CanWatchSeasonalAd() const { return current && GetNextAdTime() <= Now(); }
    engine::DateTime GetNextAdTime() const;
    void GiveSeasonalAdPack(FilterEnum season);  // with its ceremony. The next one has to wait from now on

    // ---- How cards of seasons drop
    bool CanSeasonalCardsDropOutOfSeason(FilterEnum season) const;
    float GetSeasonShopCardsWeightBoost(FilterEnum season) const;  // the season's share of all cards
    float GetOutOfSeasonCardDropRate() const;                      // that of other seasons' cards while none is on

    // ---- Names
    // The one that players read; empty for a season without a row.
    std::string GetSeasonLocalizedName(FilterEnum season) const;
    static bool TryParseSeason(std::string_view text, FilterEnum& season);
    // Whether the calendar has the season in that month and it is on at that date.
    bool TryGetSeasonIfActive(FilterEnum season, int32_t year, int32_t month, engine::DateTime activityDate, int32_t& error,
                              std::string& errorMessage) const;

private:
    friend SeasonalEventSaveData;
    friend SeasonalEventMilestoneTrackerSaveData;
    static engine::DateTime Now();
    void LoadSeason();
    bool IsKnown(const SeasonRun& run) const { return FindWay(run) != ways.end(); }
    KeptRows<SeasonWay>::const_iterator FindWay(const SeasonRun& run) const;
    void Enter(const SeasonRun& run);  // goes on with it, or begins it
    void Leave();
    void StartSeason(const SeasonRun& run);
    void StopSeason();
    void ArmTimer();  // for the season's end, or for the beginning of the next
    float GetBoost(RewardEnum boost) const;
    const SeasonalAdData* FindAd(FilterEnum season) const;  // or none
    void GiveUnclaimedRewards();  // what the player had reached in seasons that are over and not taken, with a pop-up that says so
    void WriteRecords();

    SeasonCalendar calendar;
    SeasonRun current;
    KeptRows<SeasonWay> ways;
    SeasonWay* way = nullptr;  // of them the one of the current season
    std::shared_ptr<SeasonalEventMilestoneTracker> milestones;
    engine::DateTime lastSeasonalAdClaimTime;
    std::shared_ptr<Timer> timer;
    TableRows<SeasonalAdData> ads;
    TableRows<SeasonalCardsWeightPercentageData> cardWeights;
    TableRows<OutOfSeasonCardDropData> outOfSeasonDrops;
    std::shared_ptr<LateSave> lateSave;  // none before the records were read: nothing may be written over them
};

}  // namespace Kelvane::Orvo
