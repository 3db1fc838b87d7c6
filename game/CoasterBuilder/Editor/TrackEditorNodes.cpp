// Nodes and special pieces that come and go.
#include <algorithm>
#include <span>

#include "engine/core/Numbers.h"
#include "engine/spline/Spline.h"
#include "game/Cardulum/Cards/CoasterPartData.h"
#include "game/CoasterBuilder/Editor/TrackEditor.h"
#include "game/CoasterBuilder/Track/CoasterTools.h"
#include "game/Park/ParkConstants.h"
#include "game/Park/World/World.h"
#include "game/Park/World/WorldBlock.h"

namespace Kelvane::Orvo {

using engine::Vector3;

namespace {

constexpr int32_t FIRST = CoasterTrack::NON_EDITABLE_NODES_INDEX;
// Measured on the ground only, so the height of the end doesn't matter.
constexpr float CATCHING_DISTANCE = 12;
constexpr float ROOM_BEHIND_PIECE = 25, LONGEST_BESIDE_PIECE = 15;

const Vector3& PlaceOf(const CoasterTrack& track, int32_t index) { return track.Points()[static_cast<size_t>(index)].position; }
bool IsLocked(const Vector3& place) {
    // Where there is no tile, the place counts as locked, so track can't leave the world.
    const WorldBlock* const tile = World::Instance()->GetBlockAtPosition(place);
    return !tile || tile->IsLocked();
}

}  // namespace

// One tile on from the station's last point. The direction is flattened first, so the new place
// has the height of that point.
Vector3 TrackEditor::PlaceBehindStation() const {
    const Vector3 last = PlaceOf(*track, FIRST - 1), before = PlaceOf(*track, FIRST - 2);
    return last + engine::Normalized(Vector3(last.x - before.x, 0, last.z - before.z)) * static_cast<float>(ParkConstants::PARK_TILE_SIZE);
}

// The rails are wide, and so are the trains on them.
bool TrackEditor::IsCoasterGridPositionValid(const Vector3& position) {
    constexpr float TILE = ParkConstants::PARK_TILE_SIZE;
    for (const float x : {-TILE, TILE})
        for (const float z : {-TILE, TILE})
            if (IsLocked(position + Vector3(x, 0, z))) return false;
    return true;
}

// ---- Laying track

// A quick finger goes far between two frames, and there shall be track all the way. Near the station,
// the end finds its first point by itself.
void TrackEditor::CoasterEditorDrag(const Vector3& place) {
    // Only the held end of an open track can be dragged out; every other drag is ignored.
    if (!controlSuperNode || track->IsClosed() || !IsTheLastNode(controlSuperNode->MainNodeIndex())) return;
    const Vector3 begin = controlSuperNode->Position(), station = PlaceOf(*track, 0);
    const bool isAtStation = std::hypot(place.x - station.x, place.z - station.z) < CATCHING_DISTANCE;
    // The finger gives only a place on the ground, so the end keeps the height it had when the
    // drag began.
    const Vector3 end = isAtStation ? Vector3(station.x, begin.y, station.z) : Vector3(place.x, begin.y, place.z);
    // The lower bound of 1 prevents a division by zero and a flood of tiny steps. A way of 10 with
    // a distance of 4 gives 3 steps; no way at all gives none.
    const int32_t steps = engine::CeilToInteger(glm::distance(begin, end) / std::max(1.f, limits.minDistanceToMergeNodes));
    bool hasMoved = false;
    refusal = nullptr;
    for (int32_t i = 1; i <= steps; ++i) {
        // Read anew each time, as the step before may have moved the end or been refused. The
        // targets lie on the fixed line from begin to end, so a refusal doesn't shift the later
        // ones.
        const Vector3 from = controlSuperNode->Position();
        const Vector3 to =
            CoasterSuperNode::SnapToCoasterGrid(*track, engine::Lerp(begin, end, static_cast<float>(i) / static_cast<float>(steps)));
        if (engine::Same(to, CoasterSuperNode::SnapToCoasterGrid(*track, from))) continue;
        // Each step is tried by itself, so a refused one doesn't end the drag. The |= evaluates
        // its right side even when hasMoved is already true, which || wouldn't.
        hasMoved |= Try([&] {
            if (!IsCoasterGridPositionValid(to)) return false;
            if (!TakeTrackBack(from, to)) LayTrack(from, to);
            RepositionSpline();
            return true;
        });
    }
    if (hasMoved) TryStep([] { return true; });
}

// The finger goes back over the node before the last.
bool TrackEditor::TakeTrackBack(const Vector3& from, const Vector3& to) {
    // With more than one point behind the station, the index before the end, even past a vertebra,
    // is at least FIRST - 1 and can be read before it is checked below.
    const int32_t last = track->PointCount() - 1;
    if (last <= FIRST) return false;
    const TrackPointKind kind = track->KindAt(last - 1);
    const int32_t before = kind == TrackPointKind::Vertebra ? last - 2 : last - 1;
    const Vector3 back = PlaceOf(*track, before) - from;
    // The movement must point to within about 45 degrees of the earlier node and must end close to
    // it, so a mere sideways turn doesn't shorten the track.
    const bool isBackThere = glm::dot(engine::Normalized(back), engine::Normalized(to - from)) > 0.7f &&
                             glm::distance(PlaceOf(*track, before), to) < limits.minDistanceToMergeNodes;
    // Points of the station and of pieces can't become the held end.
    if (!isBackThere || before < FIRST || track->KindAt(before) != TrackPointKind::Node) return false;
    // With the end at 9, a vertebra at 8 and a node at 7, points 9 and 8 go and node 7 is held
    // from then on.
    for (int32_t i = last; i > before; --i) CoasterTools::RemoveNode(*track, i);
    controlSuperNode->ReassignSuperNode(before);
    return true;
}

// Nodes and vertebrae take turns behind the finger.
void TrackEditor::LayTrack(const Vector3& from, const Vector3& to) {
    const int32_t last = track->PointCount() - 1;
    const Vector3 behind = from - PlaceOf(*track, last - 1);
    // Grows only when the end is far enough from the point before it and still moves away from it.
    // Otherwise the end itself moves and the number of points stays the same.
    if (glm::length(behind) > limits.minDistanceToMergeNodes && glm::dot(behind, to - from) > 0) {
        // The old end becomes a vertebra unless one is already before it. Node, vertebra, end
        // grows to node, vertebra, node, end; at the next growth that end turns into a vertebra.
        if (track->KindAt(last - 1) != TrackPointKind::Vertebra) {
            engine::SplinePoint vertebra = track->Points().back();
            SetKind(vertebra, TrackPointKind::Vertebra);
            track->Curve().SetPoint(static_cast<size_t>(last), vertebra);
        }
        CoasterTools::InsertNode(*track, last + 1, {.position = to});
        controlSuperNode->ReassignSuperNode(last + 1);
    } else {
        engine::SplinePoint end = track->Points().back();
        end.position = to;
        track->Curve().SetPoint(static_cast<size_t>(last), end);
    }
}

// Fingers and eyes hardly tell two nodes apart that nearly touch: the one before an open end gives way to it.
void TrackEditor::KeepEndApart() {
    const int32_t before = track->PointCount() - 2;
    const bool isNear = glm::distance(PlaceOf(*track, before), PlaceOf(*track, before + 1)) < limits.minDistanceToMergeNodes;
    // A node right behind a piece stays, however near the end is, and so does the first one behind
    // the station.
    if (!isNear || before <= FIRST || track->KindAt(before) != TrackPointKind::Node || IsOfPiece(track->KindAt(before - 1))) return;
    CoasterTools::RemoveNode(*track, before);
    // The end has moved down by one index, and the held node must follow it.
    controlSuperNode->ReassignSuperNode(before);
}

// The last node of a closed track stands behind the station, in line with it. Others that stand within `room` of it go. A track that comes
// from beside the station gets another one to turn at, by `turn` further behind and to its side.
void TrackEditor::LeadStraightIntoStation(float room, float turn) {
    const Vector3 ahead = engine::Normalized(PlaceOf(*track, 1) - PlaceOf(*track, 0));
    const Vector3 place = PlaceOf(*track, 0) - ahead * static_cast<float>(ParkConstants::PARK_TILE_SIZE);
    const auto isInTheWay = [&](int32_t point) {
        // With a room of 0, the merging distance still applies. Pieces and the first point behind
        // the station stop the clearing.
        return point > FIRST && !IsOfPiece(track->KindAt(point)) &&
               glm::distance(PlaceOf(*track, point), place) < std::max(room, limits.minDistanceToMergeNodes);
    };
    while (isInTheWay(track->PointCount() - 2)) CoasterTools::RemoveNode(*track, track->PointCount() - 2);
    const int32_t index = track->PointCount() - 1;
    CoasterTools::InsertNode(*track, index, {.position = place});
    if (turn > 0) {
        const Vector3 right(ahead.z, 0, -ahead.x);
        // Takes the side from which the track comes. With ahead (0, 0, 1), right is (1, 0, 0); a
        // track from the left with a turn of 10 gets its node 10 further back and 10 to the left.
        const float side = glm::dot(PlaceOf(*track, index - 1) - place, right) < 0 ? -turn : turn;
        // Inserted at the same index, it comes before the straight node, so the order is turning
        // node, straight node, station.
        CoasterTools::InsertNode(*track, index, {.position = place - ahead * turn + right * side});
    }
    // The stretch is measured from a node, so a vertebra at its beginning is passed over.
    const int32_t from = track->KindAt(index - 1) == TrackPointKind::Vertebra ? index - 2 : index - 1;
    CoasterTools::FillStretch(*track, from, index, limits.maxDistanceBetweenNodesToAdd);
}

// ---- Special pieces

bool TrackEditor::AddNodeAtEndOfInsert() {
    const int32_t last = track->PointCount() - 1;
    const Vector3 end = PlaceOf(*track, last);
    // Goes on in the direction of the last two points. The height is clamped afterwards, so near a
    // height limit the new stretch is less steep than the old one.
    Vector3 place = end + engine::Normalized(end - PlaceOf(*track, last - 1)) * ROOM_BEHIND_PIECE;
    place.y = std::clamp(place.y, limits.minTrackHeight, limits.maxTrackHeight);
    if (IsLocked(place)) return false;
    CoasterTools::InsertNode(*track, last + 1, {.position = place});
    return true;
}

// A false return may come after points were already added or replaced, so the caller has to put
// the track back.
bool TrackEditor::LaySpecialInsert(const std::shared_ptr<CoasterSpecialInsertData>& card, int32_t node, Fit fit) {
    if (IsTheLastNode(node) && !track->IsClosed() && !AddNodeAtEndOfInsert()) return false;  // a piece is never the end of a track
    SpecialtyPiece* const piece = track->Container().AddPiece(card);
    if (!piece) {
        engine::LogError("No special insert file on " + card->identificationName);
        return false;
    }
    // The held node is about to be replaced by the piece's points, so the hold on it ends first.
    controlSuperNode.reset();
    // Takes the piece just added as the last in the list.
    specialtyPieceUnderEdition = track->Pieces().size() - 1;
    InsertNodes(*piece, node, fit);
    VerifySeparationSpecialtyAndNeighbors();
    // Everything behind the piece is levelled anew from its end, because the piece may have come
    // out lower than the track that follows it.
    if (limits.OnlyFalls()) LevelTrack(SpecialtyPieceUnderEdition()->EndIndex());
    RepositionSpline();
    return track->GetState().FindFault().empty();
}

void TrackEditor::InsertNodes(SpecialtyPiece& piece, int32_t index, Fit fit) {
    const bool isInverted = piece.Card()->invertedSpline;
    // Both are read while the replaced node still exists.
    const Vector3 place = PlaceOf(*track, index), ahead = CoasterTools::ComputeTangentVectorInNode(track->Curve(), index);
    // Where track may only fall, the piece must not rise above the point before it.
    const float highest = limits.OnlyFalls() ? PlaceOf(*track, index - 1).y : limits.maxTrackHeight;
    std::vector<engine::SplinePoint> inserted =
        piece.GetSplinePointsOffsettedToPositionAndOrientation(place, isInverted ? -ahead : ahead, limits.minTrackHeight, highest);
    for (engine::SplinePoint& point : inserted)
        if (KindOf(point) != TrackPointKind::SpecialSelector) SetKind(point, TrackPointKind::Special);
    Vector3 passed = inserted.back().position - inserted.front().position;
    // Slides the piece back along the ground by a share of its length: at 0 it begins at the
    // replaced node, at 0.5 a piece 20 long begins 10 before it. The height isn't shifted.
    for (engine::SplinePoint& point : inserted) point.position -= Vector3(passed.x, 0, passed.z) * fit.before;
    std::vector<engine::SplinePoint> points = track->Points();
    points.erase(points.begin() + index);
    points.insert(points.begin() + index, inserted.begin(), inserted.end());
    track->Curve().SetPoints(std::move(points));
    // One point gave way to all the inserted ones, so 7 new points move the later indexes by 6.
    // The new piece gets its own index after this, so that the shift can't move it.
    track->Container().UpdateIndexes(index, static_cast<int32_t>(inserted.size()) - 1);
    piece.data.index = index;
    piece.data.center = piece.GetPositionOfPointSelectedAsHandle(track->Curve());
    const float reach = glm::length(passed) + limits.minDistanceToMergeNodes;
    // A piece that begins at the node first tries to push the rest of the track along. Nodes are
    // cleared away only if that fails, or if the piece also reaches backwards.
    if (fit.before > 0 || !MoveOnBehind(piece, inserted.back().position - place)) {
        ClearWay(piece.EndIndex(), 1, fit.room, reach);
        ClearWay(piece.StartIndex(), -1, fit.room, reach);
    }
    // Runs after the clearing, since that can leave two pieces side by side.
    SeparateFromPiece(piece.EndIndex(), 1);
    SeparateFromPiece(piece.StartIndex(), -1);
    RepositionSpline();
}

// What is behind a new piece moves on with its end.
bool TrackEditor::MoveOnBehind(const SpecialtyPiece& piece, const Vector3& passed) {
    std::vector<engine::SplinePoint> points = track->Points();
    // Begins behind the piece's last point. Nothing there counts as movable, and the call
    // succeeds.
    const auto behind = std::span(points).subspan(static_cast<size_t>(piece.EndIndex()) + 1);
    const auto canMoveOn = [&](const engine::SplinePoint& point) {
        const float height = point.position.y + passed.y;
        return !IsLocked(point.position + passed) && height >= limits.minTrackHeight && height <= limits.maxTrackHeight;
    };
    // All points are checked before the first one moves, so a refusal leaves the track untouched.
    // A closed track can't be pushed, because its end is bound to the station.
    if (track->IsClosed() || !std::ranges::all_of(behind, canMoveOn)) return false;
    for (engine::SplinePoint& point : behind) point.position += passed;
    track->Curve().SetPoints(std::move(points));
    return true;
}

// A new piece takes the place of the nodes that it runs over, and of those that leave no room for a bend at its end. The track leads
// straight out of it then, and bends behind that.
void TrackEditor::ClearWay(int32_t edge, int32_t way, float room, float reach) {
    const Vector3 end = PlaceOf(*track, edge), outwards = engine::Normalized(end - PlaceOf(*track, edge - way));
    const auto isInTheWay = [&](int32_t point) {
        const bool isFree = point > FIRST && point + 1 < track->PointCount() && !IsOfPiece(track->KindAt(point));
        // A point that isn't free may lie outside the list, so its place isn't read.
        const Vector3 to = isFree ? PlaceOf(*track, point) - end : Vector3(0);
        const float distance = glm::length(to);
        // Two cases are in the way: points within room, and points within reach that lie beside or
        // behind the edge, so that the track would have to double back to them.
        return isFree && (distance < room || (distance < reach && glm::dot(to, outwards) < limits.minDistanceToMergeNodes / 2));
    };
    int32_t next = edge + way;
    // After a removal behind the piece, the following point slides into the same index; before the
    // piece, the next one to look at is one lower.
    for (; isInTheWay(next); next = way > 0 ? next : next - 1) CoasterTools::RemoveNode(*track, next);
    constexpr float STRAIGHT = 12;
    Vector3 place = end + engine::Normalized(Vector3(outwards.x, 0, outwards.z)) * STRAIGHT;
    place.y = std::clamp(end.y + outwards.y * STRAIGHT, limits.minTrackHeight, limits.maxTrackHeight);
    // If the next point is nearer than 24, a lead node at 12 would crowd it, so none is added.
    if (room == 0 || limits.OnlyFalls() || IsOfPiece(track->KindAt(next)) || glm::distance(PlaceOf(*track, next), end) < 2 * STRAIGHT)
        return;
    // The lead must lie between the edge and the next point, which is before next on the way
    // forward and after it on the way back.
    const int32_t lead = way > 0 ? next : next + 1;
    CoasterTools::InsertNode(*track, lead, {.position = place});
}

// Two pieces have a node between them, by which the player takes hold of the track.
void TrackEditor::SeparateFromPiece(int32_t edge, int32_t way) {
    const int32_t next = edge + way, far = next + way;
    // The station's points and the last point of the track are left alone.
    if (next < FIRST || next + 1 >= track->PointCount()) return;
    if (IsOfPiece(track->KindAt(next))) return InsertNewNode(std::min(edge, next), std::max(edge, next));
    // A single vertebra between two pieces isn't enough to hold the track by, so it is turned into
    // a node where it lies.
    if (track->KindAt(next) != TrackPointKind::Vertebra || !IsOfPiece(track->KindAt(far))) return;
    engine::SplinePoint node = track->Points()[static_cast<size_t>(next)];
    SetKind(node, TrackPointKind::Node);
    track->Curve().SetPoint(static_cast<size_t>(next), node);
}

// Needs two neighbouring points in rising order. The place is the middle of the straight line
// between them, while the normal comes from halfway along the curve, so the banking runs on
// evenly.
void TrackEditor::InsertNewNode(int32_t indexA, int32_t indexB) {
    const Vector3 a = PlaceOf(*track, indexA), b = PlaceOf(*track, indexB);
    const engine::Spline& curve = track->Curve();
    const float middle = (curve.AtPoint(static_cast<size_t>(indexA)).distance + curve.AtPoint(static_cast<size_t>(indexB)).distance) / 2;
    CoasterTools::InsertNode(*track, indexB, {.position = (a + b) * 0.5f, .normal = curve.At(middle).normal});
}

void TrackEditor::TakeOut(const SpecialtyPiece& piece, float room) {
    // Copied first, because the piece is gone from the container before they are last used.
    const int32_t start = piece.StartIndex(), end = piece.EndIndex();
    std::vector<engine::SplinePoint> points = track->Points();
    points.erase(points.begin() + start, points.begin() + end + 1);
    track->Container().RemovePiece(piece);
    // A piece from 5 to 9 takes five points with it, so later indexes go down by 5.
    track->Container().UpdateIndexes(start, start - end - 1);
    track->Curve().SetPoints(std::move(points));
    const auto isInTheWay = [&](int32_t point) {
        return point > FIRST && point + 1 < track->PointCount() && !IsOfPiece(track->KindAt(point)) &&
               glm::distance(PlaceOf(*track, point), PlaceOf(*track, start - 1)) < room;
    };
    while (isInTheWay(start)) CoasterTools::RemoveNode(*track, start);
    // If the two sides don't fall together, a node is put between them, unless the track now ends
    // at the gap.
    if (start < track->PointCount() && !JoinAcrossGap(start)) InsertNewNode(start - 1, start);
    RepositionSpline();
}

// The state comes from the caller because the track may already have been changed, as when
// RemoveLastControlNode opens it first. Undo then leads back to before that.
void TrackEditor::RemoveSelectedSpecialtyPieceNodes(CoasterTrack::State trackBefore) {
    const int32_t start = SpecialtyPieceUnderEdition()->StartIndex();
    CoasterEditorUndoAction action{CoasterManipulations::RemovingSpecial, start, std::move(trackBefore)};
    const bool isDone = TryWithRoom([this](float room) {
        TakeOut(*SpecialtyPieceUnderEdition(), room);
        specialtyPieceUnderEdition.reset();
        return track->GetState().FindFault().empty();
    });
    if (!isDone) {
        // Needed besides the trying, as it also takes back what the caller did beforehand.
        track->SetState(action.trackBefore);
        return ExplainRefusal();
    }
    EndEdit(std::move(action));
    // If no node can be selected at the gap, the listeners still have to hear that the piece is no
    // longer selected.
    if (!SelectNode(start)) onSelectionChanged();
}

void TrackEditor::VerifySeparationSpecialtyAndNeighbors() {
    const SpecialtyPiece& piece = *SpecialtyPieceUnderEdition();
    const auto check = [&](int32_t edge, int32_t way) {
        const auto isNear = [&](int32_t point) {
            return point > FIRST && point + 1 < track->PointCount() && !IsOfPiece(track->KindAt(point)) &&
                   glm::distance(PlaceOf(*track, point), PlaceOf(*track, edge)) < limits.minDistanceToMergeNodes / 2;
        };
        // A point that nearly touches the edge goes. Otherwise the stretch to the next point that
        // isn't a vertebra is filled up, with its ends put in rising order for both directions.
        if (isNear(edge + way)) return CoasterTools::RemoveNode(*track, edge + way);
        const int32_t next = edge + way, other = track->KindAt(next) == TrackPointKind::Vertebra ? next + way : next;
        CoasterTools::FillStretch(*track, std::min(edge, other), std::max(edge, other), LONGEST_BESIDE_PIECE);
    };
    check(piece.EndIndex(), 1);  // first: it leaves the piece's own points where they are
    check(piece.StartIndex(), -1);
}

// ---- Removing

void TrackEditor::RemoveNode() {
    if (SpecialtyPieceUnderEdition()) return RemoveSelectedSpecialtyPieceNodes(track->GetState());
    const int32_t count = track->PointCount();
    // One node behind the station, with or without a vertebra before it. An open track keeps it,
    // so it is moved back to its first place instead of being removed.
    const bool isOnlyOne = count == FIRST + 1 || (count == FIRST + 2 && track->KindAt(FIRST) == TrackPointKind::Vertebra);
    if (isOnlyOne && !track->IsClosed()) return RepositionFirstNode();
    // With nothing held, the end is meant. On a closed track a held node is always removed by
    // itself.
    const bool isLast = !controlSuperNode || (IsTheLastNode(controlSuperNode->MainNodeIndex()) && !track->IsClosed());
    isLast ? RemoveLastControlNode() : RemoveSelectedNode();
}

// Where the track led away and back, two nodes are left in one place. They become one.
bool TrackEditor::JoinAcrossGap(int32_t behind) {
    int32_t before = behind - 1;
    if (track->KindAt(before) == TrackPointKind::Vertebra) --before;
    if (behind + 1 < track->PointCount() && track->KindAt(behind) == TrackPointKind::Vertebra) ++behind;
    const bool isNear = glm::distance(PlaceOf(*track, before), PlaceOf(*track, behind)) < limits.minDistanceToMergeNodes / 2;
    // The node behind goes by preference, but not the last point of a closed track, which is the
    // station's.
    const bool isBehindFree = track->KindAt(behind) == TrackPointKind::Node && track->KindAt(before) == TrackPointKind::Node &&
                              before >= FIRST && (!track->IsClosed() || behind + 1 < track->PointCount());
    const bool isBeforeFree = track->KindAt(before) == TrackPointKind::Node && before > FIRST;
    if (!isNear || (!isBehindFree && !isBeforeFree)) return false;
    const int32_t first = isBehindFree ? before + 1 : before;
    // With nodes at 6 and 8 and a vertebra at 7, either 8 and 7 go or, if the one behind must
    // stay, 7 and 6.
    for (int32_t i = isBehindFree ? behind : behind - 1; i >= first; --i) CoasterTools::RemoveNode(*track, i);
    return true;
}

// With a vertebra beside it, so that nodes and vertebrae still take turns.
void TrackEditor::RemoveSelectedNode() {
    const int32_t node = controlSuperNode->MainNodeIndex();
    CoasterEditorUndoAction action{CoasterManipulations::Removing, node, track->GetState()};
    const bool isDone = Try([&] {
        const auto isVertebra = [&](int32_t point) {
            return point < track->PointCount() && track->KindAt(point) == TrackPointKind::Vertebra;
        };
        // Both are read before the first removal, which would shift the indexes.
        const bool hasBehind = isVertebra(node + 1), hasBefore = isVertebra(node - 1);
        // The vertebra behind goes first, so the node keeps its index. Of vertebrae at 4 and 6
        // around node 5 only 6 goes, and 4 then serves the joined stretch.
        if (hasBehind) CoasterTools::RemoveNode(*track, node + 1);
        CoasterTools::RemoveNode(*track, node);
        if (hasBefore && !hasBehind) CoasterTools::RemoveNode(*track, node - 1);
        // The gap lies one lower if the vertebra before the node went with it.
        JoinAcrossGap(hasBefore && !hasBehind ? node - 1 : node);
        RepositionSpline();
        return true;
    });
    if (!isDone) return ExplainRefusal();
    CancelNodeSelection();
    AdjustSplinePointNormals();
    EndEdit(std::move(action));
}

// A closed track opens for it. A piece at its end goes as a whole.
void TrackEditor::RemoveLastControlNode() {
    const bool wasClosed = track->IsClosed();
    // The state is taken before the track opens, so undo closes it again.
    CoasterEditorUndoAction action{wasClosed ? CoasterManipulations::OpeningTrack : CoasterManipulations::RemoveLast,
                                   track->PointCount() - 1, track->GetState()};
    CancelNodeSelection();
    CloseTrack(false);
    // Counted only after the opening.
    int32_t last = track->PointCount() - 1;
    int32_t before = last - 1;
    if (track->KindAt(before) == TrackPointKind::Vertebra) --before;
    if (const SpecialtyPiece* const piece = CoasterTools::GetSpecialtyPieceContainingIndex(before, track->Container())) {
        SelectSpecialtyPiece(*piece);
        // Hands on the state from before the opening, so the piece and the opening are undone in
        // one step.
        return RemoveSelectedSpecialtyPieceNodes(std::move(action.trackBefore));
    }
    // Stops at the node before the end, or at FIRST, so at least one point stays behind the
    // station.
    for (; last > std::max(before, FIRST); --last) CoasterTools::RemoveNode(*track, last);
    if (track->KindAt(last) == TrackPointKind::Vertebra) {  // the only one behind the station
        engine::SplinePoint end = track->Points().back();
        SetKind(end, TrackPointKind::Node);
        track->Curve().SetPoint(static_cast<size_t>(last), end);
    }
    RepositionSpline();
    EndEdit(std::move(action));
}

void TrackEditor::RepositionFirstNode() {
    if (GetRemoveContext() == RemoveLastContext::nonRemovable) return;
    CoasterEditorUndoAction action{CoasterManipulations::Position, FIRST, track->GetState()};
    CancelNodeSelection();
    std::vector<engine::SplinePoint> points = track->Points();
    // Cuts the track down to the station's points, then one node follows at its usual place.
    points.resize(FIRST);
    points.push_back({.position = PlaceBehindStation()});
    track->Curve().SetPoints(std::move(points));
    EndEdit(std::move(action));
}

}  // namespace Kelvane::Orvo
