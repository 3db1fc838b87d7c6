#pragma once
#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Callback.h"
#include "engine/core/Task.h"
#include "game/Backend/ICloudDatabaseWrapper.h"
#include "game/Backend/PlatformAccessRule.h"
#include "game/Core/Start/FeatureStateManager.h"
#include "game/Core/Start/Manager.h"
#include "game/Core/Version.h"
#include "game/GameDatabase/VersionInfoSaveData.h"

namespace Kelvane::Orvo {

// Reads the texts that the operators set for everybody, once at each start, and applies them: which version of the game data is
// published, which features are on, how old the application may be. Newer game data is downloaded before the game goes on.
class TitleDataManager final : public engine::Object, public Manager<TitleDataManager>, public IHash {
public:
    // `onSuccess` when all is applied and the game may go on. `onFail` hears why the texts could not be had. Where they forbid to go on,
    // the game has its closing dialog and neither runs.
    void LoadInformationKeys(engine::Callback<> onSuccess, engine::Callback<const std::string&> onFail);

    static const std::vector<std::string>& MaintenanceKeys();
    const std::string& SeasonalValue() const { return seasonalValue; }
    int32_t SeasonStartTimeValue() const { return seasonStartTimeValue; }  // in hours
    const std::vector<FeatureState>& FeatureStates() const { return featureStates; }
    const std::vector<PlatformAccessRule>& WebStoreFeatureControls() const { return webStoreFeatureControls; }
    bool IsBigParkEnabled() const { return isBigParkEnabled; }

    // Base64 of the text's SHA-1.
    static std::string ComputeHash(std::string_view text);
    std::string ComputeHashString(std::string_view text) const override { return ComputeHash(text); }

private:
    engine::Task<> ProcessInformationKeys(DataEntries entries, engine::Callback<> onSuccess);
    bool ApplyDatabaseVersion(const DataEntries& entries);
    bool ApplyCloudScriptRevision(const DataEntries& entries);
    bool ApplyLists(const DataEntries& entries);
    void ApplyValues(const DataEntries& entries, const std::string& playerId);
    bool CheckMinimumVersion(const DataEntries& entries);
    engine::Task<> UpdateGameData(std::string playerId, bool mustUploadStatus);

    std::string seasonalValue;
    int32_t seasonStartTimeValue = 0;
    std::vector<FeatureState> featureStates;
    std::vector<PlatformAccessRule> webStoreFeatureControls;
    bool isBigParkEnabled = false;
};

}  // namespace Kelvane::Orvo
