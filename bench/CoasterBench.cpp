/*
 * Measures what dragging one node of a long coaster track adds to a frame. It places a coaster,
 * swaps its track for a generated closed one, enters the editor and selects a node. The same
 * number of frames is then timed with and without moves, and the difference is reported.
 */
#include <cmath>
#include <stdexcept>

#include "bench/Bench.h"
#include "bench/OpenPark.h"
#include "game/CoasterBuilder/Editor/CoasterEditor.h"
#include "game/CoasterBuilder/Editor/TrackEditor.h"
#include "game/CoasterBuilder/Track/CoasterLoader.h"
#include "game/DebugTools/ParkBuilder.h"
#include "game/Park/Bricks/CoasterBrick.h"
#include "game/Park/Entities/ParkEntity.h"

using namespace Kelvane::Orvo;

namespace {

constexpr size_t POINTS = 60;

// A closed one with hills, from the station of a coaster around its place.
CoasterTrack::State BigTrack(const CoasterTrack& begun) {
    CoasterTrack::State state = begun.GetState();
    const engine::Vector3 station = state.points.front().position, end = state.points.back().position;
    // The end point makes room for the generated ones, which start 10 above its place: at i = 0
    // the turn is 0 and the offset is (0, 10, 0).
    state.points.pop_back();
    // Fills up to 60 points in all: if 3 are left, 57 are added. The begun track has to be shorter
    // than that, as the difference is unsigned.
    const size_t rest = POINTS - state.points.size();
    for (size_t i = 0; i < rest; ++i) {
        // The turn stays below 5.4 of the 6.28 radians of a full circle; the last point, set onto
        // the station below, closes the gap. Heights swing between 2 and 18 above the old end.
        const float turn = static_cast<float>(i) / static_cast<float>(rest) * 5.4f;
        engine::SplinePoint point{.position =
                                      end + engine::Vector3(70 * (std::cos(turn) - 1), 10 + 8 * std::sin(turn * 5), 70 * std::sin(turn))};
        SetKind(point, i % 2 ? TrackPointKind::Node : TrackPointKind::Vertebra);
        state.points.push_back(point);
    }
    state.points.back().position = station;
    SetKind(state.points.back(), TrackPointKind::Node);
    state.isClosed = true;
    return state;
}

// With all that follows in the same frame: rails, supports, handles and the builder's screen.
void Dragging() {
    bench::OpenPark park;
    ParkBuilder::UnlockLand();  // tracks stay on it
    const auto coaster = ParkBuilder::Place("Metallic_BYO", {34, 12});
    CoasterLoader::LoadCoasterTrackFromBox(*coaster);
    CoasterTrack& track = *coaster->GetBrick<CoasterBrick>()->track;
    track.SetState(BigTrack(track));
    const auto builder = engine::Make<CoasterEditor>();
    if (!builder->EnterCoasterBuilderMode(*coaster)) throw std::runtime_error("the coaster can't be edited");
    TrackEditor& editor = *builder->GetTrackEditor();
    for (int i = 0; i < 60; ++i) park.Frame();
    // Asks for the indices from 30 on until the editor accepts one. The call in the condition
    // makes the selection itself.
    for (int32_t node = POINTS / 2; !editor.SelectNode(node); ++node) {
    }
    for (int i = 0; i < 60; ++i) park.Frame();

    constexpr int FRAMES = 200;
    int moves = 0;
    // Answers the average time of a frame. Moves go one way for 20 frames and back for 20, so 200
    // frames are five full swings and the node ends where it began.
    const auto measure = [&](bool drags) {
        const double begin = bench::ThreadSeconds();
        for (int i = 0; i < FRAMES; ++i) {
            if (drags) moves += editor.MoveSelection({i % 40 < 20 ? 0.2f : -0.2f, 0, 0});
            park.Frame();
        }
        return (bench::ThreadSeconds() - begin) / FRAMES;
    };
    // A first run whose time is dropped; its moves still count, which is why the check below
    // expects 2 * FRAMES of them.
    measure(true);
    const double still = measure(false);
    editor.StartEdition(NodeEditionType::NodePosition);
    const double took = measure(true) - still;
    if (moves != 2 * FRAMES) throw std::runtime_error("the node does not follow the finger");
    bench::ReportTime("dragging a coaster's node with all that follows", 4e-3, took,
                      " on a track of " + std::to_string(track.Points().size()) + " points");
    builder->Dispose();
}
const bench::Bench entry("Coaster", Dragging);

}  // namespace
