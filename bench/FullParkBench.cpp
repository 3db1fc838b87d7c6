/*
 * Fills a park with 600 entities, ten of them coasters, and judges it three ways: by the thread
 * time of its frames in play, by the time one achievement event takes, and by how far the used
 * heap grows over an hour of play and over twenty reopenings. The benches open their own OpenPark
 * and call Fill first, because Play, KeepFull and the checks work on whichever park
 * Park::Instance() gives at that moment. The frame times come from OpenPark::Pass, the memory
 * figures from Megabytes.
 */
#include <malloc.h>

#include <algorithm>
#include <cstdio>
#include <stdexcept>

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
#include "game/ParkEditor/ParkEditorTypes.h"

using namespace Kelvane::Orvo;

namespace {

constexpr int32_t ENTITIES = 600, COASTERS = 10, GUESTS = 250;

void Fill(bench::OpenPark& park) {
    ParkBuilder::BuildEverything({.entities = ENTITIES, .coasters = COASTERS});
    // Twenty seconds of frames run before the coasters are asked for their main trains. A wrong
    // count or a coaster without a train then ends the bench, so no figure comes from a half-built
    // park.
    park.Pass(20);
    const auto coasters = Park::Instance()->GetAllBYOCoasters();
    const auto runs = [](const auto& coaster) { return coaster->template GetBrick<CoasterBrick>()->GetMainTrain() != nullptr; };
    if (Park::Instance()->GetTotalParkEntitiesAmount() != ENTITIES || coasters.size() != COASTERS || !std::ranges::all_of(coasters, runs))
        throw std::runtime_error("the park is not full");
}

// Each building shows its icon, and no guest who went home is missed.
void KeepFull() {
    for (const auto& entity : Park::Instance()->GetParkEntities())
        ParkEntitiesIconMarkerManager::UpdateAndShowParkEntityIconMarker(*entity, ParkEntityMarker::Collect);
    // The count is read again before each spawn, so a park with 240 guests gets ten more and one
    // with 250 gets none.
    PeepSpawner& spawner = Park::Instance()->GetPeepSpawner();
    while (spawner.GetCurrentAmountOfVisualPeeps() < GUESTS) spawner.SpawnPeep(true);
}

// Looks about, and empties all tills once a minute.
std::vector<double> Play(bench::OpenPark& park, int minutes) {
    std::vector<double> frames;
    // A round passes five seconds, so twelve rounds make a minute: ten minutes are 120 rounds,
    // with the tills emptied in rounds 0, 12, 24 and so on.
    for (int i = 0; i < minutes * 12; ++i) {
        if (i % 12 == 0)
            for (const auto& entity : Park::Instance()->GetAllCollectableEntities())
                if (auto* const till = entity->GetBrick<CollectableBrick>()) till->CollectCash(false, true);
        KeepFull();
        // Sideways the target steps from -200 to 200 by hundreds, the other way from -250 to 170
        // by seventies. Round 8 gives 100 and -180. As 5 and 7 share no factor, the same spot
        // returns only after 35 rounds.
        CameraUtils::GetParkCamera()->SetDestinationPosition({static_cast<float>(i % 5 * 100 - 200), static_cast<float>(i % 7 * 70 - 250)});
        const std::vector<double> passed = park.Pass(5);
        frames.insert(frames.end(), passed.begin(), passed.end());
    }
    return frames;
}

void PlayingAFullPark() {
    bench::OpenPark park;
    Fill(park);
    std::vector<double> frames = Play(park, 10);
    std::ranges::sort(frames);
    // The list is sorted by now, so places in it are percentiles: of 18,000 frames these are
    // numbers 9,000 and 17,820, and the last is the slowest. It can't be empty, since Pass throws
    // when no frame was run.
    bench::ReportTime("a frame of a full park", 4e-3, frames[frames.size() / 2]);
    bench::ReportTime("the slowest frame in a hundred there", 12e-3, frames[frames.size() * 99 / 100]);
    bench::ReportTime("the slowest frame of ten minutes there", 0.1, frames.back());
}
const bench::Bench frames("FullPark", PlayingAFullPark);

// After each run of the simulation the whole park is measured for them, within a frame.
void MeasuringAchievements() {
    bench::OpenPark park;
    Fill(park);
    constexpr int TIMES = 200;
    // The clock starts after Fill, so building is not counted. The sum is shared among the 200
    // calls: 0.1 s in all would be 0.5 ms a call.
    const double before = bench::ThreadSeconds();
    for (int i = 0; i < TIMES; ++i) AchievementManager::Instance()->HandleEvent(ParkEditorEvent::PresimFinished, {});
    bench::ReportTime("measuring a full park for its achievements", 1e-3, (bench::ThreadSeconds() - before) / TIMES);
}
const bench::Bench achievements("Achievements of a full park", MeasuringAchievements);

double Megabytes() {
    // Blocks that malloc maps directly are missing from uordblks, so hblkhd is added to count
    // large allocations too.
    const struct mallinfo2 info = mallinfo2();
    return static_cast<double>(info.uordblks + info.hblkhd) / (1 << 20);
}

void LeaveAndOpen(bench::OpenPark& park) {
    park.GoToMap();
    park.OpenFromMap();
    park.Pass(10);
}

// What is kept of play that is over. The first times fill what is kept on purpose.
void Remembering() {
    // This has to come before the park opens, as threads that allocate could otherwise get arenas
    // of their own, which mallinfo2 leaves out.
    mallopt(M_ARENA_MAX, 1);  // only the first arena is counted
    // Steps of a fifth of a second make an hour 18,000 frames, where the default step would need
    // 108,000.
    bench::OpenPark park(0.2);
    Fill(park);
    const auto report = [](const char* name, double before) {
        const double after = Megabytes();
        char details[60];
        std::snprintf(details, sizeof details, ", %.1f MB to %.1f MB", before, after);
        // The limit is a ratio: 400 MB before and 404 MB after give exactly 1.01.
        bench::Report(name, 1.01, after / before, details);
    };
    Play(park, 10);
    double before = Megabytes();
    Play(park, 60);
    report("the memory after an hour in a full park, to that before", before);
    for (int i = 0; i < 2; ++i) LeaveAndOpen(park);
    // Called ahead of both readings, so that each is taken with the guests topped up and the icons
    // shown. Otherwise the ratio would also reflect how many guests happened to be there.
    KeepFull();
    before = Megabytes();
    for (int i = 0; i < 20; ++i) LeaveAndOpen(park);
    KeepFull();
    if (!Park::IsCurrentlyInPark() || Park::Instance()->GetTotalParkEntitiesAmount() != ENTITIES)
        throw std::runtime_error("the full park does not open again");
    report("the memory after opening it twenty times, to that before", before);
}
const bench::Bench memory("Memory of a full park", Remembering);

}  // namespace
