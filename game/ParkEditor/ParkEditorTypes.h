#pragma once
#include <cstdint>
#include <memory>

namespace Kelvane::Orvo {

class BaseCardData;

// Work on the park's entities. Members from 100 on are told apart by name only.
enum class ParkEditorEvent : int32_t {
    ConfirmButtonPressed = 0,
    CancelButtonPressed = 1,
    RotateButtonPressed = 2,
    ParkChanged = 3,  // data: ParkChangedEventParameter
    MovingParkEntityStart = 4,
    PaintingPathStart = 5,
    MovingParkEntityEnded = 6,
    PaintingFenceStarted = 8,
    PaintingFenceEnded = 9,
    DeleteButtonPressed = 13,
    SellButtonPressed = 14,
    CoasterBuilderEnter = 15,  // data: the coaster's ParkEntity
    BuildingCoasterStart = 16,
    BuildingCoasterEnded = 17,
    CoasterTrackDeleted = 18,  // data: the coaster's ParkEntity
    CardUpgraded = 19,         // data: OwnedCard::CardUpgradedEventCommandStruct
    ParkEntitySelected = 20,   // data: the ParkEntity
    SwapEntity = 21,           // data: SwapEntityData
    ParkEditorModeTapAndDragRemoveStarted = 22,
    ParkEditorModeTapAndDragRemoveEnded = 23,
    BuildMoreButtonPressed = 27,          // data: the card
    BuyMoreButtonPressed = 28,            // data: the card
    CoasterTrackDeletedInEditor = 29,     // data: the coaster's ParkEntity
    ForcedPathStarted = 30,               // data: the list of WorldBlocks
    EntityAdded = 32,                     // data: the ParkEntity
    EntityRemoved = 33,                   // data: the ParkEntity
    ApplyCoasterCustomBlueprint = 100,    // data: CoasterBlueprintAssignationEventParameter
    BeginConstructionOnParkEntity = 101,  // data: ParkEntityConstructionEventParameter
    BuildingNewParkEntity = 102,          // data: BuildingNewParkEntityCommandStruct
    DragBuildingNewParkEntity = 103,      // data: DragBuildingNewParkEntityCommandStruct
    EntityMoved = 104,                    // data: the ParkEntity
    EntityPositionCancelled = 105,
    EntityPositionChanged = 106,
    ForcedPathEnded = 107,
    PaintingPathEnded = 108,
    PresimFinished = 109,
    SimulationCalculationFinished = 110,
};

// Asks for the placed entities of one card to be replaced by another's.
struct SwapEntityData {
    std::shared_ptr<BaseCardData> oldCard, newCard;
};

// The brushes for paths, grass and fences.
enum class TerraformEditorEvent : int32_t {
    PaintPathToggleOn,  // data: none, or int32_t (the path's id)
    PaintGrassToggleOn,
    CameraToggleOn,
    FenceToggleOn,  // data: none, or int32_t (the fence's id)
    CancelButtonPressed,
    WorldChanged,
    PaintingPathStart,
    PaintingPathEnded,
};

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

// Whether an entity may stand on a tile.
enum class TileState : int32_t { Free, Blocked, Safe };

}  // namespace Kelvane::Orvo
