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

    void BackupGameSave(const AtomicFolder& saves, const std::vector<std::string>& paths);
    // Puts this one file back, by its path in the save folder. Its neighbours stay as they are: they are newer. False without a good copy.
    bool PutBack(AtomicFolder& saves, const std::string& relativePath);
    std::vector<std::string> GetScenarioSaveFiles(bool includeWaterParkFiles) const;
    void DeleteScenarioSaveFilesBackup(bool includeWaterParkFiles);

private:
    engine::Files& files;
    const std::string backupPath;
};

}  // namespace Kelvane::Orvo
