/*
 * Measures how long saving a park of 2,000 entities keeps the main thread busy at a stretch, and
 * what saving it again unchanged costs next to writing and hashing its text. The player's other
 * files are written first, then come the engine, the asset folders, the backend and the save
 * manager, each set up before the first save. A save spans several frames, which the code drives
 * by hand until the callback says that the file is written.
 */
#include <chrono>

#include "bench/Bench.h"
#include "engine/app/Engine.h"
#include "engine/codecs/Hash.h"
#include "engine/core/Workers.h"
#include "engine/host/TestHost.h"
#include "engine/resources/Assets.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Park/ParkSaveData.h"
#include "game/SaveManager/AtomicFolder.h"
#include "game/SaveManager/SaveManager.h"
#include "services/PlayFab/EmbeddedPlayFab.h"

using namespace Kelvane::Orvo;

namespace {

constexpr int ENTITIES = 2000;
constexpr double LONGEST_HOLD = 8e-3;  // half a frame

// The park is kept in columns: index i means the same entity in each of them. So each pass of the
// loop adds exactly one entry to every column it fills, also where the value is empty.
ParkSaveData FullPark() {
    ParkSaveData park;
    park.dataVersion = ParkSaveData::CURRENT_DATA_VERSION;
    park.worldWidthSize = park.worldHeightSize = 100;
    for (int i = 0; i < ENTITIES; ++i) {
        park.parkEntityInstanceNumbers.push_back(i % 40);
        park.identificationName.push_back("CARD_entity_number_" + std::to_string(i % 300));
        // Fills the 100 wide world row by row: entity 1999 stands at (99, 19), so 20 rows are
        // taken.
        park.position.push_back({i % 100, i / 100});
        park.rotation.push_back({});
        park.currentPrice.push_back(10 + i % 90);
        park.numRequestsPresimulation.push_back(i * 7 % 1000);
        for (auto* column : {&park.peepsPerHourPresimulation, &park.cashFlowPresimulation, &park.avgSatisfaction, &park.loadPresimulation})
            column->push_back(ParkSaveData::RoundForSaving(static_cast<float>(i * 31 % 9973) / 7));
        // The minutes run from 10 to 59, which keeps them at two digits without padding.
        for (auto* column :
             {&park.lastCashCollectDateTimeString, &park.lastHeartCollectDateTimeString, &park.lastCorpCoinCollectDateTimeString})
            column->push_back("01/06/2026 12:" + std::to_string(10 + i % 50) + ":00");
        for (auto* column : {&park.mainColorCardIds, &park.secondaryColorCardIds, &park.detailColorCardIds})
            column->push_back("CARD_color_" + std::to_string(i % 24));
        for (auto* column :
             {&park.mainTrackColorCardIds, &park.secondaryTrackColorCardIds, &park.detailTrackColorCardIds, &park.mainTrainColorCardIds,
              &park.secondaryTrainColorCardIds, &park.detailTrainColorCardIds, &park.appliedSkinIds})
            column->emplace_back();
        park.currencyGenerationTimeRemainingInSeconds.push_back(i % 3600);
        park.parkEntityIds.push_back(i);
        park.appliedSkinThemeNames.push_back({});
        park.entityIsOpen.push_back(1);
        park.entityHasPathTextureBase.push_back(0);
    }
    return park;
}

// A player's other files: each write looks at them all.
void WriteOthers(engine::Files& files) {
    AtomicFolder folder(files, "SaveFolder");
    for (int i = 0; i < 40; ++i) {
        // Starting with its number makes each file's text differ from the others. Every step adds
        // the 32 hex digits of a hash over all the text so far, which leaves little to compress.
        // File 0 ends at 1 + 625 * 32 = 20,001 characters.
        std::string text = std::to_string(i);
        while (text.size() < 20'000) text += engine::ToHex(engine::Md5(text));
        folder.WriteAndCompress(text, "Other" + std::to_string(i) + ".gd", true);
    }
}

void SavingAPark() {
    engine::TestHost host;
    WriteOthers(host.DataFiles());
    engine::Engine engine(host);
    engine::Assets::SetFolders({ORVO_ASSETS, ORVO_FONTS});
    services::PlayFabClientAPI::Install(
        std::make_unique<services::EmbeddedPlayFab>(host.DataFolder() + "/backend.db", [&] { return host.UtcNow(); }));
    const auto system = engine::Make<SystemManager>();
    SaveManager::Instance()->Initialize();
    SaveManager::Instance()->StartWithoutDownloading();

    ParkSaveData park = FullPark();
    double longest = 0;
    // Keeps the longest single stretch, not the sum: a save that takes five short frames is as
    // good as its worst one.
    const auto timed = [&](const auto& work) {
        const auto start = std::chrono::steady_clock::now();
        work();
        longest = std::max(longest, std::chrono::duration<double>(std::chrono::steady_clock::now() - start).count());
    };
    const auto owner = engine::Make<engine::Object>();
    // Runs one whole save: the call itself is timed, then each frame until the callback has set
    // the flag. The loop has no other way out, so it relies on that callback. Waiting for the
    // workers stays outside the timed parts, as it is not the frame's own work.
    const auto save = [&] {
        bool isWritten = false;
        timed([&] { park.SavePark({owner.get(), [&] { isWritten = true; }}); });
        while (!isWritten) {
            engine::Workers::Finish();  // the host would wait for them in the frame
            timed([&] { engine.Frame(); });
        }
    };
    save();  // the first one reads the other files
    std::vector<double> holds;
    for (int i = 0; i < 11; ++i) {
        // Makes each save differ from the one before. The price starts at 10, so 0 is already a
        // change, and the last pass leaves it at 10 after 9.
        park.currentPrice[0] = i;
        // Drops the hold of the save before, and on the first pass that of the warming save above.
        longest = 0;
        save();
        holds.push_back(longest);
    }
    std::ranges::sort(holds);  // the middle one: how long the disk takes differs from time to time
    bench::ReportTime("the main thread's longest hold while a park of 2,000 entities is saved", LONGEST_HOLD, holds[holds.size() / 2]);
    // Nothing changes the park between these calls, unlike in the loop above, where each save had
    // a new price to write.
    bench::Compare(
        "saving that park unchanged, to writing and hashing its text", 1.15, [&] { park.SavePark(); },
        [&] { bench::Keep(engine::Md5(park.ToJson())); });
}
const bench::Bench entry("saves", SavingAPark);

}  // namespace
