// Nodes and special pieces that come and go.
#include <algorithm>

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
constexpr float ROOM_BEHIND_PIECE = 25, LONGEST_BESIDE_PIECE = 15;

const Vector3& PlaceOf(const CoasterTrack& track, int32_t index) { return track.Points()[static_cast<size_t>(index)].position; }
bool IsLocked(const Vector3& place) {
    const WorldBlock* const tile = World::Instance()->GetBlockAtPosition(place);
    return !tile || tile->IsLocked();
}

}  // namespace

Vector3 TrackEditor::PlaceBehindStation() const {
    const Vector3 last = PlaceOf(*track, FIRST - 1), before = PlaceOf(*track, FIRST - 2);
    return last + engine::Normalized(Vector3(last.x - before.x, 0, last.z - before.z)) * static_cast<float>(ParkConstants::PARK_TILE_SIZE);
}

// The rails are wide, and so are the trains on them.
bool TrackEditor::IsCoasterGridPositionValid(const Vector3& position) const {
    constexpr float TILE = ParkConstants::PARK_TILE_SIZE;
    for (const float x : {-TILE, TILE})
        for (const float z : {-TILE, TILE})
            if (IsLocked(position + Vector3(x, 0, z))) return false;
    return true;
}

// ---- Laying track

void TrackEditor::CoasterEditorDrag(const Vector3& place) {
    if (!controlSuperNode || track->IsClosed() || !IsTheLastNode(controlSuperNode->MainNodeIndex())) return;
    const Vector3 from = controlSuperNode->Position(), to = CoasterSuperNode::SnapToCoasterGrid({place.x, from.y, place.z});
    if (IsLocked(to) || engine::Same(to, CoasterSuperNode::SnapToCoasterGrid(from)) || !IsCoasterGridPositionValid(to)) return;
    if (!TakeTrackBack(from, to) && !LayTrack(from, to)) return;
    RepositionSpline();
    hasEditionChanged = true;
    ModifyCoaster();
}

// The finger goes back over the node before the last.
bool TrackEditor::TakeTrackBack(const Vector3& from, const Vector3& to) {
    const int32_t last = track->PointCount() - 1;
    if (last <= FIRST) return false;
    const TrackPointKind kind = track->KindAt(last - 1);
    const int32_t before = kind == TrackPointKind::Vertebra ? last - 2 : last - 1;
    const Vector3 back = PlaceOf(*track, before) - from;
    const bool isBackThere = glm::dot(engine::Normalized(back), engine::Normalized(to - from)) > 0.7f &&
                             glm::distance(PlaceOf(*track, before), to) < limits.minDistanceToMergeNodes;
    if (!isBackThere || before < FIRST || track->KindAt(before) != TrackPointKind::Node) return false;
    for (int32_t i = last; i > before; --i) CoasterTools::RemoveNode(*track, i);
    controlSuperNode->ReassignSuperNode(before);
    return true;
}

// Nodes and vertebrae take turns behind the finger.
bool TrackEditor::LayTrack(const Vector3& from, const Vector3& to) {
    const int32_t last = track->PointCount() - 1, lengthBefore = track->Length();
    const CoasterTrack::State before = track->GetState();
    const Vector3 behind = from - PlaceOf(*track, last - 1);
    engine::SplinePoint end = track->Points().back();
    end.position = to;
    if (glm::length(behind) > limits.minDistanceToMergeNodes && glm::dot(behind, to - from) > 0) {
        if (track->KindAt(last - 1) != TrackPointKind::Vertebra) {
            engine::SplinePoint vertebra = track->Points().back();
            SetKind(vertebra, TrackPointKind::Vertebra);
            track->Curve().SetPoint(static_cast<size_t>(last), vertebra);
        }
        SetKind(end, TrackPointKind::Node);
        CoasterTools::InsertNode(*track, last + 1, end);
        controlSuperNode->ReassignSuperNode(last + 1);
    } else {
        track->Curve().SetPoint(static_cast<size_t>(last), end);
    }
    if (KeepLengthInLimits(lengthBefore)) return true;
    track->SetState(before);
    controlSuperNode->ReassignSuperNode(last);
    return false;
}

