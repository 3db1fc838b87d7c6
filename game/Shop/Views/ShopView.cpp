#include "game/Shop/Views/ShopView.h"

#include "engine/scene/SceneObject.h"
#include "game/Core/NotBuiltYet.h"
#include "game/HUD/MainHudInfoBar.h"
#include "game/Shop/ShopPromo.h"
#include "game/UI/Widgets/RowList.h"

REFLECT(Kelvane::Orvo::ShopView, tabs, packs, webShopBanner, shopPromo, coinsBar, aquaCoinsBar, heartsBar, ticketsBar)
REFLECT_BASE(Kelvane::Orvo::ShopView, Kelvane::Orvo::BaseView)
REFLECT_OPERATIONS(Kelvane::Orvo::ShopView, UI_OpenWebStore, CloseUi)

namespace Kelvane::Orvo {

void ShopView::TransitionIn() { NOT_BUILT_YET(""); }
void ShopView::TransitionOut(ViewTransitionComplete) { NOT_BUILT_YET(""); }
void ShopView::UpdateView(const engine::Data&) { NOT_BUILT_YET(""); }
void ShopView::HandleEvent(const Event&, const engine::Data&) { NOT_BUILT_YET(""); }
void ShopView::SetSelectedCategory(ShopCategoryEnum) { NOT_BUILT_YET(""); }
void ShopView::UI_OpenWebStore() { NOT_BUILT_YET(""); }
void ShopView::CloseUi() { NOT_BUILT_YET(""); }
void ShopView::Refresh() { NOT_BUILT_YET(""); }
void ShopView::ShowTabs() { NOT_BUILT_YET(""); }
engine::Task<> ShopView::ShowPacks() {
    NOT_BUILT_YET("");
    co_return;
}
engine::Task<> ShopView::CheckInternetConnection() {
    NOT_BUILT_YET("");
    co_return;
}

}  // namespace Kelvane::Orvo
