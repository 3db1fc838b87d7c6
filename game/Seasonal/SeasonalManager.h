#pragma once
#include <string>
#include <string_view>

#include "engine/core/Callback.h"
#include "engine/core/DateTime.h"
#include "engine/core/Object.h"
#include "game/Cardulum/Cards/CardEnums.h"
#include "game/Core/Start/Manager.h"

namespace Kelvane::Orvo {

// Knows the calendar of seasons and which one is on.
class SeasonalManager final : public engine::Object, public Manager<SeasonalManager> {
public:
    FilterEnum CurrentSeason() const { return currentSeason; }
    void SetCurrentSeason(FilterEnum season);  // until there is a calendar
    // The season's looks come back, if the player wants them. For modes of the park that had raised DisableSeasonal.
    void DispatchSeasonalEvent() const {}  // until seasons have looks
    // The season's scenery beside the park that has just opened. Answered in a later frame, also when there is none.
    void LoadSeasonalPark(engine::Callback<> onSeasonalSceneLoaded);
    void LoadSeasonalParkHub(engine::Callback<> onSeasonalSceneLoaded);  // the same beside the map
    // What the season brings to the open park, as ratios.
    float GetCurrentSeasonalPeepsBoost() const { return 0; }    // until seasons have events
    float GetCurrentSeasonalRevenueBoost() const { return 0; }  // of the entrance
    // ---- How cards of seasons drop
    bool CanSeasonalCardsDropOutOfSeason(FilterEnum season) const;
    float GetSeasonShopCardsWeightBoost(FilterEnum season) const;  // the season's share of all cards
    float GetOutOfSeasonCardDropRate() const;                      // that of other seasons' cards while none is on

    // The name that players read; empty for a season without an event.
    std::string GetSeasonLocalizedName(FilterEnum season) const;
    static bool TryParseSeason(std::string_view text, FilterEnum& season);
    // Whether the calendar has the season in that month and it is on at that date.
    bool TryGetSeasonIfActive(FilterEnum season, int32_t year, int32_t month, engine::DateTime activityDate, int32_t& error,
                              std::string& errorMessage) const;

private:
    FilterEnum currentSeason{};
};

}  // namespace Kelvane::Orvo
