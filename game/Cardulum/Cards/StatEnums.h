#pragma once
#include <cstdint>

namespace Kelvane::Orvo {

// The numbers that a card, a behaviour or a modifier can have. Count is the number of the last one.
enum class StatEnum : int32_t {
    None,
    IsCollector,
    CorpCoinGeneration,
    CoverageRange,
    Decoration,
    DoubleHeartBonus,
    Durability,
    DurabilityBonus,
    Excitement,
    ExcitementBonus,
    Food,
    FoodBonus,
    Fun,
    HeartGeneration,
    Hygiene,
    Intensity,
    MaxCapacity,
    MaxCapacityBonus,
    MaxLength,
    MaxLengthBonus,
    Nausea,
    NauseaReduction,
    RevenueBonus,
    Storage,
    StorageBonus,
    TrophyDecorationBonus,
    Satisfaction,
    Duration,
    Cooldown,
    DecorationBonus,
    DecorationInfluence,
    PeepLoad,
    QualityPrice,
    Season,
    Theme,
    Revenue,
    FoodCombo,
    CoasterTrackLength,
    BathroomCoverage,
    JanitorCoverage,
    InformationCoverage,
    MaintenanceCoverage,
    InfoBoothInfluenceCount,
    RangeBonus_Services,
    SatisfactionBonus_Rides,
    EntertainerCoverage,
    IntensityBonus_Flat,
    ExcitementBonus_Flat,
    ExcitementReduction_Flat,
    IntensityReduction_Flat,
    HelicopterCardAmount,
    HelicopterDeliveryTime,
    SatisfactionBonus_Shop,
    DebugFakeNausea,
    DebugFakeExcitement,
    Count = 54
};

// The numbers that a scenario can change for all cards.
enum class CardStatEnum : int32_t {
    Excitement,
    Intensity,
    Nausea,
    Durability,
    Storage,
    Capacity,
    Food,
    Hygiene,
    Range,
    Fun,
    InfluenceRange,
    HeartGeneration,
    ProductionTime,
    Decoration,
    DurabilityBonus,
    LenghtBonus,
    CorpCoinGeneration,
    None,
    MaxCapacity,
    Satisfaction,
    PeepBoost,
    Count
};

// What a modifier does with a number.
enum class ModificationTypeEnum : int32_t { None, Addition, Subtraction, Multiplication, Division, IncreaseByPercentage };

// Which number a modifier starts from.
enum class InputValueEnum : int32_t { None, UnmodifiedStatValue, ModifiedStatValue };

// Modifiers of one source, of which only some may count together.
enum class ModifierGroupEnum : int32_t { None, FromFireworks, FromLegendaryRides };

}  // namespace Kelvane::Orvo
