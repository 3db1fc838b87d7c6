/*
 * Registers the names of five enums with the engine's reflection, through which Stats::All walks
 * the values of StatEnum. The lists repeat the enumerators of the header by name, so a new one has
 * to be added in both places.
 */
#include "game/Cardulum/Cards/StatEnums.h"

#include "engine/records/Enum.h"
#include "game/Cardulum/Cards/ModifierEnums.h"

// Count is set to 54, which is also the number of DebugFakeExcitement, so a number alone doesn't
// tell these two apart. In CardStatEnum the value 0 is Excitement and None is 17, unlike the other
// enums here, where 0 is None.
REFLECT_ENUM(Kelvane::Orvo::StatEnum, None, IsCollector, CorpCoinGeneration, CoverageRange, Decoration, DoubleHeartBonus, Durability,
             DurabilityBonus, Excitement, ExcitementBonus, Food, FoodBonus, Fun, HeartGeneration, Hygiene, Intensity, MaxCapacity,
             MaxCapacityBonus, MaxLength, MaxLengthBonus, Nausea, NauseaReduction, RevenueBonus, Storage, StorageBonus,
             TrophyDecorationBonus, Satisfaction, Duration, Cooldown, DecorationBonus, DecorationInfluence, PeepLoad, QualityPrice, Season,
             Theme, Revenue, FoodCombo, CoasterTrackLength, BathroomCoverage, JanitorCoverage, InformationCoverage, MaintenanceCoverage,
             InfoBoothInfluenceCount, RangeBonus_Services, SatisfactionBonus_Rides, EntertainerCoverage, IntensityBonus_Flat,
             ExcitementBonus_Flat, ExcitementReduction_Flat, IntensityReduction_Flat, HelicopterCardAmount, HelicopterDeliveryTime,
             SatisfactionBonus_Shop, DebugFakeNausea, DebugFakeExcitement, Count)
REFLECT_ENUM(Kelvane::Orvo::CardStatEnum, Excitement, Intensity, Nausea, Durability, Storage, Capacity, Food, Hygiene, Range, Fun,
             InfluenceRange, HeartGeneration, ProductionTime, Decoration, DurabilityBonus, LenghtBonus, CorpCoinGeneration, None,
             MaxCapacity, Satisfaction, PeepBoost, Count)
REFLECT_ENUM(Kelvane::Orvo::ModificationTypeEnum, None, Addition, Subtraction, Multiplication, Division, IncreaseByPercentage)
REFLECT_ENUM(Kelvane::Orvo::InputValueEnum, None, UnmodifiedStatValue, ModifiedStatValue)
REFLECT_ENUM(Kelvane::Orvo::ModifierGroupEnum, None, FromFireworks, FromLegendaryRides)
