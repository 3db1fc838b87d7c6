/*
 * Measures how long the build menu takes to open, and its longest frames afterwards, for a player
 * who owns hundreds of cards. It writes enlarged card tables into the host's data folder, starts
 * the game with that folder listed first, waits for the park and hands out the cards. Then it
 * opens the menu, leaves it, opens it again and scrolls, with frames in between so that one step's
 * work isn't counted to the next.
 */
#include <algorithm>
#include <boost/json.hpp>
#include <filesystem>
#include <fstream>

#include "bench/Bench.h"
#include "engine/app/Engine.h"
#include "engine/host/TestHost.h"
#include "engine/resources/Assets.h"
#include "engine/scene/SceneWorld.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Cardulum/Packs/CardCeremonies.h"
#include "game/Park/Park.h"
#include "game/ParkEditor/ParkEntitySelectionView.h"
#include "game/Player/Account.h"
#include "game/ViewManager/ViewManager.h"
#include "services/EmbeddedServices.h"

using namespace Kelvane::Orvo;

namespace {

constexpr int CARDS = 300;

// The game has fewer cards than a player may own one day: its rides, props and stalls come again under other names.
void WriteTables(const std::string& folder) {
    std::filesystem::create_directories(folder + "/JSONFiles");
    for (const char* const table : {"ParkEntityRides", "ParkEntityProp", "ParkEntityResto", "ParkEntityShop"}) {
        const std::string path = std::string("JSONFiles/") + table + ".json";
        boost::json::array rows = boost::json::parse(*engine::Assets::ReadFile(path)).as_array();
        // Copied first, because rows grows in the loop and each suffix belongs on an original
        // name. Ten rows become 40: the originals and three times ten copies.
        const boost::json::array originals = rows;
        for (const char* const suffix : {"_Second", "_Third", "_Fourth"})
            for (boost::json::value row : originals) {
                boost::json::object& card = row.as_object();
                // Has to come before the next line, since customImage keeps the name without its
                // suffix.
                card["customImage"] = card["identificationName"];
                card["identificationName"] = std::string(card["identificationName"].as_string().c_str()) + suffix;
                rows.push_back(std::move(row));
            }
        std::ofstream(folder + "/" + path) << boost::json::serialize(rows);
    }
}

void OpeningTheBuildMenu() {
    engine::TestHost host;
    engine::Assets::SetFolders({ORVO_ASSETS});
    // Reads the tables while the game's own folder is the only one set, so the copies are made
    // from the original rows. The longer list of folders follows once they are written.
    WriteTables(host.DataFolder());
    engine::Assets::SetFolders({host.DataFolder(), ORVO_ASSETS, ORVO_FONTS});
    engine::Engine engine(host);
    services::InstallEmbeddedServices("", [&host] { return host.UtcNow(); });
    engine.World().Load("Start");
    // The host's clock decides when to stop, while each frame is measured by the time this thread
    // worked. If isOver holds at once, no frame runs and the answer is 0.
    const auto pass = [&](double seconds, const auto& isOver) {  // answers the longest frame
        double longest = 0;
        for (const double end = host.SteadySeconds() + seconds; !isOver() && host.SteadySeconds() < end;) {
            const double before = bench::ThreadSeconds();
            engine.Frame();
            longest = std::max(longest, bench::ThreadSeconds() - before);
        }
        return longest;
    };
    const auto never = [] { return false; };
    pass(120, &Park::IsCurrentlyInPark);
    CardCeremonies::Instance().Clear();

    Account::Instance()->playerLevel = 50;
    int owned = 0;
    // Cards that the player has already are counted but not added again. The loop ends at 300, or
    // earlier if the catalogue is smaller, and the reports name the number reached.
    for (const auto& card : CardDatabase::Catalogue().allCardDatabase) {
        if (owned == CARDS) break;
        if (!card->IsCardOwned()) CardInventory::Instance()->AddCard(engine::Make<OwnedCard>(card, owned % 7, 1 + owned % 5));
        ++owned;
    }
    pass(3, never);

    const auto report = [owned](const char* name, double took, double goal) {
        bench::ReportTime(name, goal, took, ", " + std::to_string(owned) + " cards");
    };
    // The first figure covers the call and the one frame after it. The frames of the next 1.5
    // seconds are then judged singly, by the slowest.
    const auto open = [&](const char* name) {
        const double before = bench::ThreadSeconds();
        ParkEntitySelectionView::OpenAt(CategoryEnum::Attraction, SubCategoryEnum::Ride, FilterEnum::Family);
        engine.Frame();
        report(name, bench::ThreadSeconds() - before, 0.1);
        report("the longest frame while its cards come", pass(1.5, never), 0.016);
    };
    open("opening the build menu for the first time");
    ViewManager::Instance().GetActiveView<ParkEntitySelectionView>(View::ParkEntitySelectionHUDView)->UI_CancelButton();
    pass(2, never);
    open("opening it again");
    host.Drag({1100, 300}, {300, 300}, 20);
    host.Drag({1100, 300}, {300, 300}, 6);
    // Times the two seconds of frames that follow both drags, not the drags themselves.
    report("the longest frame while it scrolls", pass(2, never), 0.016);
}
const bench::Bench entry("BuildMenu", OpeningTheBuildMenu);

}  // namespace
