/*
 * Keeps running totals of four currencies, split into earned, purchased and spent, as part of the
 * player's saves. The constructor loads the record, Count adds to the matching total and requests
 * a save, and the save calls back WriteRecord, which copies the totals into a save object.
 */
#include "game/Player/PlayerStatTracker.h"

#include <algorithm>

#include "game/Core/Start/StartUp.h"
#include "game/Player/WalletTypes.h"
#include "game/SaveManager/SaveFileNames.h"

REFLECT(Kelvane::Orvo::PlayerStatsSaveData, TotalSoftCurrencyEarned, TotalSoftCurrencyPurchased, TotalSoftCurrencySpent,
        TotalHardCurrencyEarned, TotalHardCurrencyPurchased, TotalHardCurrencySpent, TotalHeartsEarned, TotalHeartsPurchased,
        TotalHeartsSpent, TotalAquaCoinsEarned, TotalAquaCoinsPurchased, TotalAquaCoinsSpent)

namespace Kelvane::Orvo {

// Before the wallet, whose starting amounts count. Each login has its own.
static const bool made = StartUp::Add(StartUpMoment::AllStepsDone, -1, [](SystemManager&) { PlayerStatTracker::Create(); });

std::string PlayerStatsSaveData::SAVE_PATH() const { return FILENAME_PLAYER_STATS; }

PlayerStatsSaveData& PlayerStatsSaveData::CompileSaveData(PlayerStatTracker& tracker) { return *this = tracker.Totals(); }

PlayerStatTracker::PlayerStatTracker() { PlayerStatsSaveData::LoadSaveData(totals); }

void PlayerStatTracker::WriteRecord() { PlayerStatsSaveData::CreateSaveDataObject(*this)->Save(); }

void PlayerStatTracker::Count(CurrencyTypeEnum currency, Way way, uint64_t amount) {
    // The lambda is generic because hearts are counted in int32_t and the other currencies in
    // uint64_t.
    const auto add = [&](auto& earned, auto& purchased, auto& spent) {
        auto& total = way == Way::Earned ? earned : way == Way::Purchased ? purchased : spent;
        using Number = std::remove_reference_t<decltype(total)>;
        // Adds no more than the room left, so a full total stays at its type's maximum instead of
        // wrapping around. A heart total 5 below the maximum takes 5 of an amount of 8.
        total += static_cast<Number>(std::min(amount, static_cast<uint64_t>(std::numeric_limits<Number>::max() - total)));
        save.Request();
    };
    PlayerStatsSaveData& t = totals;
    if (currency == CurrencyTypeEnum::Coin) add(t.TotalSoftCurrencyEarned, t.TotalSoftCurrencyPurchased, t.TotalSoftCurrencySpent);
    if (currency == CurrencyTypeEnum::Ticket) add(t.TotalHardCurrencyEarned, t.TotalHardCurrencyPurchased, t.TotalHardCurrencySpent);
    if (currency == CurrencyTypeEnum::Heart) add(t.TotalHeartsEarned, t.TotalHeartsPurchased, t.TotalHeartsSpent);
    if (currency == CurrencyTypeEnum::Fame) add(t.TotalAquaCoinsEarned, t.TotalAquaCoinsPurchased, t.TotalAquaCoinsSpent);
}

}  // namespace Kelvane::Orvo
