#pragma once
#include <cstdint>

namespace Kelvane::Orvo {

// The services and attractions whose reach over the paths is measured. Count is no kind.
enum class CoverageTypeEnum : int32_t {
    None,
    Infobooth,
    Janitor,
    Maintenance,
    Bathroom,
    Collector,
    Restos,
    Coasters,
    JuniorRides,
    FamilyRides,
    ThrillRides,
    AllFlatRidesAndCoasters,
    Entertainer,
    Shops,
    WaterParkRides,
    SecurityGuard,
    GiftTreeProp,
    GiantWheel,
    CanadaFirework,
    Pomwick,
    Jukebox,
    ThemeRevenueBoost,
    Fun,
    Junior,
    Family,
    Thrill,
    Count
};

// How guests find a price.
enum class EntrancePriceBonusTypeEnum : int32_t { None, VeryCheap, Cheap, GoodValue, Expensive, VeryExpensive, TooExpensive };

// What a restaurant serves and a guest likes.
enum class FoodTypeEnum : int32_t { None, Asian, FastFood, Healthy, Italian, Mexican, Sweets, All, Invalid };

// The simulation tells what it is doing.
enum class ParkSimulationEvents : int32_t { OnSatisfactionCalculated };

// The rows that tune a kind of building in the simulation.
enum class AdjustmentIndex : int32_t { Toilet, Resto, Ride, Shop };

// The rows that tune a bonus in the simulation.
enum class AdjustmentBonusTypesIndex : int32_t {
    RestoDiversity,
    InfoBooth,
    DecoSatisfaction,
    DecoLoad,
    Janitor,
    Entertainer,
    InfoBoothLoad
};

// The rows for rides of which the player may own none.
enum class InitialCoverageValueEnum : int32_t { Family, Thrill };

}  // namespace Kelvane::Orvo
