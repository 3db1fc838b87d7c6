#include <algorithm>
#include <chrono>
#include <cstdio>

#include "bench/Bench.h"
#include "engine/app/Engine.h"
#include "engine/host/TestHost.h"
#include "engine/resources/Assets.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Park/BigParkConverter.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Entities/ParkEntityComponent.h"
#include "game/Park/Park.h"
#include "game/Park/ParkConstants.h"
#include "game/Park/ParkManager.h"
#include "game/Park/World/ParkUtils.h"
#include "game/Park/World/World.h"
#include "game/Park/World/WorldBlock.h"
#include "game/ParkHub/ParkHubManager.h"
#include "game/Simulation/SimulationManager.h"
#include "game/ViewManager/ViewEnum.h"
#include "game/ViewManager/ViewManager.h"
#include "services/EmbeddedServices.h"

extern const char ORVO_ASSETS[];
extern const char ORVO_FONTS[];

using namespace Kelvane::Orvo;

namespace {

constexpr size_t ENTITIES = 2000;
constexpr const char* CARDS[] = {"Prop_Fountain",        "Resto_BurgerStand",        "Prop_BandStand",    "Flat_FrogHopper",
                                 "Prop_StoneFace",       "Shop_GiantTeddyBearStand", "Prop_SatelliteDish", "Utilities_Toilets",
                                 "Prop_WaterTower",      "Resto_LeafyGreens"};

std::shared_ptr<ParkEntity> Place(const std::shared_ptr<BaseCardData>& card, Point tile) {
    const auto entity = ParkManager::CreateParkEntity(card, {});
    entity->SetPositionInGrid(tile);
    entity->GetComponent()->Host().SetPosition(ParkUtils::CalculatePosition(tile, entity->GetCurrentSizing()));
    ParkManager::Instance()->AddParkEntity(entity);
    return entity;
}

// Streets with two rows of buildings between them, until the park is full.
void Build() {
    World& world = *World::Instance();
    const Point size = world.Size();
    std::vector<Point> paths;
    size_t built = 0;
    std::vector<std::shared_ptr<BaseCardData>> cards;  // the player's own ones are limited
    for (const char* const name : CARDS)
        if (!CardInventory::Instance()->GetOwnedCardById(name)) cards.push_back(CardDatabase::GetCardByIdentificationName(name));
    for (int32_t y = 0; y < size.y; ++y)
        for (int32_t x = 0; x < size.x; ++x) {
            world.GetBlock({x, y})->Unlock();
            if (y % 5 == 0) paths.push_back({x, y});
        }
    for (const Point tile : paths) world.SetBlockTileType(world.GetPositionFromBlockIndex(tile), TileTextureType::Path, 1, true);
    world.UpdatePathFindingBlocks(paths, {});
    for (int32_t y = 1; y + 1 < size.y; y += y % 5 == 1 ? 2 : 3)
        for (int32_t x = 0; x + 1 < size.x && built < ENTITIES; x += 2, ++built) {
            Place(cards[built % cards.size()], {x, y});
        }
}

// The middle of several, each followed by the frames in which its consequences are worked off.
void EditingABigPark(const std::function<void()>& rest) {
    World& world = *World::Instance();
    const Point tile{world.WorldWidthSize() - 2, world.WorldHeightSize() - 2};
    const auto card = CardDatabase::GetCardByIdentificationName("Prop_OakTree");
    std::vector<double> painted, placed, sold;
    const auto measure = [&](std::vector<double>& times, const auto& edit) {
        const double before = bench::ThreadSeconds();
        edit();
        times.push_back(bench::ThreadSeconds() - before);
        rest();
    };
    for (int i = 0; i < 9; ++i) {
        const TileTextureType type = i % 2 ? TileTextureType::Grass : TileTextureType::Path;
        measure(painted, [&] {
            world.SetBlockTileType(world.GetPositionFromBlockIndex(tile), type, 1, true);
            i % 2 ? world.UpdatePathFindingBlocks({}, {tile}) : world.UpdatePathFindingBlocks({tile}, {});
        });
        std::shared_ptr<ParkEntity> entity;
        measure(placed, [&] { entity = Place(card, tile - Point{2, 0}); });
        measure(sold, [&] { ParkManager::Instance()->RemoveParkEntity(*entity); });
    }
    const auto report = [](const char* name, std::vector<double>& times) {
        std::ranges::nth_element(times, times.begin() + 4);
        char details[40];
        std::snprintf(details, sizeof details, ", %.2f ms", times[4] * 1e3);
        bench::Report(name, 1, times[4] / 4e-3, details);
    };
    report("a tile painted in a big park, to 4 ms", painted);
    report("a building placed there, to 4 ms", placed);
    report("a building sold there, to 4 ms", sold);
}

void OpeningABigPark() {
    engine::Assets::SetFolders({ORVO_ASSETS, ORVO_FONTS});
    engine::TestHost host;
    engine::Engine engine(host);
    services::InstallEmbeddedServices("", [&host] { return host.UtcNow(); });
    engine.World().Load("Start");
    double longest = 0, total = 0;
    const auto pass = [&](const auto& isOver) {
        longest = total = 0;
        const double end = host.SteadySeconds() + 120;
        while (!isOver() && host.SteadySeconds() < end) {
            const double before = bench::ThreadSeconds();
            engine.Frame();
            const double took = bench::ThreadSeconds() - before;
            total += took;
            if (std::getenv("FRAMES") && took > 0.03) std::printf("  frame %.0f ms at %.2f s until %.6f\n", took * 1e3, host.SteadySeconds(), std::chrono::duration<double>(std::chrono::steady_clock::now().time_since_epoch()).count());
            longest = std::max(longest, took);
        }
        return isOver();
    };
    const auto isInHub = [] { return ParkHubManager::HasInstance() && ViewManager::Instance().IsActiveView(View::ParkHubView); };
    if (!pass(&Park::IsCurrentlyInPark)) return bench::Report("opening a big park", 1, 1000, ": no park");
    ParkManager::Instance()->GoToParkHub(false);
    pass(isInHub);
    BigParkConverter::Instance()->SetConversionState(ConversionStep::UpgradingParkData);  // the next one is the bigger one
    ParkHubManager::Instance()->OpenMainPark();
    pass(&Park::IsCurrentlyInPark);
    pass([end = host.SteadySeconds() + 4, &host] { return host.SteadySeconds() > end; });  // whose cards come now would keep their limits
    Build();
    const size_t built = Park::Instance()->GetParkEntities().size();
    pass([end = host.SteadySeconds() + 5, &host] { return host.SteadySeconds() > end; });

    EditingABigPark([&] { pass([end = host.SteadySeconds() + 0.5, &host] { return host.SteadySeconds() > end; }); });
    SimulationManager::Instance()->StartSimulation();
    pass([end = host.SteadySeconds() + 2, &host] { return host.SteadySeconds() > end; });
    char details[80];
    std::snprintf(details, sizeof details, ", %.1f ms", longest * 1e3);
    bench::Report("the longest frame while the simulation runs in a big park, to 16 ms", 1, longest / 16e-3, details);

    const auto save = [&] {
        bool isSaved = false;
        const double before = bench::ThreadSeconds();
        ParkManager::SavePark({{SystemManager::Instance(), [&] { isSaved = true; }}, {}});
        const double first = bench::ThreadSeconds() - before;
        pass([&] { return isSaved; });
        longest = std::max(longest, first);
    };
    save();
    std::snprintf(details, sizeof details, ", %.1f ms", longest * 1e3);
    bench::Report("the longest frame while a big park is saved, to 8 ms", 1, longest / 8e-3, details);

    ParkManager::Instance()->GoToParkHub(false);
    pass(isInHub);
    ParkHubManager::Instance()->OpenMainPark();
    pass([] { return ViewManager::Instance().IsActiveView(View::OverlayLoadingView) || ViewManager::Instance().IsActiveView(View::InterstitialLoadingView); });
    const bool isOpen = pass(&Park::IsCurrentlyInPark);
    const bool isSame = isOpen && Park::Instance()->GetParkEntities().size() == built && built == ENTITIES;
    std::snprintf(details, sizeof details, ", %.2f s, %zu buildings of %zu", total, isOpen ? Park::Instance()->GetParkEntities().size() : 0, built);
    bench::Report("opening a park of 2,000 buildings and 12,288 tiles, to 3 s", 1, isSame ? total / 3 : 1000, details);
    std::snprintf(details, sizeof details, ", %.0f ms", longest * 1e3);
    bench::Report("the longest frame meanwhile, to 100 ms", 1, longest / 0.1, details);
}
const bench::Bench entry("Park", OpeningABigPark);

}  // namespace
