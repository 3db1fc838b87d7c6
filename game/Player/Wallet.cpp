#include "game/Player/Wallet.h"

#include <algorithm>
#include <array>
#include <limits>

#include "engine/records/Enum.h"
#include "game/Achievements/AchievementManagerTypes.h"
#include "game/Backend/PlayerBasicInfo.h"
#include "game/Core/DebugTools.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Start/StartUp.h"
#include "game/Core/Start/SystemManager.h"
#include "game/GameDatabase/TableFaults.h"
#include "game/Missions/MissionTypes.h"
#include "game/Park/ParkLimitsData.h"
#include "game/Player/Account.h"
#include "game/Player/WalletSaveData.h"
#include "game/Player/WalletTransactionEventData.h"
#include "game/SaveManager/GameVersionUtils.h"
#include "game/SaveManager/LateSave.h"
#include "game/Shop/ShopTypes.h"
#include "game/Tutorial/TutorialTypes.h"

namespace Kelvane::Orvo {
namespace {

const bool made = StartUp::Add(StartUpMoment::AllStepsDone, 1, [](SystemManager&) { Wallet::Create()->Load(); });

using enum CurrencyTypeEnum;

// What the record has room for. Further gains are lost, but never all that there was.
uint64_t MostOf(CurrencyTypeEnum currency) {
    switch (currency) {
        case Heart:
        case Teddy:
        case StampCommon:
        case StampRare:
        case StampEpic:
            return std::numeric_limits<int32_t>::max();
        case QuintoraTokens:
            return std::numeric_limits<uint16_t>::max();
        default:
            return std::numeric_limits<uint64_t>::max();
    }
}
bool IsHeld(CurrencyTypeEnum currency) {
    return currency != None && currency != Dollar && currency != FlagToken && currency != OfferwallTapJoy && !engine::NameOf(currency).empty();
}

uint64_t StartingAmountOf(CurrencyTypeEnum currency) {
    const auto start = TableFaults::FirstRow<ParkStartingResources>(SystemManager::Instance()->StaticGameDataProvider());
    const int32_t amount = currency == Coin ? start.softCurrency : currency == Ticket ? start.hardCurrency : start.fameCurrency;
    return static_cast<uint64_t>(std::max(0, amount));
}

void RaiseChange(const WalletTransactionEventData& change) {
    switch (change.currencyType) {
        case Coin:
            return EventSystem::Dispatch<WalletEvents::SoftCurrencyChanged>(change);
        case Ticket:
            return EventSystem::Dispatch<WalletEvents::HardCurrencyChanged>(change);
        case Heart:
            return EventSystem::Dispatch<WalletEvents::HeartCurrencyChanged>(change);
        case Fame:
            return EventSystem::Dispatch<WalletEvents::FameCurrencyChanged>(change);
        case StampCommon:
        case StampRare:
        case StampEpic:
            return EventSystem::Dispatch<WalletEvents::StampsCurrencyChanged>();
        case CorpCoin:
            return EventSystem::Dispatch<WalletEvents::CorpCoinsChanged>(change);
        case QuintoraTokens:
            return EventSystem::Dispatch<WalletEvents::QuintoraTokensChanged>(change);
        case CorpChallengeStar:
            return EventSystem::Dispatch<WalletEvents::CorpChallengeCurrencyChanged>(change);
        default:
            return;
    }
}

}  // namespace

Wallet::Wallet() : lateSave(engine::Make<LateSave>(engine::Callback<>{this, &Wallet::WriteRecord})) {}

// ---- Reading and writing

void Wallet::Load() {
    isLoaded = true;
    if (const auto record = WalletSaveData::LoadSaveData()) {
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
        const bool hasNothing = std::ranges::all_of(std::array{Coin, Ticket, Heart, Fame}, [this](auto currency) { return amounts[currency] == 0; });
        if (Account::GetPlayerLevel() > 1 || !hasNothing) {
            // Who has built nothing in the water park can always begin there; older versions knew no fame.
            const bool isNewThere = PlayerBasicInfo::Instance()->WaterParkValue == 0 || GameVersionUtils::IsSavedGameFromUpdate23OrOlderVersion();
            if (amounts[Fame] == 0 && isNewThere) Change(Fame, StartingAmountOf(Fame), false);
            return;
        }
    }
    GiveStartingCurrencies();
    WalletSaveData::CreateSaveDataObject(*this)->ForceSave();
}
void Wallet::GiveStartingCurrencies() {
    for (const CurrencyTypeEnum currency : {Coin, Ticket, Fame}) amounts[currency] = StartingAmountOf(currency);
}

void Wallet::WriteRecord() {
    if (!isLoaded) return;  // it would take the place of what the player has
    WalletSaveData::CreateSaveDataObject(*this)->Save();
    PlayerBasicInfo::Instance()->Save(false);
}

WalletSaveData& WalletSaveData::CompileSaveData(Wallet& wallet) {
    const auto small = [&](CurrencyTypeEnum currency) { return static_cast<int32_t>(wallet.GetCurrencyOfType(currency)); };
    softCurrencyUL = wallet.GetCurrencyOfType(Coin);
    hardCurrencyUL = wallet.GetCurrencyOfType(Ticket);
    heartCurrency = small(Heart);
    fameCurrency = wallet.GetCurrencyOfType(Fame);
    stampsCurrencyCommon = small(StampCommon);
    stampsCurrencyRare = small(StampRare);
    stampsCurrencyEpic = small(StampEpic);
    corpCoins = wallet.GetCurrencyOfType(CorpCoin);
    corpChallengeCurrency = wallet.GetCurrencyOfType(CorpChallengeStar);
    quintoraTokens = static_cast<uint16_t>(wallet.GetCurrencyOfType(QuintoraTokens));
    return *this;
}

// ---- Gains and payments

uint64_t Wallet::GetCurrencyOfType(CurrencyTypeEnum currency) const {
    if (!IsHeld(currency)) DebugTools::LogError("[Wallet] - Currency of type {0} could not be found", engine::ToText(currency));
    const auto found = amounts.find(currency);
    return found == amounts.end() ? 0 : found->second;
}

// Whoever hears of it finds the new amount.
void Wallet::Change(CurrencyTypeEnum currency, uint64_t newAmount, bool firesEvent) {
    const uint64_t before = std::exchange(amounts[currency], newAmount);
    lateSave->Request();
    if (firesEvent) RaiseChange({currency, before, newAmount});
}

void Wallet::AddCurrencyOfType(CurrencyTypeEnum currency, uint64_t amount, Gain how) {
    if (!IsHeld(currency))
        return DebugTools::LogError("[Wallet] - Currency of type \"{0}\" could not be added.", engine::ToText(currency));
    const uint64_t before = GetCurrencyOfType(currency);
    if (currency == Heart && Account::HasInstance()) Account::Instance()->Set(&AccountSaveData::hasReceivedFirstHeart, true);
    Change(currency, before + std::min(amount, MostOf(currency) - before), how.firesCurrencyChangedEvent);
    if (currency == Coin) {
        EventSystem::Dispatch<ObjectiveEnum::GatherCoins>(amount);
        EventSystem::Dispatch<AchievementEvents::AchievementGoal>(AchievementGoalData{AchievementGoalEnum::GatherCoins, amount});
    } else if (currency == Heart) {
        EventSystem::Dispatch<TutorialEvent::Tutorial>("HeartReceived");
        EventSystem::Dispatch<ObjectiveEnum::GatherHearts>(static_cast<int32_t>(std::min<uint64_t>(amount, INT32_MAX)));
    }
}

bool Wallet::ConsumeCurrencyOfType(CurrencyTypeEnum currency, uint64_t amount) {
    if (!IsHeld(currency) || currency == Teddy) {
        DebugTools::LogError("[Wallet] - Currency of type \"{0}\" cannot be consumed.", engine::ToText(currency));
        return false;
    }
    const bool isEnough = currency == Coin     ? HasEnoughSoftCurrency(currency, amount, true)
                          : currency == Ticket ? HasEnoughHardCurrency(currency, amount, true)
                          : currency == Fame   ? HasEnoughFameCurrency(currency, amount, true)
                                               : HasEnoughCurrency(currency, amount);
    if (!isEnough) return false;
    Change(currency, GetCurrencyOfType(currency) - amount, true);
    if (currency == Coin) {
        EventSystem::Dispatch<ObjectiveEnum::SpendCoins>(amount);
        EventSystem::Dispatch<AchievementEvents::AchievementGoal>(AchievementGoalData{AchievementGoalEnum::SpendCoins, amount});
    } else if (currency == Heart) {
        EventSystem::Dispatch<ObjectiveEnum::SpendHearts>(static_cast<int32_t>(amount));
    }
    return true;
}

// ---- Is there enough?

static bool OfferInShop(ShopCategoryEnum category) {
    Wallet::GotoShop(category, {}, {});
    return false;  // until the player has bought some
}
bool Wallet::HasEnoughSoftCurrency(CurrencyTypeEnum currency, uint64_t amount, bool redirectToShopIfNotEnough) const {
    return HasEnoughCurrency(currency, amount) || (redirectToShopIfNotEnough && OfferInShop(ShopCategoryEnum::Coins));
}
bool Wallet::HasEnoughHardCurrency(CurrencyTypeEnum currency, uint64_t amount, bool redirectToShopIfNotEnough) const {
    return HasEnoughCurrency(currency, amount) || (redirectToShopIfNotEnough && OfferInShop(ShopCategoryEnum::Tickets));
}
bool Wallet::HasEnoughFameCurrency(CurrencyTypeEnum currency, uint64_t amount, bool redirectToShopIfNotEnough) const {
    return HasEnoughCurrency(currency, amount) || (redirectToShopIfNotEnough && OfferInShop(ShopCategoryEnum::Fame));
}
bool Wallet::HasEnoughStampsCurrency(int32_t amount, CardRarityEnum cardRarity, bool showErrorPopupIfNotEnough) const {
    const CurrencyTypeEnum stamp = GetStampOfRarity(cardRarity);
    const bool isEnough = amount < 1 || stamp == None || HasEnoughCurrency(stamp, static_cast<uint64_t>(amount));
    if (!isEnough && showErrorPopupIfNotEnough) ShowNotEnoughStampsErrorPopup(cardRarity);
    return isEnough;
}
CurrencyTypeEnum Wallet::GetStampOfRarity(CardRarityEnum rarity) {
    switch (rarity) {
        case CardRarityEnum::Common:
            return StampCommon;
        case CardRarityEnum::Rare:
            return StampRare;
        case CardRarityEnum::Epic:
            return StampEpic;
        default:
            return None;
    }
}
CurrencyTypeEnum Wallet::GetParkCurrency() { return SystemManager::IsPlayingWaterPark() ? Fame : Coin; }

}  // namespace Kelvane::Orvo
