#include "game/GameDatabase/GameDataManager.h"

#include "engine/core/PerRun.h"
#include "game/Core/NotBuiltYet.h"
#include "game/Core/Start/StartUp.h"
#include "game/Core/Start/SystemManager.h"

namespace Kelvane::Orvo {
namespace {
engine::PerRun<std::optional<Version>> onlineDatabaseVersion;
engine::PerRun<std::shared_ptr<IGameDataProvider>> updatedTables;

const bool used = StartUp::Add(LoadingStepId::InitializeGameDatabaseOnlineProviders, 0,
                               [](SystemManager& system) { system.SetOnlineGameData(GameDataManager::UpdatedTables()); });
}  // namespace

const Version& GameDataManager::EmbeddedDatabaseVersion() {
    static const Version version = *Version::Parse("91.2");
    return version;
}
const Version& GameDataManager::ValidatedDatabaseVersion() {
    static const Version nonDownloaded = *Version::Parse("0.0");
    return nonDownloaded;
}
const std::optional<Version>& GameDataManager::OnlineDatabaseVersion() { return *onlineDatabaseVersion; }
void GameDataManager::SetOnlineDatabaseVersion(const Version& version) { onlineDatabaseVersion = version; }

const std::shared_ptr<IGameDataProvider>& GameDataManager::UpdatedTables() { return *updatedTables; }
void GameDataManager::SetUpdatedTables(std::shared_ptr<IGameDataProvider> tables) { updatedTables = std::move(tables); }

std::string GameDataManager::GetVersionInformation() {
    const std::string cached = "none";  // nothing is downloaded yet
    return "Ebd=" + EmbeddedDatabaseVersion().ToString() + ", Vld=" + ValidatedDatabaseVersion().ToString() + ", Chd=" + cached;
}

void GameDataManager::DownloadUpdate() { NOT_BUILT_YET("downloading newer game data: the tables that come with the game serve"); }
void GameDataManager::ReportStatus() { NOT_BUILT_YET("the report of the downloaded data's state: none is sent"); }
void GameDataManager::ClearValidated() { NOT_BUILT_YET("downloaded game data: there is none to drop"); }
void GameDataManager::ClearCache() { NOT_BUILT_YET("downloads of game data: there is none to drop"); }

}  // namespace Kelvane::Orvo
