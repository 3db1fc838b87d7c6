#pragma once
#include <cstdint>

#include "game/Core/Events/EventData.h"

namespace Kelvane::Orvo {

struct ParkExpert;

// The park experts; their resources carry these names. Count is the number of the last one.
enum class ExpertIdEnum : int32_t {
    None,
    Bathroom,
    Bistro,
    Cart,
    Brisella,
    Decoration,
    Family,
    Food,
    ParkFun,
    Hygiene,
    Information,
    Janitor,
    Junior,
    Maintenance,
    Minigame,
    Peep,
    Restaurant,
    Ride,
    Shop,
    Stand,
    Thrill,
    Helico,
    Storage,
    AllDeco,
    ParkFood,
    ParkHygiene,
    Domvar,
    Count = 26
};

// Whether an expert is at work, free or resting.
enum class ExpertState : int32_t { Active, Idle, Cooldown };

// A slot for experts or blueprints: not bought yet, empty or filled.
enum class SlotState : int32_t { Locked, Available, Active };

// What kind of expert a slot is for.
enum class ExpertSlotTypeEnum : int32_t { None, Normal, Special };

// What happens to the hired experts.
enum class ParkExpertsEventsEnum : int32_t {
    ExpertHired,
    ExpertRemoved,
    ExpertUpgraded,
    ExpertStateChanged,
};
EVENT_DATA(ParkExpertsEventsEnum::ExpertHired, ParkExpert)
EVENT_DATA(ParkExpertsEventsEnum::ExpertRemoved, ParkExpert)
EVENT_DATA(ParkExpertsEventsEnum::ExpertUpgraded, ParkExpert)
EVENT_DATA(ParkExpertsEventsEnum::ExpertStateChanged, ParkExpert)

}  // namespace Kelvane::Orvo
