/*
 * Edits one node of a track in place: moves it, raises it, banks it and snaps it to the grid,
 * taking the nodes beside it along where the influence type asks for it. ChangeHeight cuts its
 * distance to the allowed band and hands over to Move, which then lets KeepDistance merge or add
 * nodes on both sides. Nodes that come or go before the edited one shift its index, so
 * mainNodeIndex is corrected along with the track. Snapping is a separate step for after the drag.
 */
#include "game/CoasterBuilder/Editor/CoasterSuperNode.h"

#include <cmath>

#include "engine/core/Numbers.h"
#include "engine/spline/Spline.h"
#include "game/CoasterBuilder/Track/CoasterTools.h"
#include "game/Park/ParkConstants.h"
#include "game/Park/World/World.h"
#include "game/Park/World/WorldBlock.h"

namespace Kelvane::Orvo {

using engine::Vector3;

namespace {

// A stretch longer than 40 is filled with nodes about 18 apart. Neighbors follow half of a
// movement or twist.
constexpr float LONG_STRETCH = 40, NEW_NODE_DISTANCE = 18, INFLUENCE = 0.5f;

// The reference leads into the track's own list, so it must not be kept across a change to the
// track.
const Vector3& PlaceOf(const CoasterTrack& track, int32_t index) { return track.Points()[static_cast<size_t>(index)].position; }

}  // namespace

// The track is not owned and has to outlive this object.
CoasterSuperNode::CoasterSuperNode(CoasterTrack& track, const TrackLimits& limits, int32_t mainNodeIndex, InfluenceType influenceType)
    : influenceType(influenceType), track(&track), limits(limits), mainNodeIndex(mainNodeIndex) {}

// A grid of its own that lies on the station's track, which may stand between two tiles: so a track can go straight on.
Vector3 CoasterSuperNode::SnapToCoasterGrid(const CoasterTrack& track, const Vector3& place) {
    // Counted from the station in thirds of a tile. If a tile were 12 wide and the station stood
    // at 7, a place at 18 would be 2.75 parts away, rounded to 3, and land on 19. The height is
    // kept.
    constexpr float PART = ParkConstants::PARK_TILE_SIZE / 3.f;
    const Vector3& station = PlaceOf(track, 0);
    const auto snap = [](float value, float from) { return from + engine::Round((value - from) / PART) * PART; };
    return {snap(place.x, station.x), place.y, snap(place.z, station.z)};
}

Vector3 CoasterSuperNode::Position() const { return PlaceOf(*track, mainNodeIndex); }

float CoasterSuperNode::TwistAngle() const {
    const Vector3& normal = track->Points()[static_cast<size_t>(mainNodeIndex)].normal;
    return CoasterTools::ComputeAngleOfPoint(normal, CoasterTools::ComputeTangentVectorInNode(track->Curve(), mainNodeIndex));
}

// ---- What is around it

int32_t CoasterSuperNode::Beside(int32_t index, int32_t way) const {
    // Steps over a single vertebra: from node 5 going up, with a vertebra at 6, the answer is 7.
    // The result can lie outside the track, so callers check it.
    const int32_t next = index + way;
    const bool isVertebra = next > 0 && next < track->PointCount() && track->KindAt(next) == TrackPointKind::Vertebra;
    return isVertebra ? next + way : next;
}

int32_t CoasterSuperNode::Neighbor(int32_t way) const {
    if (influenceType == InfluenceType::None) return -1;
    const int32_t next = Beside(mainNodeIndex, way);
    // The last point never follows, nor does a point of a special piece, as moving it alone would
    // bend the piece.
    const bool canFollow = IsEditableNode(next) && next < track->PointCount() - 1 && !IsOfPiece(track->KindAt(next));
    return canFollow ? next : -1;
}

CoasterSuperNode::HeightBand CoasterSuperNode::HeightsOf(int32_t index) const {
    HeightBand band{limits.minTrackHeight, limits.maxTrackHeight};
    if (!limits.OnlyFalls()) return band;
    // Where the track may only fall, a node has to stay between its neighbors: with 20 before it
    // and 12 after it, the band is 12 to 20.
    if (const int32_t next = Beside(index, 1); next < track->PointCount()) band.min = PlaceOf(*track, next).y;
    if (const int32_t before = Beside(index, -1); IsEditableNode(before))
        band.max = PlaceOf(*track, before).y;  // up to the first one water is pumped
    return band;
}

void CoasterSuperNode::MoveNode(int32_t index, const Vector3& distance) {
    // A changed copy goes back through SetPoint, so the point keeps its normal and the curve
    // learns of the change.
    engine::SplinePoint point = track->Points()[static_cast<size_t>(index)];
    point.position += distance;
    track->Curve().SetPoint(static_cast<size_t>(index), point);
}

// ---- Moving

bool CoasterSuperNode::Move(const Vector3& direction) {
    // Checked before anything is touched, so a refusal here needs no restoring.
    const WorldBlock* const tile = World::Instance()->GetBlockAtPosition(Position() + direction);
    if (!tile || tile->IsLocked()) return false;
    // KeepDistance may remove or add nodes before it refuses on the other side, so the whole track
    // and the index are kept for going back.
    const CoasterTrack::State before = track->GetState();
    const int32_t indexBefore = mainNodeIndex;
    MoveNode(mainNodeIndex, direction);
    for (const int32_t way : {-1, 1})
        if (const int32_t neighbor = Neighbor(way); neighbor >= 0) {
            // Read after the main node has moved, so that the neighbor is held against its new
            // height. A rise of 6 asks 3 of the neighbor; from 8 with a band up to 10 it gets only
            // 2. The inner std::min is there because std::clamp needs its lower bound not to
            // exceed the upper one.
            const HeightBand band = HeightsOf(neighbor);
            const float height = PlaceOf(*track, neighbor).y, wanted = height + direction.y * INFLUENCE;
            MoveNode(neighbor, {direction.x * INFLUENCE, std::clamp(wanted, std::min(band.min, band.max), band.max) - height,
                                direction.z * INFLUENCE});
        }
    if (KeepDistance(1, direction) && KeepDistance(-1, direction)) return true;
    track->SetState(before);
    mainNodeIndex = indexBefore;
    return false;
}

// A node that comes too near to the next one takes its place, but a piece, the station and the end stay.
// Nodes fill a stretch that grows long.
bool CoasterSuperNode::KeepDistance(int32_t way, const Vector3& movement) {
    // False makes Move take everything back. The directly adjacent point counts here, even a
    // vertebra.
    const int32_t next = mainNodeIndex + way;
    if (next < 0 || next >= track->PointCount()) return true;
    const Vector3 toNext = PlaceOf(*track, next) - Position();
    if (glm::length(toNext) > LONG_STRETCH) {
        FillStretch(way, NEW_NODE_DISTANCE);
        return true;
    }
    // Merging needs both nearness and a movement towards the other node, so a node can always be
    // pulled away from a close one. With a merge distance of 12, it begins below 6.
    if (glm::length(toNext) >= limits.minDistanceToMergeNodes / 2 || glm::dot(toNext, movement) <= 0) return true;
    const bool isEnd = next == track->PointCount() - 1 || next <= CoasterTrack::NON_EDITABLE_NODES_INDEX;
    if (isEnd || IsOfPiece(track->KindAt(next))) return false;
    CoasterTools::RemoveNode(*track, next);
    // The removed node stood before this one, so all later indices have dropped by one.
    if (way < 0) --mainNodeIndex;
    return true;
}

NodeHeightChangeResult CoasterSuperNode::ChangeHeight(float heightToChange) {
    const HeightBand band = HeightsOf(mainNodeIndex);
    const float height = Position().y;
    auto result = NodeHeightChangeResult::NoError;
    if (height + heightToChange < band.min) {
        // A bound equal to the general limit is reported as the coaster's own, any other comes
        // from a neighbor on a track that only falls.
        result = engine::Approximately(band.min, limits.minTrackHeight) ? NodeHeightChangeResult::MinCoasterHeightReached
                                                                        : NodeHeightChangeResult::MinAquatubeNodeHeightReached;
        // Goes as far as the limit allows: from 14 with a minimum of 12, a change of -5 becomes
        // -2.
        heightToChange = band.min - height;
    } else if (height + heightToChange > band.max) {
        result = engine::Approximately(band.max, limits.maxTrackHeight) ? NodeHeightChangeResult::MaxCoasterHeightReached
                                                                        : NodeHeightChangeResult::MaxAquatubeNodeHeightReached;
        heightToChange = band.max - height;
    }
    Move({0, heightToChange, 0});
    return result;
}

// ---- Banking

bool CoasterSuperNode::Twist(int32_t index, float degrees) {
    engine::SplinePoint point = track->Points()[static_cast<size_t>(index)];
    const Vector3 ahead = CoasterTools::ComputeTangentVectorInNode(track->Curve(), index);
    const float angle = CoasterTools::ComputeAngleOfPoint(point.normal, ahead);
    // The twist is applied up to the limit even if it is cut: from 50 with a limit of 60, 20 more
    // degrees give 60 and the answer false.
    const float wanted = std::clamp(angle + degrees, -limits.maxBankingAngle, limits.maxBankingAngle);
    point.normal = engine::AngleAxis(wanted - angle, ahead) * point.normal;
    track->Curve().SetPoint(static_cast<size_t>(index), point);
    return engine::Approximately(wanted, angle + degrees);
}

int32_t CoasterSuperNode::Rotate(float degrees) {
    // The sign tells which limit was hit. The neighbors are left alone then, or they would go on
    // turning while this node stands still.
    if (!Twist(mainNodeIndex, degrees)) return degrees > 0 ? 1 : -1;
    for (const int32_t way : {-1, 1})
        if (const int32_t neighbor = Neighbor(way); neighbor >= 0) Twist(neighbor, degrees * INFLUENCE);
    return 0;
}

// ---- Once the finger is gone

void CoasterSuperNode::SnapNodes() {
    // The indices are gathered once, which holds because snapping moves nodes but never adds or
    // removes any.
    for (const int32_t index : {mainNodeIndex, Neighbor(-1), Neighbor(1)}) {
        if (index < 0) continue;
        const Vector3 place = SnapToCoasterGrid(*track, PlaceOf(*track, index));
        const auto isTaken = [&](int32_t other) {
            return other < track->PointCount() && glm::distance(place, PlaceOf(*track, other)) < limits.minDistanceToMergeNodes / 4;
        };
        // A node stays off the grid if its snapped place would almost meet an adjacent node,
        // nearer than 3 for a merge distance of 12.
        if (!isTaken(index - 1) && !isTaken(index + 1)) MoveNode(index, place - PlaceOf(*track, index));
    }
}

void CoasterSuperNode::AddNodesFromLayout(float minDistanceFromNode, bool checkLow, bool checkHigh) {
    // Nodes added on this side come after the main node and leave its index as it is.
    if (checkHigh) FillStretch(1, minDistanceFromNode);
    if (checkLow) FillStretch(-1, minDistanceFromNode);
}

void CoasterSuperNode::FillStretch(int32_t way, float distance) {
    const int32_t other = Beside(mainNodeIndex, way);
    if (other < 0 || other >= track->PointCount()) return;
    if (limits.OnlyFalls() && way < 0 && !IsEditableNode(other)) return;  // up to its first node, water is pumped in one go
    // The tool gets the lower index first, whichever way is filled. Two nodes added before main
    // node 5 make it node 7.
    const int32_t added = CoasterTools::FillStretch(*track, std::min(mainNodeIndex, other), std::max(mainNodeIndex, other), distance);
    if (way < 0) mainNodeIndex += added;
}

}  // namespace Kelvane::Orvo
