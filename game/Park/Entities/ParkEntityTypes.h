#pragma once
#include <cstdint>

#include "game/Core/Events/EventData.h"

namespace Kelvane::Orvo {

class ParkEntity;
struct BaseCardData;
struct EntityStatModifierEventParameters;

// What an entity tells those who observe it alone. Members from 100 on are told apart by name only.
enum class EntityEvent : int32_t {
    EntityRemoved = 3,
    EntityAdded = 100,
    EntityMoved = 101,
    EntityPositionCancelled = 102,
    EntityPositionChanged = 103,
    ModifierAdded = 104,
    ModifierRemoved = 105,
    Selected = 106,
    SubCardInstalled = 107,
    SubCardUninstalled = 108,
    Unselected = 109,
};
EVENT_DATA(EntityEvent::EntityRemoved, ParkEntity)
EVENT_DATA(EntityEvent::EntityAdded, ParkEntity)
EVENT_DATA(EntityEvent::EntityMoved, ParkEntity)
EVENT_DATA(EntityEvent::EntityPositionChanged, ParkEntity)
EVENT_DATA(EntityEvent::ModifierAdded, EntityStatModifierEventParameters)
EVENT_DATA(EntityEvent::ModifierRemoved, EntityStatModifierEventParameters)
EVENT_DATA(EntityEvent::SubCardInstalled, BaseCardData)
EVENT_DATA(EntityEvent::SubCardUninstalled, BaseCardData)

}  // namespace Kelvane::Orvo
