/*
 * Declares the screen on which a coaster's blueprint slots are shown, opened and paid for. Its
 * slots get at the coaster and their own table row through the public methods.
 */
#pragma once
#include <vector>

#include "game/CoasterBuilder/Views/BlueprintSlot.h"
#include "game/GameDatabase/TableRows.h"
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewId.h"

namespace Kelvane::Orvo {

class ParkEntity;
class UnlockableBlueprintSlot;

// Where to keep a coaster's track as a blueprint. Opens with the coaster.
class BlueprintSlotSelectionView final : public BaseView {
public:
    REFLECTED;
    using BaseView::TransitionIn;
    bool TransitionIn(const engine::Data& data) override;
    void OpenNextSlot();  // it was paid for
    // `index` is the row's position in the table, as a slot's Index() gives it, not its place on
    // the screen. It is not checked.
    const BlueprintSlot& RowOf(int32_t index) const { return rows[static_cast<size_t>(index)]; }
    ParkEntity* EntityToSave() const { return entityToSave.Get(); }
    void UI_Cancel() { Close(); }

private:
    void OnBackButtonPressedCallBack() override { Close(); }
    void InitSlots();
    void UpdateSlotsVisuals();
    int32_t GetOpenSlots() const;

    engine::Button* closeButton = nullptr;
    engine::SceneObject* slotsContainer = nullptr;
    UnlockableBlueprintSlot* slotTemplate = nullptr;

    engine::Ref<ParkEntity> entityToSave;
    // Kept in table order, since slots refer to rows by index.
    TableRows<BlueprintSlot> rows;
    std::vector<engine::Ref<UnlockableBlueprintSlot>> slots;  // as shown
};

VIEW_ID(BlueprintSlotSelectionView)

}  // namespace Kelvane::Orvo
