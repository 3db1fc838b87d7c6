#include "game/SaveManager/BackupManager.h"

#include "engine/files/Files.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Core/DebugTools.h"
#include "game/Core/Start/SystemManager.h"
#include "game/SaveManager/AtomicFolder.h"
#include "game/SaveManager/SaveManager.h"
#include "game/Scenario/ScenarioManager.h"

namespace Kelvane::Orvo {
namespace {

void Report(const std::string& message) {
    DebugTools::LogError(message);
    AnalyticsWrapper::SendGameError(GameErrorCode::Save, message);
}

bool IsCoasterFile(std::string_view name) { return name.find(BYO_ID) != name.npos; }

// The sub-folder of the place where the player is, and which files of the root are its own there.
struct Place {
    std::string folder;
    bool (*isOwn)(std::string_view fileName) = nullptr;
};
Place WhereThePlayerIs() {
    if (SystemManager::IsPlayingScenario())
        return {ScenarioManager::GetCurrentScenarioIdentificationName(), &SaveManager::IsScenarioSpecific};
    if (SystemManager::IsPlayingWaterPark()) return {WATER_PARK_SAVE_FOLDER_PATH, &SaveManager::IsWaterParkSpecific};
    return {};
}

}  // namespace

void BackupManager::BackupGameSave(const AtomicFolder& saves) {
    const auto copy = [&](const std::string& from, const std::string& to) {
        const engine::FileResult result =
            files.Copy(engine::JoinPath(saves.RootFolder(), from), engine::JoinPath(backupPath, to), engine::Files::Target::Overwrite);
        if (!result)
            Report(engine::Format("BackupManager - Failed to copy file to backup folder: {0} exception - {1}. ", from, result.Name()));
    };
    const Place place = WhereThePlayerIs();
    if (!place.folder.empty())
        for (const std::string& name : files.ListFiles(engine::JoinPath(saves.RootFolder(), place.folder)))
            if (place.isOwn(name) || IsCoasterFile(name)) copy(engine::JoinPath(place.folder, name), engine::JoinPath(place.folder, name));
    if (SystemManager::IsInCorpChallenge())
        for (const std::string& name : files.ListFiles(engine::JoinPath(saves.RootFolder(), CORP_CHALLENGE_PARK_SAVE_FOLDER_PATH)))
            copy(CORP_CHALLENGE_PARK_SAVE_FOLDER_PATH + name, name);
    for (const std::string& name : saves.GetRootFiles())
        if (!place.isOwn || (!place.isOwn(name) && !IsCoasterFile(name))) copy(name, name);
}

std::optional<std::string> BackupManager::Find(const std::string& relativePath) const {
    std::string text;
    return AtomicFolder(files, backupPath).TryGetText(relativePath, false, text) && !text.empty() ? std::optional(text) : std::nullopt;
}

std::vector<std::string> BackupManager::GetScenarioSaveFiles(bool includeWaterParkFiles) const {
    std::vector<std::string> paths;
    for (const std::string& folder : files.ListFolders(backupPath)) {
        if (!includeWaterParkFiles && folder.find(WATER_PARK_SAVE_FOLDER_PATH) != folder.npos) continue;
        for (const std::string& name : files.ListFiles(engine::JoinPath(backupPath, folder)))
            paths.push_back(engine::JoinPath(folder, name));
    }
    return paths;
}

void BackupManager::DeleteScenarioSaveFilesBackup(bool includeWaterParkFiles) {
    for (const std::string& path : GetScenarioSaveFiles(includeWaterParkFiles)) files.DeleteFile(engine::JoinPath(backupPath, path));
}

}  // namespace Kelvane::Orvo
