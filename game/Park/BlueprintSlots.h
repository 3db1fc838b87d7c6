#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "engine/records/Reflect.h"

namespace Kelvane::Orvo {

class IGameDataProvider;
enum class CoasterTypeEnum : int32_t;
enum class CurrencyTypeEnum : int32_t;

// A place for a coaster that the player has built and wants to build again. Free when it costs nothing.
struct BlueprintSlot {
    REFLECTED;
    CurrencyTypeEnum UnlockingCostCurrency{};
    int32_t UnlockingCostAmount = 0;
    std::string UnlockingCostSprite;
    int32_t DisplayIndex = 0;
};

// The places for own blueprints. Each type of coaster has all of them; how many are open stands in the account.
class BlueprintSlots {
public:
    static void InitBlueprintSlotCounts(IGameDataProvider& provider);  // while a park opens: the free ones open for every type
    static int32_t TotalNumberOfBlueprintSlots();
    static int32_t NumberOfFreeBlueprintSlots();
    static void UnlockBlueprintSlotForCoasterType(CoasterTypeEnum coasterType);
    // The saved texts in the order of the slots, empty for an empty one.
    static std::vector<std::string> GetCustomBlueprintJsonsForType(CoasterTypeEnum coasterType);
};

}  // namespace Kelvane::Orvo
