/*
 * Offers the rest of the game one place to ask about unlock levels and about the conditions for
 * the bigger park. Most getters hand out a number that Initialize has stored, and leave the
 * comparison with the player's level to the caller; the methods that answer with a bool do the
 * comparison themselves.
 */
#pragma once
#include <cstdint>
#include <string>

#include "engine/core/Object.h"
#include "game/Core/Start/Manager.h"
#include "game/GameDatabase/TableRows.h"
#include "game/Player/FeatureLevelUnlocks.h"
#include "game/Player/FeatureRequirementData.h"

namespace Kelvane::Orvo {

class IGameDataProvider;

// What players and devices need for features. A new one is made whenever the game data is read.
class RequirementPerFeatureManager final : public engine::Object, public Manager<RequirementPerFeatureManager> {
public:
    // Stands in the data for a feature that no level unlocks. Test for it before comparing, since
    // ordinary levels are above it.
    static constexpr int32_t NO_UNLOCK_LEVEL = -1;

    // To be called before the methods that aren't static. Until then the plain level fields are 0,
    // which would count as reached, and the requirement tables have no rows from the data.
    void Initialize(IGameDataProvider& dataProvider);

    int32_t GetWaterparkPlayerLevelRequirement() const { return waterparkLevel; }
    int32_t GetScenarioPlayerLevelRequirement() const { return scenarioLevel; }
    // Showing the experts and unlocking them have separate levels in the same row.
    int32_t GetParkExpertsLevelRequirementForDisplay() const { return parkExperts.displayLevel; }
    int32_t GetParkExpertsPlayerLevelRequirementUnlock() const { return parkExperts.unlockLevel; }
    int32_t GetShopLevelUnlock() const { return shop.unlockLevel; }
    // The redirections to the shop have levels of their own, apart from the one that unlocks the
    // shop.
    int32_t GetShopFindCardRedirectionLevelUnlock() const { return shop.findCardRedirectionLevel; }
    int32_t GetShopNotEnoughCoinsRedirectionLevelUnlock() const { return shop.notEnoughCoinsRedirectionLevel; }
    int32_t GetShopNotEnoughTicketsRedirectionLevelUnlock() const { return shop.notEnoughTicketsRedirectionLevel; }
    int32_t GetShopNotEnoughCardsRedirectionLevelUnlock() const { return shop.notEnoughCardsRedirectionLevel; }
    int32_t GetParkHubLevelUnlock() const { return parkHubLevel; }
    int32_t GetAchievementLevelUnlock() const { return achievementLevel; }
    int32_t GetFreeCardPackLevelUnlock() const { return freeCardPackLevel; }
    bool IsBuildingOnPathActive(bool canBuildOnPaths) const;
    // Static, because it reads the current data provider through SystemManager and not a member of
    // this object.
    static int32_t GetCoasterCameraLevelUnlock();  // of the open park
    static bool IsCoasterCameraFeatureUnlocked();
    int32_t GetFencesUnlockLevel() const { return fenceLevel; }
    int32_t GetTrashLevelUnlock() const { return trashLevel; }
    int32_t GetBuildMenuMemoryLevelUnlock() const { return buildMenuMemoryLevel; }
    int32_t GetSeasonsLevelUnlock() const { return seasonsLevel; }
    bool CanPlayerUseSeasons() const;

    // ---- The bigger park. A feature without a row of its own has a condition that nobody meets.
    bool MatchesMinimumFps(float averageFPS, GameFeatureEnum gameFeature) const;
    bool MatchesMemoryRequirement(GameFeatureEnum gameFeature) const;
    bool MatchesPlayerRequirement(GameFeatureEnum gameFeature) const;
    bool MatchesBigParkPlayerRequirement() const;
    int32_t GetFpsSamplingTime(GameFeatureEnum gameFeature) const;  // in seconds
    std::string GetPreviewPlayFabId(GameFeatureEnum gameFeature) const;

private:
    // Null if the feature has no row. The row belongs to deviceRequirements, so don't keep the
    // pointer across another Initialize.
    const DeviceRequirementPerFeature* FindDeviceRow(GameFeatureEnum gameFeature) const;

    // The first two tables are searched by feature, the third by environment.
    TableRows<DeviceRequirementPerFeature> deviceRequirements;
    TableRows<PlayerRequirementPerFeatureData> playerRequirements;
    TableRows<BigParkPreviewPlayfabIDPerEnvironmentData> bigParkPreviews;
    // These two rows are kept whole because several getters read different fields of them.
    ParkExpertLevelUnlockData parkExperts;
    ShopLevelUnlockData shop;
    // Of these single-row tables only the level itself is kept.
    int32_t waterparkLevel = 0, scenarioLevel = 0, parkHubLevel = 0, achievementLevel = 0, freeCardPackLevel = 0, buildingOnPathLevel = 0;
    int32_t fenceLevel = 0, trashLevel = 0, buildMenuMemoryLevel = 0, seasonsLevel = 0;
};

}  // namespace Kelvane::Orvo
