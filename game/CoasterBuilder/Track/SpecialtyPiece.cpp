/*
 * Lays the points of a special piece out for a track, and later moves, lifts, turns or mirrors
 * that stretch of the curve as one. LoadPointsFromFile has to come first, since EndIndex counts
 * the loaded points, and data.index has to say where the piece begins in the curve. Each edit
 * takes the curve's points, changes the piece's stretch and hands the whole list back through
 * SetPoints. The handle is the anchor of them all: moves are measured from it, turns go around it,
 * and mirroring returns to it.
 */
#include "game/CoasterBuilder/Track/SpecialtyPiece.h"

#include "engine/spline/Spline.h"
#include "game/Cardulum/Cards/CoasterPartData.h"
#include "game/CoasterBuilder/Track/CoasterTrack.h"
#include "game/Park/World/World.h"
#include "game/Park/World/WorldBlock.h"

namespace Kelvane::Orvo {

using engine::Vector3;

namespace {

// The points of a file run along +x.
engine::Quaternion TurnTo(const Vector3& orientation) {
    // The height of `orientation` is dropped, so a piece turns about the vertical axis only and
    // never tilts with a sloping track. A direction along +x gives no turn.
    return engine::AngleAxis(engine::SignedAngle(engine::RIGHT, {orientation.x, 0, orientation.z}, engine::UP), engine::UP);
}

// Those of the piece that are in the track. A record may be wrong.
std::span<engine::SplinePoint> StretchOf(const SpecialtyPiece& piece, std::vector<engine::SplinePoint>& points) {
    // EndIndex is inclusive: a piece of 4 points at index 5 ends at 8, so the track needs at least
    // 9 points. An index of -1, the default, gives an empty stretch, and the callers then change
    // no point. The span looks into `points`, which must outlive it.
    const bool isInTrack = piece.StartIndex() >= 0 && piece.EndIndex() < static_cast<int32_t>(points.size());
    if (!isInTrack) return {};
    return std::span(points).subspan(static_cast<size_t>(piece.StartIndex()),
                                     static_cast<size_t>(piece.EndIndex() - piece.StartIndex() + 1));
}

void Shift(const SpecialtyPiece& piece, const Vector3& distance, engine::Spline& curve) {
    std::vector<engine::SplinePoint> points = curve.Points();
    for (engine::SplinePoint& point : StretchOf(piece, points)) point.position += distance;
    curve.SetPoints(std::move(points));
}

}  // namespace

bool SpecialtyPiece::LoadPointsFromFile(std::shared_ptr<CoasterSpecialInsertData> insertCard) {
    // The card may be null. The file name already in the record is used then, so a saved piece can
    // keep its shape without its card.
    card = std::move(insertCard);
    if (card) {
        data.identificationName = card->identificationName;
        data.filename = card->file;
    }
    if (!data.filename.empty()) points = SpecialtyPiecePoints::Load(data.filename);
    return points != nullptr;
}

std::vector<engine::SplinePoint> SpecialtyPiece::GetSplinePointsOffsettedToPositionAndOrientation(Vector3 position, Vector3 orientation,
                                                                                                  float minHeightAllowed,
                                                                                                  float maxHeightAllowed) {
    if (!points) return {};
    std::vector<engine::SplinePoint> placed = points->GetSplinePoints(card && card->invertedSpline);
    float lowest = placed.front().position.y, highest = lowest;
    for (const engine::SplinePoint& point : placed) {
        lowest = std::min(lowest, point.position.y);
        highest = std::max(highest, point.position.y);
    }
    // Points from -2 to 10 within heights 1 to 20 let y lie between 3 and 10, so 15 becomes 10 and
    // 0 becomes 3. If the piece is taller than the range, the lower limit wins, as it is applied
    // last. Measuring before the turn is fine, because a turn about the vertical axis changes no
    // height.
    position.y = std::max(std::min(position.y, maxHeightAllowed - highest), minHeightAllowed - lowest);
    data.orientation = {orientation.x, 0, orientation.z};
    const engine::Quaternion turn = TurnTo(data.orientation);
    for (engine::SplinePoint& point : placed) {
        point.position = turn * point.position + position;
        point.normal = turn * point.normal;
    }
    data.center += position;
    return placed;
}

// The first point marked as SpecialSelector is the handle. Without one it is the mean of the
// stretch, and an empty stretch gives zero instead of a division by zero.
Vector3 SpecialtyPiece::GetPositionOfPointSelectedAsHandle(const engine::Spline& curve) const {
    std::vector<engine::SplinePoint> all = curve.Points();
    const auto stretch = StretchOf(*this, all);
    Vector3 sum(0);
    for (const engine::SplinePoint& point : stretch) {
        if (KindOf(point) == TrackPointKind::SpecialSelector) return point.position;
        sum += point.position;
    }
    return stretch.empty() ? sum : sum / static_cast<float>(stretch.size());
}

Vector3 SpecialtyPiece::GetOrientation(const engine::Spline& curve) const {
    // A recorded orientation wins over the curve. Zero stands for none.
    if (!engine::Same(data.orientation, Vector3(0)) || EndIndex() >= static_cast<int32_t>(curve.Points().size())) return data.orientation;
    Vector3 ahead = curve.AtPoint(static_cast<size_t>(StartIndex())).direction;
    // An inverted piece lies in the track from its last point to its first, so the track runs
    // against the piece's own +x. Turning the direction around gives what TurnTo expects.
    if (card && card->invertedSpline) ahead = -ahead;
    return {ahead.x, 0, ahead.z};
}

void SpecialtyPiece::SetPosition(const Vector3& position, engine::Spline& curve) {
    // Every point moves by the same distance: a handle going from x 2 to x 5 shifts the whole
    // stretch by 3.
    Shift(*this, position - GetPositionOfPointSelectedAsHandle(curve), curve);
    data.center = position;
}

bool SpecialtyPiece::Move(const Vector3& distance, engine::Spline& curve) {
    const Vector3 target = GetPositionOfPointSelectedAsHandle(curve) + distance;
    const WorldBlock* const tile = World::Instance()->GetBlockAtPosition(target);
    // Only the tile at the handle's target is asked. On a refusal neither the curve nor the record
    // has changed.
    if (!tile || tile->IsLocked()) return false;
    SetPosition(target, curve);
    return true;
}

NodeHeightChangeResult SpecialtyPiece::ChangeHeight(float heightToChange, float minHeightAllowed, float maxHeightAllowed,
                                                    engine::Spline& curve) {
    std::vector<engine::SplinePoint> all = curve.Points();
    const auto stretch = StretchOf(*this, all);
    // The minimum and maximum below need at least one point.
    if (stretch.empty()) return NodeHeightChangeResult::NoError;
    const auto height = [](const engine::SplinePoint& point) { return point.position.y; };
    const float lowest = std::ranges::min(stretch, {}, height).position.y, highest = std::ranges::max(stretch, {}, height).position.y;
    auto result = NodeHeightChangeResult::NoError;
    // A change that goes too far is shortened, not dropped. With the lowest point at 4, a limit of
    // 1 and a change of -5, the piece goes down by 3 and the result names the limit.
    if (minHeightAllowed > lowest + heightToChange) {
        heightToChange = minHeightAllowed - lowest;
        result = NodeHeightChangeResult::MinCoasterHeightReached;
    } else if (maxHeightAllowed < highest + heightToChange) {
        heightToChange = maxHeightAllowed - highest;
        result = NodeHeightChangeResult::MaxCoasterHeightReached;
    }
    Move({0, heightToChange, 0}, curve);
    return result;
}

void SpecialtyPiece::Rotate(float degrees, engine::Spline& curve) {
    const Vector3 handle = GetPositionOfPointSelectedAsHandle(curve);
    const engine::Quaternion turn = engine::AngleAxis(degrees, engine::UP);
    // Read before the points turn: without a recorded orientation it comes from the curve, which
    // would already be turned afterwards. From here on the record has one of its own.
    data.orientation = turn * GetOrientation(curve);
    // A running sum that is not wrapped: 350 and 20 more give 370.
    data.manualRotation += degrees;
    std::vector<engine::SplinePoint> all = curve.Points();
    for (engine::SplinePoint& point : StretchOf(*this, all)) {
        point.position = handle + turn * (point.position - handle);
        point.normal = turn * point.normal;
    }
    curve.SetPoints(std::move(all));
}

// Left and right change places, across the middle of the piece. Its handle stays where it is.
void SpecialtyPiece::MirrorPiece(engine::Spline& curve) {
    if (!points) return;
    // Both are taken before the flag and the points change, since they can depend on the points
    // still in the curve.
    const Vector3 handle = GetPositionOfPointSelectedAsHandle(curve), orientation = GetOrientation(curve);
    data.isMirrored = !data.isMirrored;
    // Starts from the file's points and not from those in the curve, so mirroring twice adds no
    // error.
    std::vector<engine::SplinePoint> fresh = points->GetSplinePoints(card && card->invertedSpline);
    if (data.isMirrored) {
        float middle = 0;
        for (const engine::SplinePoint& point : fresh) middle += point.position.z / static_cast<float>(fresh.size());
        for (engine::SplinePoint& point : fresh) {
            // Reflects across the mean z: with z values 0, 0 and 6 the middle is 2, and they
            // become 4, 4 and -2. The normal is a direction, so its z only changes sign.
            point.position.z = 2 * middle - point.position.z;
            point.normal.z = -point.normal.z;
        }
    }
    const engine::Quaternion turn = TurnTo(orientation);
    std::vector<engine::SplinePoint> all = curve.Points();
    const auto stretch = StretchOf(*this, all);
    for (size_t i = 0; i < stretch.size(); ++i) {
        // `fresh` and the stretch are equally long, as EndIndex counts the same loaded points.
        // Type, color and size of the track's points are kept.
        stretch[i].position = turn * fresh[i].position;
        stretch[i].normal = turn * fresh[i].normal;
    }
    curve.SetPoints(std::move(all));
    // The new points lie around the origin of the file's space until this shift, so it has to
    // follow SetPoints.
    SetPosition(handle, curve);
}

}  // namespace Kelvane::Orvo
