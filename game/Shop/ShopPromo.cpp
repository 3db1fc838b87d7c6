#include "game/Shop/ShopPromo.h"

#include "game/Core/NotBuiltYet.h"
#include "game/ViewManager/ViewEnum.h"
#include "game/ViewManager/ViewManager.h"

REFLECT(Kelvane::Orvo::ShopPromo)
REFLECT_BASE(Kelvane::Orvo::ShopPromo, Kelvane::Orvo::HideableHUDElement)

namespace Kelvane::Orvo {

void ShopPromo::RefreshPromotionPanel() {
    const bool isShopOpen = ViewManager::Instance().IsRegistered(View::ShopView);
    SetWantsToBeEnabled(isShopOpen);
    if (isShopOpen) NOT_BUILT_YET("the banners of the shop's offers");
}

}  // namespace Kelvane::Orvo
