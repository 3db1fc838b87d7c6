#pragma once
#include <cstdint>
#include <map>
#include <string>
#include <vector>

#include "engine/core/Callback.h"
#include "game/Backend/ServerError.h"

namespace services {
struct PlayFabError;
}

namespace Kelvane::Orvo {

using DataEntries = std::map<std::string, std::string>;  // texts by key
using BackendFailure = engine::Callback<const services::PlayFabError&>;
using ServerFailure = engine::Callback<ServerError, const services::PlayFabError&>;  // the backend's error is empty where it gave none

// What the backend keeps by key, for the title and for each player, and two settings of the player's account. Of the two callbacks of an
// operation exactly one runs; where nothing is asked for, at once.
class ICloudDatabaseWrapper : public engine::Object {
public:
    // Of any player; of others only what is public. A key that the player lacks is absent. The request waits `delay` seconds in its turn.
    virtual void GetUserDataset(const std::string& userId, std::vector<std::string> keys,
                                engine::Callback<const std::string&, const DataEntries&> onSuccess, ServerFailure onFail, float delay) = 0;
    virtual void GetDataset(std::vector<std::string> keys, engine::Callback<const DataEntries&> onSuccess, BackendFailure onFail) = 0;
    virtual void SetCurrentPlayerStatistic(const std::string& name, int32_t value, engine::Callback<> onSuccess, BackendFailure onFail) = 0;
    // Hears the name that the backend stored.
    virtual void UpdateCurrentPlayerDisplayName(const std::string& displayName, engine::Callback<const std::string&> onSuccess,
                                                BackendFailure onFail) = 0;
    virtual void UploadUserData(const DataEntries& data, engine::Callback<> continuation, engine::Callback<> failureContinuation) = 0;
    // The ids of the segments that the player belongs to.
    virtual void GetPlayerSegments(engine::Callback<const std::vector<std::string>&> onSuccess, BackendFailure onFail) = 0;
};

}  // namespace Kelvane::Orvo
