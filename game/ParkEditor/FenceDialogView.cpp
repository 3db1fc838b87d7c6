/*
 * Shows a popup for a locked fence and leads from it to the matching cards, the shop or the
 * achievements. TransitionIn takes hold of the terraform tools beneath and takes away their focus,
 * and TransitionOut gives it back. UpdateView stores the fence that both buttons later work with
 * and borrows its picture from the tools' own fence buttons. Each way out closes the popup first,
 * then the tools, and only then opens the next screen.
 */
#include "game/ParkEditor/FenceDialogView.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Achievements/AchievementsView.h"
#include "game/L10N/Localization.h"
#include "game/ParkEditor/ParkEntitySelectionView.h"
#include "game/ParkEditor/TerraformFenceButton.h"
#include "game/ParkEditor/TerraformToolSelectionView.h"
#include "game/Shop/Shop.h"
#include "game/Shop/ShopTables.h"
#include "game/Shop/ShopTypes.h"
#include "game/ViewManager/ScreenParts.h"
#include "game/ViewManager/ViewManager.h"

REFLECT(Kelvane::Orvo::FenceDialogView, message, buyMoreText, fenceImage)
REFLECT_BASE(Kelvane::Orvo::FenceDialogView, Kelvane::Orvo::BaseView)
REFLECT_OPERATIONS(Kelvane::Orvo::FenceDialogView, UI_ClosePopup, UI_VisitCollection, UI_BuyMoreCards)

namespace Kelvane::Orvo {
namespace {

// Where the build menu shows the cards that unlock the fence.
std::pair<CategoryEnum, SubCategoryEnum> FindTab(FilterEnum fence) {
    // Themed and seasonal fences share a tab each, while colour, flag and statue have their own. A
    // fence outside these cases gives None twice, and UI_VisitCollection passes that on as it is.
    switch (fence) {
        case FilterEnum::Adventure:
        case FilterEnum::Classic:
        case FilterEnum::SciFi:
        case FilterEnum::Western:
            return {CategoryEnum::Decoration, SubCategoryEnum::Theme};
        case FilterEnum::Xmas:
        case FilterEnum::Vltine:
        case FilterEnum::Easter:
        case FilterEnum::Summer:
        case FilterEnum::Hlwn:
        case FilterEnum::Glimmet:
            return {CategoryEnum::Decoration, SubCategoryEnum::Seasonal};
        case FilterEnum::Color:
            return {CategoryEnum::Customisation, SubCategoryEnum::Color};
        case FilterEnum::Flag:
            return {CategoryEnum::Decoration, SubCategoryEnum::Flag};
        case FilterEnum::Statue:
            return {CategoryEnum::Decoration, SubCategoryEnum::Statue};
        default:
            return {CategoryEnum::None, SubCategoryEnum::None};
    }
}

}  // namespace

void FenceDialogView::TransitionIn() {
    // The reference is kept so that TransitionOut returns the focus to the same view that lost it.
    // It is empty when the tools are not active, and then no focus changes.
    terraformView = ViewManager::Instance().GetActiveView<BaseView>(View::TerraformToolSelectionHUDView);
    if (terraformView) terraformView->ViewLostFocus();
    BaseView::TransitionIn();
}
void FenceDialogView::TransitionOut(ViewTransitionComplete onOutComplete) {
    if (terraformView) terraformView->ViewGainedFocus();
    BaseView::TransitionOut(std::move(onOutComplete));
}

void FenceDialogView::UpdateView(const engine::Data& data) {
    const auto* const fence = data.As<FilterEnum>();
    // Data of another type leaves the fence, the texts and the picture as they were.
    if (!fence) return;
    fenceId = *fence;
    // The colour fence has a text of its own, the others put their name into a common one.
    SetText(message, fenceId == FilterEnum::Color
                         ? Localized("view__locked_color_fence__description")
                         : engine::Format(Localized("view__locked_fence__description"), TerraformFenceButton::NameOf(fenceId)));
    // Inactive buttons are searched too, because a closed fence menu hides its buttons. Without
    // the tools, or without a matching button, the picture stays unchanged.
    if (fenceImage && terraformView)
        for (const auto* const button : terraformView->Host().GetAllBelow<TerraformFenceButton>(engine::Inactive::Include))
            if (button->GetFenceID() == fenceId) fenceImage->SetPicture(button->GetSpriteUsed());
    SetText(buyMoreText, Localized(fenceId == FilterEnum::Statue ? "view__locked_fence__visit_achievements__button"
                                                                 : "view__locked_fence__buy_more_cards__button"));
}

// ---- To the cards. The tools close as by their own button.

static void LeaveTerraforming() {
    if (auto* const tools = ViewManager::Instance().GetActiveView<TerraformToolSelectionView>(View::TerraformToolSelectionHUDView))
        tools->UI_CancelButton();
}
void FenceDialogView::UI_VisitCollection() {
    const auto [category, subCategory] = FindTab(fenceId);
    // The fence and its tab are read before Close, so nothing after it depends on this view's
    // members.
    const FilterEnum filter = fenceId;
    Close();
    LeaveTerraforming();
    ParkEntitySelectionView::OpenAt(category, subCategory, filter);
}
void FenceDialogView::UI_BuyMoreCards() {
    const FilterEnum filter = fenceId;
    Close();
    LeaveTerraforming();
    // Statues come from trophies and not from packs, so the shop is left out.
    if (filter == FilterEnum::Statue) return AchievementsView::OpenAtTrophies();
    // The shop opens at the pack that holds this filter's cards. Without a shop instance or such a
    // pack it opens at the card packs in general.
    const auto pack = Shop::HasInstance() ? Shop::Instance()->GetShopPackOfFilter(filter) : nullptr;
    Shop::OpenShopUi(pack ? pack->shopCategory : ShopCategoryEnum::CardsPack, pack ? pack->identificationName : "");
}

}  // namespace Kelvane::Orvo
