/*
 * Compares asking a provider again for a table of 1,000 rows with parsing the same text anew,
 * after the table has been written to a temporary folder and asked for once.
 */
#include <filesystem>
#include <fstream>

#include "bench/Bench.h"
#include "engine/resources/Assets.h"
#include "game/GameDatabase/EmbeddedProvider.h"
#include "game/GameDatabase/EngagementParameterOverrideSystem.h"
#include "game/GameDatabase/LayeredProvider.h"
#include "game/GameDatabase/ParameterOverrideProvider.h"
#include "game/Shop/ShopBonusData.h"

using namespace Kelvane::Orvo;

// Through all the layers that the game asks.
static void Lookups() {
    const std::filesystem::path folder = std::filesystem::temp_directory_path() / "orvo_bench_tables";
    std::filesystem::create_directories(folder / "JSONFiles");
    const std::string text = engine::WriteRecords(std::vector<VideoAdRewardData>(1000, {"VideoAd_Billboard", "Reward_Tickets"}));
    // The stream is a temporary, so it is flushed and closed at the end of this statement, before
    // the provider is asked.
    std::ofstream(folder / "JSONFiles/VideoAdReward.json") << text;
    engine::Assets::SetFolders({folder.string()});
    ParameterOverrideProvider provider(std::make_shared<LayeredProvider>(LayeredProvider::Layers{std::make_shared<EmbeddedProvider>()}),
                                       std::make_shared<EngagementParameterOverrideSystem>());
    // This first request stays outside the comparison and must come before the folder is removed.
    // From then on the file is gone, so the timed requests can't be answered from it.
    provider.GetInstances<VideoAdRewardData>();
    std::filesystem::remove_all(folder);
    bench::Compare(
        "a table of 1,000 rows asked for again, to parsing it", 0.02,
        [&] { bench::Keep(provider.GetInstances<VideoAdRewardData>().size()); },
        [&] { bench::Keep(engine::ReadRecords<VideoAdRewardData>(text)); });
}
static const bench::Bench entry("game data", Lookups);
