#pragma once
#include <functional>
#include <map>
#include <memory>
#include <optional>
#include <set>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Callback.h"
#include "engine/core/Task.h"
#include "game/Core/Start/Manager.h"
#include "game/SaveManager/SaveCopy.h"
#include "game/SaveManager/SaveFileNames.h"

namespace engine {
class Files;
}
namespace services {
struct UserDataRecord;
}

namespace Kelvane::Orvo {

class AtomicFolder;
class BackupManager;
class OnlineStorage;
class SaveRecord;
class SocialPlatformsManager;

// The one service that every record is saved and loaded through. Saves are queued, one a file with the newest content. Every two seconds
// all that waits, and all that would have asked soon, is written as one step: records that change within one call are on the disk together
// or not at all, whenever the game ends. So who moves something from one record to another does it in one call and asks for both saves in
// it; their order means nothing. Packing and writing happen on a worker. A record that has not changed costs no file.
class SaveManager final : public engine::Object, public Manager<SaveManager> {
public:
    // `onSaveFailed` runs when a file can't be written. The paths are folders (the last one a file) below the game's data folder.
    SaveManager(engine::Files& files, std::shared_ptr<BackupManager> backupManager,
                std::shared_ptr<SocialPlatformsManager> socialPlatformsManager, engine::Callback<> onSaveFailed,
                const std::string& defaultSavePath, const std::string& friendsSavePath, const std::string& facebookSavePath);
    ~SaveManager() override;

    // ---- Its life
    void Initialize();
    // Chooses between the local and the server's save, then begins to write; `next` follows.
    void Start(bool shouldUseLocalSaves, engine::Callback<> next);
    void StartWithoutDownloading();
    void Stop();
    void Terminate();
    // While frozen every save is refused, forced ones too.
    void Freeze();
    void Unfreeze();
    bool IsFrozen() const { return isFrozen; }
    void PreventSaves(bool allowedToSave) { isAllowedToSave = allowedToSave; }
    // Writes out at once all that waits, as far as it can: before the game closes, is minimised, or is loaded again.
    void WriteQueue();
    engine::CallbackList<> onWriteQueue;  // before each step, for who gathers changes: it saves them now
    void PurgeRequestQueue();             // all that waits has failed

    // ---- Saving
    // `onSuccess` runs once the file is written, or at once when it holds the same already. A refused save has failed, at once too.
    void Save(SaveRecord& saveData, bool forceSave, const std::optional<std::string>& rootFolder, engine::Callback<> onSuccess,
              engine::Callback<> onFail);
    void SaveFriend(SaveRecord& saveData);

    // ---- Loading
    // Fills `saveData` from a write that still waits or from its file; false when there is none. A damaged file is restored from its
    // backup, and the player is told. `json`, when given, gets the text that was read.
    bool Load(SaveRecord& saveData, bool loadFriendlySave, const std::string& path, std::string* json = nullptr);
    std::string GetSerializeSave(const std::string& savePath, const AtomicFolder& folder);
    std::string LoadBySaveDataName(const std::string& saveDataName);
    std::optional<std::string> LoadScenarioTemplate(const std::string& filename) const;
    std::optional<std::string> LoadCorpPark(const std::string& filePath) const;

    // ---- Files
    bool TryDeleteFile(const std::string& filePath);
    bool DoesFileExist(const std::string& filePath) const;
    std::vector<std::string> GetScenarioSaveFiles(bool includeWaterParkFiles) const;
    void DeleteScenarioSaveFiles(const std::vector<std::string>& scenarioFiles, bool includeWaterParkFiles);
    void DeleteFriendSaves();
    void ResetVisitingData() { DeleteFriendSaves(); }
    void PurgeLocalSaves();
    // After the account was deleted: nothing more is written, and of what lies here only the session stays, which knows that.
    void ForgetPlayer();
    std::map<std::string, std::string> RetrieveFiles();
    void BackupGameSave();  // of all files that this run has read or written without a fault
    std::string GetMainSaveFolderPath() const;

