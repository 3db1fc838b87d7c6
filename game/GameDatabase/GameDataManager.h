#pragma once
#include <memory>
#include <optional>
#include <string>

#include "engine/core/Object.h"
#include "game/Core/Start/Manager.h"
#include "game/Core/Version.h"

namespace Kelvane::Orvo {

class IGameDataProvider;

// Keeps newer versions of the game data's tables than those that come with the game.
class GameDataManager final : public engine::Object, public Manager<GameDataManager> {
public:
    static const Version& EmbeddedDatabaseVersion();               // of the tables that come with the game
    static const Version& ValidatedDatabaseVersion();              // of those that were downloaded; 0.0 when there are none
    static const std::optional<Version>& OnlineDatabaseVersion();  // that the backend publishes; none before the title data is read
    static void SetOnlineDatabaseVersion(const Version& version);

    // The newer tables to play with, none when nothing was downloaded that fits this version of the game. Asked once, as the game starts.
    static const std::shared_ptr<IGameDataProvider>& UpdatedTables();
    static void SetUpdatedTables(std::shared_ptr<IGameDataProvider> tables);

    static std::string GetVersionInformation();  // all of them, in one line

    static void DownloadUpdate();  // of the published version
    static void ReportStatus();    // of the downloaded tables, for the support
    // Both drop what was downloaded.
    static void ClearValidated();
    static void ClearCache();
};

}  // namespace Kelvane::Orvo
