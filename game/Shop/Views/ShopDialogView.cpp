#include "game/Shop/Views/ShopDialogView.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Text.h"
#include "game/Core/NotBuiltYet.h"
#include "game/Shop/Views/PackContentList.h"
#include "game/Shop/Views/PackPrice.h"
#include "game/Shop/Views/ShopButton.h"

REFLECT(Kelvane::Orvo::ShopDialogView, summaryPage, detailsPage, cardView, contents, infoLocId, infoLocId2, infoButton, infoDetails, odds,
        cost)
REFLECT_BASE(Kelvane::Orvo::ShopDialogView, Kelvane::Orvo::BaseView)
REFLECT_OPERATIONS(Kelvane::Orvo::ShopDialogView, UI_Accept, UI_Close, UI_InfoButtonClick, SeeTermsOfUse)

namespace Kelvane::Orvo {

engine::Task<bool> ShopDialogView::Ask(std::shared_ptr<const ShopPack>) {
    NOT_BUILT_YET("");
    co_return false;
}
void ShopDialogView::UpdateView(const engine::Data&) { NOT_BUILT_YET(""); }
void ShopDialogView::TransitionOut(ViewTransitionComplete) { NOT_BUILT_YET(""); }
void ShopDialogView::UI_Accept() { NOT_BUILT_YET(""); }
void ShopDialogView::UI_Close() { NOT_BUILT_YET(""); }
void ShopDialogView::UI_InfoButtonClick() { NOT_BUILT_YET(""); }
void ShopDialogView::SeeTermsOfUse() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
