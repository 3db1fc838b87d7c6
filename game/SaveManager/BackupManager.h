#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Callback.h"
#include "game/Core/Start/Manager.h"

namespace engine {
class Files;
}

namespace Kelvane::Orvo {

class AtomicFolder;

// Keeps a second copy of the save files and puts single ones back when a record can't be read.
class BackupManager final : public engine::Object, public Manager<BackupManager> {
public:
    BackupManager(engine::Files& files, std::string backupPath) : files(files), backupPath(std::move(backupPath)) {}

    // Copies what belongs to the place where the player is, and the files that all places share.
    void BackupGameSave(const AtomicFolder& saves);
    // Whether the record's file was put back. `context` is the sub-folder it lies in. A park comes back with its world and its coasters.
    bool TryGetContentFromBackup(AtomicFolder& saves, const std::string& context, const std::string& fileName);
    std::vector<std::string> GetScenarioSaveFiles(bool includeWaterParkFiles) const;
    void DeleteScenarioSaveFilesBackup(bool includeWaterParkFiles);

    // The tile grid came back; an open park reads it again.
    engine::CallbackList<> worldRestored;

private:
    bool CopyFileFromBackup(AtomicFolder& saves, const std::string& context, const std::string& fileName);
    void CopyAllCoastersFromBackup(AtomicFolder& saves, const std::string& context);

    engine::Files& files;
    const std::string backupPath;
};

}  // namespace Kelvane::Orvo
