#pragma once
#include <cstdint>
#include <functional>
#include <memory>
#include <optional>

#include "engine/core/Callback.h"
#include "game/CoasterBuilder/Editor/CoasterSuperNode.h"
#include "game/CoasterBuilder/Editor/TrackFaults.h"
#include "game/CoasterBuilder/Editor/UndoManager.h"

namespace Kelvane::Orvo {

// The rules by which the player shapes a track, without touches and screens. Selected is a node, a special piece or nothing; vertebrae and
// bankings follow each edit.
class TrackEditor final : public engine::Object {
public:
    TrackEditor(CoasterTrack& track, const TrackLimits& limits);

    engine::CallbackList<> onChanged;                               // the track, the selection or what can be undone
    engine::CallbackList<> onSelectionChanged;                      // before it. An open end that is dragged stays selected
    engine::CallbackList<const CoasterEditorUndoAction&> onEdited;  // once an edit is done: a whole drag is one

    // ---- Selection
    bool SelectNode(int32_t index);  // false for what is not the player's: the station, vertebrae, pieces
    bool SelectSpecialtyPiece(const SpecialtyPiece& piece);
    void SelectLastSuperNode();
    void CancelNodeSelection();
    const CoasterSuperNode* ControlSuperNode() const { return controlSuperNode ? &*controlSuperNode : nullptr; }  // or none
    const SpecialtyPiece* SpecialtyPieceUnderEdition() const;                                                     // or none
    std::optional<engine::Vector3> SelectedPlace() const;
    NodeSelectionContext GetNodeSelectionContext() const;
    RemoveLastContext GetRemoveContext() const;
    InfluenceType GetInfluenceType() const { return influenceType; }
    void ToggleInfluenceType();

    // ---- Dragging what is selected: start, any number of steps, finish. One undo takes it all back.
    void StartEdition(NodeEditionType type);
    bool MoveSelection(const engine::Vector3& distance);   // false: not done
    void CoasterEditorDrag(const engine::Vector3& place);  // an open end follows the finger and lays track, or takes it back
    NodeHeightChangeResult ChangeTrackHeight(float height);
    int32_t BankTrack(float degrees);                                          // -1 or 1 at the limit
    const char* WhyNot() const { return refusal; }                             // the text on the last step that could not be, or none
    void ChangeSpecialInsertRotation(float degrees);                           // the whole piece, around its handle
    int32_t CurrentRotationDegrees() const { return currentRotationDegrees; }  // since it was selected
    void FinishEdition();  // into the middle of its tile; an open end over the first node closes the track

    // ---- Edits in one go
    bool AddSpecialInsert(const std::shared_ptr<CoasterSpecialInsertData>& card);  // at the selected node; false: no room
    void MirrorSpecialPiece();
    void RemoveNode();  // or piece: what is selected, else the last. The only one behind the station goes back to its place instead
    void FlattenTrack();
    bool MirrorTrack();                       // left and right, as seen from the station, change places; false: no room there
    std::optional<int32_t> UndoLastAction();  // the node that had been edited, if it is there to be looked at and not in the hand
    void ClearHistory();
    int32_t GetNumberOfActions() const { return history.GetNumberOfActions(); }

    const CoasterTrack& Track() const { return *track; }
    const TrackLimits& Limits() const { return limits; }
    bool IsTheFirstNode(int32_t index) const;  // of those that can be edited
    bool IsTheLastNode(int32_t index) const;
    bool IsFinished() const { return track->IsFinished(limits.maxLength); }
    bool IsEndAboveStation() const;                                  // an open one: seen from above the track looks closed
    bool CoasterHasBeenModified() const { return hasBeenModified; }  // and must be tested and saved
    void ModifyCoaster();                                            // also when it got another train or station

private:
    // All that changes the track's way goes through here: taken back where the track may not lie so, or where `edit` says false.
    bool Try(const std::function<bool()>& edit);
    bool TryWithRoom(const std::function<bool(float room)>& edit);  // a new bend may need more than the nodes beside it leave
    bool TryStep(const std::function<bool()>& edit);                // of a drag
    bool TryAsFarAsItGoes(const std::function<bool(float share)>& edit);
    const TrackFaults& Faults();
    void ExplainRefusal() const;
    void EndEdit(CoasterEditorUndoAction action);
    bool SelectAt(int32_t index);  // the node or piece there, or else the open end
    NodeHeightChangeResult ChangePieceHeight(SpecialtyPiece& piece, float height);

    // ---- Nodes (TrackEditorNodes.cpp)
    engine::Vector3 PlaceBehindStation() const;  // of the first node that can be edited, until it is moved
    bool TakeTrackBack(const engine::Vector3& from, const engine::Vector3& to);
    void LayTrack(const engine::Vector3& from, const engine::Vector3& to);
    void LeadStraightIntoStation(float room, float turn);
    void KeepEndApart();
    bool AddNodeAtEndOfInsert();
    struct Fit {
        float before = 0;  // the share of a piece that lies before its node
        float room = 0;    // in which no nodes stay beside it
    };
    bool LaySpecialInsert(const std::shared_ptr<CoasterSpecialInsertData>& card, int32_t node, Fit fit);
    void InsertNodes(SpecialtyPiece& piece, int32_t index, Fit fit);  // in the place of that node
    bool MoveOnBehind(const SpecialtyPiece& piece, const engine::Vector3& passed);
    void ClearWay(int32_t edge, int32_t way, float room, float reach = 0);
    void SeparateFromPiece(int32_t edge, int32_t way);
    void InsertNewNode(int32_t indexA, int32_t indexB);
    void RemoveSelectedNode();
    bool JoinAcrossGap(int32_t behind);  // before that point something was removed
    void RemoveSelectedSpecialtyPieceNodes(CoasterTrack::State trackBefore);
    void TakeOut(const SpecialtyPiece& piece, float room);
    void VerifySeparationSpecialtyAndNeighbors();  // a piece has moved: nodes come or go beside it
    void RemoveLastControlNode();
    void RepositionFirstNode();
    static bool IsCoasterGridPositionValid(const engine::Vector3& position);  // the player's land, all around too

    // ---- Its form (TrackEditorForm.cpp)
    void CloseTrack(bool closeTrack, float room = 0, float turn = 0);
    bool IsNodeOverFirstPoint() const;
    void PreventFinishingByPiece();
    void RepositionSpline();  // the vertebrae
    void MergeNodes();
    void LevelTrack(int32_t top);
    void AdjustSplinePointNormals();

    engine::Ref<CoasterTrack> track;
    TrackLimits limits;
    UndoManager history;
    TrackFaults faults;  // of the curve's version
    std::optional<uint32_t> faultsVersion;
    const char* refusal = nullptr;
    std::optional<CoasterEditorUndoAction> edition;  // the drag under way
    bool hasEditionChanged = false;                  // only then it can be undone
    std::optional<CoasterSuperNode> controlSuperNode;
    std::optional<size_t> specialtyPieceUnderEdition;  // its place in the track's container
    int32_t currentRotationDegrees = 0;
    InfluenceType influenceType = InfluenceType::None;
    bool hasBeenModified = false;
};

}  // namespace Kelvane::Orvo
