#include "game/Shop/Wallet.h"

#include "game/Core/NotBuiltYet.h"
#include "game/Core/SystemManager.h"

namespace Kelvane::Orvo {

Wallet* Wallet::Instance() { return SystemManager::IsInitialized() ? SystemManager::Instance()->wallet.get() : nullptr; }

uint64_t Wallet::GetCurrencyOfType(CurrencyTypeEnum currency) const {
    const auto found = amounts.find(currency);
    return found == amounts.end() ? 0 : found->second;
}
void Wallet::AddCurrencyOfType(CurrencyTypeEnum currency, uint64_t amount) {
    NOT_BUILT_YET("the wallet: not saved, not capped and not announced");
    amounts[currency] += amount;
}
bool Wallet::ConsumeCurrencyOfType(CurrencyTypeEnum currency, uint64_t amount) {
    if (!HasEnoughCurrency(currency, amount)) return false;
    amounts[currency] -= amount;
    return true;
}
bool Wallet::HasEnoughSoftCurrency(CurrencyTypeEnum currency, uint64_t amount, bool redirectToShopIfNotEnough) const {
    const bool isEnough = HasEnoughCurrency(currency, amount);
    if (!isEnough && redirectToShopIfNotEnough) GotoShop(ShopCategoryEnum::Coins, {}, {});
    return isEnough;
}
bool Wallet::HasEnoughFameCurrency(CurrencyTypeEnum currency, uint64_t amount, bool redirectToShopIfNotEnough) const {
    const bool isEnough = HasEnoughCurrency(currency, amount);
    if (!isEnough && redirectToShopIfNotEnough) GotoShop(ShopCategoryEnum::Fame, {}, {});
    return isEnough;
}
bool Wallet::HasEnoughStampsCurrency(int32_t amount, CardRarityEnum cardRarity, bool showErrorPopupIfNotEnough) const {
    const CurrencyTypeEnum stamp = GetStampOfRarity(cardRarity);
    const bool isEnough = amount < 1 || stamp == CurrencyTypeEnum::None || HasEnoughCurrency(stamp, static_cast<uint64_t>(amount));
    if (!isEnough && showErrorPopupIfNotEnough) NOT_BUILT_YET("the dialog that says that stamps are missing");
    return isEnough;
}
CurrencyTypeEnum Wallet::GetStampOfRarity(CardRarityEnum rarity) {
    switch (rarity) {
        case CardRarityEnum::Common:
            return CurrencyTypeEnum::StampCommon;
        case CardRarityEnum::Rare:
            return CurrencyTypeEnum::StampRare;
        case CardRarityEnum::Epic:
            return CurrencyTypeEnum::StampEpic;
        default:
            return CurrencyTypeEnum::None;
    }
}
void Wallet::GotoShop(ShopCategoryEnum, const std::string&, const std::string&) { NOT_BUILT_YET("the way to the shop"); }

}  // namespace Kelvane::Orvo
