/*
 * Puts a marker above each of 300 booths and reports the mean frame time with markers shown less
 * that with them hidden. Both cases run the same frames and camera moves, so what the park itself
 * costs cancels out.
 */
#include "bench/Bench.h"
#include "bench/NoPainter.h"
#include "bench/OpenPark.h"
#include "engine/ui/Canvas.h"
#include "game/Camera/ParkCamera.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/DebugTools/ParkBuilder.h"
#include "game/HUD/Markers/ParkEntitiesIconMarkerManager.h"
#include "game/HUD/Markers/ParkMarkers.h"

namespace Kelvane::Orvo {
namespace {

void BuildBooths() {
    const auto card = CardDatabase::GetCardByIdentificationName("Utilities_Toilets");
    for (int32_t i = 0; i < 300; ++i) {
        // Eighteen booths stand in a row, two tiles apart both ways: booth 20 is at 18, 6 and the
        // last one, 299, at 36, 36.
        const Point tile{14 + i % 18 * 2, 4 + i / 18 * 2};
        const auto booth = ParkBuilder::Place(card, tile);
        ParkEntitiesIconMarkerManager::UpdateAndShowParkEntityIconMarker(*booth, ParkEntityMarker::Broken);
    }
}

// What the icons above 300 buildings cost while the camera glides over them, with their layout and their drawing lists,
// but without the card.
void Markers() {
    bench::OpenPark park;
    BuildBooths();

    bench::NoPainter painter;
    const auto measure = [&] {
        ParkCamera& camera = *CameraUtils::GetParkCamera();
        const double before = bench::ThreadSeconds();
        for (int i = 0; i < 600; ++i) {
            // The target changes sides every 60 frames: -60 at frame 0, 60 at frame 60, -60 again
            // at frame 120.
            if (i % 60 == 0) camera.SetDestinationPosition({i % 120 ? 60.f : -60.f, -200});
            park.Frame();
            engine::Canvas::PaintAll(painter);
        }
        return (bench::ThreadSeconds() - before) / 600;
    };
    measure();
    double with = 0, without = 0;
    // Shown and hidden take turns, so that a slow drift of the machine or the park falls on both
    // sums alike. Each sum is the mean of four runs.
    for (int turn = 0; turn < 4; ++turn) {
        ParkMarkers::Show();
        with += measure() / 4;
        ParkMarkers::Hide();
        without += measure() / 4;
    }
    bench::ReportTime("a frame's icons above 300 buildings", 0.3e-3, with - without);
}

const bench::Bench markers("Markers", Markers);

}  // namespace
}  // namespace Kelvane::Orvo
