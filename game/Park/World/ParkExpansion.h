#pragma once
#include <cstdint>

#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "game/Core/Maths/Point.h"
#include "game/Park/World/ParkExpansionData.h"

namespace engine {
class MeshRenderer;
}

namespace Kelvane::Orvo {

enum class CurrencyTypeEnum : int32_t;

// A square of land and the sign on it that offers it for sale.
class ParkExpansion final : public engine::Component {
public:
    REFLECTED;
    engine::MeshRenderer* visualPurchaseSign = nullptr;

    int32_t Id() const { return data.Id; }
    int32_t PlayerLevelRequirement() const { return data.pLevelRequired; }
    uint64_t CostToPurchase() const { return data.cost; }
    int32_t CostTicketsToPurchase() const { return data.costTicket; }
    GameFeatureEnum AccessControlFeature() const { return data.accessControlFeature; }
    Point PositionOnUnitGrid() const { return positionOnUnitGrid; }  // among the squares
    engine::Vector3 GetMiddlePosition() const;
    bool IsLocked() const { return isLocked; }  // not owned

    bool HasRequirement() const;  // the device's
    bool IsRequiredLevelToBuy() const;
    bool HasAdjacentUnlockedArea() const;
    bool IsPurchasable() const { return HasRequirement() && IsRequiredLevelToBuy() && HasAdjacentUnlockedArea(); }
    void CallBuyEventHandler(CurrencyTypeEnum currencyType);  // it was paid for

    // ---- The expansion manager's side
    void InitializeParkExpansion(const ParkExpansionData& row, Point unit, bool locked);  // the row in this world's tiles
    void SetParkExpansionUnlocked();                                                      // and its tiles
    void SetParkExpansionWorldBlocksLocked();

private:
    ParkExpansionData data;
    Point positionOnUnitGrid;
    bool isLocked = false;
};

}  // namespace Kelvane::Orvo
