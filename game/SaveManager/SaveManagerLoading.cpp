// Reading records back: from the queue, from their files, or from their backups.
#include "engine/codecs/Base64.h"
#include "engine/codecs/Hash.h"
#include "engine/core/Clock.h"
#include "engine/core/PerRun.h"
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

// Damage seldom comes alone, and one notice is enough for all that is found while a park opens.
constexpr double ONE_NOTICE = 60;  // seconds
// Starting at -120 lets even damage found at second 0 show its notice, as 120 is more than 60.
// Losses and recoveries keep separate times, so a recovery doesn't silence a loss.
engine::PerRun<double> lastToldOfCopy(-ONE_NOTICE * 2), lastToldOfLoss(-ONE_NOTICE * 2);

}  // namespace

std::string SaveManager::GetSerializeSave(const std::string& savePath, const AtomicFolder& folder) {
    // A waiting request is newer than the file, so its text wins.
    if (const SaveRequest* waiting = FindRequest(folder, savePath)) return waiting->JsonString;
    return const_cast<AtomicFolder&>(folder).GetJsonFileAsString(savePath, true);
}

bool SaveManager::Load(SaveRecord& saveData, bool loadFriendlySave, const std::string& path, std::string* json) {
    const std::string relativePath = path.empty() ? PathOf(saveData) : engine::JoinPath(path, saveData.SAVE_PATH());
    AtomicFolder& folder = loadFriendlySave ? *friendAtomicFolder : *mainAtomicFolder;

    std::string text = GetSerializeSave(relativePath, folder);
    // No text and no file means there is nothing to load, which is no damage. A file that gives no
    // text counts as damaged and goes on to the backup.
    if (text.empty() && !folder.Exists(relativePath)) return false;
    if (!text.empty() && saveData.FromJson(text)) {
        StoreFileHash(folder, relativePath, engine::EncodeBase64(engine::Md5(text)));
        // TakeRepaired stands first so that the mark is taken for a friend's file too, though only
        // the player's own is reported.
        if (folder.TakeRepaired(relativePath) && !loadFriendlySave) TellOfLostFile(relativePath, "Backup Recovered");
        if (json) *json = std::move(text);
        return true;
    }
    DebugTools::LogError("SaveManager: Exception reading json for " + relativePath +
                         "; possibly it's corrupted! Will try to find backup now.");
    // Backups are the player's own: they never stand in for a friend's file.
    return !loadFriendlySave && RestoreFromBackup(saveData, relativePath, json);
}

void SaveManager::TellOfLostFile(const std::string& path, const char* outcome) {
    const bool isBack = std::string_view(outcome) == "Backup Recovered";
    // Each call moves the time, whether a notice is shown or not: losses at 100, 150 and 200
    // seconds give one notice, since each later gap is 50. Analytics hears of all three.
    const double now = engine::Clock::UnscaledTime(), before = std::exchange(*(isBack ? lastToldOfCopy : lastToldOfLoss), now);
    if (now - before > ONE_NOTICE)
        GameDialog::Notice("generic__error", isBack ? "error__lost_files" : "error__lost_files_without_copy")->Show();
    AnalyticsWrapper::SendCorruptedSaveEvent(path, outcome);
}

bool SaveManager::RestoreFromBackup(SaveRecord& saveData, const std::string& path, std::string* json) {
    // A record that the game can rebuild needs no backup, so this is tried before a copy is looked
    // up.
    if (saveData.RebuildFromGame()) {
        saveData.ForceSave();
        TellOfLostFile(path, "Backup Recovered");
        return true;
    }
    const std::optional<std::string> copy = backupManager->Find(path);
    const bool isRestored = copy && mainAtomicFolder->Repair(path, *copy);
    std::string text = isRestored ? mainAtomicFolder->GetJsonFileAsString(path, true) : std::string();
    const bool isRead = isRestored && saveData.FromJson(text);
    // The mark that Repair leaves is used up here; otherwise the next Load would report the same
    // file a second time.
    mainAtomicFolder->TakeRepaired(path);
    if (isRead) {
        StoreFileHash(*mainAtomicFolder, path, engine::EncodeBase64(engine::Md5(text)));
        if (json) *json = std::move(text);
    } else {
        mainAtomicFolder->SetAside(path);  // a new one takes its place
        // BackupGameSave skips paths with an empty hash, so this one stays out of the backup until
        // a good hash is stored again.
        StoreFileHash(*mainAtomicFolder, path, "");
    }
    ComputeAndStoreLocalChecksum();
    // "No Backup" also covers a copy that Repair could not put in place; "Backup Corrupted" means
    // that it was put there but FromJson refused it.
    TellOfLostFile(path, isRead ? "Backup Recovered" : isRestored ? "Backup Corrupted" : "No Backup");
    return isRead;
}

std::string SaveManager::LoadBySaveDataName(const std::string& saveDataName) { return mainAtomicFolder->LoadBySaveDataName(saveDataName); }

std::optional<std::string> SaveManager::LoadScenarioTemplate(const std::string& filename) const {
    // In a scenario named S, the filename "a" is read from ParkTemplate/S/a.json.
    return engine::Assets::ReadFile(engine::JoinPath(
        SCENARIO_TEMPLATE_PATH, engine::JoinPath(ScenarioManager::GetCurrentScenarioIdentificationName(), filename + ".json")));
}

std::optional<std::string> SaveManager::LoadCorpPark(const std::string& filePath) const {
    return engine::Assets::ReadFile(filePath + ".json");
}

}  // namespace Kelvane::Orvo
