#include "game/GameDatabase/GameDataManager.h"

#include "engine/core/PerRun.h"
#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {
namespace {
engine::PerRun<std::optional<Version>> onlineDatabaseVersion;
}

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

std::string GameDataManager::GetVersionInformation() {
    const std::string cached = "none";  // nothing is downloaded yet
    return "Ebd=" + EmbeddedDatabaseVersion().ToString() + ", Vld=" + ValidatedDatabaseVersion().ToString() + ", Chd=" + cached;
}

void GameDataManager::DownloadUpdate() { NOT_BUILT_YET("downloading newer game data: the tables that come with the game serve"); }
void GameDataManager::ReportStatus() { NOT_BUILT_YET("the report of the downloaded data's state: none is sent"); }
void GameDataManager::ClearValidated() { NOT_BUILT_YET("downloaded game data: there is none to drop"); }
void GameDataManager::ClearCache() { NOT_BUILT_YET("downloads of game data: there is none to drop"); }

}  // namespace Kelvane::Orvo
