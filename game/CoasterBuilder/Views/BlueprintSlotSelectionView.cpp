/*
 * Lists the blueprint slots and works out which are locked, empty or filled for the coaster to be
 * saved. Opening reads the table rows, copies the template once per row in display order and then
 * sets the state of each slot. A slot keeps the index of its table row, and both its price and its
 * saved blueprint are found by that index, not by its place on the screen. Buying a slot raises
 * the count in the account and sets all the states again.
 */
#include "game/CoasterBuilder/Views/BlueprintSlotSelectionView.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/CoasterBuilder/Track/CoasterSaveData.h"
#include "game/CoasterBuilder/Views/UnlockableBlueprintSlot.h"
#include "game/Core/Start/SystemManager.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Player/Account.h"
#include "game/ViewManager/ScreenParts.h"

REFLECT(Kelvane::Orvo::BlueprintSlot, UnlockingCostCurrency, UnlockingCostAmount, UnlockingCostSprite, DisplayIndex)
REFLECT_ROW(Kelvane::Orvo::BlueprintSlot, .table = "BlueprintSlot")
REFLECT(Kelvane::Orvo::BlueprintSlotSelectionView, closeButton, slotsContainer, slotTemplate)
REFLECT_BASE(Kelvane::Orvo::BlueprintSlotSelectionView, Kelvane::Orvo::BaseView)
REFLECT_OPERATIONS(Kelvane::Orvo::BlueprintSlotSelectionView, UI_Cancel)

namespace Kelvane::Orvo {

bool BlueprintSlotSelectionView::TransitionIn(const engine::Data& data) {
    entityToSave = data.As<ParkEntity>();
    // InitSlots needs the coaster's card, so the view does not open without one.
    if (!entityToSave) return Refuse();
    InitButton(closeButton, {this, &BlueprintSlotSelectionView::UI_Cancel});
    InitSlots();
    return BaseView::TransitionIn(data);
}

void BlueprintSlotSelectionView::InitSlots() {
    rows = SystemManager::Instance()->GameDataProvider().GetInstances<BlueprintSlot>();
    SetShown(slotTemplate, false);
    std::vector<int32_t> order;
    for (int32_t i = 0; i < static_cast<int32_t>(rows.size()); ++i) order.push_back(i);
    // Sorts indices and leaves the rows alone: display indices 2, 0, 1 give the order 1, 2, 0.
    // Equal ones keep the order of the table.
    std::ranges::stable_sort(order, {}, [this](int32_t i) { return rows[static_cast<size_t>(i)].DisplayIndex; });
    for (const int32_t index : order) {
        auto& slot = *engine::SceneObject::Copy(slotTemplate->Host(), slotsContainer).Get<UnlockableBlueprintSlot>();
        // The template was hidden just before, so its copies are switched on.
        slot.Host().SetActive(true);
        slot.Initialize(*this, index);
        slots.emplace_back(&slot);
    }
    // Only now, because each slot is also told the state of the one before it.
    UpdateSlotsVisuals();
}

// Bought places are open for every type of coaster.
int32_t BlueprintSlotSelectionView::GetOpenSlots() const {
    const auto free = std::ranges::count_if(rows, [](const BlueprintSlot& row) { return row.UnlockingCostAmount == 0; });
    // The account may hold less than the number of free rows, so the larger one counts.
    return std::max(static_cast<int32_t>(free), Account::Instance()->GetUnlockedBlueprintSlots(CoasterTypeEnum::None));
}
void BlueprintSlotSelectionView::OpenNextSlot() {
    // The stored count includes the free slots: with 2 free and 0 in the account, the first
    // purchase stores 3.
    Account::Instance()->SetUnlockedBlueprintSlots(CoasterTypeEnum::None, GetOpenSlots() + 1);
    UpdateSlotsVisuals();
}

void BlueprintSlotSelectionView::UpdateSlotsVisuals() {
    const int32_t unlocked = GetOpenSlots();
    SlotState previous = SlotState::Locked;
    int32_t place = 0;
    for (const auto& slot : slots) {
        const BlueprintSlot& row = rows[static_cast<size_t>(slot->Index())];
        // `place` counts from 1 in display order. A free row is open wherever it stands.
        const bool isOpen = ++place <= unlocked || row.UnlockingCostAmount == 0;
        const bool isFull = CoasterSaveData::DoesCoasterBlueprintExist(entityToSave->card->identificationName, slot->Index());
        // Locked wins over filled, so a blueprint in a locked slot does not show as Active.
        const SlotState state = !isOpen ? SlotState::Locked : isFull ? SlotState::Active : SlotState::Available;
        // The first slot gets Locked as the state before it.
        slot->UpdateVisuals(state, previous,
                            {row.UnlockingCostCurrency, static_cast<uint64_t>(row.UnlockingCostAmount), row.UnlockingCostSprite});
        previous = state;
    }
}

}  // namespace Kelvane::Orvo