    // ---- The copy in the player's data at the backend (SaveManagerMirror.cpp). What is written is staged for it; it is sent when somebody
    // asks, and stays staged until it has arrived. Where another device has played on meanwhile, nothing is sent: the game loads again, and
    // the player is asked which park to keep.
    void UploadSaves(engine::Callback<> onUploadSuccess = {}, engine::Callback<> onUploadFailed = {});
    // So that the player finds on another device what was played here last. Nobody waits for a backend that is slow or away: what has not
    // arrived is staged again at the next start.
    static engine::Task<> UploadBeforeTheEnd();
    // Stages every file first. Where nothing may be uploaded now, that counts as a success.
    void UploadAllLocalSaves(engine::Callback<> next, engine::Callback<> failureAction = {}, bool overrideLoadingScreenCheck = false);
    void ForceLocalGameUpload(engine::Callback<> callbackAction, engine::Callback<> failureAction,
                              const std::map<std::string, std::string>& filesToUpload, bool overrideLoadingScreenCheck = false);
    // Writes other entries than saves to the player's own data at the backend, where only they can read them.
    void UploadUserData(const std::map<std::string, std::string>& entries, engine::Callback<> onSuccess, engine::Callback<> onFail);
    void PrepareToUpload(const std::string& userKey, const std::string& userData, bool isPrivate);
    bool CanUploadData(bool overrideLoadingScreenCheck) const;
    std::map<std::string, std::string> GetAllLocalSaves();
    static std::string ProcessKeyValue(std::string_view key);  // the backend's key of a file

    // Here and at the backend, where an old large file has several entries.
    bool Delete(const std::string& saveFilePath, bool isMoreThanOneFile);
    void DeleteDataFromServer(const std::string& saveFilePath, bool isMoreThanOneFile);
    void DeleteFilesFromServer(std::vector<std::string> files, engine::Callback<> callbackAction);
    // Puts this device's save in the place of all that the player has at the backend; `next` hears whether that went through.
    void DeleteServerPlayerData(engine::Callback<bool> next);

    // The files that downloaded data holds, by path. Entries that are no save files are left out.
    static std::map<std::string, std::string> PrepareToSavePackets(const std::map<std::string, services::UserDataRecord>& dataRecords);

    // ---- What tells the copies apart, and which is the newer one
    std::string CalculateFolderChecksum() const;
    static std::string GetLocalStoredChecksum();
    static std::string GetSaveTimeStamp();

    // ---- The file that remembers a social login
    void SetFacebookFile(bool isFbLoggedIn);
    bool FacebookControlIsConnected() const { return facebookControlIsConnected; }

    static std::string FolderOfPark();  // where the open park has what is its own: nowhere else for the main one

private:
    // One pending write. A newer one for the same file takes its place and its callbacks along.
    struct SaveRequest {
        std::string JsonString, SaveFilePath, CheckSum, SavePath;
        std::shared_ptr<AtomicFolder> Folder;
        bool ShouldUploadOnline = false;
        std::vector<engine::Callback<>> SuccessActions, FailedActions;
        bool IsFor(const AtomicFolder& folder, const std::string& path) const { return Folder.get() == &folder && SaveFilePath == path; }
    };
    // All that is written together, and what takes note of the outcome once a worker is done.
    struct Step {
        std::vector<SaveRequest> requests;
        std::function<bool()> finish;
    };

    bool IsAllowedToSave(const SaveRecord& saveData, bool forceSave) const;
    void CreateSaveRequest(SaveRecord& saveData, const std::shared_ptr<AtomicFolder>& folder, engine::Callback<> onSuccess,
                           engine::Callback<> onFail, const std::string& path);
    void QueueSaveRequest(SaveRequest request);
    SaveRequest* FindRequest(const AtomicFolder& folder, const std::string& path);  // with the newest content, waiting or being written
    engine::Task<> HandleQueuedSaves();
    std::function<void()> BeginStep();
    engine::Task<bool> WriteStep();
    bool FinishStep();
    void DropRequests(const AtomicFolder& folder, const std::string& path);
    void StartQueueTask();

