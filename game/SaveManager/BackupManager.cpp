/*
 * Copies save files as they lie on disk into a backup folder under the same relative paths, so
 * that an AtomicFolder opened there can read them back one at a time. The copies are made file by
 * file, not as one step: a failure is reported and the remaining files are still tried.
 */
#include "game/SaveManager/BackupManager.h"

#include "engine/files/Files.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Core/DebugTools.h"
#include "game/SaveManager/AtomicFolder.h"
#include "game/SaveManager/SaveFileNames.h"

namespace Kelvane::Orvo {
namespace {

void Report(const std::string& message) {
    DebugTools::LogError(message);
    AnalyticsWrapper::SendGameError(GameErrorCode::Save, message);
}

}  // namespace

void BackupManager::BackupGameSave(const AtomicFolder& saves, const std::vector<std::string>& paths) {
    for (const std::string& path : paths) {
        const engine::FileResult result =
            files.Copy(engine::JoinPath(saves.RootFolder(), path), engine::JoinPath(backupPath, path), engine::Files::Target::Overwrite);
        if (!result)
            Report(engine::Format("BackupManager - Failed to copy file to backup folder: {0} exception - {1}. ", path, result.Name()));
    }
}

std::optional<std::string> BackupManager::Find(const std::string& relativePath) const {
    std::string text;
    // An absent file reads as the empty text, so the check for empty turns it into none, as for a
    // damaged one.
    return AtomicFolder(files, backupPath).TryGetText(relativePath, false, text) && !text.empty() ? std::optional(text) : std::nullopt;
}

std::vector<std::string> BackupManager::GetScenarioSaveFiles(bool includeWaterParkFiles) const {
    std::vector<std::string> paths;
    for (const std::string& folder : files.ListFolders(backupPath)) {
        // Matches anywhere in the folder's name. Files directly in the backup folder are not
        // listed, so DeleteScenarioSaveFilesBackup leaves them alone too.
        if (!includeWaterParkFiles && folder.find(WATER_PARK_SAVE_FOLDER_PATH) != folder.npos) continue;
        for (const std::string& name : files.ListFiles(engine::JoinPath(backupPath, folder)))
            paths.push_back(engine::JoinPath(folder, name));
    }
    return paths;
}

void BackupManager::DeleteScenarioSaveFilesBackup(bool includeWaterParkFiles) {
    for (const std::string& path : GetScenarioSaveFiles(includeWaterParkFiles)) files.DeleteFile(engine::JoinPath(backupPath, path));
}
void BackupManager::DeleteAll() { files.DeleteFolder(backupPath); }

}  // namespace Kelvane::Orvo
