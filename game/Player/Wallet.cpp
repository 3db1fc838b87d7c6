/*
 * Holds the player's currencies, loads and saves them, and carries out gains and payments. A gain
 * goes through AddCurrencyOfType; a payment goes through SetAside, which takes the price out of
 * amounts and into a Deposit that is later paid or put back. What a recorded deposit holds also
 * stands in deposited, and the saved record gets the sum of both maps, so a save in between loses
 * nothing. Load has to run first, because WriteRecord refuses to write before it.
 */
#include "game/Player/Wallet.h"

#include <algorithm>
#include <array>
#include <limits>

#include "engine/records/Enum.h"
#include "game/Backend/PlayerBasicInfo.h"
#include "game/Core/DebugTools.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Start/StartUp.h"
#include "game/Core/Start/SystemManager.h"
#include "game/GameDatabase/TableFaults.h"
#include "game/Missions/MissionTypes.h"
#include "game/Park/ParkLimitsData.h"
#include "game/Player/Account.h"
#include "game/Player/PlayerStatTracker.h"
#include "game/Player/WalletSaveData.h"
#include "game/Player/WalletTransactionEventData.h"
#include "game/SaveManager/GameVersionUtils.h"
#include "game/SaveManager/LateSave.h"
#include "game/Shop/ShopTypes.h"
#include "game/Tutorial/TutorialTypes.h"

