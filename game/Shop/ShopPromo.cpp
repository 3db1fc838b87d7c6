#include "game/Shop/ShopPromo.h"

#include "engine/ui/Button.h"
#include "game/Core/NotBuiltYet.h"
#include "game/Shop/Views/ShopBanner.h"
#include "game/Shop/Views/ShopView.h"
#include "game/ViewManager/ViewManager.h"

REFLECT(Kelvane::Orvo::ShopPromo, banner, nextPromotion, prevPromotion, IsShopButton)
REFLECT_BASE(Kelvane::Orvo::ShopPromo, Kelvane::Orvo::HideableHUDElement)
REFLECT_OPERATIONS(Kelvane::Orvo::ShopPromo, UI_NextPromotion, UI_PreviousPromotion, UI_ClickPromotion)

namespace Kelvane::Orvo {

void ShopPromo::RefreshPromotionPanel() {
    const bool isShopOpen = ViewManager::Instance().IsRegistered(View::ShopView);
    SetWantsToBeEnabled(isShopOpen);
    if (isShopOpen) NOT_BUILT_YET("the banners of the shop's offers");
}

void ShopPromo::UI_NextPromotion() { NOT_BUILT_YET(""); }
void ShopPromo::UI_PreviousPromotion() { NOT_BUILT_YET(""); }
void ShopPromo::UI_ClickPromotion() { NOT_BUILT_YET(""); }
void ShopPromo::HandleEvent(const Event&, const engine::Data&) { NOT_BUILT_YET(""); }
std::vector<std::string> ShopPromo::ChooseBanners() const {
    NOT_BUILT_YET("");
    return {};
}
void ShopPromo::Show(size_t) { NOT_BUILT_YET(""); }
engine::Task<> ShopPromo::Cycle() {
    NOT_BUILT_YET("");
    co_return;
}

}  // namespace Kelvane::Orvo
