/*
 * Shows a pack's price or a text in its place; both ways set the icon, the price and the past
 * price, so either can follow the other.
 */
#include "game/Shop/Views/PackPrice.h"

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Shop/Shop.h"
#include "game/Shop/ShopTables.h"
#include "game/UI/DataSets/CurrencyImageDataset.h"
#include "game/ViewManager/ScreenParts.h"

REFLECT(Kelvane::Orvo::PackPrice, icon, price, past)

namespace Kelvane::Orvo {

void PackPrice::Show(const ShopPack& pack) {
    const bool isForMoney = pack.priceType == CurrencyTypeEnum::Dollar;  // the store's text says it all
    // For money this stays null, which is what hides the icon below. A currency without picture
    // data ends the same way.
    const CurrencyImageData* const currency =
        isForMoney ? nullptr : CurrencyImageDataset::GetLoadedDataSet().GetCurrencyImageData(pack.priceType);
    SetShown(icon, currency != nullptr);
    if (icon && currency) icon->SetPicture(currency->CurrencySprite());
    SetText(price, Shop::GetPriceText(pack));
    SetTextOrHide(past, Shop::GetPastPriceText(pack));
}

void PackPrice::ShowText(std::string_view instead) {
    SetShown(icon, false);
    SetText(price, instead);
    SetShown(past, false);
}

}  // namespace Kelvane::Orvo
