#pragma once
#include <cstdint>

#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "game/Core/Maths/Point.h"
#include "game/Park/World/ParkExpansionData.h"

namespace Kelvane::Orvo {

class World;
enum class CurrencyTypeEnum : int32_t;

// A square of land. Until it is bought a sign stands there among wild trees.
class ParkExpansion final : public engine::Component {
public:
    REFLECTED;
    static constexpr int32_t SIDE = 16;  // tiles

    int32_t Id() const { return data.Id; }
    int32_t PlayerLevelRequirement() const { return data.pLevelRequired; }
    uint64_t CostToPurchase() const { return data.cost; }
    int32_t CostTicketsToPurchase() const { return data.costTicket; }
    Point PositionOnUnitGrid() const { return positionOnUnitGrid; }  // among the squares
    Point BottomLeft() const { return {SIDE * positionOnUnitGrid.x, SIDE * positionOnUnitGrid.y}; }
    engine::Vector3 GetMiddlePosition() const;
    bool IsLocked() const { return isLocked; }  // not owned

    bool HasRequirement() const;  // the device's
    bool IsRequiredLevelToBuy() const;
    bool HasAdjacentUnlockedArea() const;
    bool IsPurchasable() const { return HasRequirement() && IsRequiredLevelToBuy() && HasAdjacentUnlockedArea(); }
    void CallBuyEventHandler(CurrencyTypeEnum currencyType);  // it was paid for

    // ---- The expansion manager's side
    void InitializeParkExpansion(World& ground, const ParkExpansionData& row, Point unit, bool locked);
    void SetParkExpansionUnlocked();  // and its tiles
    void SetParkExpansionWorldBlocksLocked();
    void Tint(const engine::Color& color, float level);  // 1: as it is

private:
    void ForEachBlock(bool lock) const;
    void SetUpForSale();

    engine::Ref<World> world;
    ParkExpansionData data;
    Point positionOnUnitGrid;
    bool isLocked = false;
};

}  // namespace Kelvane::Orvo
