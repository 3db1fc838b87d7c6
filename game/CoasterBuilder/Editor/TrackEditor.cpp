/*
 * Turns the player's gestures into edits of the track that are either kept or taken back whole.
 * Try is the core: it saves track and selection, runs an edit and restores both if the edit gives
 * up or makes the track's faults worse; the other Try methods repeat it with more room or a
 * smaller step. A drag runs from StartEdition through its steps to FinishEdition, which tidies up
 * and records one undo action. Edits in one go save the state themselves first and end in EndEdit
 * too. Selected is a node or a piece, never both.
 */
#include "game/CoasterBuilder/Editor/TrackEditor.h"

#include <algorithm>
#include <array>

#include "engine/core/Log.h"
#include "engine/core/Numbers.h"
#include "engine/spline/Spline.h"
#include "game/Cardulum/Cards/CoasterPartData.h"
#include "game/CoasterBuilder/Editor/CoasterEditor.h"
#include "game/CoasterBuilder/Track/CoasterTools.h"

namespace Kelvane::Orvo {

using engine::Vector3;

namespace {

constexpr float REMOVABLE_DISTANCE = 35;  // between the points beside a node that may go

}  // namespace

TrackEditor::TrackEditor(CoasterTrack& track, const TrackLimits& limits) : track(&track), limits(limits) {}

// ---- Selection

bool TrackEditor::IsTheFirstNode(int32_t index) const {
    // The first point after the station may be a vertebra, which can't be selected; then the node
    // behind it is the first.
    constexpr int32_t FIRST = CoasterTrack::NON_EDITABLE_NODES_INDEX;
    return index == (track->KindAt(FIRST) == TrackPointKind::Vertebra ? FIRST + 1 : FIRST);
}
// A closed track has one more point after its last node. Of 20 points, the last node is number 19
// when the track is open and 18 when it is closed.
bool TrackEditor::IsTheLastNode(int32_t index) const { return index + (track->IsClosed() ? 2 : 1) == track->PointCount(); }

// A refused index leaves the present selection as it was.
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
    // The search compares addresses, so the piece must be a reference into the track's own list;
    // an equal copy is not found. What is kept is its index, from which the piece is looked up
    // anew each time.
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
    // With nothing selected, no listener is called.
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
    const std::vector<engine::SplinePoint>& points = track->Points();
    // Both neighbours exist here, since the first node and an open end have been dealt with and a
    // closed track has a point after its last node. On a straight line, gaps of 20 and 12 make 32,
    // and the node may go; 20 and 20 make 40, and it may not.
    const auto index = static_cast<size_t>(node);
    const float distance = glm::distance(points.at(index - 1).position, points.at(index + 1).position);
    return distance <= REMOVABLE_DISTANCE ? NodeSelectionContext::removableNode : NodeSelectionContext::nonRemovableNode;
}

RemoveLastContext TrackEditor::GetRemoveContext() const {
    // With more than one point behind the station there is something to take away. A single one
    // counts as removable only once it has been moved or tilted.
    if (track->PointCount() > CoasterTrack::NON_EDITABLE_NODES_INDEX + 1) return RemoveLastContext::removable;
    const engine::SplinePoint& last = track->Points().back();
    const bool isInItsPlace = engine::Same(last.position, PlaceBehindStation()) && engine::Same(last.normal, engine::UP);
    return isInItsPlace ? RemoveLastContext::nonRemovable : RemoveLastContext::removable;
}

void TrackEditor::ToggleInfluenceType() {
    influenceType = influenceType == InfluenceType::None ? InfluenceType::OneNeighbor : InfluenceType::None;
    // The super node holds its own copy of the setting, so it must be told too.
    if (controlSuperNode) controlSuperNode->influenceType = influenceType;
    onChanged();
}

// ---- Whether the track may lie so

const TrackFaults& TrackEditor::Faults() {
    // Checked anew only when the curve has changed. The result is a reference to the member, so
    // whoever needs it beyond an edit must copy it, as Try does.
    if (const uint32_t version = track->Curve().Version(); faultsVersion != version) {
        faults = TrackFaults::Of(*track, limits);
        faultsVersion = version;
    }
    return faults;
}

