#pragma once
#include <cstdint>

#include "game/Core/Events/EventData.h"

namespace Kelvane::Orvo {

struct BaseCardData;
struct CoasterSpecialInsertData;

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
    AddSpecialInsert,
    ChangeTrainModifier,
    ChangeStationModifier,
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
EVENT_DATA(CoasterBuildingEvent::AddSpecialInsert, CoasterSpecialInsertData)
EVENT_DATA(CoasterBuildingEvent::ChangeTrainModifier, BaseCardData)
EVENT_DATA(CoasterBuildingEvent::ChangeStationModifier, BaseCardData)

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

// Whether an edit also moves the nodes beside the selected one, half as far.
enum class InfluenceType : int32_t { None, OneNeighbor };

// What a drag changes.
enum class NodeEditionType : int32_t { None, NodePosition, NodeHeight, NodeAngle };

// What is selected, and whether it may go.
enum class NodeSelectionContext : int32_t { noNode, firstNode, lastNode, removableNode, nonRemovableNode };

// Whether the track's last node may go.
enum class RemoveLastContext : int32_t { removable, nonRemovable };

// How far a node could be raised or lowered.
enum class NodeHeightChangeResult : int32_t {
    NoError,
    MinCoasterHeightReached,
    MaxCoasterHeightReached,
    MinAquatubeNodeHeightReached,
    MaxAquatubeNodeHeightReached
};

}  // namespace Kelvane::Orvo
