#pragma once
#include <cstdint>
#include <optional>
#include <utility>

#include "engine/core/DateTime.h"
#include "engine/core/Object.h"
#include "game/Core/Start/Manager.h"
#include "game/Simulation/MarketingCampaignsManagerTypes.h"

namespace Kelvane::Orvo {

struct LandmarksSaveData;

// A span of time that was partly boosted.
struct BoostedCashFlow {
    float regularTimePercentage = 1, boostedTimePercentage = 0;  // shares of it, from 0 to 1
    float boostedCashFlow = 0;                                   // what is earned in the boosted share, an hour
    std::optional<engine::TimeSpan> timePassed;                  // none without a start
};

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
    static int32_t GetCampaignTime(MarketingCampaignState state);               // its length in minutes
    bool TakeForceOpenPopup() { return std::exchange(forceOpenPopup, false); }  // true once after a start, for the HUD to show it
    // What is left of it; one that is over ends here. None while the game's time is unknown.
    std::optional<engine::TimeSpan> GetNextMarketingCampaignTime();

    // ---- The guest train, which goes beside it
    bool StartTrainStationCampaign();
    void StopCurrentTrainStationCampaign();
    bool IsTrainStationSent() const { return train.start.has_value(); }
    std::optional<engine::DateTime> TrainStationStartDateTime() const { return train.start; }
    std::optional<engine::TimeSpan> GetNextTrainStationCampaignTime();

    // ---- What they bring, as ratios
    float GetCurrentPeepsBoost(bool includeTrainStation) const;
    float GetCurrentCoinsBoost(bool includeTrainStation) const { return GetCoinsBoost(currentMarketingState, includeTrainStation); }
    float GetCoinsBoost(MarketingCampaignState state, bool includeTrainStation) const;
    // For who credits the coins since the last time.
    BoostedCashFlow GetBoostedCashFlow(std::optional<engine::DateTime> lastCheckedTime, float actualCashFlow) const;

    // The player levels that unlock them; 0 without a table.
    static int32_t GetLevelToUnlockMarketing();
    static int32_t GetLevelToUnlockTrainStation();
    static int32_t GetLevelToUnlockHeartCurrency();

private:
    // The running one, if any, and the one before, of which a part may still have to be credited.
    struct Boost {
        std::optional<engine::DateTime> start, lastStart, lastEnd;
        engine::TimeSpan length;

        engine::TimeSpan Remaining();  // of the running one
        void Stop();
    };

    MarketingCampaignState currentMarketingState{}, lastMarketingState{};
    Boost campaign, train;
    bool forceOpenPopup = false;
};

}  // namespace Kelvane::Orvo
