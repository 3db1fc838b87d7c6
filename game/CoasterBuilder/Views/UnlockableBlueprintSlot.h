#pragma once
#include <cstdint>

#include "game/UI/Widgets/UnlockableCardSlot.h"

namespace Kelvane::Orvo {

class BlueprintSlotSelectionView;

// A place for one of the player's own blueprints. A free one takes the coaster's track at once, a full one asks first.
class UnlockableBlueprintSlot final : public UnlockableCardSlot {
public:
    REFLECTED;
    // `index` is the slot's place in its table, which names its file, wherever it is shown.
    void Initialize(BlueprintSlotSelectionView& view, int32_t index);
    int32_t Index() const { return index; }

private:
    void ShowActiveState() override;
    void OnClickCallback() override;
    void TryUnlockSlot() override;

    engine::Ref<BlueprintSlotSelectionView> slotSelectionView;
    int32_t index = 0;
};

}  // namespace Kelvane::Orvo
