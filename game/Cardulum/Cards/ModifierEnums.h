#pragma once
#include <cstdint>

namespace Kelvane::Orvo {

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
