#pragma once
#include <functional>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "engine/core/Callback.h"

namespace Kelvane::Orvo {

class AtomicFolder;
class BackupManager;
class SaveRecord;
class SocialPlatformsManager;

// The one service that every record is saved and loaded through. Saves are queued, one a file with the newest content, and written by a
// task of its own at a steady pace; a record that has not changed costs no file. Owned by the system manager for the whole run.
class SaveManager final : public engine::Object {
public:
    // `onSaveFailed` runs when a file can't be written or the local files can't be replaced.
    SaveManager(std::shared_ptr<BackupManager> backupManager, std::shared_ptr<SocialPlatformsManager> socialPlatformsManager,
                engine::Callback<> onSaveFailed, const std::string& defaultSavePath, const std::string& friendsSavePath,
                const std::string& facebookSavePath);
    ~SaveManager() override;

    // ---- Its life
    void Initialize();
    // Chooses between the local and the server's save, then begins to write. `next` is called when that is done.
    void Start(bool shouldUseLocalSaves, engine::Callback<> next);
    void StartWithoutDownloading();
    void Stop();
    void Terminate();
    // While frozen every save is refused, forced ones too.
    void Freeze();
    void Unfreeze();
    bool IsFrozen() const;
    bool IsStarted() const;
    void PreventSaves(bool allowedToSave);
    bool AreSavesPrevented() const;
    // Writes out at once all that waits, as far as it can. Before the game closes, is minimised, or is loaded again.
    void WriteQueue();
    void PurgeRequestQueue();

    // ---- Records
    void Save(SaveRecord& saveData, bool forceSave, const std::optional<std::string>& rootFolder, engine::Callback<> onSuccess,
              engine::Callback<> onFail);
    void SaveFriend(SaveRecord& saveData);
    // Fills `saveData` from its file or from a write that still waits; false when there is none. A damaged file is restored from its backup.
    bool Load(SaveRecord& saveData, bool loadFriendlySave, const std::string& path);
    std::string LoadBySaveDataName(const std::string& saveDataName);
    std::optional<std::string> LoadScenarioTemplate(const std::string& filename);
    std::optional<std::string> LoadCorpPark(const std::string& filePath);

    // ---- Files
    bool TryDeleteFile(const std::string& path);
    void DeleteFriendSaves();
    void PurgeLocalSaves();
    bool DoesFileExist(const std::string& path) const;
    void BackupGameSave();
    void InitializeFacebookFile();

    static constexpr const char* LOCAL_FILE_TYPE = ".gd";
    static constexpr const char* PLAYFAB_FILE_TYPE = ".gd0";

private:
    struct State;
    std::unique_ptr<State> state;
};

}  // namespace Kelvane::Orvo
