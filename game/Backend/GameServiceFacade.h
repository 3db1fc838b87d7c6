#pragma once
#include <memory>

#include "game/Backend/ICloudDatabaseWrapper.h"

namespace Kelvane::Orvo {

// What the hosted backend keeps by key, for the title and for each player, and a few settings of the player's account. The start-up
// installs the wrapper behind it anew at every connection. Who asks while there is none hears a failure.
class GameServiceFacade {
public:
    static void SetCloudDatabaseWrapper(std::shared_ptr<ICloudDatabaseWrapper> wrapper);

    static void GetCloudDataset(std::vector<std::string> keys, engine::Callback<const DataEntries&> onSuccess, BackendFailure onFail);
    static void GetCloudUserDataset(const std::string& playerId, std::vector<std::string> keys,
                                    engine::Callback<const std::string&, const DataEntries&> onSuccess, ServerFailure onFail,
                                    float delay = 0);
    static void UploadUserData(const DataEntries& data, engine::Callback<> continuation, engine::Callback<> failureContinuation);
    static void SetCurrentPlayerStatistic(const std::string& name, int32_t value, engine::Callback<> onSuccess, BackendFailure onFail);
    static void UpdateCurrentPlayerDisplayName(const std::string& displayName, engine::Callback<const std::string&> onSuccess,
                                               BackendFailure onFail);
    static void GetPlayerSegments(engine::Callback<const std::vector<std::string>&> onSuccess, BackendFailure onFail);
};

}  // namespace Kelvane::Orvo
