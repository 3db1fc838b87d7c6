/*
 * Registers the enumerators of the simulation's types with the reflection under their names. Each
 * list repeats the enumerators of its type in the order of the header, so one that is added there
 * has to be added here too.
 */
#include "game/Simulation/SimulationTypes.h"

#include "engine/records/Enum.h"

// Count is no kind, yet it is listed like the others.
REFLECT_ENUM(Kelvane::Orvo::CoverageTypeEnum, None, Infobooth, Janitor, Maintenance, Bathroom, Collector, Restos, Coasters, JuniorRides,
             FamilyRides, ThrillRides, AllFlatRidesAndCoasters, Entertainer, Shops, WaterParkRides, SecurityGuard, GiftTreeProp, GiantWheel,
             CanadaFirework, Pomwick, Jukebox, ThemeRevenueBoost, Fun, Junior, Family, Thrill, Count)
REFLECT_ENUM(Kelvane::Orvo::EntrancePriceBonusTypeEnum, None, VeryCheap, Cheap, GoodValue, Expensive, VeryExpensive, TooExpensive)
REFLECT_ENUM(Kelvane::Orvo::FoodTypeEnum, None, Asian, FastFood, Healthy, Italian, Mexican, Sweets, All, Invalid)
REFLECT_ENUM(Kelvane::Orvo::ParkSimulationEvents, OnSatisfactionCalculated)
REFLECT_ENUM(Kelvane::Orvo::AdjustmentIndex, Toilet, Resto, Ride, Shop)
REFLECT_ENUM(Kelvane::Orvo::AdjustmentBonusTypesIndex, RestoDiversity, InfoBooth, DecoSatisfaction, DecoLoad, Janitor, Entertainer,
             InfoBoothLoad)