namespace Kelvane::Orvo {
namespace {

// The variable is only there so that the registration runs during static initialisation.
const bool made = StartUp::Add(StartUpMoment::AllStepsDone, 1, [](SystemManager&) { Wallet::Create()->Load(); });

using enum CurrencyTypeEnum;

// What the record has room for. Further gains are lost, but never all that there was.
uint64_t MostOf(CurrencyTypeEnum currency) {
    // These limits follow the field widths in WalletSaveData: int32 for hearts and stamps, uint16
    // for QuintoraTokens. Change both together, or the casts in CompileSaveData cut amounts off.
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
    // The wallet keeps no amount for these four, nor for a value without a name in the enum.
    return currency != None && currency != Dollar && currency != FlagToken && currency != OfferwallTapJoy &&
           !engine::NameOf(currency).empty();
}

uint64_t StartingAmountOf(CurrencyTypeEnum currency) {
    const auto start = TableFaults::FirstRow<ParkStartingResources>(SystemManager::Instance()->StaticGameDataProvider());
    // Anything but Coin and Ticket reads the fame column, so ask only for these two and Fame. A
    // negative number in the table counts as 0.
    const int32_t amount = currency == Coin ? start.softCurrency : currency == Ticket ? start.hardCurrency : start.fameCurrency;
    return static_cast<uint64_t>(std::max(0, amount));
}

void RaiseChange(const WalletTransactionEventData& change) {
    // The stamps share one event that carries no amounts. A currency without a case here changes
    // without an event.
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

void Count(CurrencyTypeEnum currency, PlayerStatTracker::Way way, uint64_t amount) {
    if (PlayerStatTracker* const totals = PlayerStatTracker::Instance(); totals && amount > 0) totals->Count(currency, way, amount);
}

}  // namespace

Wallet::Wallet() : lateSave(engine::Make<LateSave>(engine::Callback<>{this, &Wallet::WriteRecord})) {}

// ---- Reading and writing

void Wallet::Load() {
    // From here on WriteRecord may write, which the late save requested by Change below depends
    // on.
    isLoaded = true;
    if (const auto record = WalletSaveData::LoadSaveData()) {
        // A negative amount becomes 0. Cast directly, -5 would turn into 18446744073709551611.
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
        // Stamps and the other currencies don't count here. A level 1 record with none of these
        // four is treated like a new player's and goes on to the starting amounts.
        const bool hasNothing =
            std::ranges::all_of(std::array{Coin, Ticket, Heart, Fame}, [this](auto currency) { return amounts[currency] == 0; });
        if (Account::GetPlayerLevel() > 1 || !hasNothing) {
            // Who has built nothing in the water park can always begin there; older versions knew no fame.
            const bool isNewThere =
                PlayerBasicInfo::Instance()->WaterParkValue == 0 || GameVersionUtils::IsSavedGameFromUpdate23OrOlderVersion();
            // Only fame is filled up and the rest of the record stays. No event is raised, but
            // Change still requests the save.
            if (amounts[Fame] == 0 && isNewThere) Change(Fame, StartingAmountOf(Fame), false);
            return;
        }
    }
    // Reached without a record, or with an empty one at level 1. The amounts are set directly,
    // which requests no save, so the record is written here at once.
    GiveStartingCurrencies();
    WalletSaveData::CreateSaveDataObject(*this)->ForceSave();
}
void Wallet::GiveStartingCurrencies() {
    for (const CurrencyTypeEnum currency : {Coin, Ticket, Fame}) {
        amounts[currency] = StartingAmountOf(currency);
        Count(currency, PlayerStatTracker::Way::Earned, amounts[currency]);
    }
}

void Wallet::WriteRecord() {
    if (!isLoaded) return;  // it would take the place of what the player has
    WalletSaveData::CreateSaveDataObject(*this)->Save();
    PlayerBasicInfo::Instance()->Save(false);
}

WalletSaveData& WalletSaveData::CompileSaveData(Wallet& wallet) {
    // Money in a recorded deposit still belongs to the player, so it is added back: 70 coins free
    // and 30 set aside are saved as 100. Buy uses an unrecorded deposit, so a save during its
    // callback already has the price taken off.
    const auto all = [&](CurrencyTypeEnum currency) { return wallet.GetCurrencyOfType(currency) + wallet.deposited[currency]; };
    // The cast fits because AddCurrencyOfType counts deposits too when it holds the sum under
    // MostOf.
    const auto small = [&](CurrencyTypeEnum currency) { return static_cast<int32_t>(all(currency)); };
    softCurrencyUL = all(Coin);
    hardCurrencyUL = all(Ticket);
    heartCurrency = small(Heart);
    fameCurrency = all(Fame);
    stampsCurrencyCommon = small(StampCommon);
    stampsCurrencyRare = small(StampRare);
    stampsCurrencyEpic = small(StampEpic);
    corpCoins = all(CorpCoin);
    corpChallengeCurrency = all(CorpChallengeStar);
    quintoraTokens = static_cast<uint16_t>(all(QuintoraTokens));
    return *this;
}

// ---- Gains

uint64_t Wallet::GetCurrencyOfType(CurrencyTypeEnum currency) const {
    if (!IsHeld(currency)) DebugTools::LogError("[Wallet] - Currency of type {0} could not be found", engine::ToText(currency));
    // A currency without an entry reads as 0, and looking it up adds none.
    const auto found = amounts.find(currency);
    return found == amounts.end() ? 0 : found->second;
}

// Whoever hears of it finds the new amount.
void Wallet::Change(CurrencyTypeEnum currency, uint64_t newAmount, bool firesEvent) {
    // The new amount is stored before the event goes out, so a listener that asks the wallet gets
    // the same number as the event carries.
    const uint64_t before = std::exchange(amounts[currency], newAmount);
    lateSave->Request();
    if (firesEvent) RaiseChange({currency, before, newAmount});
}

void Wallet::AddCurrencyOfType(CurrencyTypeEnum currency, uint64_t amount, Gain how) {
    if (!IsHeld(currency)) return DebugTools::LogError("[Wallet] - Currency of type \"{0}\" could not be added.", engine::ToText(currency));
    const uint64_t before = GetCurrencyOfType(currency);
    // Set before the amount changes, so listeners to the heart event already find the flag.
    if (currency == Heart && Account::HasInstance()) Account::Instance()->Set(&AccountSaveData::hasReceivedFirstHeart, true);
    // Deposits take up room too, since they may come back. With 65500 QuintoraTokens free and 30
    // set aside, 5 of the 65535 are left, so a gain of 10 adds only 5.
    const uint64_t gain = std::min(amount, MostOf(currency) - before - deposited[currency]);
    Change(currency, before + gain, how.firesCurrencyChangedEvent);
    Count(currency, how.isPurchased ? PlayerStatTracker::Way::Purchased : PlayerStatTracker::Way::Earned, gain);
    if (currency == Coin) {
        EventSystem::Dispatch<ObjectiveEnum::GatherCoins>(amount);
    } else if (currency == Heart) {
        EventSystem::Dispatch<TutorialEvent::Tutorial>("HeartReceived");
        // The objective takes an int32, so a larger gain is capped instead of wrapping into a
        // negative number.
        EventSystem::Dispatch<ObjectiveEnum::GatherHearts>(static_cast<int32_t>(std::min<uint64_t>(amount, INT32_MAX)));
    }
}

// ---- Payments

Deposit::Deposit(Wallet& from, std::map<CurrencyTypeEnum, uint64_t> all, bool isStillRecorded)
    : wallet(&from), price(std::move(all)), isRecorded(isStillRecorded) {
    // The amounts are unsigned and nothing is checked here: SetAside has to make sure first that
    // each one is covered, or the subtraction wraps around.
    for (const auto& [currency, amount] : price) {
        from.amounts[currency] -= amount;
        if (isRecorded) from.deposited[currency] += amount;
    }
}
Deposit::~Deposit() { Close(false); }
bool Deposit::Pay() { return Close(true); }

bool Deposit::Close(bool isPaid) {
    // Only the first call has an effect. After Pay the destructor finds the deposit closed and
    // gives nothing back; without Pay it returns the money. If the wallet is gone, nothing is
    // changed.
    if (!std::exchange(isOpen, false) || !wallet) return false;
    for (const auto& [currency, amount] : price) {
        // Paying drops the amount from deposited only, so it leaves the record as well. Otherwise
        // it moves back into amounts and the total stays the same.
        if (isRecorded) wallet->deposited[currency] -= amount;
        if (!isPaid) wallet->amounts[currency] += amount;
    }
    // Putting money back raises no event and counts as no spending.
    if (!isPaid) return true;
    wallet->lateSave->Request();
    for (const auto& [currency, amount] : price) {  // whoever hears of it finds all of it paid
        const uint64_t now = wallet->GetCurrencyOfType(currency);
        Count(currency, PlayerStatTracker::Way::Spent, amount);
        // The price left amounts when it was set aside, so the earlier number is worked out again:
        // 70 coins now and a price of 30 are reported as a change from 100 to 70.
        RaiseChange({currency, now + amount, now});
        if (currency == Coin) {
            EventSystem::Dispatch<ObjectiveEnum::SpendCoins>(amount);
        } else if (currency == Heart) {
            EventSystem::Dispatch<ObjectiveEnum::SpendHearts>(static_cast<int32_t>(amount));
        }
    }
    return true;
}

std::shared_ptr<Deposit> Wallet::SetAside(const std::vector<Price>& prices, bool isRecorded) {
    // The map adds up prices of the same currency, so each is paid once and in full.
    std::map<CurrencyTypeEnum, uint64_t> price;
    for (const auto& [currency, amount] : prices) {
        if (!IsHeld(currency) || currency == Teddy) {
            DebugTools::LogError("[Wallet] - Currency of type \"{0}\" cannot be consumed.", engine::ToText(currency));
            return nullptr;
        }
        // The check uses the running sum: two prices of 10 coins need 20, though each alone would
        // pass with 15. Nothing has been taken yet when this returns null, and a price of 0 is
        // skipped.
        if (amount > 0 && !HasEnough(currency, price[currency] += amount, IfShort::OfferMore)) return nullptr;
    }
    return std::make_shared<Deposit>(*this, std::move(price), isRecorded);
}

bool Wallet::HasEnough(CurrencyTypeEnum currency, uint64_t amount, IfShort then) const {
    if (GetCurrencyOfType(currency) >= amount) return true;
    if (then == IfShort::SayNothing) return false;
    switch (currency) {
        case Coin:
            GotoShop(ShopCategoryEnum::Coins, {}, {});
            break;
        case Ticket:
            GotoShop(ShopCategoryEnum::Tickets, {}, {});
            break;
        case Fame:
            GotoShop(ShopCategoryEnum::Fame, {}, {});
            break;
        case StampCommon:
            ShowNotEnoughStampsErrorPopup(CardRarityEnum::Common);
            break;
        case StampRare:
            ShowNotEnoughStampsErrorPopup(CardRarityEnum::Rare);
            break;
        case StampEpic:
            ShowNotEnoughStampsErrorPopup(CardRarityEnum::Epic);
            break;
        // Other currencies, such as hearts, have no shop tab or message here, so the caller only
        // gets false.
        default:
            break;
    }
    return false;
}

// ---- Of the open park, and of cards

CurrencyTypeEnum Wallet::GetStampOfRarity(CardRarityEnum rarity) {
    // For any other rarity the result is None, which GetCurrencyOfType logs as an error and reads
    // as 0.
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
