/*
 * Connects one blueprint slot of the selection view with the saving and buying behind it. The slot
 * keeps only its index and its view, and asks the view for the coaster and the price row each
 * time. A tap hands the coaster on to the save pop-up, and a purchase has the view open the next
 * slot.
 */
#include "game/CoasterBuilder/Views/UnlockableBlueprintSlot.h"

#include "engine/scene/SceneObject.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Cardulum/Cards/BaseCoasterData.h"
#include "game/Cardulum/Views/CardUI.h"
#include "game/CoasterBuilder/Views/BlueprintSlotSelectionView.h"
#include "game/CoasterBuilder/Views/SaveBlueprintPopupView.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Player/Wallet.h"

REFLECT(Kelvane::Orvo::UnlockableBlueprintSlot)
REFLECT_BASE(Kelvane::Orvo::UnlockableBlueprintSlot, Kelvane::Orvo::UnlockableCardSlot)

namespace Kelvane::Orvo {

// Must run before the other methods, which all use the view without a check.
void UnlockableBlueprintSlot::Initialize(BlueprintSlotSelectionView& view, int32_t slotIndex) {
    slotSelectionView = &view;
    index = slotIndex;
}

void UnlockableBlueprintSlot::ShowActiveState() {
    const CoasterTypeEnum type = slotSelectionView->EntityToSave()->card->GetCoasterType();
    // Coaster type and index together select the blueprint, so the same slot can show another one
    // for another type. Without a blueprint the card is left untouched.
    const auto blueprint = BlueprintCoasterData::GetCustomBlueprintCoasterData(type, index);
    auto* const card = cardObject ? cardObject->GetBelow<CardUI>(engine::Inactive::Include) : nullptr;
    if (card && blueprint) card->Initialize(blueprint);
}

void UnlockableBlueprintSlot::OnClickCallback() {
    // Fetched before Close, so that saving no longer depends on what the view holds once it is
    // closed.
    const engine::Ref<ParkEntity> coaster = slotSelectionView->EntityToSave();
    slotSelectionView->Close();
    SaveBlueprintPopupView::SaveOrAsk({.coasterEntity = coaster, .blueprintSlot = index});
}

void UnlockableBlueprintSlot::TryUnlockSlot() {
    const BlueprintSlot& row = slotSelectionView->RowOf(index);
    // When Buy answers false the method ends here, and no purchase is reported.
    if (!Wallet::Instance()->Buy({{row.UnlockingCostCurrency, static_cast<uint64_t>(row.UnlockingCostAmount)}},
                                 [&] { slotSelectionView->OpenNextSlot(); }))
        return;
    AnalyticsWrapper::SendEvent(
        "customBlueprintSlotPurchased",
        {{"currencyType", engine::ToText(row.UnlockingCostCurrency)}, {"price", row.UnlockingCostAmount}, {"purchasedSlot", index}});
}

}  // namespace Kelvane::Orvo
