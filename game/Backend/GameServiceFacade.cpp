/*
 * Passes backend calls on to one installed wrapper, held in a single slot that all the static
 * methods share. A method first looks the wrapper up, handing over the failure callback it was
 * given. If the slot is filled, the arguments and callbacks go on to the wrapper; otherwise that
 * failure runs at once, before the method returns. So the wrapper has to be installed before the
 * first call that is meant to reach the backend.
 */
#include "game/Backend/GameServiceFacade.h"

#include "engine/core/PerRun.h"
#include "game/Core/DebugTools.h"
#include "services/PlayFab/PlayFabRecords.h"

namespace Kelvane::Orvo {
namespace {

engine::PerRun<std::shared_ptr<ICloudDatabaseWrapper>> installed;

constexpr const char* NOT_INSTALLED = "The backend is not connected";

services::PlayFabError NotInstalledError() {
    services::PlayFabError error;
    error.ErrorMessage = NOT_INSTALLED;
    return error;
}
// One overload for each shape of failure callback, so that Find can refuse a call without knowing
// which kind it holds. The plain callback gets no reason; the other two get the text above.
void Refuse(const ServerFailure& onFail) { onFail(ServerError::UnknownError, NotInstalledError()); }
void Refuse(const BackendFailure& onFail) { onFail(NotInstalledError()); }
void Refuse(const engine::Callback<>& onFail) { onFail(); }

// The wrapper to pass a call on to. Without one the caller has its failure, and the answer is none.
template <class Failure>
ICloudDatabaseWrapper* Find(const Failure& onFail) {
    // The pointer is only borrowed: the slot keeps its share of the wrapper, so callers use it at
    // once and don't store it.
    if (*installed) return installed->get();
    DebugTools::LogError(NOT_INSTALLED);
    Refuse(onFail);
    return nullptr;
}

}  // namespace

// Passing null brings back the state in which calls are refused.
void GameServiceFacade::SetCloudDatabaseWrapper(std::shared_ptr<ICloudDatabaseWrapper> wrapper) { *installed = std::move(wrapper); }

void GameServiceFacade::GetCloudDataset(std::vector<std::string> keys, engine::Callback<const DataEntries&> onSuccess,
                                        BackendFailure onFail) {
    // Find reads onFail before the body moves it away. Moved any earlier, it could no longer be
    // used to refuse the call.
    if (auto* const wrapper = Find(onFail)) wrapper->GetDataset(std::move(keys), std::move(onSuccess), std::move(onFail));
}
void GameServiceFacade::GetCloudUserDataset(const std::string& playerId, std::vector<std::string> keys,
                                            engine::Callback<const std::string&, const DataEntries&> onSuccess, ServerFailure onFail,
                                            float delay) {
    if (auto* const wrapper = Find(onFail))
        wrapper->GetUserDataset(playerId, std::move(keys), std::move(onSuccess), std::move(onFail), delay);
}
void GameServiceFacade::UploadUserData(const DataEntries& data, engine::Callback<> continuation, engine::Callback<> failureContinuation) {
    if (auto* const wrapper = Find(failureContinuation))
        wrapper->UploadUserData(data, std::move(continuation), std::move(failureContinuation));
}
void GameServiceFacade::SetCurrentPlayerStatistic(const std::string& name, int32_t value, engine::Callback<> onSuccess,
                                                  BackendFailure onFail) {
    if (auto* const wrapper = Find(onFail)) wrapper->SetCurrentPlayerStatistic(name, value, std::move(onSuccess), std::move(onFail));
}
void GameServiceFacade::UpdateCurrentPlayerDisplayName(const std::string& displayName, engine::Callback<const std::string&> onSuccess,
                                                       BackendFailure onFail) {
    if (auto* const wrapper = Find(onFail)) wrapper->UpdateCurrentPlayerDisplayName(displayName, std::move(onSuccess), std::move(onFail));
}
void GameServiceFacade::GetPlayerSegments(engine::Callback<const std::vector<std::string>&> onSuccess, BackendFailure onFail) {
    if (auto* const wrapper = Find(onFail)) wrapper->GetPlayerSegments(std::move(onSuccess), std::move(onFail));
}

}  // namespace Kelvane::Orvo
