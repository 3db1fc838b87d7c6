#pragma once
#include <cstdint>
#include <map>
#include <string>

#include "engine/core/Object.h"
#include "game/Cardulum/Cards/CardEnums.h"
#include "game/Core/Start/Manager.h"
#include "game/Shop/ShopTypes.h"
#include "game/Shop/WalletTypes.h"

namespace Kelvane::Orvo {

// The player's money.
class Wallet final : public engine::Object, public Manager<Wallet> {
public:
    void Load();     // a new player has nothing
    void SaveNow();  // when an amount has changed since the last time

    uint64_t GetCurrencyOfType(CurrencyTypeEnum currency) const;
    void AddCurrencyOfType(CurrencyTypeEnum currency, uint64_t amount);
    bool ConsumeCurrencyOfType(CurrencyTypeEnum currency, uint64_t amount);  // false, with nothing taken, when there is too little
    bool HasEnoughCurrency(CurrencyTypeEnum currency, uint64_t amount) const { return GetCurrencyOfType(currency) >= amount; }
    bool HasEnoughSoftCurrency(CurrencyTypeEnum currency, uint64_t amount, bool redirectToShopIfNotEnough) const;
    bool HasEnoughFameCurrency(CurrencyTypeEnum currency, uint64_t amount, bool redirectToShopIfNotEnough) const;
    // Rarities without stamps have enough of them.
    bool HasEnoughStampsCurrency(int32_t amount, CardRarityEnum cardRarity, bool showErrorPopupIfNotEnough) const;
    static CurrencyTypeEnum GetStampOfRarity(CardRarityEnum rarity);  // or None

    static void GotoShop(ShopCategoryEnum category, const std::string& message, const std::string& title);

private:
    void SaveWallet();

    std::map<CurrencyTypeEnum, uint64_t> amounts;
    bool isDirty = false;
};

}  // namespace Kelvane::Orvo
