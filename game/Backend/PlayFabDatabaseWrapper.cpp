/*
 * Turns the game's requests for keyed data into calls to PlayFab. Reads of a player's data become
 * containers that wait in the dispatcher's queue, while title data, statistics and display names
 * go through Call, which wraps both callbacks so that the outcome is reported before the caller
 * hears of it. Segments go straight to the client API without such a report, and uploads are
 * handed to SaveManager. GetDataset and UploadUserData answer empty input at once, without a call.
 * The success callbacks of direct calls hold a shared pointer to the wrapper, so it stays alive
 * until they have run.
 */
#include "game/Backend/PlayFabDatabaseWrapper.h"

#include "engine/core/Text.h"
#include "game/Analytics/AnalyticsEvent.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Backend/PlayFabRequestDispatcher.h"
#include "game/Backend/PlayerBasicInfo.h"
#include "game/Core/DebugTools.h"
#include "game/SaveManager/SaveManager.h"
#include "game/SaveManager/SaveMetadata.h"

namespace Kelvane::Orvo {
namespace {

using services::PlayFabClientAPI;
using services::PlayFabError;

// For reports, which end after some hundred characters: a whole table of the game data need not become JSON for one.
template <class Result>
std::string ShortJson(const Result& result) {
    return engine::WriteRecord(result);
}
std::string ShortJson(const services::GetTitleDataResult& result) {
    services::GetTitleDataResult shortened;
    size_t length = 0;
    // The length is checked before an entry is added, so the last one may pass the limit. With a
    // limit of 100 and two entries of 5-letter keys and 200-letter values, the first counts 5 +
    // 100 = 105 and the second is dropped.
    for (const auto& [key, value] : result.Data) {
        if (length >= AnalyticsWrapper::STRING_PARAMETER_MAXIMUM_SIZE) break;
        const std::string& cut = shortened.Data[key] = engine::FirstUnits(value, AnalyticsWrapper::STRING_PARAMETER_MAXIMUM_SIZE);
        length += key.size() + cut.size();
    }
    return engine::WriteRecord(shortened);
}
// What a player has typed is nobody's business.
std::string ShortJson(const services::UpdateUserTitleDisplayNameRequest&) { return "{}"; }
// Overloads that aren't templates win over the template when both match equally, so Call gets
// these for a display name without a case of its own.
std::string ShortJson(const services::UpdateUserTitleDisplayNameResult&) { return "{}"; }

// Makes a call that reports how it went. The callbacks answer even when a newer wrapper has taken this one's place.
template <class Request, class Result, class Succeeded>
void Call(const std::shared_ptr<PlayFabDatabaseWrapper>& self, OnlineCall kind, const std::string& name, const Request& request,
          void (PlayFabClientAPI::*endpoint)(const Request&, PlayFabClientAPI::Success<Result>, PlayFabClientAPI::Failure),
          Succeeded succeeded, BackendFailure onFail) {
    // Request and name are copied, because the answer may come after Call has returned, when its
    // reference parameters are gone.
    const auto details = [request, name](const char* outcome) {
        return "PlayFabClientAPI." + name + " query " + outcome + "\n\tDetails: " + ShortJson(request) + "\n\t";
    };
    // The captured keep holds the wrapper for as long as the callback exists; self.get() alone
    // wouldn't keep it alive.
    const PlayFabClientAPI::Success<Result> success{self.get(), [=, keep = self](const Result& result) {
                                                        AnalyticsWrapper::SendOnlineResponse(kind, true,
                                                                                             details("succeeded") + ShortJson(result));
                                                        succeeded(result);
                                                    }};
    const PlayFabClientAPI::Failure failure{self.get(), [=, keep = self](const PlayFabError& error) {
                                                AnalyticsEvent::PlayfabCallFailure(kind, &error, details("failed") + error.ErrorMessage);
                                                onFail(error);
                                            }};
    (PlayFabClientAPI::Instance().*endpoint)(request, success, failure);
}

}  // namespace

void PlayFabDatabaseWrapper::GetUserDataset(const std::string& userId, std::vector<std::string> keys,
                                            engine::Callback<const std::string&, const DataEntries&> onSuccess, ServerFailure onFail,
                                            float delay) {
    auto container =
        engine::Make<PlayFabRequestContainer<services::GetUserDataRequest, services::GetUserDataResult>>(&PlayFabClientAPI::GetUserData);
    container->Request.PlayFabId = userId;
    // Copied rather than moved, because the success callback below compares the answer with the
    // same keys.
    container->Request.Keys = keys;
    container->Delay = delay;
    // It may wait for long: whoever lives for the run answers, so that no request keeps its own queue alive.
    const PlayerBasicInfo* const owner = PlayerBasicInfo::Instance();
    container->SuccessCallback = {owner, [userId, keys, onSuccess](const services::GetUserDataResult& result) {
                                      DataEntries entries;
                                      for (const auto& [key, record] : result.Data) entries[key] = record.Value;
                                      // A missing key is logged but doesn't fail the read: the
                                      // caller gets what was found and has to check for the rest.
                                      // EARLIER_ACCOUNTS may be missing without a message.
                                      for (const std::string& key : keys)
                                          if (!entries.contains(key) && key != SaveMetadata::EARLIER_ACCOUNTS)
                                              DebugTools::LogError("Could not obtain entry " + key + " from player " + userId);
                                      onSuccess(userId, entries);
                                  }};
    container->FailureCallback = {owner, [onFail](const PlayFabError& error) { onFail(ServerError::PlayfabAPICallError, error); }};
    // Reads aren't merged, though containers are updateable by default: the dispatcher merges only
    // containers of the type UserDataUpdate.
    playfabRequestDispatcher->Enqueue(std::move(container));
}

void PlayFabDatabaseWrapper::GetDataset(std::vector<std::string> keys, engine::Callback<const DataEntries&> onSuccess,
                                        BackendFailure onFail) {
    // Here the callback runs before GetDataset returns, so callers must be ready for an answer
    // within the call itself.
    if (keys.empty()) {
        onSuccess({});
        return;
    }
    Call(
        engine::Shared(this), OnlineCall::PlayfabGetTitleData, "GetTitleData", services::GetTitleDataRequest{std::move(keys)},
        &PlayFabClientAPI::GetTitleData, [onSuccess](const auto& result) { onSuccess(result.Data); }, std::move(onFail));
}

void PlayFabDatabaseWrapper::SetCurrentPlayerStatistic(const std::string& name, int32_t value, engine::Callback<> onSuccess,
                                                       BackendFailure onFail) {
    Call(
        engine::Shared(this), OnlineCall::PlayfabUpdatePlayerStatistics, "UpdatePlayerStatistics",
        services::UpdatePlayerStatisticsRequest{{{name, value}}}, &PlayFabClientAPI::UpdatePlayerStatistics,
        [onSuccess](const auto&) { onSuccess(); }, std::move(onFail));
}

// Passes on the name from the backend's answer rather than the argument, so the two need not be
// taken for equal.
void PlayFabDatabaseWrapper::UpdateCurrentPlayerDisplayName(const std::string& displayName, engine::Callback<const std::string&> onSuccess,
                                                            BackendFailure onFail) {
    Call(
        engine::Shared(this), OnlineCall::PlayfabUpdateUserTitleDisplayName, "UpdateUserTitleDisplayName",
        services::UpdateUserTitleDisplayNameRequest{displayName}, &PlayFabClientAPI::UpdateUserTitleDisplayName,
        [onSuccess](const auto& result) { onSuccess(result.DisplayName); }, std::move(onFail));
}

void PlayFabDatabaseWrapper::UploadUserData(const DataEntries& data, engine::Callback<> continuation,
                                            engine::Callback<> failureContinuation) {
    if (data.empty()) {
        continuation();
        return;
    }
    // Goes past the dispatcher given to this wrapper. SaveManager must exist by now when there is
    // data.
    SaveManager::Instance()->UploadUserData(data, std::move(continuation), std::move(failureContinuation));
}

void PlayFabDatabaseWrapper::GetPlayerSegments(engine::Callback<const std::vector<std::string>&> onSuccess, BackendFailure onFail) {
    // Only the ids of the segments go on to the caller. The captured self keeps the wrapper alive
    // until the answer, as keep does in Call.
    const PlayFabClientAPI::Success<services::GetPlayerSegmentsResult> succeeded{
        this, [self = engine::Shared(this), onSuccess](const services::GetPlayerSegmentsResult& result) {
            std::vector<std::string> ids;
            for (const auto& segment : result.Segments) ids.push_back(segment.Id);
            onSuccess(ids);
        }};
    PlayFabClientAPI::Instance().GetPlayerSegments({}, succeeded, std::move(onFail));
}

}  // namespace Kelvane::Orvo
