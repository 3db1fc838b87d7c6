/*
 * Registers the enumerators' names for reflection, which lets a value become text, as in the path
 * of an expert's sticker.
 */
#include "game/Cardulum/Experts/ParkExpertTypes.h"

#include "engine/records/Enum.h"

// Domvar and Count are both 26, so a loop over the experts has to include Count itself.
REFLECT_ENUM(Kelvane::Orvo::ExpertIdEnum, None, Bathroom, Bistro, Cart, Brisella, Decoration, Family, Food, ParkFun, Hygiene, Information,
             Janitor, Junior, Maintenance, Minigame, Peep, Restaurant, Ride, Shop, Stand, Thrill, Helico, Storage, AllDeco, ParkFood,
             ParkHygiene, Domvar, Count)
REFLECT_ENUM(Kelvane::Orvo::ExpertState, Active, Idle, Cooldown)
REFLECT_ENUM(Kelvane::Orvo::SlotState, Locked, Available, Active)
REFLECT_ENUM(Kelvane::Orvo::ExpertSlotTypeEnum, None, Normal, Special)
REFLECT_ENUM(Kelvane::Orvo::ParkExpertsEventsEnum, ExpertHired, ExpertRemoved, ExpertUpgraded, ExpertStateChanged)
