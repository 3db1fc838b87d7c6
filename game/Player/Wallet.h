#pragma once
#include <concepts>
#include <cstdint>
#include <map>
#include <memory>
#include <string>
#include <type_traits>
#include <vector>

#include "engine/core/Object.h"
#include "game/Cardulum/Cards/CardEnums.h"
#include "game/Core/Start/Manager.h"
#include "game/Player/WalletTypes.h"

namespace Kelvane::Orvo {

class LateSave;
class Wallet;
struct BaseCardData;
struct WalletSaveData;
enum class ShopCategoryEnum : int32_t;

struct Price {
    CurrencyTypeEnum currency{};
    uint64_t amount = 0;
};

// Money that waits for an answer. The player can't spend it, but it is still theirs: also in the record,
// and again when this is dropped unpaid.
class Deposit final {
public:
    Deposit(Wallet& wallet, std::map<CurrencyTypeEnum, uint64_t> price, bool isRecorded);
    ~Deposit();
    Deposit(const Deposit&) = delete;
    bool Pay();  // false: the wallet is another one by now, loaded anew with all that this held

private:
    friend Wallet;
    bool Close(bool isPaid);

    engine::Ref<Wallet> wallet;
    std::map<CurrencyTypeEnum, uint64_t> price;
    bool isRecorded = false, isOpen = true;
};

// The player's money.
class Wallet final : public engine::Object, public Manager<Wallet, Lifetime::Login> {
public:
    Wallet();
    void Load();  // a new player gets what the table "GameStartResources" says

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
        bool firesCurrencyChangedEvent = true;  // false where a ceremony moves the counters itself
        bool isPurchased = false;               // for money
    };
    void AddCurrencyOfType(CurrencyTypeEnum currency, uint64_t amount, Gain how);
    void AddCurrencyOfType(CurrencyTypeEnum currency, uint64_t amount) { AddCurrencyOfType(currency, amount, Gain()); }

    // ---- Paying. Nobody else takes money:
    //
    //     Wallet::Instance()->Buy({{CurrencyTypeEnum::Ticket, 25}}, [&] { slot.State = SlotState::Available; });
    //
    // Who is short of any of it gets nothing, pays nothing, and is offered more. Else it is paid and the player's when this returns, and
    // both are saved in one step. Where `get` answers false, it could not be had after all and costs nothing.
    template <std::invocable Get>
    bool Buy(const std::vector<Price>& prices, Get get) {
        const std::shared_ptr<Deposit> deposit = SetAside(prices, false);
        if (!deposit) return false;
        if constexpr (std::convertible_to<std::invoke_result_t<Get>, bool>) {
            if (!get()) return false;
        } else {
            get();
        }
        deposit->Pay();
        return true;
    }
    // For what somebody else has to grant, such as the backend. None for whoever is short.
    std::shared_ptr<Deposit> SetAside(const std::vector<Price>& prices) { return SetAside(prices, true); }
    enum class IfShort {
        SayNothing,
        OfferMore
    };  // the shop has coins, tickets and fame; of stamps the player only reads that they are missing
    bool HasEnough(CurrencyTypeEnum currency, uint64_t amount, IfShort then = IfShort::SayNothing) const;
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
    friend Deposit;
    friend WalletSaveData;
    std::shared_ptr<Deposit> SetAside(const std::vector<Price>& prices, bool isRecorded);
    void GiveStartingCurrencies();
    void Change(CurrencyTypeEnum currency, uint64_t newAmount, bool firesEvent);
    void WriteRecord();

    std::map<CurrencyTypeEnum, uint64_t> amounts, deposited;  // the second one waits for answers, and the record has it too
    std::shared_ptr<LateSave> lateSave;  // so a record that was asked for before a payment is written before the wallet's
    bool isLoaded = false;
};

}  // namespace Kelvane::Orvo
