#pragma once
#include <cstdint>

namespace Kelvane::Orvo {

// What the builder's buttons, the build menu and the tutorial ask the coaster editor to do.
enum class CoasterBuildingEvent : int32_t {
    CameraToggleOn,
    CoasterBuildingToggleOn,
    ExitCoasterBuilder,
    ExitCoasterBuilderFromRunTestMode,
    SwitchCoasterBuilderModeEditToRunTestMode,
    SwitchCoasterBuilderModeRunTestToEditMode,
    OpenSpecialInsertSelectionView,
    OpenTrainModifierSelectionSelectionView,
    OpenStationModifierSelectionView,
    AddSpecialInsert,       // data: the CoasterSpecialInsertData
    ChangeTrainModifier,    // data: the card
    ChangeStationModifier,  // data: the card
    DeselectSuperNode,
    SelectLastSuperNode,
    RemoveSpecialInsert,
    RemoveNode,
    UnselectNode,
    ToggleInfluenceType,
    ToggleBlockMeshes,
    MirrorSpecialPiece,
    ToggleTrackMeshes,
    UndoLastAction,
    DeleteTrack,
    FlattenTrack,
    ClearHistory,
    MirrorTrackX,
    MirrorTrackZ,
};

// The edits of a track that can be undone.
enum class CoasterManipulations : int32_t {
    Position,
    Elevation,
    Banking,
    ClosingTrack,
    OpeningTrack,
    Removing,
    AddingSpecial,
    RemovingSpecial,
    MirroringSpecial,
    RotatingSpecial,
    MovingSpecial,
    RemoveLast,
    AddingNode,
    Flatten,
    MirrorTrackX
};

// How far a node could be raised or lowered.
enum class NodeHeightChangeResult : int32_t {
    NoError,
    MinCoasterHeightReached,
    MaxCoasterHeightReached,
    MinAquatubeNodeHeightReached,
    MaxAquatubeNodeHeightReached
};

}  // namespace Kelvane::Orvo
