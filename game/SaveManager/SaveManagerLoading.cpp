// Reading records back: from the queue, from their files, or from their backups.
#include "engine/codecs/Base64.h"
#include "engine/codecs/Hash.h"
#include "engine/resources/Assets.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Core/DebugTools.h"
#include "game/SaveManager/AtomicFolder.h"
#include "game/SaveManager/BackupManager.h"
#include "game/SaveManager/SaveData.h"
#include "game/SaveManager/SaveManager.h"
#include "game/Scenario/ScenarioManager.h"
#include "game/ViewManager/GameDialog.h"

namespace Kelvane::Orvo {
namespace {

constexpr const char* SCENARIO_TEMPLATE_PATH = "ParkTemplate";

}  // namespace

std::string SaveManager::GetSerializeSave(const std::string& savePath, const AtomicFolder& folder) {
    if (const SaveRequest* waiting = FindRequest(folder, savePath)) return waiting->JsonString;
    if (writing && writing->Folder.get() == &folder && writing->SaveFilePath == savePath) return writing->JsonString;
    return const_cast<AtomicFolder&>(folder).GetJsonFileAsString(savePath, true);
}

bool SaveManager::Load(SaveRecord& saveData, bool loadFriendlySave, const std::string& path, std::string* json) {
    const std::string name = saveData.SAVE_PATH();
    const std::string context = path.empty() ? ContextFolder(name) : path;
    const std::string relativePath = context.empty() ? name : engine::JoinPath(context, name);
    AtomicFolder& folder = loadFriendlySave ? *friendAtomicFolder : *mainAtomicFolder;

    std::string text = GetSerializeSave(relativePath, folder);
    if (text.empty() && !folder.Exists(relativePath)) return false;
    if (!text.empty() && saveData.FromJson(text)) {
        StoreFileHash(folder, relativePath, engine::EncodeBase64(engine::Md5(text)));
        if (json) *json = std::move(text);
        return true;
    }
    DebugTools::LogError("SaveManager: Exception reading json for " + relativePath +
                         "; possibly it's corrupted! Will try to find backup now.");
    // Backups are the player's own: they never stand in for a friend's file.
    return !loadFriendlySave && RestoreFromBackup(saveData, context, relativePath, json);
}

bool SaveManager::RestoreFromBackup(SaveRecord& saveData, const std::string& context, const std::string& path, std::string* json) {
    const auto end = [&](const char* outcome, bool isFilled) {
        GameDialog::Notice("generic__error", "error__lost_files")->Show();
        AnalyticsWrapper::SendCorruptedSaveEvent(path, outcome);
        return isFilled;
    };
    if (saveData.RebuildFromGame()) {
        saveData.ForceSave();
        return end("Backup Recovered", true);
    }
    const bool isRestored = backupManager->TryGetContentFromBackup(*mainAtomicFolder, context, saveData.SAVE_PATH());
    ComputeAndStoreLocalChecksum();
    if (!isRestored) return end("No Backup", false);
    std::string text = mainAtomicFolder->GetJsonFileAsString(path, true);
    if (text.empty()) return end("No Backup", false);
    if (!saveData.FromJson(text)) return end("Backup Corrupted", false);
    StoreFileHash(*mainAtomicFolder, path, engine::EncodeBase64(engine::Md5(text)));
    if (json) *json = std::move(text);
    return end("Backup Recovered", true);
}

std::string SaveManager::LoadBySaveDataName(const std::string& saveDataName) { return mainAtomicFolder->LoadBySaveDataName(saveDataName); }

std::optional<std::string> SaveManager::LoadScenarioTemplate(const std::string& filename) const {
    return engine::Assets::ReadFile(engine::JoinPath(
        SCENARIO_TEMPLATE_PATH, engine::JoinPath(ScenarioManager::GetCurrentScenarioIdentificationName(), filename + ".json")));
}

std::optional<std::string> SaveManager::LoadCorpPark(const std::string& filePath) const {
    return engine::Assets::ReadFile(filePath + ".json");
}

}  // namespace Kelvane::Orvo
