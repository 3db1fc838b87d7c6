/*
 * Converts a park to the bigger size, fills it with 2,000 buildings and then measures editing,
 * simulating, saving and reopening it, one after the other in the same park. The order matters:
 * the conversion is set on the map before the park opens, and the number of buildings noted after
 * Build is what the reopened park must show. EditingABigPark is handed the frames to run between
 * edits as a callback.
 */
#include <algorithm>
#include <numeric>
#include <stdexcept>

#include "bench/Bench.h"
#include "bench/OpenPark.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Core/Start/SystemManager.h"
#include "game/DebugTools/ParkBuilder.h"
#include "game/Park/BigParkConverter.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Park.h"
#include "game/Park/ParkConstants.h"
#include "game/Park/ParkManager.h"
#include "game/Park/World/World.h"
#include "game/Simulation/SimulationManager.h"

using namespace Kelvane::Orvo;

namespace {

constexpr size_t ENTITIES = 2000;
constexpr const char* CARDS[] = {"Prop_Fountain",   "Resto_BurgerStand",        "Prop_BandStand",     "Flat_FrogHopper",
                                 "Prop_StoneFace",  "Shop_GiantTeddyBearStand", "Prop_SatelliteDish", "Utilities_Toilets",
                                 "Prop_WaterTower", "Resto_LeafyGreens"};

// Streets with two rows of buildings between them, until the park is full.
void Build() {
    ParkBuilder::UnlockLand();
    const Point size = World::Instance()->Size();
    std::vector<Point> paths;
    size_t built = 0;
    std::vector<std::shared_ptr<BaseCardData>> cards;  // the player's own ones are limited
    for (const char* const name : CARDS)
        if (!CardInventory::Instance()->GetOwnedCardById(name)) cards.push_back(CardDatabase::GetCardByIdentificationName(name));
    // Every fifth row is a street over the full width.
    for (int32_t y = 0; y < size.y; ++y)
        for (int32_t x = 0; x < size.x && y % 5 == 0; ++x) paths.push_back({x, y});
    ParkBuilder::PaintPaths(paths);
    // Rows start at 1, 3, 6, 8, 11, 13 and so on: from the first row of a block two tiles on, from
    // the second three, which steps over the street. Stopping at y + 1 < size.y keeps the second
    // tile of a building's depth on the land.
    for (int32_t y = 1; y + 1 < size.y; y += y % 5 == 1 ? 2 : 3)
        for (int32_t x = 0; x + 1 < size.x && built < ENTITIES; x += 2, ++built) {
            ParkBuilder::Place(cards[built % cards.size()], {x, y});
        }
}

// The middle of several, each followed by the frames in which its consequences are worked off.
void EditingABigPark(const std::function<void()>& rest) {
    World& world = *World::Instance();
    const Point tile{world.WorldWidthSize() - 2, world.WorldHeightSize() - 2};
    const auto card = CardDatabase::GetCardByIdentificationName("Prop_OakTree");
    std::vector<double> painted, placed, sold;
    // Just the edit lies between the two clock readings. The frames that rest runs come after the
    // time is stored, so they settle the park without being counted.
    const auto measure = [&](std::vector<double>& times, const auto& edit) {
        const double before = bench::ThreadSeconds();
        edit();
        times.push_back(bench::ThreadSeconds() - before);
        rest();
    };
    for (int i = 0; i < 9; ++i) {
        // Path and grass alternate, so each painting changes the tile instead of repeating what is
        // there.
        const TileTextureType type = i % 2 ? TileTextureType::Grass : TileTextureType::Path;
        measure(painted, [&] { ParkBuilder::PaintPaths({tile}, type); });
        std::shared_ptr<ParkEntity> entity;
        // The entity is kept outside the lambda because the sale in the next step needs it. Each
        // round sells what it placed, so the park ends with the number of buildings it had.
        measure(placed, [&] { entity = ParkBuilder::Place(card, tile - Point{2, 0}); });
        measure(sold, [&] { ParkManager::Instance()->RemoveParkEntity(*entity); });
    }
    const auto report = [](const char* name, std::vector<double>& times) {
        // Of nine times, place 4 is the middle one. Partial sorting is enough to find it, though
        // it changes the order of the list.
        std::ranges::nth_element(times, times.begin() + 4);
        bench::ReportTime(name, 4e-3, times[4]);
    };
    report("a tile painted in a big park", painted);
    report("a building placed there", placed);
    report("a building sold there", sold);
}

void OpeningABigPark() {
    bench::OpenPark park;
    double longest = 0, total = 0;
    const auto measure = [&](const std::vector<double>& frames) {
        // Each call overwrites both figures, so they have to be reported before the next
        // measurement.
        longest = frames.empty() ? 0 : std::ranges::max(frames);
        total = std::accumulate(frames.begin(), frames.end(), 0.);
    };
    park.GoToMap();
    BigParkConverter::Instance()->SetConversionState(ConversionStep::UpgradingParkData);  // the next one is the bigger one
    park.OpenFromMap();
    park.Pass(4);  // whose cards come now would keep their limits
    Build();
    const size_t built = Park::Instance()->GetParkEntities().size();
    park.Pass(5);

    EditingABigPark([&] { park.Pass(0.5); });
    SimulationManager::Instance()->StartSimulation();
    measure(park.Pass(2));
    bench::ReportTime("the longest frame while the simulation runs in a big park", 16e-3, longest);

    const auto save = [&] {
        bool isSaved = false;
        const double before = bench::ThreadSeconds();
        // Work done inside this call belongs to no frame, so it is timed by itself and joined to
        // the longest frame below: a call of 7 ms beats frames of 5 ms. The callback has to come
        // later than the call, because PassUntil throws when it is over before a frame.
        ParkManager::SavePark({{SystemManager::Instance(), [&] { isSaved = true; }}, {}});
        const double first = bench::ThreadSeconds() - before;
        measure(park.PassUntil([&] { return isSaved; }));
        longest = std::max(longest, first);
    };
    save();
    bench::ReportTime("the longest frame while a big park is saved", 8e-3, longest);

    park.GoToMap();
    measure(park.OpenFromMap());
    if (Park::Instance()->GetParkEntities().size() != built || built != ENTITIES)
        throw std::runtime_error("the big park does not open as it was left");
    // The total is the thread time of all frames from the map until the loading screen has gone,
    // not the time on the clock.
    bench::ReportTime("opening a park of 2,000 buildings and 12,288 tiles", 3, total);
    bench::ReportTime("the longest frame meanwhile", 0.1, longest);
}
const bench::Bench entry("Park", OpeningABigPark);

}  // namespace
