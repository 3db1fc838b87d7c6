// The save manager's copy of the save at the backend: staging what was written, uploading it, deleting it there, and the checksum and time
// that tell later which copy is the player's current one.
//
// The whole save goes first, as one moment: SaveCopy. Then each file that has changed gets an entry of its own: its key is its path with
// ".gd0" for ".gd", its value the stored text. Public entries, the last ones, describe these.
#include <algorithm>

#include "engine/app/Engine.h"
#include "engine/codecs/Hash.h"
#include "engine/core/Random.h"
#include "engine/core/Text.h"
#include "engine/files/Preferences.h"
#include "game/Analytics/AnalyticsEvent.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Backend/PlayerBasicInfo.h"
#include "game/Backend/SocialPlatformsManager.h"
#include "game/Core/DebugTools.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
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

constexpr const char *DEVICE = "SaveGameDevice", *UPLOADS = "SaveGameUploads";
constexpr char MOST_PARTS = '9';  // of an old large file

engine::Preferences& Stored() { return engine::Engine::Get().GetPreferences(); }

// Tells the uploads of this device from those of others, also of one that the game's folder was copied to.
std::string DeviceName() {
    if (!Stored().Has(DEVICE)) Stored().SetText(DEVICE, std::to_string(engine::Random().Next()));
    return engine::ToHex(engine::Md5(Stored().GetText(DEVICE) + engine::Engine::Get().GetHost().GetDevice().uniqueId));
}

// Others may know a higher number than the copy that this one goes on from: an older version, which counts none, may have made that.
void CountUpload(int32_t& uploads) {
    uploads = std::max(uploads, Stored().GetInt(UPLOADS)) + 1;
    Stored().SetInt(UPLOADS, uploads);
}

void OnUpdateUserDataFailure(const services::PlayFabError& error) {
    AnalyticsEvent::PlayfabCallFailure(
        OnlineCall::GetUserData, &error,
        engine::Format("{0}:: Failed to Get User Data, error: {1}", "GetUserDataFailure", error.GenerateErrorReport()));
}

}  // namespace

// ---- The checksum and the time

// All files that can be read. What can't be is left out: the backend's copy of it may be a good one.
std::map<std::string, std::string> SaveManager::ReadSaves() const {
    std::map<std::string, std::string> saves;
    for (const std::string& name : mainAtomicFolder->GetAllFileNames()) {
        std::string text;
        if (!name.starts_with(BIG_PARK_CONVERSION_BACKUP_FOLDER) && mainAtomicFolder->TryGetText(name, false, text) && !text.empty())
            saves[name] = std::move(text);
    }
    return saves;
}

std::string SaveManager::CalculateFolderChecksum() const { return SaveCopy::ChecksumOf(ReadSaves()); }

std::string SaveManager::GetLocalStoredChecksum() { return Stored().GetText(SaveMetadata::CHECKSUM); }
std::string SaveManager::GetSaveTimeStamp() { return Stored().GetText(SaveMetadata::TIMESTAMP); }

void SaveManager::ComputeAndStoreLocalChecksum() const {
    Stored().SetText(SaveMetadata::CHECKSUM, CalculateFolderChecksum());
    Stored().Flush();
}

void SaveManager::ForgetSaveGameInfo() {
    onlineStorage->ForgetStaged();
    mainAtomicFolder->WriteNote("");
    Stored().Delete(SaveMetadata::LAST_UPLOAD);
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
                                      {SaveMetadata::VERSION, GameVersionUtils::GetGameVersionValueToSave()},
                                      {SaveMetadata::FILES_LABEL, SaveLabel{GetLocalStoredChecksum(), GetSaveTimeStamp()}.Name()}};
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
    onlineStorage->goneKeys.erase(key);
    (isPrivate ? onlineStorage->playfabPrivateData : onlineStorage->playfabPublicData)[key] = userData;
}

// Where an older version has made or noted the last copy, this save is no longer that version's: its time doesn't decide any more.
void SaveManager::GoOnFromOlderVersion() {
    const SaveLabel label = LabelOfLocalSave();
    if (label.checksum.empty() || !label.uploads.empty()) return;
    SaveLabel own;
    own.filesBefore = label.Name();
    mainAtomicFolder->WriteNote(engine::WriteRecord(own));
}

