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
#include "game/Loading/OverlayLoadingView.h"
#include "game/SaveManager/AtomicFolder.h"
#include "game/SaveManager/Compression.h"
#include "game/SaveManager/GameVersionUtils.h"
#include "game/SaveManager/OnlineStorage.h"
#include "game/SaveManager/SaveManager.h"
#include "game/SaveManager/SaveMetadata.h"
#include "game/SaveManager/SessionSaveData.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {
namespace {

// "name/checksum of all others" while the game changes a file.
constexpr const char* FILE_BEING_CHANGED = "SaveGameFileBeingChanged";
// "checksum/time" of the last save that this device has brought to the backend.
constexpr const char* LAST_UPLOAD = "SaveGameLastUpload";
constexpr char MOST_PARTS = '9';  // of an old large file

engine::Preferences& Stored() { return engine::Engine::Get().GetPreferences(); }

bool IsInRoot(std::string_view path) { return path.find('/') == path.npos; }

void OnUpdateUserDataFailure(const services::PlayFabError& error) {
    AnalyticsEvent::PlayfabCallFailure(
        OnlineCall::GetUserData, &error,
        engine::Format("{0}:: Failed to Get User Data, error: {1}", "GetUserDataFailure", error.GenerateErrorReport()));
    if (ViewManager::Instance().IsActiveView(View::OverlayLoadingView)) ViewManager::Instance().RemoveView(View::OverlayLoadingView);
}

}  // namespace

// ---- The checksum and the time

std::string SaveManager::CalculateFolderChecksum(std::string_view withoutFile) const {
    std::string all;
    for (const std::string& name : mainAtomicFolder->GetRootFiles()) {
        std::string text;
        if (name == withoutFile) continue;
        if (!mainAtomicFolder->TryGetText(name, false, text)) {
            DebugTools::LogError("Error calculating game checksum, exception caught: {0}", "no save file: " + name);
            return {};
        }
        all += text;
    }
    return all.empty() ? all : engine::ToHex(engine::Md5(all));
}

std::string SaveManager::GetLocalStoredChecksum() { return Stored().GetText(SaveMetadata::CHECKSUM); }
std::string SaveManager::GetSaveTimeStamp() { return Stored().GetText(SaveMetadata::TIMESTAMP); }

void SaveManager::AnnounceChange(const AtomicFolder& folder, const std::string& path) const {
    if (&folder != mainAtomicFolder.get() || !IsInRoot(path)) return;
    Stored().SetText(FILE_BEING_CHANGED, path + "/" + CalculateFolderChecksum(path));
    Stored().Flush();
}

void SaveManager::ComputeAndStoreLocalChecksum() const {
    Stored().SetText(SaveMetadata::CHECKSUM, CalculateFolderChecksum());
    Stored().Delete(FILE_BEING_CHANGED);
    Stored().Flush();
}

bool SaveManager::IsFolderAsStored(const std::string& folderChecksum, const std::string& storedChecksum) const {
    if (folderChecksum == storedChecksum) return true;
    const auto change = engine::Split(Stored().GetText(FILE_BEING_CHANGED), "/");
    return change.size() == 2 && CalculateFolderChecksum(change[0]) == change[1];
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

void SaveManager::StageWrittenFile(const SaveRequest& request) {
    if (!request.ShouldUploadOnline) return ComputeAndStoreLocalChecksum();
    ComputeAndStoreSaveGameInfo();
    StageFiles({{request.SaveFilePath, mainAtomicFolder->GetJsonFileAsString(request.SaveFilePath, false)}});
}

void SaveManager::StageFiles(const std::map<std::string, std::string>& staged) {
    for (const auto& [path, text] : staged) PrepareToUpload(path, text, !PublicSaveFile::IsPublic(path));
}

// Files from before packing are plain text.
void SaveManager::CompressLocalSavesIfNeeded() {
    for (const std::string& name : mainAtomicFolder->GetAllFileNames()) {
        const std::string text = mainAtomicFolder->GetJsonFileAsString(name, false);
        if (text.empty() || Compression::IsStringCompressed(text)) continue;
        AnnounceChange(*mainAtomicFolder, name);
        mainAtomicFolder->WriteAndCompress(text, name, true);
        ComputeAndStoreLocalChecksum();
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

engine::Task<> SaveManager::TellOutcome(engine::Task<bool> work, engine::Callback<> onSuccess, engine::Callback<> onFail) {
    const bool isDone = co_await work;
    (isDone ? onSuccess : onFail)();
}

engine::Task<bool> SaveManager::UploadInBatchesAsync() {
    while (*isInUploadingProcess) co_await engine::NextFrame();
    const TakenFlag taken(isInUploadingProcess);
    bool isUploaded = true, isAnySent = false;
    for (int i = 0; i < 2 && isUploaded; ++i) {  // the public ones first
        const bool isPrivate = i == 1;
        OnlineStorage::Entries& staged = isPrivate ? onlineStorage->playfabPrivateData : onlineStorage->playfabPublicData;
        const OnlineStorage::Entries sent = staged;
        if (sent.empty()) continue;
        isAnySent = true;
        auto upload = onlineStorage->UploadEntries(sent, isPrivate);
        isUploaded = co_await upload;
        if (isUploaded)
            std::erase_if(staged, [&](const auto& entry) { return sent.contains(entry.first) && sent.at(entry.first) == entry.second; });
    }
    if (isUploaded && isAnySent) {
        ComputeAndStoreSaveGameInfo();
        auto upload = UploadMetadata();
        isUploaded = co_await upload;
        if (!isUploaded) AnalyticsWrapper::SendGameError(GameErrorCode::Debug, "Failed to upload save metadata.");
    }
    if (!isUploaded) {
        AnalyticsWrapper::SendOnlineResponse(OnlineCall::UploadData, false, "Failed to Upload Local Save To PlayFab");
        AnalyticsWrapper::SendGameError(GameErrorCode::Debug, "Save upload failed.");
    }
    co_return isUploaded;
}

engine::Task<bool> SaveManager::UploadMetadata() {
    const auto sent = onlineStorage->playfabMetaData;
    auto upload = onlineStorage->UploadEntries(sent, false);
    const bool isUploaded = co_await upload;
    if (isUploaded) {
        Stored().SetText(LAST_UPLOAD, sent.at(SaveMetadata::CHECKSUM) + "/" + sent.at(SaveMetadata::TIMESTAMP));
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

void SaveManager::SetPlayfabUserDataSafeInCoroutine(std::map<std::string, std::string> playfabData, std::vector<std::string> keysToRemove,
                                                    engine::Callback<> onSuccessAction, engine::Callback<> onFailAction, bool isPrivate) {
    engine::StartTask(TellOutcome(onlineStorage->SetPlayfabUserDataSafe(std::move(playfabData), std::move(keysToRemove), isPrivate),
                                  std::move(onSuccessAction), std::move(onFailAction)));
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
        auto update = UploadMetadata();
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
