// The save manager's housekeeping: single files, whole folders, the backup, and the file that remembers a social login.
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Core/Start/SystemManager.h"
#include "game/SaveManager/AtomicFolder.h"
#include "game/SaveManager/BackupManager.h"
#include "game/SaveManager/OnlineStorage.h"
#include "game/SaveManager/SaveData.h"
#include "game/SaveManager/SaveManager.h"
#include "game/Scenario/ScenarioManager.h"

namespace Kelvane::Orvo {
namespace {
// The file's whole content is the flag: this one character while logged in, nothing at all
// otherwise.
constexpr const char* FACEBOOK_CONTROL_IS_CONNECTED_MARKER = ".";
}  // namespace

// Bare names are those of the place where the player is.
std::string SaveManager::WithContext(const std::string& filePath) {
    // A slash marks a path that is already complete: with the folder "P", "a.gd" becomes "P/a.gd",
    // which then passes through unchanged, so a second call does no harm. Without a park folder a
    // bare name stays bare.
    const std::string folder = filePath.find('/') == filePath.npos ? FolderOfPark() : "";
    return folder.empty() ? filePath : engine::JoinPath(folder, filePath);
}

bool SaveManager::TryDeleteFile(const std::string& filePath) {
    const std::string path = WithContext(filePath);
    // The queue goes first: GetSerializeSave prefers a waiting request to the file, so one left
    // here would bring the deleted record back.
    DropRequests(*mainAtomicFolder, path);
    foldersFileHashes[mainAtomicFolder.get()].erase(path);
    // Staged entries go by their backend key, not by the local path. This only cancels an upload;
    // Delete also removes what the backend already has.
    onlineStorage->DropStaged({ProcessKeyValue(path)});
    const bool isGone = mainAtomicFolder->TryDeleteIfExists(path);
    ComputeAndStoreLocalChecksum();
    return isGone;
}

bool SaveManager::DoesFileExist(const std::string& filePath) const { return mainAtomicFolder->Exists(WithContext(filePath)); }

std::vector<std::string> SaveManager::GetScenarioSaveFiles(bool includeWaterParkFiles) const {
    std::vector<std::string> names = mainAtomicFolder->GetAllFileNames();
    std::erase_if(names, [&](const std::string& name) {
        const std::string folder = name.substr(0, name.find('/'));
        // Without a slash, find gives npos and substr the whole name, so folder equals name: files
        // directly in the root belong to no park and are left out.
        return folder == name || folder == BIG_PARK_CONVERSION_BACKUP_FOLDER ||
               (!includeWaterParkFiles && folder.find(WATER_PARK_SAVE_FOLDER_PATH) != folder.npos);
    });
    return names;
}

void SaveManager::DeleteScenarioSaveFiles(const std::vector<std::string>& scenarioFiles, bool includeWaterParkFiles) {
    for (size_t i = scenarioFiles.size(); i-- > 0;) TryDeleteFile(scenarioFiles[i]);
    backupManager->DeleteScenarioSaveFilesBackup(includeWaterParkFiles);
}

void SaveManager::DeleteFolder(AtomicFolder& folder) {
    DropRequests(folder, {});
    for (const std::string& name : folder.GetAllFileNames()) folder.TryDeleteIfExists(name);
    folder.ForgetAllTexts();
    foldersFileHashes.erase(&folder);
}

void SaveManager::DeleteFriendSaves() { DeleteFolder(*friendAtomicFolder); }

void SaveManager::PurgeLocalSaves() {
    AnalyticsWrapper::SendGameError(GameErrorCode::Debug, "SaveManager: purging local save files.");
    PurgeRequestQueue();
    DeleteFolder(*mainAtomicFolder);
    // Has to follow the emptying of the folder, because it stores a checksum of the files it still
    // finds there.
    ForgetSaveGameInfo();
    backupManager->DeleteAll();
}

void SaveManager::ForgetPlayer() {
    Terminate();
    const std::string folder = mainAtomicFolder->RootFolder();
    for (const std::string& name : files.ListFiles(folder, engine::Files::Depth::AllBelow))  // also what is damaged, and second copies
        if (!name.starts_with(FILENAME_SESSION)) files.DeleteFile(engine::JoinPath(folder, name));
    // The files were deleted past the AtomicFolder, so it has to drop the texts it still holds of
    // them.
    mainAtomicFolder->ForgetAllTexts();
    mainAtomicFolder->Recover();  // nor does a folder stay that a download has replaced
    ForgetSaveGameInfo();
    backupManager->DeleteAll();
}

std::map<std::string, std::string> SaveManager::RetrieveFiles() { return mainAtomicFolder->RetrieveFiles(); }

std::string SaveManager::GetMainSaveFolderPath() const { return mainAtomicFolder->RootFolder(); }

void SaveManager::SetFacebookFile(bool isFbLoggedIn) {
    // The exchange stores the new state and returns the old one, so the file is written only when
    // the state changes.
    if (std::exchange(facebookControlIsConnected, isFbLoggedIn) == isFbLoggedIn) return;
    files.Write(facebookControlFile, isFbLoggedIn ? FACEBOOK_CONTROL_IS_CONNECTED_MARKER : "", engine::Files::Flush::ToDisk);
}

}  // namespace Kelvane::Orvo