void SaveManager::StageWrittenFiles(const std::vector<SaveRequest>& requests) {
    std::map<std::string, std::string> staged;
    for (const SaveRequest& request : requests)
        if (request.ShouldUploadOnline) staged[request.SaveFilePath] = mainAtomicFolder->GetJsonFileAsString(request.SaveFilePath, false);
    StageFiles(staged);
    if (!staged.empty()) GoOnFromOlderVersion();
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

std::map<std::string, std::string> SaveManager::GetAllLocalSaves() {
    CompressLocalSavesIfNeeded();
    return ReadSaves();
}

// ---- Uploading

bool SaveManager::CanUploadData(bool overrideLoadingScreenCheck) const {
    const SocialPlatformsManager* const account = SocialPlatformsManager::Instance();
    return (overrideLoadingScreenCheck || !account || !account->IsInLoadingScreen) && SocialPlatformsManager::IsPlayfabConnected();
}

void SaveManager::UploadSaves(engine::Callback<> onUploadSuccess, engine::Callback<> onUploadFailed) {
    AnalyticsWrapper::SendGameError(GameErrorCode::Debug, "Uploading: DoServerSave");
    if (!onlineStorage->HasStaged()) {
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
    if (!onlineStorage->HasStaged()) co_return true;
    auto look = MayReplaceServerSave();
    if (!co_await look) co_return false;
    while (writing) co_await engine::NextFrame();
    // The copy is labelled as what it is: the files of this moment. What changes meanwhile stays staged.
    ComputeAndStoreSaveGameInfo();
    const OnlineStorage::Entries publicData = onlineStorage->playfabPublicData, privateData = onlineStorage->playfabPrivateData,
                                 metadata = onlineStorage->playfabMetaData;
    const std::set<std::string> gone = onlineStorage->goneKeys;
    auto whole = UploadWholeSave();
    auto publicFiles = UploadFiles(publicData, false), privateFiles = UploadFiles(privateData, true);
    auto removal = onlineStorage->DeleteKeys({gone.begin(), gone.end()});
    auto labels = onlineStorage->UploadEntries(metadata, false);
    bool isUploaded = co_await whole;
    if (isUploaded) isUploaded = co_await publicFiles;
    if (isUploaded) isUploaded = co_await privateFiles;
    if (isUploaded) isUploaded = co_await removal;
    if (isUploaded) {
        std::erase_if(onlineStorage->goneKeys, [&](const std::string& key) { return gone.contains(key); });
        isUploaded = co_await labels;
        if (!isUploaded) AnalyticsWrapper::SendGameError(GameErrorCode::Debug, "Failed to upload save metadata.");
    }
    if (!isUploaded) {
        AnalyticsWrapper::SendOnlineResponse(OnlineCall::UploadData, false, "Failed to Upload Local Save To PlayFab");
        AnalyticsWrapper::SendGameError(GameErrorCode::Debug, "Save upload failed.");
    }
    co_return isUploaded;
}

// What another device has played since would be gone. Its player is asked which park to keep as soon as the game has loaded again.
engine::Task<bool> SaveManager::MayReplaceServerSave() {
    auto look = RetrievePlayerSaveGameInfo();
    co_await look;
    if (!serverSave.isKnown || IsServerSaveHere()) co_return serverSave.isKnown;
    if (!onlineStorage->isInHaste) EventSystem::Dispatch<GameStateEvent::ReloadParkRequested>(std::string("save__played_elsewhere"));
    co_return false;
}

// The label is noted before it is sent: when the answer is lost, nobody knows whether the copy has arrived.
engine::Task<bool> SaveManager::UploadWholeSave() {
    SaveCopy copy{LabelOfLocalSave(), GetAllLocalSaves()};
    std::map<std::string, int32_t> uploads = copy.label.uploads;
    // Also of a copy that an older version has played on from: its own label tells none.
    for (const auto& [device, count] : serverSave.whole.uploads) uploads[device] = std::max(uploads[device], count);
    CountUpload(uploads[DeviceName()]);
    copy.label = {SaveCopy::ChecksumOf(copy.files), GetSaveTimeStamp(), GameVersionUtils::GetGameVersionValueToSave(), uploads,
                  serverSave.files.Name()};
    if (!mainAtomicFolder->WriteNote(engine::WriteRecord(copy.label))) co_return false;
    auto upload = onlineStorage->UploadEntries(copy.ToEntries(), true);
    co_return co_await upload;
}

engine::Task<bool> SaveManager::UploadFiles(std::map<std::string, std::string> files, bool isPrivate) {
    auto upload = onlineStorage->UploadEntries(files, isPrivate);
    if (!co_await upload) co_return false;
    std::erase_if(isPrivate ? onlineStorage->playfabPrivateData : onlineStorage->playfabPublicData,
                  [&](const auto& entry) { return files.contains(entry.first) && files.at(entry.first) == entry.second; });
    co_return true;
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
    const bool isGone = TryDeleteFile(saveFilePath);
    DeleteDataFromServer(saveFilePath, isMoreThanOneFile);
    return isGone;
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

// They go with the next upload, which is this one if it may be.
engine::Task<> SaveManager::DeleteKeysFromServer(std::vector<std::string> keys, engine::Callback<> callbackAction) {
    onlineStorage->DropStaged(keys);
    onlineStorage->goneKeys.insert(keys.begin(), keys.end());
    if (CanUploadData(false)) {
        auto upload = UploadInBatchesAsync();
        co_await upload;
    }
    callbackAction();
}

void SaveManager::DeleteServerPlayerData(engine::Callback<bool> next) {
    engine::StartTask(TellOutcome(ReplaceServerSave(), {this, [next] { next(true); }}, {this, [next] { next(false); }}));
}

// First comes the copy that counts, so the player's choice stands wherever this ends.
engine::Task<bool> SaveManager::ReplaceServerSave() {
    AnalyticsWrapper::SendGameError(GameErrorCode::Debug, "DeleteServerPlayerData");
    std::optional<services::PlayFabError> error = services::PlayFabError();
    ComputeAndStoreSaveGameInfo();
    auto whole = UploadWholeSave();
    if (SocialPlatformsManager::IsPlayfabConnected()) {
        auto deletion = onlineStorage->DeleteServerPlayerData();
        if (co_await whole) error = co_await deletion;
    }
    if (error) {
        OnUpdateUserDataFailure(*error);
        co_return false;
    }
    // Only the whole save is there now: this upload can't wait for the end of a loading screen.
    StageFiles(GetAllLocalSaves());
    auto upload = UploadInBatchesAsync();
    co_return co_await upload;
}

}  // namespace Kelvane::Orvo
