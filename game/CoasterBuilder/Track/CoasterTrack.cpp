#include "game/CoasterBuilder/Track/CoasterTrack.h"

#include "engine/core/Numbers.h"
#include "engine/scene/SceneObject.h"
#include "engine/spline/Spline.h"
#include "game/CoasterBuilder/Track/TrackMeshCombiner.h"

namespace Kelvane::Orvo {

REFLECT(CoasterTrack)

namespace {

constexpr engine::Color KIND_COLORS[] = {{1, 1, 1, 1}, {0, 0, 1, 1}, {1, 235 / 255.f, 4 / 255.f, 1}, {0, 0, 0, 1}};

}  // namespace

// Any other colour is a node's, as in old files.
TrackPointKind KindOf(const engine::SplinePoint& point) {
    for (const TrackPointKind kind : {TrackPointKind::Vertebra, TrackPointKind::Special, TrackPointKind::SpecialSelector})
        if (engine::Same(point.color, KIND_COLORS[static_cast<size_t>(kind)])) return kind;
    return TrackPointKind::Node;
}
void SetKind(engine::SplinePoint& point, TrackPointKind kind) { point.color = KIND_COLORS[static_cast<size_t>(kind)]; }

CoasterTrack& CoasterTrack::Create(engine::SceneObject& parent, CoasterTypeEnum coasterType) {
    engine::SceneObject& object = engine::SceneObject::Create("Track", &parent);
    auto& track = object.Add<CoasterTrack>();
    track.curve = &object.Add<engine::Spline>();
    track.meshes = &object.Add<TrackMeshCombiner>();
    track.meshes->Initialize(coasterType);
    return track;
}

CoasterTrack::State CoasterTrack::GetState() const { return {Points(), pieces, IsClosed()}; }
void CoasterTrack::SetState(const State& state) {
    curve->SetClosed(false);  // while it is, its last point follows the first
    curve->SetPoints(state.points);
    curve->SetClosed(state.isClosed);
    pieces = state.pieces;
}

const std::vector<engine::SplinePoint>& CoasterTrack::Points() const { return curve->Points(); }
bool CoasterTrack::IsClosed() const { return curve->IsClosed(); }
int32_t CoasterTrack::Length() const { return engine::CeilToInteger(curve->Length()); }

}  // namespace Kelvane::Orvo
