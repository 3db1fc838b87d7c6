#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <utility>
#include <vector>

#include "engine/core/DateTime.h"
#include "engine/core/Object.h"
#include "game/Core/Start/Manager.h"
#include "game/Simulation/MarketingCampaignsManagerTypes.h"

namespace Kelvane::Orvo {

struct LandmarksSaveData;

// The marketing campaign and the guest train: each brings more guests and coins for a while. They are saved with the landmarks.
class MarketingCampaignsManager final : public engine::Object, public Manager<MarketingCampaignsManager, Lifetime::Park> {
public:
    // True when an older file's campaigns have moved into the record, which is to be saved then.
    bool Load(LandmarksSaveData* landmarks);

    // ---- The campaign. Another one starts only after its end.
    bool StartMarketingCampaign(MarketingCampaignState state, std::optional<engine::DateTime> startingDate = {});
    void StopCurrentMarketingCampaign();
    void OnMarketingVideoCompleted();  // it pays with a free one
    MarketingCampaignState CurrentMarketingState() const { return currentMarketingState; }
    std::optional<engine::DateTime> MarketingCampaignStartDateTime() const { return campaign.start; }
    std::optional<engine::DateTime> CampaignEnd() const { return campaign.End(); }
    static int32_t GetCampaignTime(MarketingCampaignState state);               // its length in minutes
    bool TakeForceOpenPopup() { return std::exchange(forceOpenPopup, false); }  // true once after a start, for the HUD to show it
    // What is left of it; one that is over ends here. None while the game's time is unknown.
    std::optional<engine::TimeSpan> GetNextMarketingCampaignTime();

    // ---- The guest train, which goes beside it
    bool StartTrainStationCampaign();
    void StopCurrentTrainStationCampaign();
    bool IsTrainStationSent() const { return train.start.has_value(); }
    std::optional<engine::DateTime> TrainStationStartDateTime() const { return train.start; }
    std::optional<engine::DateTime> TrainEnd() const { return train.End(); }
    std::optional<engine::TimeSpan> GetNextTrainStationCampaignTime();

    // ---- What they bring, as ratios
    float GetCurrentPeepsBoost(bool includeTrainStation) const;
    float GetCurrentCoinsBoost(bool includeTrainStation) const { return GetCoinsBoost(currentMarketingState, includeTrainStation); }
    float GetCoinsBoost(MarketingCampaignState state, bool includeTrainStation) const;
    // What came in an hour since then, on the average: each campaign counts for its own time. `cashFlow` is that of the guests of then,
    // `withoutCampaigns` that of those who would have come anyway.
    double GetBoostedCashFlow(engine::DateTime since, double cashFlow, double withoutCampaigns) const;

    // The player levels that unlock them; 0 without a table.
    static int32_t GetLevelToUnlockMarketing();
    static int32_t GetLevelToUnlockTrainStation();
    static int32_t GetLevelToUnlockHeartCurrency();

private:
    struct Boost {
        std::optional<engine::DateTime> start;  // none: it does not run
        engine::TimeSpan length;

        static Boost Read(const std::string& start, const std::string& end, engine::TimeSpan lengthToday);
        engine::TimeSpan Remaining();
        std::optional<engine::DateTime> End() const;
    };
    // One that has run, of which a part may still have to be credited, or runs.
    struct Run {
        engine::DateTime start, end;
        float peeps = 0, coins = 0;
    };
    Run CampaignRun() const;
    Run TrainRun() const;
    void NoteEnd(Run run);

    MarketingCampaignState currentMarketingState{};
    std::vector<Run> pastRuns;
    Boost campaign, train;
    bool forceOpenPopup = false;
};

}  // namespace Kelvane::Orvo
