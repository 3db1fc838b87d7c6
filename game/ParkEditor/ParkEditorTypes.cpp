/*
 * Registers the members of four editor enums by name with the reflection layer. Each list is
 * written out by hand, apart from the enum's definition in the header, so a member that is added
 * or renamed there has to be changed here as well.
 */
#include "game/ParkEditor/ParkEditorTypes.h"

#include "engine/records/Enum.h"

// A place in this list is not a value, as the enum's numbers have gaps: PaintingFenceStarted
// stands at index 7 here but has the value 8.
REFLECT_ENUM(Kelvane::Orvo::ParkEditorEvent, ConfirmButtonPressed, CancelButtonPressed, RotateButtonPressed, ParkChanged,
             MovingParkEntityStart, PaintingPathStart, MovingParkEntityEnded, PaintingFenceStarted, PaintingFenceEnded, DeleteButtonPressed,
             SellButtonPressed, CoasterBuilderEnter, BuildingCoasterStart, BuildingCoasterEnded, CoasterTrackDeleted, CardUpgraded,
             ParkEntitySelected, SwapEntity, ParkEditorModeTapAndDragRemoveStarted, ParkEditorModeTapAndDragRemoveEnded,
             BuildMoreButtonPressed, BuyMoreButtonPressed, CoasterTrackDeletedInEditor, ForcedPathStarted, EntityAdded, EntityRemoved,
             ApplyCoasterCustomBlueprint, BeginConstructionOnParkEntity, BuildingNewParkEntity, DragBuildingNewParkEntity, EntityMoved,
             EntityPositionCancelled, EntityPositionChanged, ForcedPathEnded, PaintingPathEnded, PresimFinished,
             SimulationCalculationFinished)
REFLECT_ENUM(Kelvane::Orvo::TerraformEditorEvent, PaintPathToggleOn, PaintGrassToggleOn, CameraToggleOn, FenceToggleOn, CancelButtonPressed,
             WorldChanged, PaintingPathStart, PaintingPathEnded)
REFLECT_ENUM(Kelvane::Orvo::ParkState, RegularMode, CoasterEditorMode, HeatmapMode, EditorMode, FairLandmarkMode, HeliportLandmarkMode,
             CasinoLandmarkMode, CorpCardTradingMode, None)
REFLECT_ENUM(Kelvane::Orvo::TileState, Free, Blocked, Safe)