// ---- Special pieces

bool TrackEditor::AddNodeAtEndOfInsert() {
    const int32_t last = track->PointCount() - 1;
    const Vector3 end = PlaceOf(*track, last);
    Vector3 place = end + engine::Normalized(end - PlaceOf(*track, last - 1)) * ROOM_BEHIND_PIECE;
    place.y = std::clamp(place.y, limits.minTrackHeight, limits.maxTrackHeight);
    if (IsLocked(place)) return false;
    CoasterTools::InsertNode(*track, last + 1, {.position = place});
    return true;
}

void TrackEditor::InsertNodes(SpecialtyPiece& piece, int32_t index) {
    const bool isInverted = piece.Card()->invertedSpline;
    const Vector3 place = PlaceOf(*track, index), ahead = CoasterTools::ComputeTangentVectorInNode(track->Curve(), index);
    const float highest = limits.OnlyFalls() ? PlaceOf(*track, index - 1).y : limits.maxTrackHeight;
    std::vector<engine::SplinePoint> inserted = piece.GetSplinePointsOffsettedToPositionAndOrientation(
        place, isInverted ? -ahead : ahead, limits.minTrackHeight, highest);
    for (engine::SplinePoint& point : inserted)
        if (KindOf(point) != TrackPointKind::SpecialSelector) SetKind(point, TrackPointKind::Special);
    // What is behind it moves on, so that the track does not run back.
    const Vector3 passed = inserted.back().position - place;
    std::vector<engine::SplinePoint> points = track->Points();
    if (!track->IsClosed())
        for (auto point = points.begin() + index + 1; point != points.end(); ++point)
            if (!IsLocked(point->position + passed)) point->position += passed;
    points.erase(points.begin() + index);
    points.insert(points.begin() + index, inserted.begin(), inserted.end());
    track->Curve().SetPoints(std::move(points));
    track->Container().UpdateIndexes(index, static_cast<int32_t>(inserted.size()) - 1);
    piece.data.index = index;

    const auto isPiece = [&](int32_t point) { return CoasterTools::GetSpecialtyPieceContainingIndex(point, track->Container()) != nullptr; };
    if (const int32_t behind = piece.EndIndex() + 1; behind < track->PointCount() && isPiece(behind)) InsertNewNode(behind - 1, behind);
    if (piece.StartIndex() > FIRST && isPiece(piece.StartIndex() - 1)) InsertNewNode(piece.StartIndex() - 1, piece.StartIndex());
    RepositionSpline();
}

void TrackEditor::InsertNewNode(int32_t indexA, int32_t indexB) {
    const Vector3 a = PlaceOf(*track, indexA), b = PlaceOf(*track, indexB);
    const engine::Spline& curve = track->Curve();
    const float middle = (curve.AtPoint(static_cast<size_t>(indexA)).distance + curve.AtPoint(static_cast<size_t>(indexB)).distance) / 2;
    CoasterTools::InsertNode(*track, indexB, {.position = (a + b) * 0.5f, .normal = curve.At(middle).normal});
}

void TrackEditor::RemoveSelectedSpecialtyPieceNodes() {
    const SpecialtyPiece& piece = *SpecialtyPieceUnderEdition();
    const int32_t start = piece.StartIndex(), end = piece.EndIndex();
    CoasterEditorUndoAction action{CoasterManipulations::RemovingSpecial, start, track->GetState()};
    std::vector<engine::SplinePoint> points = track->Points();
    points.erase(points.begin() + start, points.begin() + end + 1);
    specialtyPieceUnderEdition.reset();
    track->Container().RemovePiece(piece);
    track->Container().UpdateIndexes(start, start - end - 1);
    track->Curve().SetPoints(std::move(points));
    if (start < track->PointCount()) InsertNewNode(start - 1, start);
    RepositionSpline();
    EndEdit(std::move(action));
    if (!SelectNode(start)) onSelectionChanged();
}

