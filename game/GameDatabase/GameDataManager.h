#pragma once
#include <map>
#include <memory>
#include <optional>
#include <string>

#include "engine/core/Task.h"
#include "game/Core/Version.h"

namespace Kelvane::Orvo {

class IGameDataProvider;

// Keeps a newer version of the game data's tables than the one that comes with the game. The backend publishes it among its title data,
// with a list of the tables and their hashes. What is downloaded takes its place only once it is whole, so there is always a whole version
// or none; without one, and for each table that it lacks or that can't be read, the tables serve that come with the game.
class GameDataManager {
public:
    static const Version& EmbeddedDatabaseVersion();               // of the tables that come with the game
    static const Version& ValidatedDatabaseVersion();              // of those that were downloaded; 0.0 when there are none
    static const Version& ValidatedDatabaseVersionAtStart();       // the same before this run's download
    static const std::optional<Version>& OnlineDatabaseVersion();  // that the backend publishes; none before the title data is read
    static void SetOnlineDatabaseVersion(const Version& version);
    static std::string GetVersionInformation();  // all of them, in one line

    // Looks at what earlier runs have left. What is not whole goes.
    static void Initialize();
    static void SendReports();  // what it has found, once those who run the game can be told
    // The newer tables to play with; none when nothing was downloaded that fits this version of the game. Asked once a start: it takes note
    // of starts that fail with them, and after some of them gives them up.
    static std::shared_ptr<IGameDataProvider> UseUpdatedTables();

    static bool IsUpdatePublished();  // for this version of the game, and not downloaded yet
    // Takes the published version; answers whether it is in place. Only what has changed is downloaded, unless all tables are asked for.
    static engine::Task<bool> DownloadUpdate(bool withAllTables);
    static void ClearValidated();  // drops what was downloaded

    // Sends the downloaded tables and their versions to the player's data at the backend, for the support. The first report of a start
    // tells the title data too, the one after a download comes without.
    static engine::Task<> UploadStatus(std::string playerId, std::map<std::string, std::string> informationEntries);
};

}  // namespace Kelvane::Orvo
