// The form of the whole track: how it closes, and what follows each edit by itself.
#include <algorithm>
#include <array>
#include <cmath>

#include "engine/spline/Spline.h"
#include "game/CoasterBuilder/Editor/CoasterEditor.h"
#include "game/CoasterBuilder/Editor/TrackEditor.h"
#include "game/CoasterBuilder/Track/CoasterTools.h"

namespace Kelvane::Orvo {

using engine::Vector3;

namespace {

// Points below this index belong to the station; the loops that move points start here.
constexpr int32_t FIRST = CoasterTrack::NON_EDITABLE_NODES_INDEX;
constexpr float CLOSING_DISTANCE = 8, CURVE_WIDTH = 7.5f;
constexpr float STEEP = 0.87f;  // sine of the angle from which on a track has no banking

}  // namespace

bool TrackEditor::IsNodeOverFirstPoint() const {
    return glm::distance(track->Points().back().position, track->Points().front().position) <= CLOSING_DISTANCE;
}

// Never true together with IsNodeOverFirstPoint, since a height difference above 8 already makes
// the full distance greater than 8. Only the ground distance is limited here, so the end may hang
// at any greater height.
bool TrackEditor::IsEndAboveStation() const {
    const Vector3 way = track->Points().back().position - track->Points().front().position;
    return !track->IsClosed() && way.y > CLOSING_DISTANCE && std::hypot(way.x, way.z) <= CLOSING_DISTANCE;
}

// Records no undo step, so a caller that wants one takes the state beforehand. Opening only
// changes the closed state, while closing also rebuilds the last stretch.
void TrackEditor::CloseTrack(bool closeTrack, float room, float turn) {
    if (track->IsClosed() == closeTrack) return;
    if (const int32_t last = track->PointCount() - 1; closeTrack && track->KindAt(last - 1) == TrackPointKind::Vertebra)
        CoasterTools::RemoveNode(*track, last - 1);
    track->Curve().SetClosed(closeTrack);
    if (!closeTrack) return;
    LeadStraightIntoStation(room, turn);
    PreventFinishingByPiece();
}

void TrackEditor::PreventFinishingByPiece() {
    const int32_t last = track->PointCount() - 1;
    if (IsOfPiece(track->KindAt(last - 1))) InsertNewNode(last - 1, last);
}

// Each vertebra lies between its neighbours, and on the outside of a bend.
void TrackEditor::RepositionSpline() {
    std::vector<engine::SplinePoint> points = track->Points();
    const int32_t end = track->PointCount() - 1;
    const auto at = [&](int32_t index) -> engine::SplinePoint& { return points[static_cast<size_t>(index)]; };
    const auto isVertebra = [&](int32_t index) { return KindOf(at(index)) == TrackPointKind::Vertebra; };
    // The two next nodes on a side; the second is the first where the track ends.
    const auto twoNext = [&](int32_t from, int32_t way) {
        std::array<int32_t, 2> found{from, from};
        size_t count = 0;
        for (int32_t i = from + way; count < 2 && i >= 0 && i <= end; i += way)
            if (!isVertebra(i)) found[count++] = i;
        // An open track repeats its only node, which is read below as "no bend". On a closed one
        // the last point is the station's, so the node after it is point 1.
        if (count == 1) found[1] = way > 0 && track->IsClosed() ? 1 : found[0];  // closed, it goes on through the station
        return found;
    };
    for (int32_t i = FIRST; i < end; ++i) {
        if (!isVertebra(i)) continue;
        const auto [before, farBefore] = twoNext(i, -1);
        const auto [behind, farBehind] = twoNext(i, 1);
        const Vector3 back = at(farBefore).position - at(before).position, ahead = at(farBehind).position - at(behind).position;
        // Both vectors point away from the vertebra, so a straight track gives 180 degrees and a
        // bend of 0, a right angle gives 0.5. With back (-10, 0, 0) and ahead (0, 0, 10), the
        // middle is shifted by (0.67, 0, -0.67), away from the inside of the corner.
        const float bend = before == farBefore || behind == farBehind ? 0 : 1 - engine::AngleBetween(back, ahead) / 180;
        engine::SplinePoint& point = at(i);
        const Vector3 middle = (at(i - 1).position + at(i + 1).position) * 0.5f;
        point.position = middle - (back + ahead) * (bend / CURVE_WIDTH);
        // Replaces the position from above: six tenths of the way from the middle to a spot that
        // lies equally far from the station, but straight ahead of it.
        if (i == FIRST) {  // a track leaves its station straight on, and bends then
            const Vector3 leaving = engine::Normalized(at(i - 1).position - at(i - 2).position);
            const float way = glm::distance(middle, at(i - 1).position);
            point.position = engine::Lerp(middle, at(i - 1).position + leaving * way, 0.6f);
        }
        // Held between its neighbours' heights, so that the push to the outside can't put a climb
        // into a track that may only fall.
        if (const auto [low, high] = std::minmax(at(i - 1).position.y, at(i + 1).position.y); limits.OnlyFalls())
            point.position.y = std::clamp(point.position.y, low, high);
        // std::clamp needs an upper bound that isn't below the lower one, hence the inner max.
        point.position.y = std::clamp(point.position.y, limits.minTrackHeight, std::max(limits.minTrackHeight, limits.maxTrackHeight));
        // Opposite normals cancel out to zero; the vertebra keeps its old normal then.
        if (const Vector3 normal = engine::Normalized(at(i - 1).normal + at(i + 1).normal); !engine::Same(normal, Vector3(0)))
            point.normal = normal;
    }
    track->Curve().SetPoints(std::move(points));
}

// Nodes that came too near to each other become one.
void TrackEditor::MergeNodes() {
    // Starting one behind FIRST keeps the first node. Of two near nodes the later one survives, so
    // the end of the track stays in place as well.
    for (int32_t i = FIRST + 1; i < track->PointCount() - 1; ++i) {
        const int32_t next = track->KindAt(i + 1) == TrackPointKind::Vertebra ? i + 2 : i + 1;
        const bool areNodes =
            next < track->PointCount() && track->KindAt(i) == TrackPointKind::Node && track->KindAt(next) == TrackPointKind::Node;
        if (!areNodes || !CoasterTools::VerifyIfPointsDistanceIsBelowMin(track->Curve(), i, next, limits.minDistanceToMergeNodes / 2))
            continue;
        // From the back, so that the lower indexes still fit.
        for (int32_t gone = next - 1; gone >= i; --gone) CoasterTools::RemoveNode(*track, gone);  // with the vertebra between them
        // The survivor now has index i and is compared with its own next node in the following
        // round.
        --i;
    }
}

// Upright to the track, and leaning no further than the type allows. On a crest or in a dip the rails don't tilt.
void TrackEditor::AdjustSplinePointNormals() {
    std::vector<engine::SplinePoint> points = track->Points();
    const auto heightAt = [&](int32_t index) { return points[static_cast<size_t>(index)].position.y; };
    const int32_t last = track->PointCount() - 1;
    for (int32_t i = FIRST; i <= last; ++i) {
        engine::SplinePoint& point = points[static_cast<size_t>(i)];
        if (IsOfPiece(KindOf(point))) continue;
        Vector3 ahead = CoasterTools::ComputeTangentVectorInNode(track->Curve(), i);
        const bool isInside = i > FIRST && i < last;
        // Only a strict peak or low point counts. The direction loses its slope there, which makes
        // the normal stand upright to a level line.
        if (isInside &&
            (heightAt(i) > std::max(heightAt(i - 1), heightAt(i + 1)) || heightAt(i) < std::min(heightAt(i - 1), heightAt(i + 1))))
            ahead = engine::Normalized(Vector3(ahead.x, 0, ahead.z));
        // Takes away the part of the normal that runs along the track. Nothing is left if it ran
        // wholly along it, and the point then stays as it is.
        const Vector3 normal = engine::Normalized(point.normal - ahead * glm::dot(point.normal, ahead));
        if (engine::Same(normal, Vector3(0))) continue;
        point.normal = normal;
        if (std::abs(ahead.y) >= STEEP) continue;
        const float angle = CoasterTools::ComputeAngleOfPoint(normal, ahead);
        // Only the excess is turned back: an angle of 50 with 45 allowed turns the normal by -5.
        const float allowed = std::clamp(angle, -limits.maxBankingAngle, limits.maxBankingAngle);
        point.normal = engine::AngleAxis(allowed - angle, ahead) * normal;
    }
    track->Curve().SetPoints(std::move(points));
}

void TrackEditor::FlattenTrack() {
    CoasterEditorUndoAction action{CoasterManipulations::Flatten, FIRST - 1, track->GetState()};
    CancelNodeSelection();
    const bool isDone = Try([this] {
        // LevelTrack measures from the height of the point it gets, so a vertebra in first place
        // is passed over for the node behind it.
        LevelTrack(track->KindAt(FIRST) == TrackPointKind::Vertebra ? FIRST + 1 : FIRST);
        RepositionSpline();
        MergeNodes();
        return true;
    });
    if (!isDone) return ExplainRefusal();
    // Only after the merging, because the directions it reads depend on where the points finally
    // lie.
    AdjustSplinePointNormals();
    EndEdit(std::move(action));
}

// The station stays. Each piece turns over with its stretch, so its record tells the same as its points.
bool TrackEditor::MirrorTrack() {
    CoasterEditorUndoAction action{CoasterManipulations::MirrorTrackX, FIRST - 1, track->GetState()};
    // A copy, so that the action keeps the unmirrored state for undo.
    CoasterTrack::State mirrored = action.trackBefore;
    const Vector3 station = mirrored.points.front().position, ahead = mirrored.points[FIRST - 1].position - station;
    const Vector3 aside = engine::Normalized(Vector3(ahead.z, 0, -ahead.x));
    // Flips the part of a vector across the station and keeps the rest. With the station along x,
    // aside is (0, 0, -1), and (3, 2, 5) becomes (3, 2, -5).
    const auto across = [&](const Vector3& way) { return way - aside * (2 * glm::dot(way, aside)); };
    // On a closed track the last point is the station's and must not be flipped.
    const auto stretch = std::span(mirrored.points).subspan(FIRST, mirrored.points.size() - FIRST - (mirrored.isClosed ? 1 : 0));
    for (engine::SplinePoint& point : stretch) {
        point.position = station + across(point.position - station);
        // These are directions, so they are flipped without the station's position, unlike the
        // places.
        for (Vector3* const way : {&point.normal, &point.tangent, &point.tangent2}) *way = across(*way);
    }
    // The null pointer behind the last piece ends the loop.
    for (size_t place = 0; SpecialtyPiece* const piece = mirrored.pieces.GetPiece(place); ++place) {
        SpecialtyPieceData& data = piece->data;
        data.isMirrored = !data.isMirrored;
        data.orientation = across(data.orientation);
        data.center = station + across(data.center - station);
        // Seen in a mirror, a turn goes the other way round.
        data.manualRotation = -data.manualRotation;
    }
    CancelNodeSelection();
    const bool isDone = Try([&] {
        track->SetState(mirrored);
        return true;
    });
    isDone ? EndEdit(std::move(action)) : ExplainRefusal();
    return isDone;
}

// All nodes behind that point go down in equal steps to the station's height. A piece goes as a whole.
void TrackEditor::LevelTrack(int32_t top) {
    for (const SpecialtyPiece& piece : track->Pieces())
        if (piece.StartIndex() <= top && top < piece.EndIndex()) top = piece.EndIndex();
    const int32_t end = track->PointCount() - (track->IsClosed() ? 1 : 0);  // the closing point is the station's
    // On a closed track the way down to the station is one more step. From 24 to 4 with three
    // nodes, that makes four steps of 5: nodes at 19, 14 and 9, then the station.
    int32_t steps = track->IsClosed() ? 1 : 0;
    for (int32_t i = top + 1; i < end; ++i) steps += track->KindAt(i) == TrackPointKind::Node;
    float height = track->Points()[static_cast<size_t>(top)].position.y;
    const float step = steps ? (height - track->Points().front().position.y) / static_cast<float>(steps) : 0;
    for (int32_t i = top + 1; i < end; ++i) {
        if (track->KindAt(i) == TrackPointKind::Vertebra) continue;
        if (track->KindAt(i) == TrackPointKind::Node) {
            height = std::max(limits.minTrackHeight, height - step);
            engine::SplinePoint point = track->Points()[static_cast<size_t>(i)];
            point.position.y = height;
            track->Curve().SetPoint(static_cast<size_t>(i), point);
            continue;
        }
        // The search needs i to be a piece's first point. That holds because top was moved to the
        // end of its piece, and i jumps to the end of each piece it meets.
        size_t place = 0;
        while (track->Pieces()[place].StartIndex() != i) ++place;
        SpecialtyPiece& piece = *track->Container().GetPiece(place);
        // Shifted by the difference that brings its first point to the height reached so far.
        piece.ChangeHeight(height - track->Points()[static_cast<size_t>(i)].position.y, limits.minTrackHeight, limits.maxTrackHeight,
                           track->Curve());
        i = piece.EndIndex();
        // A piece may end lower than it began; the nodes behind it go on from the lower height,
        // never from above.
        height = std::min(height, track->Points()[static_cast<size_t>(i)].position.y);
    }
}

}  // namespace Kelvane::Orvo
