#pragma once
#include <cstdint>
#include <string>
#include <string_view>

#include "game/SaveManager/SaveData.h"

namespace Kelvane::Orvo {

class Wallet;

// What the player has of each currency.
struct WalletSaveData final : SaveData<Whose::Player, Wallet, WalletSaveData> {
    REFLECTED;
    float softCurrency = 0;  // this and the next are of older files
    int32_t hardCurrency = 0;
    uint64_t softCurrencyUL = 0, hardCurrencyUL = 0;
    int32_t heartCurrency = 0;
    uint64_t fameCurrency = 0;
    int32_t stampsCurrencyCommon = 0, stampsCurrencyRare = 0, stampsCurrencyEpic = 0;
    uint64_t corpCoins = 0, corpChallengeCurrency = 0;
    uint16_t quintoraTokens = 0;

    std::string SAVE_PATH() const override;
    WalletSaveData& CompileSaveData(Wallet& wallet);
    bool FromJson(std::string_view json) override;  // false also for an amount that can't be one: the file's copy has the true one

    uint64_t GetSoftCurrency() const;
    uint64_t GetHardCurrency() const;
};

}  // namespace Kelvane::Orvo
