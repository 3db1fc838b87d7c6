#pragma once
#include <cstdint>
#include <vector>

#include "game/Core/Events/EventData.h"
#include "game/Core/Maths/Point.h"

namespace Kelvane::Orvo {

class ParkEntity;
struct BaseCardData;
struct BuildingNewParkEntityCommandStruct;
struct CardUpgradedEventCommandStruct;
struct CoasterBlueprintAssignationEventParameter;
struct DragBuildingNewParkEntityCommandStruct;
struct PaintedPaths;
struct ParkEntityConstructionEventParameter;
struct SwapEntityData;

// Work on the park's entities. Members from 100 on are told apart by name only.
enum class ParkEditorEvent : int32_t {
    ConfirmButtonPressed = 0,
    CancelButtonPressed = 1,
    RotateButtonPressed = 2,
    ParkChanged = 3,
    MovingParkEntityStart = 4,
    PaintingPathStart = 5,
    MovingParkEntityEnded = 6,
    PaintingFenceStarted = 8,
    PaintingFenceEnded = 9,
    DeleteButtonPressed = 13,
    SellButtonPressed = 14,
    CoasterBuilderEnter = 15,
    BuildingCoasterStart = 16,
    BuildingCoasterEnded = 17,
    CoasterTrackDeleted = 18,
    CardUpgraded = 19,
    ParkEntitySelected = 20,
    SwapEntity = 21,
    ParkEditorModeTapAndDragRemoveStarted = 22,
    ParkEditorModeTapAndDragRemoveEnded = 23,
    BuildMoreButtonPressed = 27,
    BuyMoreButtonPressed = 28,
    CoasterTrackDeletedInEditor = 29,
    ForcedPathStarted = 30,
    EntityAdded = 32,
    EntityRemoved = 33,
    ApplyCoasterCustomBlueprint = 100,
    BeginConstructionOnParkEntity = 101,
    BuildingNewParkEntity = 102,
    DragBuildingNewParkEntity = 103,
    EntityMoved = 104,
    EntityPositionCancelled = 105,
    EntityPositionChanged = 106,
    ForcedPathEnded = 107,
    PaintingPathEnded = 108,
    PresimFinished = 109,
    SimulationCalculationFinished = 110,
};
EVENT_DATA(ParkEditorEvent::ParkChanged, ParkEntity, void)  // a coaster whose track is new
EVENT_DATA(ParkEditorEvent::CoasterBuilderEnter, ParkEntity)
EVENT_DATA(ParkEditorEvent::CoasterTrackDeleted, ParkEntity)
EVENT_DATA(ParkEditorEvent::CardUpgraded, CardUpgradedEventCommandStruct)
EVENT_DATA(ParkEditorEvent::ParkEntitySelected, ParkEntity)
EVENT_DATA(ParkEditorEvent::SwapEntity, SwapEntityData)
EVENT_DATA(ParkEditorEvent::BuildMoreButtonPressed, BaseCardData)
EVENT_DATA(ParkEditorEvent::BuyMoreButtonPressed, BaseCardData)
EVENT_DATA(ParkEditorEvent::CoasterTrackDeletedInEditor, ParkEntity)
EVENT_DATA(ParkEditorEvent::ForcedPathStarted, std::vector<Point>)  // the only tiles that may be painted
EVENT_DATA(ParkEditorEvent::EntityAdded, ParkEntity)
EVENT_DATA(ParkEditorEvent::EntityRemoved, ParkEntity)
EVENT_DATA(ParkEditorEvent::ApplyCoasterCustomBlueprint, CoasterBlueprintAssignationEventParameter)
EVENT_DATA(ParkEditorEvent::BeginConstructionOnParkEntity, ParkEntityConstructionEventParameter)
EVENT_DATA(ParkEditorEvent::BuildingNewParkEntity, BuildingNewParkEntityCommandStruct)
EVENT_DATA(ParkEditorEvent::DragBuildingNewParkEntity, DragBuildingNewParkEntityCommandStruct)
EVENT_DATA(ParkEditorEvent::EntityMoved, ParkEntity)
EVENT_DATA(ParkEditorEvent::EntityPositionCancelled, ParkEntity)
EVENT_DATA(ParkEditorEvent::EntityPositionChanged, ParkEntity)

// The brushes for paths, grass and fences.
enum class TerraformEditorEvent : int32_t {
    PaintPathToggleOn,
    PaintGrassToggleOn,
    CameraToggleOn,
    FenceToggleOn,
    CancelButtonPressed,
    WorldChanged,
    PaintingPathStart,
    PaintingPathEnded,
};
EVENT_DATA(TerraformEditorEvent::PaintPathToggleOn, int32_t, void)  // the path's id
EVENT_DATA(TerraformEditorEvent::FenceToggleOn, int32_t, void)      // the fence's id
EVENT_DATA(TerraformEditorEvent::PaintingPathEnded, PaintedPaths, void)

// What touches in the open park mean at the moment.
enum class ParkState : int32_t {
    RegularMode,
    CoasterEditorMode,
    HeatmapMode,
    EditorMode,
    FairLandmarkMode,
    HeliportLandmarkMode,
    CasinoLandmarkMode,
    CorpCardTradingMode,
    None
};

// How the player began to build: the entity appears in the middle of the screen, or at the finger that dragged its card. Not
// used: see EntityPlacement::TakeNew.
enum class ParkEntityBuildType : int32_t { FromButton, Dragging, None };

// Whether an entity may stand on a tile.
enum class TileState : int32_t { Free, Blocked, Safe };

}  // namespace Kelvane::Orvo
