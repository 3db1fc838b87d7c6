#pragma once
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Core/Maths/Point.h"

namespace Kelvane::Orvo {

// A card that places a building on the park's grid. Plain utilities have nothing more.
struct BaseParkEntityData : BaseCardData {
    REFLECTED;
    int32_t length = 0, width = 0, height = 0;  // in tiles
    float bubbleHeight = 0;                     // of the markers above it; 0: the usual one
    bool pathTexturedBase = false;              // the tiles below look like a path
    uint64_t placingCost = 0;                   // in coins, in the water park in fame
    std::vector<int32_t> placingLimitation;     // how many may stand, by card level

    Point GetSize() const { return {length, width}; }
    bool HasPathTextureBase() const { return pathTexturedBase; }
    uint64_t GetPlacingCost(bool includeDiscount) const override;
    const std::vector<int32_t>* PlacingLimitation() const override { return &placingLimitation; }

protected:
    std::optional<CardStat> FindStat(StatEnum stat) const override;
};

// A building that acts on what is around it.
struct InfluenceablePEData : BaseParkEntityData {
    REFLECTED;
    std::vector<int32_t> range;

    void AddBrick(ParkEntityConstruction& construction, ParkEntity& entity) override;

protected:
    std::optional<CardStat> FindStat(StatEnum stat) const override;
};

// A building that takes guests, earns money and is priced.
struct CollectiblePEData : BaseParkEntityData {
    REFLECTED;
    std::vector<int32_t> storage;  // the most cash that it holds
    std::vector<int32_t> maxCapacity;
    std::vector<int32_t> defaultPrice;

    int32_t GetMaxCapacityNoModifier() const { return LastOf(maxCapacity); }
    int32_t DefaultPrice(int32_t level) const { return ValueAtLevel(defaultPrice, level).value_or(0); }
    void AddBrick(ParkEntityConstruction& construction, ParkEntity& entity) override;

protected:
    std::optional<CardStat> FindStat(StatEnum stat) const override;
};

struct PhotoBoothData : BaseParkEntityData {
    REFLECTED;
    void AddBrick(ParkEntityConstruction& construction, ParkEntity& entity) override;
};

}  // namespace Kelvane::Orvo
