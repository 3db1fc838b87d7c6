/*
 * Holds a coaster's track as a curve plus the special pieces in it, and checks or repairs that
 * pair. A point's kind is kept in its colour, which KindOf and SetKind translate. GetState and
 * SetState copy points, pieces and closedness together, because pieces name their points by index
 * and fit only the list they were taken with. On such a State, FindFault reports the first broken
 * rule and Mend restores the order of kinds and pieces.
 */
#include "game/CoasterBuilder/Track/CoasterTrack.h"

#include <cmath>

#include "engine/core/Numbers.h"
#include "engine/scene/SceneObject.h"
#include "engine/spline/Spline.h"
#include "game/CoasterBuilder/Track/CoasterTools.h"
#include "game/CoasterBuilder/Track/TrackMeshCombiner.h"

namespace Kelvane::Orvo {

REFLECT(CoasterTrack)

namespace {

// Indexed by the value of TrackPointKind, so both must keep the same order. Files hold these
// colours: changing one would turn old points of that kind into nodes.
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
    // The scene object holds both components; the track only points to them. Nearly all other
    // methods use them unchecked, so a track is to be made here.
    track.curve = &object.Add<engine::Spline>();
    track.meshes = &object.Add<TrackMeshCombiner>();
    track.meshes->Initialize(coasterType);
    return track;
}

// ---- Soundness

static bool IsFinite(const engine::Vector3& v) { return std::isfinite(v.x) && std::isfinite(v.y) && std::isfinite(v.z); }

std::string CoasterTrack::State::FindFault() const {
    constexpr float SAME_PLACE = 0.01f, NORMAL_TOLERANCE = 0.01f;
    const auto count = static_cast<int32_t>(points.size());
    // The station's four points and at least one more are needed.
    if (count <= NON_EDITABLE_NODES_INDEX) return "there is nothing behind the station";
    std::vector<bool> isInPiece(points.size());
    for (const SpecialtyPiece& piece : pieces.Pieces()) {
        // Tested before the loop below, which uses these indexes unchecked. Of 10 points a piece
        // may cover 4 to 8 at most, so that one is left behind it.
        if (piece.StartIndex() < NON_EDITABLE_NODES_INDEX || piece.EndIndex() + 1 >= count)
            return "a piece reaches into the station or past the end";
        for (auto i = static_cast<size_t>(piece.StartIndex()); i <= static_cast<size_t>(piece.EndIndex()); ++i) {
            if (isInPiece[i]) return "two pieces share point " + engine::ToText(i);
            isInPiece[i] = true;
        }
    }
    for (size_t i = 0; i < points.size(); ++i) {
        const engine::SplinePoint& point = points[i];
        const TrackPointKind kind = KindOf(point);
        const auto is = [&](const char* fault) { return "point " + engine::ToText(i) + " of " + engine::ToText(count) + " " + fault; };
        // Comes before the distance test, which a NaN would slip through, as it compares false.
        if (!IsFinite(point.position)) return is("is nowhere");
        // Written as "not below" so that a NaN normal fails too.
        if (!(std::abs(glm::length(point.normal) - 1) < NORMAL_TOLERANCE)) return is("has no upright");
        if (i > 0 && glm::distance(point.position, points[i - 1].position) < SAME_PLACE) return is("is where the one before it is");
        // Works both ways: a point inside a piece must have a piece's colour, and one outside must
        // not.
        if (IsOfPiece(kind) != isInPiece[i]) return is(isInPiece[i] ? "is not its piece's" : "belongs to no piece");
        if (kind != TrackPointKind::Vertebra) continue;
        if (i < NON_EDITABLE_NODES_INDEX || i + 1 == points.size()) return is("is a vertebra at an end");
        // Point i - 1 exists, since vertebrae among the station's points were turned down just
        // above.
        if (KindOf(points[i - 1]) == kind) return is("is the second vertebra in a row");
    }
    return "";
}

// Places are left alone, so FindFault may still object afterwards, for example to two points in
// one spot.
void CoasterTrack::State::Mend() {
    const auto count = static_cast<int32_t>(points.size());
    for (size_t place = 0; const SpecialtyPiece* const piece = pieces.GetPiece(place);) {
        const bool isInTrack = piece->HasPoints() && piece->StartIndex() >= NON_EDITABLE_NODES_INDEX && piece->EndIndex() + 1 < count;
        // After a removal the next piece has the same place, so the count goes on only when one is
        // kept.
        isInTrack ? (void)++place : pieces.RemovePiece(*piece);
    }
    // From front to back, each point sees its mended neighbour. Of three vertebrae in a row, the
    // second becomes a node and the third may stay. Pieces were sorted out first, because
    // membership is asked of them here.
    for (int32_t i = 0; i < count; ++i) {
        engine::SplinePoint& point = points[static_cast<size_t>(i)];
        point.normal = engine::Same(point.normal, engine::Vector3(0)) ? engine::UP : engine::Normalized(point.normal);
        const TrackPointKind kind = KindOf(point);
        const bool isInPiece = CoasterTools::GetSpecialtyPieceContainingIndex(i, pieces) != nullptr;
        const bool isOutOfTurn =
            kind == TrackPointKind::Vertebra &&
            (i < NON_EDITABLE_NODES_INDEX || i + 1 == count || KindOf(points[static_cast<size_t>(i - 1)]) == TrackPointKind::Vertebra);
        // A selector that is already in the piece stays one; only nodes and vertebrae are changed.
        if (isInPiece && !IsOfPiece(kind)) SetKind(point, TrackPointKind::Special);
        if (!isInPiece && (IsOfPiece(kind) || isOutOfTurn)) SetKind(point, TrackPointKind::Node);
    }
}

CoasterTrack::State CoasterTrack::GetState() const { return {Points(), pieces, IsClosed()}; }
void CoasterTrack::SetState(const State& state) {
    curve->SetClosed(false);  // while it is, its last point follows the first
    curve->SetPoints(state.points);
    curve->SetClosed(state.isClosed);
    // Replaced along with the points, as the old pieces' indexes would mean other points now.
    pieces = state.pieces;
}

const std::vector<engine::SplinePoint>& CoasterTrack::Points() const { return curve->Points(); }
bool CoasterTrack::IsClosed() const { return curve->IsClosed(); }
// A curve of 100.2 counts as 101 and is too long for a limit of 100.
int32_t CoasterTrack::Length() const { return engine::CeilToInteger(curve->Length()); }

}  // namespace Kelvane::Orvo
