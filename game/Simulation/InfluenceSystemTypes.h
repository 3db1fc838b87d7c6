#pragma once
#include <cstdint>

namespace Kelvane::Orvo {

// An entity tells its observers that it was connected to the entrance or cut off.
enum class InfluenceSystemEvent : int32_t {
    EntityConnectionToEntranceChangedStatus,  // data: InfluenceSystemEventCommand
};

// What is marked on the ground while an entity is being placed.
enum class PlacementIndicatorTypeEnum : int32_t { None, InfluenceOthers, PathCoverage, OnSelf, InfluenceOthersAndCoverage };

// The colours of the marks on the ground.
enum class TileColor : int32_t { Green, Red, Cyan, Yellow, White, None };

}  // namespace Kelvane::Orvo
