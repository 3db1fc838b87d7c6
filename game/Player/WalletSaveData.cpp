/*
 * Names the wallet's file, reads its record from JSON and picks between the current and the older
 * fields for coins and tickets.
 */
#include "game/Player/WalletSaveData.h"

#include <utility>

#include "game/SaveManager/SaveFields.h"
#include "game/SaveManager/SaveFileNames.h"

REFLECT(Kelvane::Orvo::WalletSaveData, softCurrency, hardCurrency, softCurrencyUL, hardCurrencyUL, heartCurrency, fameCurrency,
        stampsCurrencyCommon, stampsCurrencyRare, stampsCurrencyEpic, corpCoins, corpChallengeCurrency, quintoraTokens)

namespace Kelvane::Orvo {

std::string WalletSaveData::SAVE_PATH() const { return FILENAME_WALLET; }

bool WalletSaveData::FromJson(std::string_view json) {
    // Reading goes into a copy, so a failed read or any reported problem leaves this record as it
    // was.
    WalletSaveData read = *this;
    engine::ReadReport report;
    if (!engine::ReadRecord(json, read, &report) || !report.problems.empty()) return false;
    *this = std::move(read);
    return true;
}

// NewOrLegacy gets both fields, as older files fill only the second.
uint64_t WalletSaveData::GetSoftCurrency() const { return NewOrLegacy(softCurrencyUL, softCurrency); }
uint64_t WalletSaveData::GetHardCurrency() const { return NewOrLegacy(hardCurrencyUL, hardCurrency); }

}  // namespace Kelvane::Orvo
