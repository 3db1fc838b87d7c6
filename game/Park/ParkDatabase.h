#pragma once
#include <cstdint>
#include <memory>

#include "game/GameDatabase/TableRows.h"
#include "game/Park/Entities/CompoundCompositionData.h"

namespace Kelvane::Orvo {

class IGameDataProvider;

// The limits and starting values of the open park, and the footprints of entities that are no rectangles. Filled when a park opens.
class ParkDatabase {
public:
    static void Initialize(IGameDataProvider& dataProvider);

    static int32_t MaxNumberOfEntities();
    static float CollectorBubbleDelay();  // seconds

    // By engine::TextHash of the card's identification name. None when there is none.
    static std::shared_ptr<const CompoundCompositionData> GetCompoundCompositionData(int32_t hashCode);
};

}  // namespace Kelvane::Orvo
