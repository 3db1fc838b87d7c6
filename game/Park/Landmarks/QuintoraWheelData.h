#pragma once
#include "game/Park/Landmarks/SpinWheelData.h"

namespace Kelvane::Orvo {

// The wheel of an event, which costs its tokens. Players who are new win no hearts there.
class QuintoraWheelData final : public SpinWheelData {
public:
    static constexpr int32_t FIRST_LEVEL_WITH_HEARTS = 15;

    void Initialize(IGameDataProvider& dataProvider) override;
    const TableRows<SpinWheelSlotData>& SlotData() const override;

private:
    TableRows<SpinWheelSlotData> slotNoHeartsData;
};

}  // namespace Kelvane::Orvo
