#include "game/CoasterBuilder/Views/UnlockableBlueprintSlot.h"

#include "engine/scene/SceneObject.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Cardulum/Cards/BaseCoasterData.h"
#include "game/Cardulum/Views/CardUI.h"
#include "game/CoasterBuilder/Track/CoasterSaveData.h"
#include "game/CoasterBuilder/Views/BlueprintSlotSelectionView.h"
#include "game/CoasterBuilder/Views/SaveBlueprintPopupView.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Player/Wallet.h"
#include "game/ViewManager/GameWarningMessageView.h"
#include "game/ViewManager/ModalPanelsManager.h"

REFLECT(Kelvane::Orvo::UnlockableBlueprintSlot)
REFLECT_BASE(Kelvane::Orvo::UnlockableBlueprintSlot, Kelvane::Orvo::UnlockableCardSlot)

namespace Kelvane::Orvo {

void UnlockableBlueprintSlot::Initialize(BlueprintSlotSelectionView& view, int32_t slotIndex) {
    slotSelectionView = &view;
    index = slotIndex;
}

void UnlockableBlueprintSlot::ShowActiveState() {
    const CoasterTypeEnum type = slotSelectionView->EntityToSave()->card->GetCoasterType();
    const auto blueprint = BlueprintCoasterData::GetCustomBlueprintCoasterData(type, index);
    auto* const card = cardObject ? cardObject->GetBelow<CardUI>(engine::Inactive::Include) : nullptr;
    if (card && blueprint) card->Initialize(blueprint);
}

// A free one takes the track at once, a full one asks first.
void UnlockableBlueprintSlot::OnClickCallback() {
    const engine::Ref<ParkEntity> coaster = slotSelectionView->EntityToSave();
    slotSelectionView->Close();
    if (CoasterSaveData::DoesCoasterBlueprintExist(coaster->card->identificationName, index))
        return ModalPanelsManager::Instance()->RequestImmediateDisplay(
            {.viewID = View::SaveBlueprintPopupView,
             .viewParameters = SaveBlueprintPopupView::BlueprintSavingInfo{.coasterEntity = coaster, .blueprintSlot = index}});
    CoasterSaveData::SaveCoasterBlueprint(*coaster, index);
    GameWarningMessageView::ShowGameWarningLocalizedMessage("view__save_blueprint_popup__saved", GameWarningMessageType::Normal);
}

void UnlockableBlueprintSlot::TryUnlockSlot() {
    const BlueprintSlot& row = slotSelectionView->RowOf(index);
    if (!Wallet::Instance()->Buy({{row.UnlockingCostCurrency, static_cast<uint64_t>(row.UnlockingCostAmount)}},
                                 [&] { slotSelectionView->OpenNextSlot(); }))
        return;
    AnalyticsWrapper::SendEvent(
        "customBlueprintSlotPurchased",
        {{"currencyType", engine::ToText(row.UnlockingCostCurrency)}, {"price", row.UnlockingCostAmount}, {"purchasedSlot", index}});
}

}  // namespace Kelvane::Orvo