bool TrackEditor::Try(const std::function<bool()>& edit) {
    // Taken before the edit, as a track that already has faults can still be edited so long as
    // they don't get worse.
    const TrackFaults faultsBefore = Faults();
    const CoasterTrack::State trackBefore = track->GetState();
    const auto nodeBefore = controlSuperNode;
    const auto pieceBefore = specialtyPieceUnderEdition;
    const bool isDone = edit();
    // Where the edit itself said false there is no text, and ExplainRefusal then shows the general
    // message about room.
    refusal = isDone ? Faults().WorseThan(faultsBefore) : nullptr;
    if (isDone && !refusal) return true;
    track->SetState(trackBefore);
    controlSuperNode = nodeBefore;
    // Nodes may have come or gone during the edit, so the selection has to go back together with
    // the track its indices belong to.
    specialtyPieceUnderEdition = pieceBefore;
    // The old faults are valid for the restored track, so they are stored under its present
    // version and need not be worked out again.
    faults = faultsBefore;
    faultsVersion = track->Curve().Version();
    return false;
}

bool TrackEditor::TryWithRoom(const std::function<bool(float room)>& edit) {
    constexpr std::array ROOMS{0.f, 15.f, 25.f, 40.f};
    constexpr float SMOOTH = 35;
    // The first round wants bends no sharper than 35, or than the sharpest there is already: with
    // one of 50 on the track, 50 will do. If none of the four rooms manages that, a second round
    // takes any bend Try accepts. The edit may thus run eight times, each time from the restored
    // track.
    const float smooth = std::max(SMOOTH, Faults().sharpestBend);
    const auto isSmooth = [&](float room) { return Try([&] { return edit(room) && Faults().sharpestBend <= smooth; }); };
    return std::ranges::any_of(ROOMS, isSmooth) || std::ranges::any_of(ROOMS, [&](float room) { return Try([&] { return edit(room); }); });
}

bool TrackEditor::TryStep(const std::function<bool()>& edit) {
    if (!Try(edit)) return false;
    // Too long a track brings a warning, but the step stays.
    if (track->Length() > limits.maxLength) CoasterEditor::ShowMaxLengthWarningMessage();
    hasEditionChanged = true;
    ModifyCoaster();
    return true;
}

// A quick finger may be beyond what there is room for. True: all the way.
bool TrackEditor::TryAsFarAsItGoes(const std::function<bool(float share)>& edit) {
    if (TryStep([&] { return edit(1); })) return true;
    const char* const why = refusal;
    // The shares are a half, a quarter and an eighth; the first that fits is kept. The answer is
    // still false, since the full step was not done.
    for (float share = 0.5f; share > 0.1f; share /= 2)
        if (TryStep([&] { return edit(share); })) break;
    // A shorter step that succeeds clears the refusal, but the player should learn what stopped
    // the full one.
    refusal = why;
    return false;
}

void TrackEditor::ExplainRefusal() const {
    refusal ? CoasterEditor::ShowTrackWarningMessage(refusal) : CoasterEditor::ShowNoRoomWarningMessage();
}

// ---- Dragging

void TrackEditor::StartEdition(NodeEditionType type) {
    const SpecialtyPiece* const piece = SpecialtyPieceUnderEdition();
    if (!piece && !controlSuperNode) return;
    // For a piece, all but turning counts as moving, a change of height included.
    const CoasterManipulations kind =
        piece ? (type == NodeEditionType::NodeAngle ? CoasterManipulations::RotatingSpecial : CoasterManipulations::MovingSpecial)
        : type == NodeEditionType::NodePosition ? CoasterManipulations::Position
        : type == NodeEditionType::NodeHeight   ? CoasterManipulations::Elevation
                                                : CoasterManipulations::Banking;
    edition = {kind, piece ? piece->StartIndex() : controlSuperNode->MainNodeIndex(), track->GetState()};
    hasEditionChanged = false;
    refusal = nullptr;
}

bool TrackEditor::MoveSelection(const Vector3& distance) {
    if (!specialtyPieceUnderEdition && !controlSuperNode) return false;
    return TryAsFarAsItGoes([&](float share) {
        const Vector3 way = distance * share;
        // Looked up for each share, because a failed try restores the track in between.
        SpecialtyPiece* const piece = controlSuperNode ? nullptr : track->Container().GetPiece(*specialtyPieceUnderEdition);
        if (piece ? !piece->Move(way, track->Curve())
                  : !IsCoasterGridPositionValid(controlSuperNode->Position() + way) || !controlSuperNode->Move(way))
            return false;
        if (piece) VerifySeparationSpecialtyAndNeighbors();
        RepositionSpline();
        return true;
    });
}

