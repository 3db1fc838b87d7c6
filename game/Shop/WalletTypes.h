#pragma once
#include <cstdint>

namespace Kelvane::Orvo {

// The currencies and what else a price can be in.
enum class CurrencyTypeEnum : int32_t {
    None,
    Dollar,
    Coin,
    Ticket,
    Heart,
    Teddy,
    Fame,
    StampCommon,
    StampRare,
    StampEpic,
    FlagToken,
    CorpCoin,
    QuintoraTokens,
    OfferwallTapJoy,
    CorpChallengeStar
};

// An amount in the wallet has changed.
enum class WalletEvents : int32_t {
    SoftCurrencyChanged,   // data: WalletTransactionEventData
    FameCurrencyChanged,   // data: WalletTransactionEventData
    HardCurrencyChanged,   // data: WalletTransactionEventData
    HeartCurrencyChanged,  // data: WalletTransactionEventData
    StampsCurrencyChanged,
    FlagTokensChanged,
    CorpCoinsChanged,              // data: WalletTransactionEventData
    QuintoraTokensChanged,         // data: WalletTransactionEventData
    CorpChallengeCurrencyChanged,  // data: WalletTransactionEventData
};

}  // namespace Kelvane::Orvo
