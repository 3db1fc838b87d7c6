#include <malloc.h>

#include <algorithm>
#include <cstdio>

#include "bench/Bench.h"
#include "bench/OpenPark.h"
#include "game/AI/PeepSpawner.h"
#include "game/Achievements/AchievementManager.h"
#include "game/Camera/ParkCamera.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/DebugTools/ParkBuilder.h"
#include "game/HUD/Markers/ParkEntitiesIconMarkerManager.h"
#include "game/HUD/ParkEntityIconMarkerTypes.h"
#include "game/Park/Bricks/CoasterBrick.h"
#include "game/Park/Bricks/CollectableBrick.h"
#include "game/Park/Park.h"
#include "game/Park/ParkManager.h"
#include "game/ParkEditor/ParkEditorTypes.h"
#include "game/ParkHub/ParkHubManager.h"
#include "game/ParkHub/ParkHubView.h"
#include "game/ViewManager/ViewManager.h"

using namespace Kelvane::Orvo;

namespace {

constexpr int32_t ENTITIES = 600, COASTERS = 10, GUESTS = 250;

bool Fill(bench::OpenPark& park) {
    if (!park.IsOpen()) return false;
    ParkBuilder::BuildEverything({.entities = ENTITIES, .coasters = COASTERS});
    park.Pass(20);
    const auto coasters = Park::Instance()->GetAllBYOCoasters();
    return Park::Instance()->GetTotalParkEntitiesAmount() == ENTITIES && coasters.size() == COASTERS &&
           std::ranges::all_of(coasters, [](const auto& coaster) { return coaster->template GetBrick<CoasterBrick>()->GetMainTrain(); });
}

// Each building shows its icon, and no guest who went home is missed.
void KeepFull() {
    for (const auto& entity : Park::Instance()->GetParkEntities())
        ParkEntitiesIconMarkerManager::UpdateAndShowParkEntityIconMarker(*entity, ParkEntityMarker::Collect);
    PeepSpawner& spawner = Park::Instance()->GetPeepSpawner();
    while (spawner.GetCurrentAmountOfVisualPeeps() < GUESTS) spawner.SpawnPeep(true);
}

// Looks about, and empties all tills once a minute.
std::vector<double> Play(bench::OpenPark& park, int minutes) {
    std::vector<double> frames;
    for (int i = 0; i < minutes * 12; ++i) {
        if (i % 12 == 0)
            for (const auto& entity : Park::Instance()->GetAllCollectableEntities())
                if (auto* const till = entity->GetBrick<CollectableBrick>()) till->CollectCash(false, true);
        KeepFull();
        CameraUtils::GetParkCamera()->SetDestinationPosition({static_cast<float>(i % 5 * 100 - 200), static_cast<float>(i % 7 * 70 - 250)});
        const std::vector<double> passed = park.Pass(5);
        frames.insert(frames.end(), passed.begin(), passed.end());
    }
    return frames;
}

void PlayingAFullPark() {
    bench::OpenPark park;
    if (!Fill(park)) return bench::Report("a frame of a full park", 1, 1000, ": it is not full");
    std::vector<double> frames = Play(park, 10);
    std::ranges::sort(frames);
    const auto report = [](const char* name, double took, double goal) {
        char details[40];
        std::snprintf(details, sizeof details, ", %.2f ms", took * 1e3);
        bench::Report(name, 1, took / goal, details);
    };
    report("a frame of a full park, to 4 ms", frames[frames.size() / 2], 4e-3);
    report("the slowest frame in a hundred there, to 12 ms", frames[frames.size() * 99 / 100], 12e-3);
    report("the slowest frame of ten minutes there, to 100 ms", frames.back(), 0.1);
}
const bench::Bench frames("FullPark", PlayingAFullPark);

// After each run of the simulation the whole park is measured for them, within a frame.
void MeasuringAchievements() {
    bench::OpenPark park;
    if (!Fill(park)) return bench::Report("achievements in a full park", 1, 1000, ": it is not full");
    constexpr int TIMES = 200;
    const double before = bench::ThreadSeconds();
    for (int i = 0; i < TIMES; ++i) AchievementManager::Instance()->HandleEvent(ParkEditorEvent::PresimFinished, {});
    const double took = (bench::ThreadSeconds() - before) / TIMES;
    char details[40];
    std::snprintf(details, sizeof details, ", %.3f ms", took * 1e3);
    bench::Report("measuring a full park for its achievements, to 1 ms", 1, took / 1e-3, details);
}
const bench::Bench achievements("Achievements of a full park", MeasuringAchievements);

double Megabytes() {
    const struct mallinfo2 info = mallinfo2();
    return static_cast<double>(info.uordblks + info.hblkhd) / (1 << 20);
}

void LeaveAndOpen(bench::OpenPark& park) {
    ParkManager::Instance()->GoToParkHub(false);
    park.PassUntil([] { return ParkHubManager::HasInstance() && ViewManager::Instance().IsActiveView(View::ParkHubView); });
    ParkHubManager::Instance()->OpenMainPark();
    park.PassUntil(&Park::IsCurrentlyInPark);
    park.Pass(10);
}

// What is kept of play that is over. The first times fill what is kept on purpose.
void Remembering() {
    mallopt(M_ARENA_MAX, 1);  // only the first arena is counted
    bench::OpenPark park(0.2);
    if (!Fill(park)) return bench::Report("the memory of a full park", 1, 1000, ": it is not full");
    const auto report = [](const char* name, double before) {
        const double after = Megabytes();
        char details[60];
        std::snprintf(details, sizeof details, ", %.1f MB to %.1f MB", before, after);
        bench::Report(name, 1.01, after / before, details);
    };
    Play(park, 10);
    double before = Megabytes();
    Play(park, 60);
    report("the memory after an hour in a full park, to that before", before);
    for (int i = 0; i < 2; ++i) LeaveAndOpen(park);
    KeepFull();
    before = Megabytes();
    for (int i = 0; i < 20; ++i) LeaveAndOpen(park);
    KeepFull();
    const bool isFull = park.IsOpen() && Park::Instance()->GetTotalParkEntitiesAmount() == ENTITIES;
    report("the memory after opening it twenty times, to that before", isFull ? before : 1e-3);
}
const bench::Bench memory("Memory of a full park", Remembering);

}  // namespace
