#pragma once
#include "game/UI/Widgets/UnlockableCardSlot.h"

namespace Kelvane::Orvo {

class ParkExpertsView;

// A place for a hired expert on their screen. Free, it leads to all cards; filled, to the expert's details.
class ExpertSlot final : public UnlockableCardSlot {
public:
    REFLECTED;
    void Initialize(ParkExpertsView& screen, int32_t slotIndex);  // its place among the manager's
    int32_t SlotIndex() const { return slotIndex; }

private:
    void ShowActiveState() override;
    void OnClickCallback() override;
    void TryUnlockSlot() override;

    engine::Ref<ParkExpertsView> mainView;
    int32_t slotIndex = 0;
};

}  // namespace Kelvane::Orvo
