#pragma once
#include <cstdint>

#include "game/Core/Events/EventData.h"

namespace Kelvane::Orvo {

class ParkEntity;

// An entity tells its observers that it was connected to the entrance or cut off.
enum class InfluenceSystemEvent : int32_t {
    EntityConnectionToEntranceChangedStatus,
};
EVENT_DATA(InfluenceSystemEvent::EntityConnectionToEntranceChangedStatus, ParkEntity)

// What is marked on the ground while an entity is being placed.
enum class PlacementIndicatorTypeEnum : int32_t { None, InfluenceOthers, PathCoverage, OnSelf, InfluenceOthersAndCoverage };

// The colours of the marks on the ground.
enum class TileColor : int32_t { Green, Red, Cyan, Yellow, White, None };

}  // namespace Kelvane::Orvo
