/*
 * Offers the cloud database interface on top of PlayFab, answering through callbacks and using the
 * shared dispatcher in GetUserDataset alone.
 */
#pragma once
#include <memory>

#include "game/Backend/ICloudDatabaseWrapper.h"

namespace Kelvane::Orvo {

// The declaration is enough for a shared pointer, so users of this header needn't include the
// dispatcher.
class PlayFabRequestDispatcher;

// The data by key of the hosted backend. Reads of players' data take their turn with the dispatcher, the other calls go out at once.
class PlayFabDatabaseWrapper final : public ICloudDatabaseWrapper {
public:
    // The dispatcher must not be null, since GetUserDataset queues into it.
    explicit PlayFabDatabaseWrapper(std::shared_ptr<PlayFabRequestDispatcher> dispatcher)
        : playfabRequestDispatcher(std::move(dispatcher)) {}

    // The delay is in seconds and starts at the request's turn in the queue, not at this call.
    void GetUserDataset(const std::string& userId, std::vector<std::string> keys,
                        engine::Callback<const std::string&, const DataEntries&> onSuccess, ServerFailure onFail, float delay) override;
    void GetDataset(std::vector<std::string> keys, engine::Callback<const DataEntries&> onSuccess, BackendFailure onFail) override;
    void SetCurrentPlayerStatistic(const std::string& name, int32_t value, engine::Callback<> onSuccess, BackendFailure onFail) override;
    void UpdateCurrentPlayerDisplayName(const std::string& displayName, engine::Callback<const std::string&> onSuccess,
                                        BackendFailure onFail) override;
    void UploadUserData(const DataEntries& data, engine::Callback<> continuation, engine::Callback<> failureContinuation) override;
    void GetPlayerSegments(engine::Callback<const std::vector<std::string>&> onSuccess, BackendFailure onFail) override;

private:
    std::shared_ptr<PlayFabRequestDispatcher> playfabRequestDispatcher;
};

}  // namespace Kelvane::Orvo
