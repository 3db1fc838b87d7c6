/*
 * Lists the enumerators of three of the builder's enums for the engine's reflection: the events,
 * the undoable edits and the results of a height change.
 */
#include "game/CoasterBuilder/Editor/CoasterEditorTypes.h"

#include "engine/records/Enum.h"

// Each list repeats its enum from the header by hand and in the same order, so an enumerator that
// is added, renamed or removed there has to be changed here too. The names are written in full
// because this stands outside the namespace.
REFLECT_ENUM(Kelvane::Orvo::CoasterBuildingEvent, CameraToggleOn, CoasterBuildingToggleOn, ExitCoasterBuilder,
             ExitCoasterBuilderFromRunTestMode, SwitchCoasterBuilderModeEditToRunTestMode, SwitchCoasterBuilderModeRunTestToEditMode,
             OpenSpecialInsertSelectionView, OpenTrainModifierSelectionSelectionView, OpenStationModifierSelectionView, AddSpecialInsert,
             ChangeTrainModifier, ChangeStationModifier, DeselectSuperNode, SelectLastSuperNode, RemoveSpecialInsert, RemoveNode,
             UnselectNode, ToggleInfluenceType, ToggleBlockMeshes, MirrorSpecialPiece, ToggleTrackMeshes, UndoLastAction, DeleteTrack,
             FlattenTrack, ClearHistory, MirrorTrackX, MirrorTrackZ)
REFLECT_ENUM(Kelvane::Orvo::CoasterManipulations, Position, Elevation, Banking, ClosingTrack, OpeningTrack, Removing, AddingSpecial,
             RemovingSpecial, MirroringSpecial, RotatingSpecial, MovingSpecial, RemoveLast, AddingNode, Flatten, MirrorTrackX)
REFLECT_ENUM(Kelvane::Orvo::NodeHeightChangeResult, NoError, MinCoasterHeightReached, MaxCoasterHeightReached, MinAquatubeNodeHeightReached,
             MaxAquatubeNodeHeightReached)
