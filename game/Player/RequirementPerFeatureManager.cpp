/*
 * Tells from which player level features open, and whether a device and a player are fit for the
 * bigger park. Initialize comes first: it takes the tables and single levels out of the game data,
 * and the members then serve the checks. The coaster camera goes another way and asks the current
 * data provider at each call. The checks for the bigger park also depend on BigParkConverter,
 * whose feature has to be active.
 */
#include "game/Player/RequirementPerFeatureManager.h"

#include <algorithm>

#include "game/Backend/CloudScriptRevision.h"
#include "game/Backend/PlayerBasicInfo.h"
#include "game/CoasterBuilder/Track/CoasterTuningData.h"
#include "game/Core/Device/DeviceMemoryUtils.h"
#include "game/Core/Start/SystemManager.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/Park/BigParkConverter.h"
#include "game/Player/Account.h"

namespace Kelvane::Orvo {
namespace {

constexpr float MEGABYTES_IN_A_GIGABYTE = 1024;

template <class Row>
const Row* FindFeature(const TableRows<Row>& rows, GameFeatureEnum gameFeature) {
    // The first row of a feature counts if there are several. The result points into the table, so
    // it is good only as long as the table's rows are.
    const auto found = std::ranges::find(rows, gameFeature, &Row::gameFeature);
    return found == rows.end() ? nullptr : found;
}

}  // namespace

// Relies on a row being there for each single-row table, as the results are read straight away.
// Running it again replaces the earlier values.
void RequirementPerFeatureManager::Initialize(IGameDataProvider& dataProvider) {
    deviceRequirements = dataProvider.GetInstances<DeviceRequirementPerFeature>();
    playerRequirements = dataProvider.GetInstances<PlayerRequirementPerFeatureData>("PlayerRequirementPerFeature");
    bigParkPreviews = dataProvider.GetInstances<BigParkPreviewPlayfabIDPerEnvironmentData>();
    parkExperts = *dataProvider.GetInstance<ParkExpertLevelUnlockData>();
    shop = *dataProvider.GetInstance<ShopLevelUnlockData>();
    waterparkLevel = dataProvider.GetInstance<WaterparkLevelUnlockData>()->level;
    scenarioLevel = dataProvider.GetInstance<ScenarioLevelUnlockData>()->level;
    parkHubLevel = dataProvider.GetInstance<ParkHubLevelUnlockData>()->unlockLevel;
    achievementLevel = dataProvider.GetInstance<AchievementLevelUnlockData>()->unlockLevel;
    freeCardPackLevel = dataProvider.GetInstance<FreeCardPackLevelUnlockData>()->unlockLevel;
    buildingOnPathLevel = dataProvider.GetInstance<BuildingOnPathLevelUnlockData>()->unlockLevel;
    fenceLevel = dataProvider.GetInstance<FenceLevelUnlock>()->unlockLevel;
    trashLevel = dataProvider.GetInstance<TrashLevelUnlockData>()->unlockLevel;
    buildMenuMemoryLevel = dataProvider.GetInstance<BuildMenuMemoryLevelUnlock>()->unlockLevel;
    seasonsLevel = dataProvider.GetInstance<SeasonsLevelUnlock>()->unlockLevel;
}

bool RequirementPerFeatureManager::IsBuildingOnPathActive(bool canBuildOnPaths) const {
    // The caller's flag and the level must both agree; reaching exactly the unlock level is
    // enough.
    return canBuildOnPaths && Account::GetPlayerLevel() >= buildingOnPathLevel;
}
bool RequirementPerFeatureManager::CanPlayerUseSeasons() const { return Account::GetPlayerLevel() >= seasonsLevel; }

int32_t RequirementPerFeatureManager::GetCoasterCameraLevelUnlock() {
    return SystemManager::Instance()->GameDataProvider().GetInstance<CoasterCameraLevelUnlock>()->unlockLevel;
}
bool RequirementPerFeatureManager::IsCoasterCameraFeatureUnlocked() {
    const int32_t level = GetCoasterCameraLevelUnlock();
    // The -1 has to be tested apart: a player at level 1 would pass the comparison 1 >= -1, and a
    // feature without an unlock level would be open to everybody.
    return level != NO_UNLOCK_LEVEL && Account::GetPlayerLevel() >= level;
}

// ---- The bigger park

const DeviceRequirementPerFeature* RequirementPerFeatureManager::FindDeviceRow(GameFeatureEnum gameFeature) const {
    return FindFeature(deviceRequirements, gameFeature);
}

bool RequirementPerFeatureManager::MatchesMinimumFps(float averageFPS, GameFeatureEnum gameFeature) const {
    const auto* const row = FindDeviceRow(gameFeature);
    // An average equal to the row's value passes.
    return BigParkConverter::IsFeatureActive() && row && averageFPS >= static_cast<float>(row->fps);
}
bool RequirementPerFeatureManager::MatchesMemoryRequirement(GameFeatureEnum gameFeature) const {
    if (!BigParkConverter::IsFeatureActive()) return false;
    // None asks nothing of the device and needs no row, but the answer is still no while the
    // bigger park is inactive.
    if (gameFeature == GameFeatureEnum::None) return true;
    const auto* const row = FindDeviceRow(gameFeature);
    // The device's memory is turned from megabytes into gigabytes to match the row. For a row of
    // 3, a device with 3072 passes and one with 2900, about 2.83, doesn't.
    return row && row->memoryInGigabytes <= static_cast<float>(DeviceMemoryUtils::GetTotalMemory()) / MEGABYTES_IN_A_GIGABYTE;
}
bool RequirementPerFeatureManager::MatchesPlayerRequirement(GameFeatureEnum gameFeature) const {
    // The bigger park is the one feature with conditions on the player; the others pass here
    // without a look at the table.
    return gameFeature != GameFeatureEnum::BigPark || MatchesBigParkPlayerRequirement();
}
bool RequirementPerFeatureManager::MatchesBigParkPlayerRequirement() const {
    const auto* const row = FindFeature(playerRequirements, GameFeatureEnum::BigPark);
    const PlayerBasicInfo* const player = PlayerBasicInfo::Instance();
    // Level, park value and bought expansions must all reach the row's numbers. Missing player
    // info counts as not met.
    return BigParkConverter::IsFeatureActive() && row && player && player->Level >= row->playerLevel &&
           player->ParkValue >= row->parkValue && player->totalOwnedParkExpansions >= row->parkExtensionBought;
}
int32_t RequirementPerFeatureManager::GetFpsSamplingTime(GameFeatureEnum gameFeature) const {
    const auto* const row = FindDeviceRow(gameFeature);
    // Without a row there is nothing to measure, hence 0.
    return row ? row->fpsSamplingTime : 0;
}
std::string RequirementPerFeatureManager::GetPreviewPlayFabId(GameFeatureEnum) const {
    // The preview depends on the selected backend environment and not on the feature, so the
    // parameter is left unnamed. An environment without a row gives an empty string.
    const auto environment = static_cast<int32_t>(CloudScriptRevision::GetSelectedEnvironment());
    const auto row = std::ranges::find(bigParkPreviews, environment, &BigParkPreviewPlayfabIDPerEnvironmentData::environment);
    return row == bigParkPreviews.end() ? std::string() : row->previewPlayfabId;
}

}  // namespace Kelvane::Orvo
