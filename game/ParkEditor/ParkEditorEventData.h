#pragma once
#include <cstdint>
#include <memory>

#include "engine/core/Vectors.h"

namespace Kelvane::Orvo {

class ParkEntity;
struct BaseCardData;
struct BlueprintCoasterData;

// What comes with the events of the park editor, and with the requests to it.

struct BuildingNewParkEntityCommandStruct {
    std::shared_ptr<BaseCardData> parkEntityData;
    bool shouldReopenMiniGamePopup = false;  // once the entity is placed
};

struct DragBuildingNewParkEntityCommandStruct {
    std::shared_ptr<BaseCardData> parkEntityData;
    engine::Vector2 pos{0, 0};  // of the finger, in pixels
};

struct ParkEntityConstructionEventParameter {
    bool isPreviewingCoasterBlueprint = false;
    std::shared_ptr<ParkEntity> parkEntityUnderConstruction;
};

struct CoasterBlueprintAssignationEventParameter {
    std::shared_ptr<ParkEntity> entity;  // the coaster that gets the track
    std::shared_ptr<BlueprintCoasterData> bpData;
};

// Replaces a placed entity of one card by a new one of the other.
struct SwapEntityData {
    std::shared_ptr<BaseCardData> oldCard, newCard;
};

// The path tiles that were painted since guests last learned of any.
struct PaintedPaths {
    int32_t added = 0, removed = 0;
};

}  // namespace Kelvane::Orvo
