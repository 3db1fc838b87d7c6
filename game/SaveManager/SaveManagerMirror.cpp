// The save manager's copy of the save at the backend: staging what was written, uploading it, deleting it there, and the checksum and time
// that tell later which copy is the player's current one.
//
// A file's key is its path with ".gd0" for ".gd", its value the stored text. Three public entries describe the whole.
#include <algorithm>

#include "engine/app/Engine.h"
#include "engine/codecs/Hash.h"
#include "engine/core/Text.h"
#include "engine/files/Preferences.h"
#include "game/Analytics/AnalyticsEvent.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Backend/PlayerBasicInfo.h"
#include "game/Backend/SocialPlatformsManager.h"
#include "game/Core/DebugTools.h"
#include "game/Core/Time/DateUtils.h"
#include "game/Core/Time/TimeManager.h"
#include "game/SaveManager/AtomicFolder.h"
#include "game/SaveManager/Compression.h"
#include "game/SaveManager/GameVersionUtils.h"
#include "game/SaveManager/OnlineStorage.h"
#include "game/SaveManager/SaveManager.h"
#include "game/SaveManager/SaveMetadata.h"
#include "game/SaveManager/SessionSaveData.h"

namespace Kelvane::Orvo {
namespace {

// "checksum/time" of the last save that this device has brought to the backend.
constexpr const char* LAST_UPLOAD = "SaveGameLastUpload";
constexpr char MOST_PARTS = '9';  // of an old large file

engine::Preferences& Stored() { return engine::Engine::Get().GetPreferences(); }

void OnUpdateUserDataFailure(const services::PlayFabError& error) {
    AnalyticsEvent::PlayfabCallFailure(
        OnlineCall::GetUserData, &error,
        engine::Format("{0}:: Failed to Get User Data, error: {1}", "GetUserDataFailure", error.GenerateErrorReport()));
}

}  // namespace

// ---- The checksum and the time

// Of all files that can be read. It labels the backend's copy, so it also tells whether that holds all that is here.
std::string SaveManager::CalculateFolderChecksum() const {
    std::string all;
    for (const std::string& name : mainAtomicFolder->GetAllFileNames()) {
        std::string text;
        if (!name.starts_with(BIG_PARK_CONVERSION_BACKUP_FOLDER) && mainAtomicFolder->TryGetText(name, false, text)) all += text;
    }
    return all.empty() ? all : engine::ToHex(engine::Md5(all));
}

std::string SaveManager::GetLocalStoredChecksum() { return Stored().GetText(SaveMetadata::CHECKSUM); }
std::string SaveManager::GetSaveTimeStamp() { return Stored().GetText(SaveMetadata::TIMESTAMP); }

void SaveManager::ComputeAndStoreLocalChecksum() const {
    Stored().SetText(SaveMetadata::CHECKSUM, CalculateFolderChecksum());
    Stored().Flush();
}

void SaveManager::ForgetSaveGameInfo() {
    onlineStorage->playfabPublicData.clear();
    onlineStorage->playfabPrivateData.clear();
    Stored().SetText(SaveMetadata::TIMESTAMP, "");
    ComputeAndStoreLocalChecksum();
}

void SaveManager::ComputeAndStoreSaveGameInfo() {
    Stored().SetText(SaveMetadata::TIMESTAMP, DateUtils::DateTimeToString(TimeManager::Instance().GetDateTime()));
    ComputeAndStoreLocalChecksum();
    if (const std::string id = SocialPlatformsManager::GetPlayerPlayfabId(); id != PlayerBasicInfo::UNKNOWN_PLAYER_ID)
        SessionSaveData::StorePlayerId(id);
    GameVersionUtils::SetSaveVersionToGameVersion();
    onlineStorage->playfabMetaData = {{SaveMetadata::CHECKSUM, GetLocalStoredChecksum()},
                                      {SaveMetadata::TIMESTAMP, GetSaveTimeStamp()},
                                      {SaveMetadata::VERSION, GameVersionUtils::GetGameVersionValueToSave()}};
}

// ---- Staging

std::string SaveManager::ProcessKeyValue(std::string_view key) { return engine::Replace(key, LOCAL_FILE_TYPE, PLAYFAB_FILE_TYPE); }

static engine::Task<> UploadEntries(std::shared_ptr<OnlineStorage> storage, OnlineStorage::Entries entries, engine::Callback<> onSuccess,
                                    engine::Callback<> onFail) {
    auto upload = storage->UploadEntries(std::move(entries), true);
    const bool succeeded = co_await upload;
    succeeded ? onSuccess() : onFail();
}
void SaveManager::UploadUserData(const std::map<std::string, std::string>& entries, engine::Callback<> onSuccess,
                                 engine::Callback<> onFail) {
    engine::StartTask(UploadEntries(onlineStorage, entries, std::move(onSuccess), std::move(onFail)));
}
void SaveManager::PrepareToUpload(const std::string& userKey, const std::string& userData, bool isPrivate) {
    const std::string key = ProcessKeyValue(userKey);
    onlineStorage->DropStaged({key});
    (isPrivate ? onlineStorage->playfabPrivateData : onlineStorage->playfabPublicData)[key] = userData;
}

void SaveManager::StageWrittenFiles(const std::vector<SaveRequest>& requests) {
    std::map<std::string, std::string> staged;
    for (const SaveRequest& request : requests)
        if (request.ShouldUploadOnline) staged[request.SaveFilePath] = mainAtomicFolder->GetJsonFileAsString(request.SaveFilePath, false);
    StageFiles(staged);
    staged.empty() ? ComputeAndStoreLocalChecksum() : ComputeAndStoreSaveGameInfo();
}

void SaveManager::StageFiles(const std::map<std::string, std::string>& staged) {
    for (const auto& [path, text] : staged) PrepareToUpload(path, text, !PublicSaveFile::IsPublic(path));
}

// Files from before packing are plain text.
void SaveManager::CompressLocalSavesIfNeeded() {
    for (const std::string& name : mainAtomicFolder->GetAllFileNames()) {
        const std::string text = mainAtomicFolder->GetJsonFileAsString(name, false);
        if (!text.empty() && !Compression::IsStringCompressed(text)) mainAtomicFolder->WriteAndCompress(text, name, true);
    }
}

// A file that can't be read is left out: the backend's copy of it may be a good one.
std::map<std::string, std::string> SaveManager::GetAllLocalSaves() {
    CompressLocalSavesIfNeeded();
    std::map<std::string, std::string> saves;
    for (const std::string& name : mainAtomicFolder->GetAllFileNames()) {
        if (name.starts_with(std::string(BIG_PARK_CONVERSION_BACKUP_FOLDER) + "/")) continue;
        if (std::string text = mainAtomicFolder->GetJsonFileAsString(name, false); !text.empty()) saves[name] = std::move(text);
    }
    return saves;
}

// ---- Uploading

bool SaveManager::CanUploadData(bool overrideLoadingScreenCheck) const {
    const SocialPlatformsManager* const account = SocialPlatformsManager::Instance();
    return (overrideLoadingScreenCheck || !account || !account->IsInLoadingScreen) && SocialPlatformsManager::IsPlayfabConnected();
}

void SaveManager::UploadSaves(engine::Callback<> onUploadSuccess, engine::Callback<> onUploadFailed) {
    AnalyticsWrapper::SendGameError(GameErrorCode::Debug, "Uploading: DoServerSave");
    if (onlineStorage->playfabPublicData.empty() && onlineStorage->playfabPrivateData.empty()) {
        onUploadSuccess();
        return;
    }
    engine::StartTask(TellOutcome(UploadInBatchesAsync(), std::move(onUploadSuccess), std::move(onUploadFailed)));
}

engine::Task<> SaveManager::UploadBeforeTheEnd() {
    SaveManager* const saves = Instance();
    if (!saves || !saves->isQueueProcessingEnabled || !saves->CanUploadData(false)) co_return;
    saves->WriteQueue();
    saves->onlineStorage->isInHaste = true;
    auto upload = saves->UploadInBatchesAsync();
    co_await upload;
}

engine::Task<> SaveManager::TellOutcome(engine::Task<bool> work, engine::Callback<> onSuccess, engine::Callback<> onFail) {
    const bool isDone = co_await work;
    (isDone ? onSuccess : onFail)();
}

engine::Task<bool> SaveManager::UploadInBatchesAsync() {
    while (*isInUploadingProcess) co_await engine::NextFrame();
    const TakenFlag taken(isInUploadingProcess);
    // The copy is labelled as what it is: the files of this moment. What changes meanwhile stays staged.
    const OnlineStorage::Entries publicData = onlineStorage->playfabPublicData, privateData = onlineStorage->playfabPrivateData;
    if (publicData.empty() && privateData.empty()) co_return true;
    ComputeAndStoreSaveGameInfo();
    const OnlineStorage::Entries metadata = onlineStorage->playfabMetaData;
    bool isUploaded = true;
    for (int i = 0; i < 2 && isUploaded; ++i) {  // the public ones first
        const bool isPrivate = i == 1;
        const OnlineStorage::Entries& sent = isPrivate ? privateData : publicData;
        if (sent.empty()) continue;
        auto upload = onlineStorage->UploadEntries(sent, isPrivate);
        isUploaded = co_await upload;
        if (isUploaded)
            std::erase_if(isPrivate ? onlineStorage->playfabPrivateData : onlineStorage->playfabPublicData,
                          [&](const auto& entry) { return sent.contains(entry.first) && sent.at(entry.first) == entry.second; });
    }
    if (isUploaded) {
        auto upload = UploadMetadata(metadata);
        isUploaded = co_await upload;
        if (!isUploaded) AnalyticsWrapper::SendGameError(GameErrorCode::Debug, "Failed to upload save metadata.");
    }
    if (!isUploaded) {
        AnalyticsWrapper::SendOnlineResponse(OnlineCall::UploadData, false, "Failed to Upload Local Save To PlayFab");
        AnalyticsWrapper::SendGameError(GameErrorCode::Debug, "Save upload failed.");
    }
    co_return isUploaded;
}

engine::Task<bool> SaveManager::UploadMetadata(std::map<std::string, std::string> metadata) {
    auto upload = onlineStorage->UploadEntries(metadata, false);
    const bool isUploaded = co_await upload;
    if (isUploaded) {
        Stored().SetText(LAST_UPLOAD, metadata.at(SaveMetadata::CHECKSUM) + "/" + metadata.at(SaveMetadata::TIMESTAMP));
        Stored().Flush();
    }
    co_return isUploaded;
}

bool SaveManager::IsServerSaveOurs() const {
    return Stored().GetText(LAST_UPLOAD) == playerSaveGameInfo.checksum + "/" + playerSaveGameInfo.timestamp;
}

void SaveManager::UploadAllLocalSaves(engine::Callback<> next, engine::Callback<> failureAction, bool overrideLoadingScreenCheck) {
    const auto files = GetAllLocalSaves();
    ComputeAndStoreSaveGameInfo();
    ForceLocalGameUpload(std::move(next), std::move(failureAction), files, overrideLoadingScreenCheck);
}

void SaveManager::ForceLocalGameUpload(engine::Callback<> callbackAction, engine::Callback<> failureAction,
                                       const std::map<std::string, std::string>& filesToUpload, bool overrideLoadingScreenCheck) {
    if (!CanUploadData(overrideLoadingScreenCheck)) {
        callbackAction();
        return;
    }
    StageFiles(filesToUpload);
    UploadSaves(std::move(callbackAction), std::move(failureAction));
}

// ---- Deleting

bool SaveManager::Delete(const std::string& saveFilePath, bool isMoreThanOneFile) {
    DeleteDataFromServer(saveFilePath, isMoreThanOneFile);
    return TryDeleteFile(saveFilePath);
}

void SaveManager::DeleteDataFromServer(const std::string& saveFilePath, bool isMoreThanOneFile) {
    if (saveFilePath.empty()) return;
    const std::string path = WithContext(saveFilePath);
    std::vector<std::string> keys;
    for (char part = '0'; part <= (isMoreThanOneFile ? MOST_PARTS : '0'); ++part) keys.push_back(path + part);
    engine::StartTask(DeleteKeysFromServer(std::move(keys), {}));
}

void SaveManager::DeleteFilesFromServer(std::vector<std::string> fileNames, engine::Callback<> callbackAction) {
    for (std::string& name : fileNames) name += '0';
    engine::StartTask(DeleteKeysFromServer(std::move(fileNames), std::move(callbackAction)));
}

engine::Task<> SaveManager::DeleteKeysFromServer(std::vector<std::string> keys, engine::Callback<> callbackAction) {
    onlineStorage->DropStaged(keys);
    if (SocialPlatformsManager::IsPlayfabConnected()) {
        auto removal = onlineStorage->DeleteKeys(std::move(keys));
        co_await removal;
        ComputeAndStoreSaveGameInfo();
        auto turn = SocialPlatformsManager::WaitToUpdateUserData();
        co_await turn;
        auto update = UploadMetadata(onlineStorage->playfabMetaData);
        co_await update;
    }
    callbackAction();
}

void SaveManager::DeleteServerPlayerData(engine::Callback<bool> next) {
    engine::StartTask(TellOutcome(ReplaceServerSave(), {this, [next] { next(true); }}, {this, [next] { next(false); }}));
}

engine::Task<bool> SaveManager::ReplaceServerSave() {
    AnalyticsWrapper::SendGameError(GameErrorCode::Debug, "DeleteServerPlayerData");
    std::optional<services::PlayFabError> error = services::PlayFabError();
    if (SocialPlatformsManager::IsPlayfabConnected()) {
        auto deletion = onlineStorage->DeleteServerPlayerData();
        error = co_await deletion;
    }
    if (error) {
        OnUpdateUserDataFailure(*error);
        co_return false;
    }
    // The backend is empty now: this upload can't wait for the end of a loading screen.
    StageFiles(GetAllLocalSaves());
    auto upload = UploadInBatchesAsync();
    co_return co_await upload;
}

}  // namespace Kelvane::Orvo
