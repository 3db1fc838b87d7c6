#include "game/Shop/Views/ShopBanner.h"

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Core/NotBuiltYet.h"
#include "game/Shop/Views/PackPrice.h"
#include "game/UI/Widgets/Countdown.h"

REFLECT(Kelvane::Orvo::ShopBanner, background, icon, title, titleSmall, badge, price, contents, itemImages, endsIn)

namespace Kelvane::Orvo {

void ShopBanner::Show(const ShopBannerData&, const ShopPack&) { NOT_BUILT_YET(""); }
void ShopBanner::ShowShop() { NOT_BUILT_YET(""); }
std::vector<std::string> ShopBanner::ChooseCards(const ShopBannerData&, const ShopPack&) const {
    NOT_BUILT_YET("");
    return {};
}

}  // namespace Kelvane::Orvo
