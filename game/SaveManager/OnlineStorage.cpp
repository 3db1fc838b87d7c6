/*
 * Moves keyed texts to and from the player's data at PlayFab, turning its callbacks into tasks
 * that can be awaited. An upload goes from UploadEntries through SplitPack to
 * SetPlayfabUserDataSafe, which waits until it may send and then lets SetPlayfabUserData make a
 * single request; DeleteKeys joins the same path. The flag isUploadingData makes the updates of
 * one storage follow each other. Updates note the account before they wait and compare it
 * afterwards, so that one player's texts don't end up with the next. Uploads work on what they are
 * handed, not on the staged maps.
 */
#include "game/SaveManager/OnlineStorage.h"

#include <algorithm>

#include "engine/core/Text.h"
#include "game/Analytics/AnalyticsEvent.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Backend/PlayerBasicInfo.h"
#include "game/Backend/SocialPlatformsManager.h"
#include "game/Core/DebugTools.h"
#include "game/Core/Start/ConnectionManager.h"
#include "game/Core/Time/Coroutine.h"
#include "game/SaveManager/SaveMetadata.h"
#include "services/PlayFab/PlayFabClientAPI.h"

namespace Kelvane::Orvo {
namespace {

using services::GetUserDataResult;
using services::PlayFabClientAPI;
using services::PlayFabError;

services::GetUserDataRequest RequestFor(const std::string& playerId) {
    services::GetUserDataRequest request;
    // An empty id stands for the current player, which is how DeleteServerPlayerData asks for its
    // data.
    request.PlayFabId = playerId.empty() ? PlayerBasicInfo::Instance()->PlayfabId() : playerId;
    return request;
}

std::vector<std::string> KeysOf(const auto& entries) {
    std::vector<std::string> keys;
    for (const auto& entry : entries) keys.push_back(entry.first);
    return keys;
}

PlayFabError MakeError(const std::string& message) {
    PlayFabError error;
    error.ErrorMessage = message;
    return error;
}

PlayFabError ReportFailedRead(const std::string& message) {
    AnalyticsEvent::PlayfabCallFailure(OnlineCall::GetUserData, nullptr, message);
    return MakeError(message);
}

void ReportUpload(const std::string& description, const PlayFabError* error, const std::string& reason) {
    // An empty reason is the sign of success, so every failure has to bring some text along.
    if (reason.empty())
        return AnalyticsWrapper::SendOnlineResponse(
            OnlineCall::UploadData, true,
            AnalyticsPayload{{"onlineCallResponseMessage", "UploadUserDataSuccess :: User Files Uploaded Properly to Playfab"},
                             {"saveFilesUploaded", description}});
    AnalyticsEvent::PlayfabCallFailure(
        OnlineCall::UploadData, error,
        AnalyticsPayload{{"onlineCallResponseMessage", "UploadUserDataFailure :: Failed to Upload User Data to Playfab\n" + reason},
                         {"saveFilesUploaded", description}});
}

void ReportGivingUp(const std::vector<std::string>& uploaded, size_t needed) {
    DebugTools::LogError("UploadData failed after {0} attempts", OnlineStorage::MAX_RETRIES_COUNT);
    AnalyticsWrapper::SendGameError(GameErrorCode::Debug,
                                    engine::Format("Upload failed after uploading {0} entries over {1} needed.\n",
                                                   static_cast<int64_t>(uploaded.size()), static_cast<int64_t>(needed)));
    AnalyticsWrapper::SendGameError(GameErrorCode::Debug, "Uploaded:\n" + engine::Join(uploaded, "\n"));
}

}  // namespace

void OnlineStorage::DropStaged(const std::vector<std::string>& keys) {
    for (const std::string& key : keys) {
        // A key may wait in more than one of these, and erasing an absent one does nothing.
        // playfabMetaData is left as it is.
        playfabPublicData.erase(key);
        playfabPrivateData.erase(key);
        goneKeys.erase(key);
    }
}
void OnlineStorage::ForgetStaged() {
    playfabPublicData.clear();
    playfabPrivateData.clear();
    goneKeys.clear();
}

// ---- Reading

engine::Task<std::optional<OnlineStorage::UserData>> OnlineStorage::GetPlayfabUserData(int numberOfTries, std::string userPlayfabID) {
    // Gives a missing connection one frame, not more; after that the request is tried either way.
    if (!SocialPlatformsManager::IsPlayfabConnected()) co_await engine::NextFrame();
    // With numberOfTries at 2 the loop runs for 2, 1 and 0, which makes three requests.
    for (int triesLeft = numberOfTries; triesLeft >= 0; --triesLeft) {
        // Each try waits for a turn of its own, so retries keep to the pace as well.
        auto turn = SocialPlatformsManager::WaitToGetUserData();
        co_await turn;
        Coroutine<GetUserDataResult, PlayFabError> answer([&](auto onSuccess, auto onFailure) {
            PlayFabClientAPI::Instance().GetUserData(RequestFor(userPlayfabID), onSuccess, onFailure);
        });
        co_await answer;
        if (answer.HasThrown())
            DebugTools::LogError("GetPlayfabUserData:\nexception: {0}", answer.ExceptionResult());
        else if (answer.HasSucceeded())
            co_return answer.SuccessResult().Data;
        else
            DebugTools::LogError("Failed to download PlayFab User Data:\nerror: " + answer.FailureResult().ErrorMessage);
    }
    DebugTools::LogError("GetPlayfabUserData: giving up on retries.");
    co_return std::nullopt;
}

// ---- Writing

engine::Task<bool> OnlineStorage::SetPlayfabUserDataSafe(Entries playfabData, std::vector<std::string> keysToRemove, bool isPrivate) {
    // Noted before the first wait, because another player may log in during the pause or while an
    // earlier update is under way.
    const std::string account = SocialPlatformsManager::GetPlayerPlayfabId();
    if (!isInHaste) co_await engine::Seconds(PLAYFABSAVE_DELAY);
    while (*isUploadingData) co_await engine::NextFrame();
    if (account != SocialPlatformsManager::GetPlayerPlayfabId()) co_return false;
    // No wait lies between the end of the loop above and this line; one put there would let two
    // updates pass the check together. The guard clears the flag on every way out, including a
    // failed update.
    const TakenFlag taken(isUploadingData);
    auto update = SetPlayfabUserData(std::move(playfabData), std::move(keysToRemove), isPrivate);
    co_return co_await update;
}

engine::Task<bool> OnlineStorage::SetPlayfabUserData(Entries playfabData, std::vector<std::string> keysToRemove, bool isPrivate) {
    const std::string description = "SetPlayfabUserData:\nEntries to upload: " + engine::Join(KeysOf(playfabData), "\n\t") +
                                    "Entries to remove: " + engine::Join(keysToRemove, "\n\t");
    services::UpdateUserDataRequest request;
    request.Data = std::move(playfabData);
    request.KeysToRemove = std::move(keysToRemove);
    request.Permission = isPrivate ? services::UserDataPermission::Private : services::UserDataPermission::Public;
    // The lambda refers to the local request, which lives on in this task while the answer is
    // awaited.
    Coroutine<services::UpdateUserDataResult, PlayFabError> answer(
        [&](auto onSuccess, auto onFailure) { PlayFabClientAPI::Instance().UpdateUserData(request, onSuccess, onFailure); });
    co_await answer;
    if (answer.HasThrown()) {
        // The last argument must not be empty, or ReportUpload would count the exception as a
        // success.
        ReportUpload("Encountered exception in UpdateUserData:\n" + answer.ExceptionResult() + "\nDetails:\n" + description + "\n", nullptr,
                     "null");
    } else if (!answer.HasSucceeded()) {
        const std::string report = answer.FailureResult().GenerateErrorReport();
        ReportUpload(description, &answer.FailureResult(), report);
        DebugTools::LogError("Playfab: Got error setting user data: " + report);
    } else {
        ReportUpload(description, nullptr, {});
    }
    co_return answer.HasSucceeded();
}

OnlineStorage::Entries OnlineStorage::SplitPack(Entries& dict, size_t packCount) {
    // Extracting moves the entries out of `dict` without copying their texts. They leave in key
    // order: 25 entries with a pack size of 10 give packs of 10, 10 and 5, and an empty `dict`
    // gives an empty pack.
    Entries pack;
    while (!dict.empty() && pack.size() < packCount) pack.insert(dict.extract(dict.begin()));
    return pack;
}

// Sends pack after pack and goes on only when the current one has arrived. No entries at all count
// as success.
engine::Task<bool> OnlineStorage::UploadEntries(Entries entries, bool isPrivate) {
    const std::string account = SocialPlatformsManager::GetPlayerPlayfabId();
    const size_t needed = entries.size();
    std::vector<std::string> uploaded;
    while (!entries.empty()) {
        // Kept here and handed over as a copy, so that the same pack can be sent again after a
        // failure.
        const Entries pack = SplitPack(entries, PACK_SIZE);
        // The count starts afresh for each pack: one first try and three retries, so four updates
        // at most.
        for (int retriesLeft = MAX_RETRIES_COUNT;; --retriesLeft) {
            auto update = SetPlayfabUserDataSafe(pack, {}, isPrivate);
            if (co_await update) break;
            // A login that changed the account also shows up as a failed update, and must end the
            // upload instead of leading to a retry. In haste there is no time for one either.
            if (isInHaste || account != SocialPlatformsManager::GetPlayerPlayfabId()) co_return false;
            if (!ConnectionManager::NotificationIsDelayed()) {
                auto warning = SocialPlatformsManager::ShowWifiWarning();
                co_await warning;
            }
            if (retriesLeft > 0) continue;
            ReportGivingUp(uploaded, needed);
            co_return false;
        }
        // Names only what has arrived, for the report when a later pack is given up.
        for (const auto& entry : pack) uploaded.push_back(entry.first);
    }
    co_return true;
}

// ---- Deleting

engine::Task<bool> OnlineStorage::DeleteKeys(std::vector<std::string> keysToRemove) {
    if (keysToRemove.empty()) co_return true;
    auto turn = SocialPlatformsManager::WaitToUpdateUserData();
    // At the end of the game the turn is not waited for.
    if (!isInHaste) co_await turn;
    bool areAllGone = true;
    // 23 keys go in the ranges 0 to 10, 10 to 20 and 20 to 23, the upper bound left out.
    for (size_t from = 0; from < keysToRemove.size(); from += PACK_SIZE) {
        const size_t to = std::min(from + PACK_SIZE, keysToRemove.size());
        const auto at = [&](size_t i) { return keysToRemove.begin() + static_cast<std::ptrdiff_t>(i); };
        std::vector<std::string> pack(at(from), at(to));
        auto update = SetPlayfabUserDataSafe({}, std::move(pack), false);
        // A failed pack doesn't stop the following ones, so false means that some keys may remain
        // while others are gone.
        areAllGone &= co_await update;
    }
    co_return areAllGone;
}

// Reads the data first, because the keys to remove are known only from the answer. No value in the
// result means that every removal went through.
engine::Task<std::optional<PlayFabError>> OnlineStorage::DeleteServerPlayerData() {
    auto turn = SocialPlatformsManager::WaitToGetUserData();
    co_await turn;
    Coroutine<GetUserDataResult, PlayFabError> answer(
        [&](auto onSuccess, auto onFailure) { PlayFabClientAPI::Instance().GetUserData(RequestFor({}), onSuccess, onFailure); });
    co_await answer;
    if (answer.HasThrown())
        co_return ReportFailedRead(engine::Format("SocialPlatformsManager:: GetUserData got exception:\n{0}", answer.ExceptionResult()));
    if (!answer.HasSucceeded()) co_return answer.FailureResult();
    // The connection may have been lost while the answer was on its way; nothing is deleted then.
    if (!SocialPlatformsManager::IsPlayfabConnected())
        co_return ReportFailedRead(engine::Format("[SocialPlatformsManager] Received PlayFab result even when not connected: result = {0}",
                                                  engine::WriteRecord(answer.SuccessResult())));
    AnalyticsWrapper::SendOnlineResponse(OnlineCall::GetUserData, true, "[SocialPlatformsManager] - Successfully Received User Data");
    // What still waits here would otherwise bring entries back after the deletion.
    ForgetStaged();
    std::vector<std::string> keys = KeysOf(answer.SuccessResult().Data);
    // The earlier accounts and every key that begins with WHOLE, so the label and the pieces of
    // the whole copy, stay at the backend.
    std::erase_if(keys,
                  [](const std::string& key) { return key == SaveMetadata::EARLIER_ACCOUNTS || key.starts_with(SaveMetadata::WHOLE); });
    // First what says that the files are one save: the game may end before the last pack.
    std::ranges::partition(keys, [](const std::string& key) { return key == SaveMetadata::CHECKSUM; });
    // DeleteKeys keeps the order of its list, so a checksum moved to the front goes with the first
    // pack.
    auto removal = DeleteKeys(std::move(keys));
    if (!co_await removal) co_return MakeError("Some of the player's data could not be deleted.");
    co_return std::nullopt;
}

}  // namespace Kelvane::Orvo
