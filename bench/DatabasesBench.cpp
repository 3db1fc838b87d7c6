/*
 * Compares filling a park's databases with merely reading and parsing the same JSON files. An
 * untimed first call of OpenPark finds out which files those are, and the yardstick then goes
 * through just that set. Each call fills the databases through a provider of its own and ends the
 * card database again, so that it can be repeated.
 */
#include <boost/json/parse.hpp>
#include <set>

#include "bench/Bench.h"
#include "engine/app/Engine.h"
#include "engine/host/TestHost.h"
#include "engine/resources/Assets.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Packs/CardPack.h"
#include "game/CoasterBuilder/Track/CoasterDatabase.h"
#include "game/Core/Start/Manager.h"
#include "game/GameDatabase/EmbeddedProvider.h"
#include "game/MiniGames/MiniGamesDatabase.h"
#include "game/Park/Landmarks/LandmarkDatabase.h"
#include "game/Park/ParkDatabase.h"
#include "game/Player/PlayerLevel.h"

using namespace Kelvane::Orvo;
namespace {

// Has the tables read from their files, once, and notes which ones were asked for.
class FreshTables final : public IGameDataProvider {
public:
    std::set<std::string> files;
    std::shared_ptr<const void> FindTable(const RowKind& kind, std::string_view dataKey) override {
        // Noted before the search, so a table that isn't found is listed too; the set keeps a name
        // once, however often it is asked for.
        files.insert(EmbeddedProvider::Transform(dataKey) + ".json");
        return source.FindTable(kind, dataKey);
    }

private:
    EmbeddedProvider source;
};

std::set<std::string> OpenPark() {
    FreshTables tables;
    const std::shared_ptr<CardDatabase> cards = CardDatabase::CreateCardDatabase();
    cards->Initialize(tables, tables);
    CardPack::LoadCardPackDatabase(tables);
    ParkDatabase::Initialize(tables);
    LandmarkDatabase::InitializeDatabase(tables);
    MiniGamesDatabase::InitializeDatabase(tables);
    CoasterDatabase().InitializeDatabase(tables);
    PlayerLevel::LoadPlayerLevelDatabase(tables);
    // Compare calls this function again and again in one process, so the card database is ended
    // here before the next call creates another.
    CardDatabase::Dispose();
    cards->NonStaticDispose();
    return tables.files;
}

void Opening() {
    engine::TestHost host;
    engine::Engine engine(host);
    engine::Assets::SetFolders({ORVO_ASSETS});
    for (const Lifetime lifetime : {Lifetime::Run, Lifetime::Login})
        BeginLifetime(lifetime);  // the game of another benchmark may have ended before
    const std::set<std::string> files = OpenPark();
    bench::Compare(
        "opening a park's databases, to reading and parsing their files with Boost.JSON", 3, [] { OpenPark(); },
        [&] {
            // A file that can't be read is passed over, which shortens the yardstick and makes the
            // goal harder to meet.
            for (const std::string& file : files)
                if (const auto text = engine::Assets::ReadFile(file)) bench::Keep(boost::json::parse(*text));
        });
}
const bench::Bench entry("databases", Opening);

}  // namespace
