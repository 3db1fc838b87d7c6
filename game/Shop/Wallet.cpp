/*
 * Holds the amount of each currency in a map and saves whenever one is added to or consumed. Hooks
 * at start-up create and load the wallet, and others save it and let it go at a reload. Load and
 * CompileSaveData mirror each other: a currency that is named in only one of them is not carried
 * over to the next session.
 */
#include "game/Shop/Wallet.h"

#include <algorithm>

#include "game/Core/NotBuiltYet.h"
#include "game/Core/Start/StartUp.h"
#include "game/Shop/WalletSaveData.h"

namespace Kelvane::Orvo {
namespace {

// These constants exist for their initialisers, which register the hooks while the program's
// statics are set up.
const bool made = StartUp::Add(StartUpMoment::AllStepsDone, 1, [](SystemManager&) { Wallet::Create()->Load(); });
const bool left = StartUp::Add(StartUpMoment::Reload, 3, [](SystemManager&) {
    // Saving comes before LetGo, while the amounts are still there. A reload may also come before
    // there is a wallet.
    if (Wallet::HasInstance()) Wallet::Instance()->SaveNow();
    Wallet::LetGo();
});

}  // namespace

uint64_t Wallet::GetCurrencyOfType(CurrencyTypeEnum currency) const {
    // A currency never touched counts as 0, and asking does not add an entry for it.
    const auto found = amounts.find(currency);
    return found == amounts.end() ? 0 : found->second;
}
void Wallet::AddCurrencyOfType(CurrencyTypeEnum currency, uint64_t amount) {
    NOT_BUILT_YET("the wallet's events");
    // A currency without an entry starts at 0, so a first 50 makes 50.
    amounts[currency] += amount;
    SaveWallet();
}
bool Wallet::ConsumeCurrencyOfType(CurrencyTypeEnum currency, uint64_t amount) {
    // Has to come before the subtraction: the amounts are unsigned, and 30 less 50 would wrap
    // round to a huge number.
    if (!HasEnoughCurrency(currency, amount)) return false;
    amounts[currency] -= amount;
    SaveWallet();
    return true;
}

void Wallet::Load() {
    const auto record = WalletSaveData::LoadSaveData();
    // Without a record the amounts stay as they are.
    if (!record) return;
    using enum CurrencyTypeEnum;
    // Some amounts are stored signed. A negative one becomes 0, where a bare cast would turn -1
    // into 18446744073709551615.
    const auto whole = [](int32_t amount) { return static_cast<uint64_t>(std::max(0, amount)); };
    amounts = {{Coin, record->GetSoftCurrency()},
               {Ticket, record->GetHardCurrency()},
               {Heart, whole(record->heartCurrency)},
               {Fame, record->fameCurrency},
               {StampCommon, whole(record->stampsCurrencyCommon)},
               {StampRare, whole(record->stampsCurrencyRare)},
               {StampEpic, whole(record->stampsCurrencyEpic)},
               {CorpCoin, record->corpCoins},
               {QuintoraTokens, record->quintoraTokens},
               {CorpChallengeStar, record->corpChallengeCurrency}};
    // The amounts now equal the record, so there is nothing to save.
    isDirty = false;
}
void Wallet::SaveWallet() {
    isDirty = true;
    SaveNow();
}
void Wallet::SaveNow() {
    // Clears the mark as it reads it: a second call without a change in between writes nothing.
    if (std::exchange(isDirty, false)) WalletSaveData::CreateSaveDataObject(*this)->Save();
}
WalletSaveData& WalletSaveData::CompileSaveData(Wallet& wallet) {
    using enum CurrencyTypeEnum;
    // The counterpart of whole in Load. The limit is applied before the cast, so 3000000000 hearts
    // are saved as 2147483647 and not as a negative number.
    const auto small = [&](CurrencyTypeEnum currency) {
        return static_cast<int32_t>(std::min<uint64_t>(INT32_MAX, wallet.GetCurrencyOfType(currency)));
    };
    softCurrencyUL = wallet.GetCurrencyOfType(Coin);
    hardCurrencyUL = wallet.GetCurrencyOfType(Ticket);
    heartCurrency = small(Heart);
    fameCurrency = wallet.GetCurrencyOfType(Fame);
    stampsCurrencyCommon = small(StampCommon);
    stampsCurrencyRare = small(StampRare);
    stampsCurrencyEpic = small(StampEpic);
    corpCoins = wallet.GetCurrencyOfType(CorpCoin);
    corpChallengeCurrency = wallet.GetCurrencyOfType(CorpChallengeStar);
    // This field has 16 bits: 70000 tokens are saved as 65535, where a bare cast would leave 4464.
    quintoraTokens = static_cast<uint16_t>(std::min<uint64_t>(UINT16_MAX, wallet.GetCurrencyOfType(QuintoraTokens)));
    return *this;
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
    // Amounts below 1 pass before the cast, which would turn -1 into more than anyone has. None
    // means that the rarity needs no stamps.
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