    static std::string PathOf(const SaveRecord& record);
    static std::string WithContext(const std::string& filePath);
    bool RestoreFromBackup(SaveRecord& saveData, const std::string& path, std::string* json);
    void TellOfLostFile(const std::string& path, const char* outcome);
    void DeleteFolder(AtomicFolder& folder);

    // The choice between the files here and the server's copy (SaveManagerStart.cpp). Where its tasks answer false the game can't go on,
    // and the player knows.
    enum class SaveChoice { None, Online, Local };
    struct ServerSaveInfo {
        SaveLabel label, files, whole;  // of the newest copy, of the single files, and of SaveCopy::FindLastWhole
        bool isKnown = false;           // the backend has answered
    };
    engine::Task<> ChooseSaveAndBegin(engine::Callback<> next);
    engine::Task<bool> DownloadServerSave();
    engine::Task<> RetrievePlayerSaveGameInfo();
    bool IsServerSaveTooNew();
    engine::Task<SaveChoice> AskWhichSaveToKeep();
    engine::Task<bool> DownloadIfNeeded(bool mustDownload);
    SaveLabel LabelOfLocalSave() const;  // of the copy that it goes on from
    bool IsServerSaveHere() const;
    bool IsLocalSaveInvalid() const;
    bool HaveBothGoneOn() const;
    engine::Task<> ReplaceLostFiles();
    engine::Task<std::map<std::string, std::string>> DownloadSaves();
    static std::map<std::string, std::string> ReadSingleFiles(const std::map<std::string, services::UserDataRecord>& dataRecords);
    bool TakeServerSave(const std::map<std::string, services::UserDataRecord>& dataRecords, bool isChosen);
    bool ReplaceAllLocalSaves(const std::map<std::string, std::string>& newSaves, const SaveLabel& label);

    // The copy at the backend
    void ComputeAndStoreSaveGameInfo();
    void ForgetSaveGameInfo();  // once all files are gone
    std::map<std::string, std::string> ReadSaves() const;
    void GoOnFromOlderVersion();
    void StageWrittenFiles(const std::vector<SaveRequest>& requests);
    void StageFiles(const std::map<std::string, std::string>& staged);
    void CompressLocalSavesIfNeeded();
    engine::Task<> TellOutcome(engine::Task<bool> work, engine::Callback<> onSuccess, engine::Callback<> onFail);
    engine::Task<bool> UploadInBatchesAsync();
    engine::Task<bool> MayReplaceServerSave();
    engine::Task<bool> UploadWholeSave();
    engine::Task<bool> UploadFiles(std::map<std::string, std::string> files, bool isPrivate);
    engine::Task<bool> ReplaceServerSave();
    engine::Task<> DeleteKeysFromServer(std::vector<std::string> keys, engine::Callback<> callbackAction);

    void ComputeAndStoreLocalChecksum() const;

    std::string ReadFileHash(const AtomicFolder& folder, const std::string& path) const;
    void StoreFileHash(const AtomicFolder& folder, const std::string& path, const std::string& hash);

    engine::Files& files;
    std::shared_ptr<BackupManager> backupManager;
    std::shared_ptr<SocialPlatformsManager> socialPlatformsManager;
    engine::Callback<> onSaveFailed;
    std::shared_ptr<AtomicFolder> mainAtomicFolder, friendAtomicFolder;
    std::string facebookControlFile;
    std::map<const AtomicFolder*, std::map<std::string, std::string>> foldersFileHashes;  // of the text last written or loaded

    std::vector<SaveRequest> saveRequests;
    std::shared_ptr<Step> writing;  // the one a worker has
    engine::TaskHandle queuedSavesHandler, startHandler;
    std::shared_ptr<OnlineStorage> onlineStorage;
    std::shared_ptr<bool> isInUploadingProcess = std::make_shared<bool>(false);
    ServerSaveInfo serverSave;
    bool isInitialized = false, isQueueProcessingEnabled = false, isFrozen = false, wasStoppedBeforeFreeze = false, isAllowedToSave = true;
    bool useLocalSaves = false, facebookControlIsConnected = false;
};

}  // namespace Kelvane::Orvo
