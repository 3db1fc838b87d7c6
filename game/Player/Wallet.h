#pragma once
#include <cstdint>
#include <map>
#include <memory>
#include <string>

#include "engine/core/Object.h"
#include "game/Cardulum/Cards/CardEnums.h"
#include "game/Core/Start/Manager.h"
#include "game/Player/WalletTypes.h"

namespace Kelvane::Orvo {

class LateSave;
struct BaseCardData;
enum class ShopCategoryEnum : int32_t;

// The player's money.
class Wallet final : public engine::Object, public Manager<Wallet, Lifetime::Login> {
public:
    Wallet();
    void Load();     // a new player gets what the table "GameStartResources" says

    uint64_t GetCurrencyOfType(CurrencyTypeEnum currency) const;
    uint64_t GetSoftCurrency() const { return GetCurrencyOfType(CurrencyTypeEnum::Coin); }
    uint64_t GetHardCurrency() const { return GetCurrencyOfType(CurrencyTypeEnum::Ticket); }
    uint64_t GetHeartCurrency() const { return GetCurrencyOfType(CurrencyTypeEnum::Heart); }
    uint64_t GetFameCurrency() const { return GetCurrencyOfType(CurrencyTypeEnum::Fame); }
    uint64_t GetCorpCoins() const { return GetCurrencyOfType(CurrencyTypeEnum::CorpCoin); }
    uint64_t GetCorpChallengeCurrency() const { return GetCurrencyOfType(CurrencyTypeEnum::CorpChallengeStar); }
    uint64_t GetQuintoraTokens() const { return GetCurrencyOfType(CurrencyTypeEnum::QuintoraTokens); }
    uint64_t GetStampsCurrency(CardRarityEnum rarity) const { return GetCurrencyOfType(GetStampOfRarity(rarity)); }

    // Every change raises its value of WalletEvents, and counts for missions, achievements and statistics.
    struct Gain {
        bool isFromStore = false;
        bool firesCurrencyChangedEvent = true;  // false where a ceremony moves the counters itself
    };
    void AddCurrencyOfType(CurrencyTypeEnum currency, uint64_t amount, Gain how);
    void AddCurrencyOfType(CurrencyTypeEnum currency, uint64_t amount) { AddCurrencyOfType(currency, amount, Gain()); }
    // False, with nothing taken, when there is too little. Coins, tickets and fame that are missing are offered in the shop.
    bool ConsumeCurrencyOfType(CurrencyTypeEnum currency, uint64_t amount);
    bool HasEnoughCurrency(CurrencyTypeEnum currency, uint64_t amount) const { return GetCurrencyOfType(currency) >= amount; }
    bool HasEnoughSoftCurrency(CurrencyTypeEnum currency, uint64_t amount, bool redirectToShopIfNotEnough) const;
    bool HasEnoughHardCurrency(CurrencyTypeEnum currency, uint64_t amount, bool redirectToShopIfNotEnough) const;
    bool HasEnoughFameCurrency(CurrencyTypeEnum currency, uint64_t amount, bool redirectToShopIfNotEnough) const;
    // Rarities without stamps have enough of them.
    bool HasEnoughStampsCurrency(int32_t amount, CardRarityEnum cardRarity, bool showErrorPopupIfNotEnough) const;
    static CurrencyTypeEnum GetStampOfRarity(CardRarityEnum rarity);  // or None
    static CurrencyTypeEnum GetParkCurrency();  // what buildings cost and earn in the open park: coins, or fame in the water park

    // Tells what is missing and offers the shop's tab for it. Message and title are localization keys, which only cards have.
    static void GotoShop(ShopCategoryEnum category, const std::string& message, const std::string& title);
    // The same for a card: the shop opens on the pack that has it.
    static void GotoShopForCard(std::shared_ptr<const BaseCardData> card, const std::string& message = {}, const std::string& title = {});
    static void GotoShopView(ShopCategoryEnum category, std::shared_ptr<const BaseCardData> card = nullptr);  // the player wants to go
    static void ClosePopupShopView(ShopCategoryEnum category);                                                // or not
    static void ShowNotEnoughStampsErrorPopup(CardRarityEnum rarity);

private:
    void GiveStartingCurrencies();
    void Change(CurrencyTypeEnum currency, uint64_t newAmount, bool firesEvent);
    void WriteRecord();

    std::map<CurrencyTypeEnum, uint64_t> amounts;
    std::shared_ptr<LateSave> lateSave;  // so a record that was asked for before a payment is written before the wallet's
    bool isLoaded = false;
};

}  // namespace Kelvane::Orvo
