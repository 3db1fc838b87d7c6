#pragma once
#include <optional>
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

// Keeps a copy of the save files as they were when a park was last opened, for single ones that can't be read any more.
class BackupManager final : public engine::Object, public Manager<BackupManager> {
public:
    BackupManager(engine::Files& files, std::string backupPath) : files(files), backupPath(std::move(backupPath)) {}

    void BackupGameSave(const AtomicFolder& saves, const std::vector<std::string>& paths);
    // The stored text of one file, by its path in the save folder; none without a good copy.
    std::optional<std::string> Find(const std::string& relativePath) const;
    std::vector<std::string> GetScenarioSaveFiles(bool includeWaterParkFiles) const;
    void DeleteScenarioSaveFilesBackup(bool includeWaterParkFiles);
    void DeleteAll();

private:
    engine::Files& files;
    const std::string backupPath;
};

}  // namespace Kelvane::Orvo
