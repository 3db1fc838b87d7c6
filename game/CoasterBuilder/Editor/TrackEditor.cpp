#include "game/CoasterBuilder/Editor/TrackEditor.h"

#include <algorithm>

#include "engine/core/Log.h"
#include "engine/core/Numbers.h"
#include "engine/spline/Spline.h"
#include "game/Cardulum/Cards/CoasterPartData.h"
#include "game/CoasterBuilder/Editor/CoasterEditor.h"
#include "game/CoasterBuilder/Track/CoasterTools.h"

namespace Kelvane::Orvo {

using engine::Vector3;

namespace {

constexpr float REMOVABLE_DISTANCE = 35;  // between the nodes beside one that may go

}  // namespace

TrackEditor::TrackEditor(CoasterTrack& track, const TrackLimits& limits) : track(&track), limits(limits) {}

// ---- Selection

bool TrackEditor::IsTheFirstNode(int32_t index) const {
    constexpr int32_t FIRST = CoasterTrack::NON_EDITABLE_NODES_INDEX;
    return index == (track->KindAt(FIRST) == TrackPointKind::Vertebra ? FIRST + 1 : FIRST);
}
bool TrackEditor::IsTheLastNode(int32_t index) const { return index + (track->IsClosed() ? 2 : 1) == track->PointCount(); }

bool TrackEditor::SelectNode(int32_t index) {
    const bool isThere = CoasterSuperNode::IsEditableNode(index) && index < track->PointCount() - (track->IsClosed() ? 1 : 0);
    if (!isThere || track->KindAt(index) != TrackPointKind::Node) return false;
    specialtyPieceUnderEdition.reset();
    controlSuperNode.emplace(*track, limits, index, influenceType);
    onSelectionChanged();
    onChanged();
    return true;
}

bool TrackEditor::SelectSpecialtyPiece(const SpecialtyPiece& piece) {
    const std::vector<SpecialtyPiece>& pieces = track->Pieces();
    const auto found = std::ranges::find(pieces, &piece, [](const SpecialtyPiece& known) { return &known; });
    if (found == pieces.end()) return false;
    controlSuperNode.reset();
    specialtyPieceUnderEdition = static_cast<size_t>(found - pieces.begin());
    currentRotationDegrees = 0;
    onSelectionChanged();
    onChanged();
    return true;
}

void TrackEditor::SelectLastSuperNode() { SelectNode(track->PointCount() - (track->IsClosed() ? 2 : 1)); }

void TrackEditor::CancelNodeSelection() {
    if (!controlSuperNode && !specialtyPieceUnderEdition) return;
    controlSuperNode.reset();
    specialtyPieceUnderEdition.reset();
    onSelectionChanged();
    onChanged();
}

const SpecialtyPiece* TrackEditor::SpecialtyPieceUnderEdition() const {
    return specialtyPieceUnderEdition ? track->Container().GetPiece(*specialtyPieceUnderEdition) : nullptr;
}

std::optional<Vector3> TrackEditor::SelectedPlace() const {
    if (controlSuperNode) return controlSuperNode->Position();
    const SpecialtyPiece* const piece = SpecialtyPieceUnderEdition();
    return piece ? std::optional(piece->GetPositionOfPointSelectedAsHandle(track->Curve())) : std::nullopt;
}

NodeSelectionContext TrackEditor::GetNodeSelectionContext() const {
    if (!controlSuperNode) return NodeSelectionContext::noNode;
    const int32_t node = controlSuperNode->MainNodeIndex();
    if (IsTheFirstNode(node)) return NodeSelectionContext::firstNode;
    if (IsTheLastNode(node) && !track->IsClosed()) return NodeSelectionContext::lastNode;
    const auto beside = [&](int32_t way) {
        const int32_t next = node + way;
        return track->KindAt(next) == TrackPointKind::Vertebra ? next + way : next;
    };
    const std::vector<engine::SplinePoint>& points = track->Points();
    const float distance = glm::distance(points.at(static_cast<size_t>(beside(-1))).position, points.at(static_cast<size_t>(beside(1))).position);
    return distance <= REMOVABLE_DISTANCE ? NodeSelectionContext::removableNode : NodeSelectionContext::nonRemovableNode;
}

RemoveLastContext TrackEditor::GetRemoveContext() const {
    if (track->PointCount() > CoasterTrack::NON_EDITABLE_NODES_INDEX + 1) return RemoveLastContext::removable;
    const engine::SplinePoint& last = track->Points().back();
    const bool isInItsPlace = engine::Same(last.position, PlaceBehindStation()) && engine::Same(last.normal, engine::UP);
    return isInItsPlace ? RemoveLastContext::nonRemovable : RemoveLastContext::removable;
}

void TrackEditor::ToggleInfluenceType() {
    influenceType = influenceType == InfluenceType::None ? InfluenceType::OneNeighbor : InfluenceType::None;
    if (controlSuperNode) controlSuperNode->influenceType = influenceType;
    onChanged();
}

// ---- Dragging

void TrackEditor::StartEdition(NodeEditionType type) {
    const SpecialtyPiece* const piece = SpecialtyPieceUnderEdition();
    if (!piece && !controlSuperNode) return;
    const CoasterManipulations kind = piece ? (type == NodeEditionType::NodeAngle ? CoasterManipulations::RotatingSpecial
                                                                                  : CoasterManipulations::MovingSpecial)
                                      : type == NodeEditionType::NodePosition ? CoasterManipulations::Position
                                      : type == NodeEditionType::NodeHeight   ? CoasterManipulations::Elevation
                                                                              : CoasterManipulations::Banking;
    edition = {kind, piece ? piece->StartIndex() : controlSuperNode->MainNodeIndex(), track->GetState()};
    hasEditionChanged = false;
}

bool TrackEditor::MoveSelection(const Vector3& distance) {
    SpecialtyPiece* const piece = specialtyPieceUnderEdition ? track->Container().GetPiece(*specialtyPieceUnderEdition) : nullptr;
    if (!piece && (!controlSuperNode || !IsCoasterGridPositionValid(controlSuperNode->Position() + distance))) return false;
    const CoasterTrack::State before = track->GetState();
    const int32_t lengthBefore = track->Length();
    const std::optional<CoasterSuperNode> nodeBefore = controlSuperNode;
    if (!(piece ? piece->Move(distance, track->Curve()) : controlSuperNode->Move(distance))) return false;
    if (piece) VerifySeparationSpecialtyAndNeighbors();
    RepositionSpline();
    if (!KeepLengthInLimits(lengthBefore)) {
        track->SetState(before);
        controlSuperNode = nodeBefore;
        return false;
    }
    hasEditionChanged = true;
    ModifyCoaster();
    return true;
}

// One that is too long can still get shorter.
bool TrackEditor::KeepLengthInLimits(int32_t lengthBefore) const {
    const int32_t length = track->Length();
    if (length > limits.maxDrawingLength && length >= lengthBefore) {
        CoasterEditor::ShowCoasterEditorMaxLengthWarningMessage();
        return false;
    }
    if (length > limits.maxLength) CoasterEditor::ShowMaxLengthWarningMessage();
    return true;
}

NodeHeightChangeResult TrackEditor::ChangeTrackHeight(float height) {
    SpecialtyPiece* const piece = specialtyPieceUnderEdition ? track->Container().GetPiece(*specialtyPieceUnderEdition) : nullptr;
    if (!piece && !controlSuperNode) return NodeHeightChangeResult::NoError;
    const NodeHeightChangeResult result = piece ? ChangePieceHeight(*piece, height) : controlSuperNode->ChangeHeight(height);
    RepositionSpline();
    hasEditionChanged = true;
    ModifyCoaster();
    return result;
}

// On a track that only falls, it stays between the points beside it.
NodeHeightChangeResult TrackEditor::ChangePieceHeight(SpecialtyPiece& piece, float height) {
    float min = limits.minTrackHeight, max = limits.maxTrackHeight;
    if (limits.OnlyFalls()) {
        const auto heightOf = [&](int32_t index) {
            return track->Points()[static_cast<size_t>(std::clamp(index, 0, track->PointCount() - 1))].position.y;
        };
        min = heightOf(piece.EndIndex() + 1);
        max = heightOf(piece.StartIndex() - 1);
    }
    const NodeHeightChangeResult result = piece.ChangeHeight(height, min, max, track->Curve());
    if (!limits.OnlyFalls() || result == NodeHeightChangeResult::NoError) return result;
    return result == NodeHeightChangeResult::MinCoasterHeightReached ? NodeHeightChangeResult::MinAquatubeNodeHeightReached
                                                                     : NodeHeightChangeResult::MaxAquatubeNodeHeightReached;
}

int32_t TrackEditor::BankTrack(float degrees) {
    if (!controlSuperNode) return 0;
    const int32_t limit = controlSuperNode->Rotate(degrees);
    RepositionSpline();
    hasEditionChanged = true;
    ModifyCoaster();
    return limit;
}

void TrackEditor::ChangeSpecialInsertRotation(float degrees) {
    SpecialtyPiece* const piece = specialtyPieceUnderEdition ? track->Container().GetPiece(*specialtyPieceUnderEdition) : nullptr;
    if (!piece) return;
    piece->Rotate(degrees, track->Curve());
    currentRotationDegrees += engine::RoundToInteger(degrees);
    if (currentRotationDegrees > 180) currentRotationDegrees -= 360;
    if (currentRotationDegrees < -180) currentRotationDegrees += 360;
    RepositionSpline();
    hasEditionChanged = true;
    ModifyCoaster();
}

void TrackEditor::FinishEdition() {
    std::optional<CoasterEditorUndoAction> action = std::exchange(edition, {});
    if (!action || !std::exchange(hasEditionChanged, false)) return;
    CoasterManipulations& kind = action->manipulationType;
    const bool hasMoved = kind == CoasterManipulations::Position || kind == CoasterManipulations::Elevation;
    if (controlSuperNode && hasMoved) {
        if (kind == CoasterManipulations::Position) controlSuperNode->SnapNodes();
        if (!IsTheLastNode(controlSuperNode->MainNodeIndex())) {
            controlSuperNode->AddNodesFromLayout(limits.maxDistanceBetweenNodesToAdd, true, true);
        } else if (!track->IsClosed() && IsNodeOverFirstPoint()) {
            CancelNodeSelection();
            CloseTrack(true);
            kind = CoasterManipulations::ClosingTrack;
        }
    }
    if (const SpecialtyPiece* const piece = SpecialtyPieceUnderEdition(); piece && !IsPieceOnOwnLand(*piece)) {
        track->SetState(action->trackBefore);
        return (void)onChanged();
    }
    RepositionSpline();
    AdjustSplinePointNormals();
    EndEdit(std::move(*action));
}

// ---- Edits in one go

bool TrackEditor::AddSpecialInsert(const std::shared_ptr<CoasterSpecialInsertData>& card) {
    if (!controlSuperNode) return false;
    const int32_t node = controlSuperNode->MainNodeIndex();
    CoasterEditorUndoAction action{CoasterManipulations::AddingSpecial, node, track->GetState()};
    if (IsTheLastNode(node) && !track->IsClosed() && !AddNodeAtEndOfInsert()) {  // a piece is never the end of a track
        CoasterEditor::ShowNoRoomWarningMessage();
        return false;
    }
    SpecialtyPiece* const piece = track->Container().AddPiece(card);
    if (!piece) {
        track->SetState(action.trackBefore);
        engine::LogError("No special insert file on " + card->identificationName);
        return false;
    }
    InsertNodes(*piece, node);
    SelectSpecialtyPiece(*piece);
    VerifySeparationSpecialtyAndNeighbors();
    if (limits.OnlyFalls()) LevelTrack(SpecialtyPieceUnderEdition()->EndIndex());
    RepositionSpline();
    AdjustSplinePointNormals();
    if (!IsPieceOnOwnLand(*SpecialtyPieceUnderEdition()) || !track->GetState().FindFault().empty()) {
        track->SetState(action.trackBefore);
        SelectNode(node);
        CoasterEditor::ShowNoRoomWarningMessage();
        return false;
    }
    EndEdit(std::move(action));
    return true;
}

void TrackEditor::MirrorSpecialPiece() {
    if (!specialtyPieceUnderEdition) return engine::LogError("Trying to mirror a special piece without having a piece under edition.");
    SpecialtyPiece& piece = *track->Container().GetPiece(*specialtyPieceUnderEdition);
    CoasterEditorUndoAction action{CoasterManipulations::MirroringSpecial, piece.StartIndex(), track->GetState()};
    piece.MirrorPiece(track->Curve());
    RepositionSpline();
    EndEdit(std::move(action));
}

std::optional<int32_t> TrackEditor::UndoLastAction() {
    CancelNodeSelection();
    const std::optional<CoasterEditorUndoAction> action = history.PopLastAction();
    if (!action) return {};
    track->SetState(action->trackBefore);
    ModifyCoaster();
    const int32_t node = action->nodeIndex;
    return CoasterSuperNode::IsEditableNode(node) && node < track->PointCount() ? std::optional(node) : std::nullopt;
}

void TrackEditor::ClearHistory() {
    history.ClearUndoHistory();
    onChanged();
}

void TrackEditor::ModifyCoaster() {
    hasBeenModified = true;
    onChanged();
}

void TrackEditor::EndEdit(CoasterEditorUndoAction action) {
    history.AddUndoActionToHistory(action);
    ModifyCoaster();
    onEdited(action);
}

}  // namespace Kelvane::Orvo