void TrackEditor::VerifySeparationSpecialtyAndNeighbors() {
    const SpecialtyPiece& piece = *SpecialtyPieceUnderEdition();
    const float nearest = limits.minDistanceToMergeNodes / 2;
    // The later side first: it leaves the piece's own points where they are.
    const auto check = [&](int32_t edge, int32_t next) {
        if (next < FIRST || next >= track->PointCount()) return;
        const int32_t low = std::min(edge, next), high = std::max(edge, next);
        const TrackPointKind kind = track->KindAt(next);
        const auto between = CoasterTools::CreateSplinePointIfLargerThanMin(track->Curve(), low, high, LONGEST_BESIDE_PIECE, limits.maxBankingAngle);
        if (between && kind == TrackPointKind::Node) {
            engine::SplinePoint point = *between;
            SetKind(point, TrackPointKind::Vertebra);
            CoasterTools::InsertNode(*track, high, point);
        } else if (kind == TrackPointKind::Vertebra && CoasterTools::VerifyIfPointsDistanceIsBelowMin(track->Curve(), low, high, nearest)) {
            CoasterTools::RemoveNode(*track, next);
        }
    };
    check(piece.EndIndex(), piece.EndIndex() + 1);
    check(piece.StartIndex(), piece.StartIndex() - 1);
}

// ---- Removing

void TrackEditor::RemoveNode() {
    if (SpecialtyPieceUnderEdition()) return RemoveSelectedSpecialtyPieceNodes();
    const int32_t count = track->PointCount();
    const bool isOnlyOne = count == FIRST + 1 || (count == FIRST + 2 && track->KindAt(FIRST) == TrackPointKind::Vertebra);
    if (isOnlyOne && !track->IsClosed()) return RepositionFirstNode();
    const bool isLast = !controlSuperNode || (IsTheLastNode(controlSuperNode->MainNodeIndex()) && !track->IsClosed());
    isLast ? RemoveLastControlNode() : RemoveSelectedNode();
}

// With a vertebra beside it, so that nodes and vertebrae still take turns.
void TrackEditor::RemoveSelectedNode() {
    const int32_t node = controlSuperNode->MainNodeIndex();
    CoasterEditorUndoAction action{CoasterManipulations::Removing, node, track->GetState()};
    CancelNodeSelection();
    const auto isVertebra = [&](int32_t point) { return point < track->PointCount() && track->KindAt(point) == TrackPointKind::Vertebra; };
    const bool hasBehind = isVertebra(node + 1), hasBefore = isVertebra(node - 1);
    if (hasBehind) CoasterTools::RemoveNode(*track, node + 1);
    CoasterTools::RemoveNode(*track, node);
    if (hasBefore && !hasBehind) CoasterTools::RemoveNode(*track, node - 1);
    RepositionSpline();
    AdjustSplinePointNormals();
    EndEdit(std::move(action));
}

// A closed track opens for it. A piece at its end goes as a whole.
void TrackEditor::RemoveLastControlNode() {
    const bool wasClosed = track->IsClosed();
    CoasterEditorUndoAction action{wasClosed ? CoasterManipulations::OpeningTrack : CoasterManipulations::RemoveLast, track->PointCount() - 1,
                                   track->GetState()};
    CancelNodeSelection();
    CloseTrack(false);
    int32_t last = track->PointCount() - 1;
    int32_t before = last - 1;
    if (track->KindAt(before) == TrackPointKind::Vertebra) --before;
    if (const SpecialtyPiece* const piece = CoasterTools::GetSpecialtyPieceContainingIndex(before, track->Container())) {
        SelectSpecialtyPiece(*piece);
        return RemoveSelectedSpecialtyPieceNodes();
    }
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
    points.resize(FIRST);
    points.push_back({.position = PlaceBehindStation()});
    track->Curve().SetPoints(std::move(points));
    EndEdit(std::move(action));
}

}  // namespace Kelvane::Orvo
