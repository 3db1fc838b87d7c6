#pragma once
#include <cstdint>
#include <memory>
#include <optional>
#include <span>

#include "engine/core/Callback.h"
#include "game/CoasterBuilder/Editor/CoasterSuperNode.h"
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
    void ChangeSpecialInsertRotation(float degrees);                           // the whole piece, around its handle
    int32_t CurrentRotationDegrees() const { return currentRotationDegrees; }  // since it was selected
    void FinishEdition();  // into the middle of its tile; an open end over the first node closes the track

    // ---- Edits in one go
    bool AddSpecialInsert(const std::shared_ptr<CoasterSpecialInsertData>& card);  // at the selected node; false: no room
    void MirrorSpecialPiece();
    void RemoveNode();  // or piece: what is selected, else the last. The only one behind the station goes back to its place instead
    void FlattenTrack();
    bool MirrorTrack();  // left and right, as seen from the station, change places; false: no room there
    std::optional<int32_t> UndoLastAction();  // the node that had been edited, if it is still there to be looked at
    void ClearHistory();
    int32_t GetNumberOfActions() const { return history.GetNumberOfActions(); }

    const CoasterTrack& Track() const { return *track; }
    const TrackLimits& Limits() const { return limits; }
    bool IsTheFirstNode(int32_t index) const;  // of those that can be edited
    bool IsTheLastNode(int32_t index) const;
    bool IsFinished() const { return track->IsFinished(limits.maxLength); }
    bool CoasterHasBeenModified() const { return hasBeenModified; }  // and must be tested and saved
    void ModifyCoaster();                                            // also when it got another train or station

private:
    void EndEdit(CoasterEditorUndoAction action);
    bool KeepLengthInLimits(int32_t lengthBefore) const;
    NodeHeightChangeResult ChangePieceHeight(SpecialtyPiece& piece, float height);

    // ---- Nodes (TrackEditorNodes.cpp)
    engine::Vector3 PlaceBehindStation() const;  // of the first node that can be edited, until it is moved
    bool TakeTrackBack(const engine::Vector3& from, const engine::Vector3& to);
    bool LayTrack(const engine::Vector3& from, const engine::Vector3& to);
    void LeadStraightIntoStation();
    bool AddNodeAtEndOfInsert();
    void InsertNodes(SpecialtyPiece& piece, int32_t index);  // in the place of that node
    void MakeRoomBehind(const SpecialtyPiece& piece, const engine::Vector3& passed);
    void SeparateFromPiece(int32_t edge, int32_t way);
    void InsertNewNode(int32_t indexA, int32_t indexB);
    void RemoveSelectedNode();
    bool JoinAcrossGap(int32_t behind);  // before that point something was removed
    void RemoveSelectedSpecialtyPieceNodes(CoasterTrack::State trackBefore);
    void VerifySeparationSpecialtyAndNeighbors();  // a piece has moved: nodes come or go beside it
    void RemoveLastControlNode();
    void RepositionFirstNode();
    bool IsInStation(const engine::Vector3& position) const;
    bool IsCoasterGridPositionValid(const engine::Vector3& position) const;  // the player's land, all around too
    static bool IsOnOwnLand(std::span<const engine::SplinePoint> stretch);
    bool IsPieceOnOwnLand(const SpecialtyPiece& piece) const;

    // ---- Its form (TrackEditorForm.cpp)
    void CloseTrack(bool closeTrack);
    bool IsNodeOverFirstPoint() const;
    void PreventFinishingByPiece();
    void RepositionSpline();  // the vertebrae
    void MergeNodes();
    void LevelTrack(int32_t top);
    void AdjustSplinePointNormals();

    engine::Ref<CoasterTrack> track;
    TrackLimits limits;
    UndoManager history;
    std::optional<CoasterEditorUndoAction> edition;  // the drag under way
    bool hasEditionChanged = false;                  // only then it can be undone
    std::optional<CoasterSuperNode> controlSuperNode;
    std::optional<size_t> specialtyPieceUnderEdition;  // its place in the track's container
    int32_t currentRotationDegrees = 0;
    InfluenceType influenceType = InfluenceType::None;
    bool hasBeenModified = false;
};

}  // namespace Kelvane::Orvo
