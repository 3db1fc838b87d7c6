// What the backend knows of players: the basic information of this one and of other accounts, and the news for all.
#include "game/Analytics/AnalyticsEvent.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Backend/PlayerBasicInfo.h"
#include "game/Backend/PlayerBasicInfoSaveData.h"
#include "game/Backend/PlayerNicknameHandler.h"
#include "game/Backend/SocialPlatformsManager.h"
#include "game/Core/DebugTools.h"
#include "game/Core/Time/Coroutine.h"
#include "game/SaveManager/Compression.h"
#include "game/Social/SignIn/ChooseSaveGamePopupView.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "services/PlayFab/PlayFabClientAPI.h"

namespace Kelvane::Orvo {
namespace {

using services::PlayFabClientAPI;
using services::PlayFabError;

// The place is filled with the PlayFab id, so "A1B2" gives "Player_A1B2".
constexpr const char* DEFAULT_PLAYER_NICKNAME = "Player_{0}";

}  // namespace

void SocialPlatformsManager::SavePlayerBasicInfo() { playerBasicInfo->Save(false); }

// Without a readable save nothing changes. Otherwise the progress is taken over, and the name
// follows one of three ways: the save's name if it has one, else the name already known, else a
// default one.
void SocialPlatformsManager::CopyPlayerBasicInfoFromUserSave() {
    const auto record = PlayerBasicInfoSaveData::LoadSaveData();
    if (!record) return;
    playerBasicInfo->CopyProgress(*record);
    if (!record->playerName.empty()) {
        playerBasicInfo->SetPlayerName(record->playerName, false);
        // Set after the name, so that what the save says about it is what stands in the end.
        playerBasicInfo->SetHasCustomNickname(record->hasCustomNickname);
    } else if (!playerBasicInfo->HasName()) {
        // Goes to the backend, so the player has this name only after it has answered.
        PlayerNicknameHandler::SetNewNickname(engine::Format(DEFAULT_PLAYER_NICKNAME, playerBasicInfo->PlayfabId()));
    }
}

// Returns at once. The outcome shows later, either as the popup with the choice or through
// `onFailed`.
void SocialPlatformsManager::GetPlayfabBasicUserInformation(const std::string& userPlayfabID, engine::Callback<> onFailed) {
    engine::StartTask(FetchBasicInformation(userPlayfabID, std::move(onFailed)));
}

// Takes the id by value, since the task outlives the call that started it. It waits for its turn,
// asks for one entry, keeps what it finds and opens the popup.
engine::Task<> SocialPlatformsManager::FetchBasicInformation(std::string userPlayfabID, engine::Callback<> onFailed) {
    if (!IsPlayfabConnected()) co_await engine::NextFrame();
    // Every read of user data that awaits this shares one pace, so the wait can be longer than a
    // single delay when several are asking.
    auto turn = WaitToGetUserData();
    co_await turn;
    services::GetUserDataRequest request;
    request.PlayFabId = userPlayfabID.empty() ? playerBasicInfo->PlayfabId() : userPlayfabID;
    request.Keys = {PlayerBasicInfo::PLAYER_BASIC_INFO_KEY_PLAYFAB};
    const std::string requestText = engine::WriteRecord(request);
    // Capturing by reference works here because the request lives in this coroutine's frame, which
    // stays while the answer is awaited.
    Coroutine<services::GetUserDataResult, PlayFabError> answer(
        [&](auto onSuccess, auto onFailure) { PlayFabClientAPI::Instance().GetUserData(request, onSuccess, onFailure); });
    co_await answer;
    if (!answer.HasSucceeded()) {
        // A call that threw has no PlayFabError, so its text comes from the exception and the
        // analytics get a null error.
        const std::string reason = answer.HasThrown() ? answer.ExceptionResult() : answer.FailureResult().ErrorMessage;
        AnalyticsEvent::PlayfabCallFailure(OnlineCall::GetUserData, answer.HasThrown() ? nullptr : &answer.FailureResult(),
                                           "GetUserData failed\n\tdetails: " + requestText + "\n\t" + reason);
        DebugTools::LogError("PlayFab: error retrieving user data: error: " + reason);
        onFailed();
        co_return;
    }
    const services::GetUserDataResult& result = answer.SuccessResult();
    AnalyticsWrapper::SendOnlineResponse(OnlineCall::GetUserData, true, "GetUserData succeeded\n\tdetails: " + requestText);
    // An account that has never stored the entry still counts as a success. Null then stands for
    // "no record", and the popup opens all the same.
    const auto entry = result.Data.find(PlayerBasicInfo::PLAYER_BASIC_INFO_KEY_PLAYFAB);
    // Must come before the popup is requested, so that the other account's data is in place when
    // it opens.
    TakeOnlineInformation(userPlayfabID, entry == result.Data.end() ? nullptr : &entry->second.Value);
    ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = View::ChooseSaveGamePopupView});
}

// An account without a record, or with one that can't be read, has nothing.
void SocialPlatformsManager::TakeOnlineInformation(const std::string& userPlayfabID, const std::string* payload) {
    // A new object, not the old one refilled: nothing of the account asked for before can remain,
    // and whoever still holds the old one keeps it unchanged.
    onlinePlayerBasicInfo = engine::Make<PlayerBasicInfo>();
    // Set before the payload is looked at, so the id passed in is kept even when there is no
    // record.
    onlinePlayerBasicInfo->SetPlayfabId(userPlayfabID);
    PlayerBasicInfoSaveData record;
    // The payload is a compressed save text and must be unpacked before it can be read as JSON.
    if (!payload || !record.FromJson(Compression::DecompressSaveFileString(*payload))) return;
    onlinePlayerBasicInfo->CopyProgress(record);
    onlinePlayerBasicInfo->SetPlayerName(record.playerName, false);
}

void SocialPlatformsManager::GetTitleNews() {
    // Clears the old news first, so there is none while the question is open, after a failure or
    // when the list is empty.
    TitleNews = nullptr;
    const std::string requestText = engine::WriteRecord(services::GetTitleNewsRequest{}) + "\n\t ";
    const PlayFabClientAPI::Success<services::GetTitleNewsResult> succeeded{
        this, [=, this](const services::GetTitleNewsResult& result) {
            AnalyticsWrapper::SendOnlineResponse(OnlineCall::PlayfabGetTitleNews, true,
                                                 "GetTitleNews succeeded\n\tdetails: " + requestText + engine::WriteRecord(result));
            // Keeps a copy of the last item in the list, as the result belongs to the callback's
            // caller.
            if (!result.News.empty()) TitleNews = std::make_shared<services::TitleNewsItem>(result.News.back());
        }};
    const PlayFabClientAPI::Failure failed{
        this, [=](const PlayFabError& error) {
            AnalyticsEvent::PlayfabCallFailure(OnlineCall::PlayfabGetTitleNews, &error,
                                               "GetTitleNews failed\n\tdetails: " + requestText + error.ErrorMessage);
            DebugTools::LogError("SocialPlatformsManager -- GetTitleNewsFailure error: {0}", error.GenerateErrorReport());
        }};
    PlayFabClientAPI::Instance().GetTitleNews({}, succeeded, failed);
}

}  // namespace Kelvane::Orvo