NodeHeightChangeResult TrackEditor::ChangeTrackHeight(float height) {
    if (!specialtyPieceUnderEdition && !controlSuperNode) return NodeHeightChangeResult::NoError;
    auto result = NodeHeightChangeResult::NoError;
    TryAsFarAsItGoes([&](float share) {
        // Each share overwrites the result, so the one returned belongs to the last share tried.
        result = controlSuperNode ? controlSuperNode->ChangeHeight(height * share)
                                  : ChangePieceHeight(*track->Container().GetPiece(*specialtyPieceUnderEdition), height * share);
        RepositionSpline();
        return true;
    });
    return result;
}

// On a track that only falls, it stays between the points beside it.
NodeHeightChangeResult TrackEditor::ChangePieceHeight(SpecialtyPiece& piece, float height) {
    float min = limits.minTrackHeight, max = limits.maxTrackHeight;
    if (limits.OnlyFalls()) {
        const auto heightOf = [&](int32_t index) {
            // A piece at the very end has no point behind it; the clamp then takes the last point
            // of the track instead.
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
    // Banking goes straight to the node and not through Try, so no step is taken back for faults.
    const int32_t limit = controlSuperNode->Rotate(degrees);
    RepositionSpline();
    hasEditionChanged = true;
    ModifyCoaster();
    return limit;
}

void TrackEditor::ChangeSpecialInsertRotation(float degrees) {
    SpecialtyPiece* const piece = specialtyPieceUnderEdition ? track->Container().GetPiece(*specialtyPieceUnderEdition) : nullptr;
    if (!piece) return;
    const bool isDone = TryStep([&] {
        piece->Rotate(degrees, track->Curve());
        RepositionSpline();
        return true;
    });
    if (!isDone) return;
    // Counted only when the piece did turn, and kept between -180 and 180: 170 and another 20 make
    // 190, which becomes -170.
    currentRotationDegrees += engine::RoundToInteger(degrees);
    if (currentRotationDegrees > 180) currentRotationDegrees -= 360;
    if (currentRotationDegrees < -180) currentRotationDegrees += 360;
}

// As it lies under the finger, the track is sound. What is done for it here is left out where there is no room.
void TrackEditor::FinishEdition() {
    // Taking the drag out makes a second call do nothing. A drag without a change leaves no undo
    // action.
    std::optional<CoasterEditorUndoAction> action = std::exchange(edition, {});
    if (!action || !std::exchange(hasEditionChanged, false)) return;
    CoasterManipulations& kind = action->manipulationType;
    const bool hasMoved = kind == CoasterManipulations::Position || kind == CoasterManipulations::Elevation;
    if (controlSuperNode && hasMoved) {
        const bool isOpenEnd = !track->IsClosed() && IsTheLastNode(controlSuperNode->MainNodeIndex());
        // Each tidying step gets its own Try, so one that doesn't fit is dropped without losing
        // the others or the drag itself.
        const auto settle = [this](auto change) {
            Try([&] {
                change();
                RepositionSpline();
                return true;
            });
        };
        const auto close = [this](float turn) {
            return TryWithRoom([&](float room) {
                CloseTrack(true, room, turn);
                RepositionSpline();
                return true;
            });
        };
        // A change of height alone doesn't shift the node sideways to the middle of its place.
        if (kind == CoasterManipulations::Position) settle([this] { controlSuperNode->SnapNodes(); });
        if (!isOpenEnd) {
            settle([this] { controlSuperNode->AddNodesFromLayout(limits.maxDistanceBetweenNodesToAdd, true, true); });
        } else if (!IsNodeOverFirstPoint()) {
            settle([this] { KeepEndApart(); });
            if (IsEndAboveStation()) CoasterEditor::ShowTrackWarningMessage("coaster__end_too_high");
        } else if (std::ranges::any_of(std::array{0.f, 15.f, 25.f, 20.f, 10.f}, close)) {
            // This changes the action that is recorded below. UndoLastAction needs it to know that
            // the end was in the hand, because the selection is dropped here.
            kind = CoasterManipulations::ClosingTrack;
            CancelNodeSelection();
        } else {
            CoasterEditor::ShowTrackWarningMessage("coaster__last_bend");
        }
    }
    // Comes last, once nodes have been snapped, added or joined.
    AdjustSplinePointNormals();
    EndEdit(std::move(*action));
}

// ---- Edits in one go

bool TrackEditor::AddSpecialInsert(const std::shared_ptr<CoasterSpecialInsertData>& card) {
    if (!controlSuperNode) return false;
    const int32_t node = controlSuperNode->MainNodeIndex();
    CoasterEditorUndoAction action{CoasterManipulations::AddingSpecial, node, track->GetState()};
    const auto lay = [&](float before) { return TryWithRoom([&](float room) { return LaySpecialInsert(card, node, {before, room}); }); };
    // The piece first starts at the node, then has its middle there, then ends there; each is
    // tried with all the rooms before the next.
    if (!lay(0) && !lay(0.5f) && !lay(1)) {
        CoasterEditor::ShowNoRoomWarningMessage();
        return false;
    }
    AdjustSplinePointNormals();
    // LaySpecialInsert must have left the new piece under edition. Selecting it again drops the
    // node, sets its rotation count to 0 and tells the listeners.
    SelectSpecialtyPiece(*SpecialtyPieceUnderEdition());
    EndEdit(std::move(action));
    return true;
}

void TrackEditor::MirrorSpecialPiece() {
    if (!specialtyPieceUnderEdition) return engine::LogError("Trying to mirror a special piece without having a piece under edition.");
    CoasterEditorUndoAction action{CoasterManipulations::MirroringSpecial, SpecialtyPieceUnderEdition()->StartIndex(), track->GetState()};
    // Its beginning stays where it is, so that the track need not turn back to it; where that leaves no room, its handle does.
    const auto mirror = [&](bool keepsBeginning) {
        return TryWithRoom([&](float room) {
            SpecialtyPiece& piece = *track->Container().GetPiece(*specialtyPieceUnderEdition);
            const auto begin = static_cast<size_t>(piece.StartIndex());
            const Vector3 beginning = track->Points()[begin].position;
            piece.MirrorPiece(track->Curve());
            // A piece is placed by its handle, so the handle moves by as much as the beginning has
            // shifted. If the beginning went from 10 to 14 and the handle is at 12, the handle
            // goes to 8 and the beginning is at 10 again.
            if (keepsBeginning)
                piece.SetPosition(piece.GetPositionOfPointSelectedAsHandle(track->Curve()) + beginning - track->Points()[begin].position,
                                  track->Curve());
            // The end comes first: nodes that go behind it don't shift the index of the beginning.
            ClearWay(piece.EndIndex(), 1, room);
            ClearWay(piece.StartIndex(), -1, room);
            RepositionSpline();
            return track->GetState().FindFault().empty();
        });
    };
    const bool isDone = mirror(true) || mirror(false);
    isDone ? EndEdit(std::move(action)) : ExplainRefusal();
}

// Who has something in the hand goes on with it, also with the end that has just closed the track.
std::optional<int32_t> TrackEditor::UndoLastAction() {
    const std::optional<CoasterEditorUndoAction> action = history.PopLastAction();
    if (!action) return {};
    // Must be read before the selection is cancelled in the next line.
    const bool isInHand = SelectedPlace() || action->manipulationType == CoasterManipulations::ClosingTrack;
    CancelNodeSelection();
    track->SetState(action->trackBefore);
    const int32_t node = action->nodeIndex;
    const bool isHeldAgain = isInHand && SelectAt(node);
    ModifyCoaster();
    const bool isThere = CoasterSuperNode::IsEditableNode(node) && node < track->PointCount();
    return isThere && !isHeldAgain ? std::optional(node) : std::nullopt;
}
bool TrackEditor::SelectAt(int32_t index) {
    if (SelectNode(index)) return true;
    const SpecialtyPiece* const piece = CoasterTools::GetSpecialtyPieceContainingIndex(index, track->Container());
    // Where the index is neither a node nor in a piece, an open track offers its end; a closed one
    // has none, and nothing is selected.
    return piece ? SelectSpecialtyPiece(*piece) : !track->IsClosed() && SelectNode(track->PointCount() - 1);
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
    // Recorded first, so that listeners to the change already see the new number of actions to
    // undo.
    history.AddUndoActionToHistory(action);
    ModifyCoaster();
    onEdited(action);
}

}  // namespace Kelvane::Orvo
