#pragma once
#include <vector>

#include "game/Cardulum/Experts/ParkExpertTypes.h"
#include "game/ViewManager/BaseView.h"

namespace Kelvane::Orvo {

class ParkEntity;
class UnlockableBlueprintSlot;

// Where to keep a coaster's track as a blueprint. Opens with the coaster.
class BlueprintSlotSelectionView final : public BaseView {
public:
    REFLECTED;
    using BaseView::TransitionIn;
    bool TransitionIn(const engine::Data& data) override;
    void UpdateSlotsVisuals();  // in the order of their table; one was bought or filled
    ParkEntity* EntityToSave() const { return entityToSave.Get(); }
    void UI_Cancel() { Close(); }

private:
    struct Slot {
        engine::Ref<UnlockableBlueprintSlot> widget;
        SlotState state{};
    };
    void OnBackButtonPressedCallBack() override { Close(); }
    void InitSlots();

    engine::Button* closeButton = nullptr;
    engine::SceneObject* slotsContainer = nullptr;
    UnlockableBlueprintSlot* slotTemplate = nullptr;

    engine::Ref<ParkEntity> entityToSave;
    std::vector<Slot> slots;  // as shown
};

}  // namespace Kelvane::Orvo
