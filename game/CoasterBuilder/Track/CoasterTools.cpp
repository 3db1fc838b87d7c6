/*
 * Adds, removes and looks up single points of a coaster's track. A change copies the points, edits
 * the copy, gives it back to the curve and then tells the piece container, because special pieces
 * know their points by index. FillStretch builds on InsertNode to fill a long gap, while the
 * remaining functions only read the curve or the pieces.
 */
#include "game/CoasterBuilder/Track/CoasterTools.h"

#include <cmath>

#include "engine/core/Numbers.h"
#include "engine/spline/Spline.h"
#include "game/CoasterBuilder/Track/CoasterTrack.h"

namespace Kelvane::Orvo {

using engine::Vector3;

namespace {

bool IsPointOf(const engine::Spline& curve, int32_t index) { return index >= 0 && index < static_cast<int32_t>(curve.Points().size()); }
// Does not check the index; ask IsPointOf first.
const Vector3& PlaceOf(const engine::Spline& curve, int32_t index) { return curve.Points()[static_cast<size_t>(index)].position; }

}  // namespace

void CoasterTools::InsertNode(CoasterTrack& track, int32_t index, const engine::SplinePoint& newPoint) {
    std::vector<engine::SplinePoint> points = track.Points();
    // An index equal to the count is allowed and appends the point.
    index = std::clamp(index, 0, track.PointCount());
    points.insert(points.begin() + index, newPoint);
    track.Curve().SetPoints(std::move(points));
    // The point at index - 1 is the last one that keeps its number; those behind it now count one
    // more.
    track.Container().UpdateIndexes(index - 1, 1);
}

void CoasterTools::RemoveNode(CoasterTrack& track, int32_t index) {
    // Indexes 0 to 4 stay, so 5 is the first that can go. An index past the end is ignored.
    if (index <= CoasterTrack::NON_EDITABLE_NODES_INDEX || index >= track.PointCount()) return;
    std::vector<engine::SplinePoint> points = track.Points();
    points.erase(points.begin() + index);
    track.Curve().SetPoints(std::move(points));
    track.Container().UpdateIndexes(index - 1, -1);
}

// An odd number: vertebrae stand at nodes, and nodes at pieces. All on the track as it lies, which keeps its form, but none above or below
// both ends: what falls goes on falling.
int32_t CoasterTools::FillStretch(CoasterTrack& track, int32_t low, int32_t high, float distance) {
    // Copies, because inserting points below replaces the list they come from.
    const engine::SplinePoint from = track.Points()[static_cast<size_t>(low)], to = track.Points()[static_cast<size_t>(high)];
    const int32_t has = high - low - 1, wanted = engine::ToInteger(glm::distance(from.position, to.position) / distance);
    // With ends 40 apart and a distance of 10, 4 are wanted and 3 are made; 50 apart gives 5.
    const int32_t count = wanted % 2 == 0 ? wanted - 1 : wanted;
    if (count <= has) return 0;
    // Between two pieces, three new points are node, vertebra, node; otherwise vertebra, node,
    // vertebra.
    const bool beginsWithNode = IsOfPiece(KindOf(from)) && IsOfPiece(KindOf(to));
    const float begin = track.Curve().AtPoint(static_cast<size_t>(low)).distance,
                end = track.Curve().AtPoint(static_cast<size_t>(high)).distance;
    std::vector<engine::SplinePoint> between;
    float height = from.position.y;
    for (int32_t i = 1; i <= count; ++i) {
        const float share = static_cast<float>(i) / static_cast<float>(count + 1);
        const Vector3 normal = engine::Normalized(engine::Lerp(from.normal, to.normal, share));
        Vector3 place = track.Curve().At(engine::Lerp(begin, end, share)).position;
        // Each height is held between the last one and the end's. Falling from 10 to 4, curve
        // heights of 11, 7 and 8 become 10, 7 and 7.
        height = place.y = std::clamp(place.y, std::min(height, to.position.y), std::max(height, to.position.y));
        // Where the blend of both normals comes to zero, up takes its place.
        between.push_back({.position = place, .normal = engine::Same(normal, Vector3(0)) ? engine::UP : normal});
        SetKind(between.back(), (i % 2 == 1) == beginsWithNode ? TrackPointKind::Node : TrackPointKind::Vertebra);
    }
    // The curve changes only now, since the loop above still sampled its old form. Points already
    // in the stretch are overwritten and the rest inserted in rising order, so low + i is right
    // for each.
    for (int32_t i = 1; const engine::SplinePoint& point : between) {
        i <= has ? track.Curve().SetPoint(static_cast<size_t>(low + i), point) : InsertNode(track, low + i, point);
        ++i;
    }
    return count - has;
}

const SpecialtyPiece* CoasterTools::GetSpecialtyPieceContainingIndex(int32_t index, const SpecialtyPiecesContainer& pieces) {
    for (const SpecialtyPiece& piece : pieces.Pieces())
        if (piece.StartIndex() <= index && index <= piece.EndIndex()) return &piece;
    return nullptr;
}

int32_t CoasterTools::FindIndexOutSpecialtyPieces(int32_t index, const SpecialtyPiecesContainer& pieces, bool backward) {
    // Pieces may touch, so one jump can land in the next. With pieces at 6 to 9 and 10 to 12,
    // index 7 goes forward to 10 and then 13; backward, 11 goes to 9 and then 5.
    while (const SpecialtyPiece* const piece = GetSpecialtyPieceContainingIndex(index, pieces))
        index = backward ? piece->StartIndex() - 1 : piece->EndIndex() + 1;
    return index;
}

Vector3 CoasterTools::ComputeTangentVectorInNode(const engine::Spline& curve, int32_t index) {
    return curve.AtPoint(static_cast<size_t>(index)).direction;
}

float CoasterTools::ComputeAngleOfPoint(const Vector3& currentNormal, const Vector3& forward) {
    // Up without its share along the track, which needs `forward` to have length 1. For (0, 0.6,
    // 0.8) that leaves (0, 0.64, -0.48), or (0, 0.8, -0.6) at full length, and the lean is
    // measured from there.
    const Vector3 upright = engine::Normalized(engine::UP - forward * glm::dot(engine::UP, forward));
    return engine::SignedAngle(upright, currentNormal, forward);
}

bool CoasterTools::VerifyIfPointsDistanceIsBelowMin(const engine::Spline& curve, int32_t pointA, int32_t pointB, float lengthMin) {
    // A point that doesn't exist is never too near, so callers may ask past the ends.
    return IsPointOf(curve, pointA) && IsPointOf(curve, pointB) &&
           glm::distance(PlaceOf(curve, pointA), PlaceOf(curve, pointB)) < lengthMin;
}
bool CoasterTools::VerifyIfPointsDistanceIsBelowMin(const engine::Spline& curve, int32_t pointA, int32_t pointB, float verticalLength,
                                                    float lateralLength) {
    if (!IsPointOf(curve, pointA) || !IsPointOf(curve, pointB)) return false;
    const Vector3 way = PlaceOf(curve, pointB) - PlaceOf(curve, pointA);
    // Both must be below their limits: a way of (3, 5, 4) is 5 high and 5 wide, so limits of 6 and
    // 5 give false.
    return std::abs(way.y) < verticalLength && std::hypot(way.x, way.z) < lateralLength;
}

}  // namespace Kelvane::Orvo
