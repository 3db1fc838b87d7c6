/*
 * Names the currencies and the wallet's change events, and ties events to the data they carry: the
 * currency with its amounts before and after the change.
 */
#pragma once
#include <cstdint>

#include "game/Core/Events/EventData.h"

namespace Kelvane::Orvo {

// Only declared, because the header that defines it includes this one, and including it back would
// be circular.
struct WalletTransactionEventData;

// The currencies and what else a price can be in.
enum class CurrencyTypeEnum : int32_t {
    // Stays first with the value 0, so that currencyType{} in the event data begins as no
    // currency.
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
    SoftCurrencyChanged,
    FameCurrencyChanged,
    HardCurrencyChanged,
    HeartCurrencyChanged,
    StampsCurrencyChanged,
    FlagTokensChanged,
    CorpCoinsChanged,
    QuintoraTokensChanged,
    CorpChallengeCurrencyChanged,
};
EVENT_DATA(WalletEvents::SoftCurrencyChanged, WalletTransactionEventData)
EVENT_DATA(WalletEvents::FameCurrencyChanged, WalletTransactionEventData)
EVENT_DATA(WalletEvents::HardCurrencyChanged, WalletTransactionEventData)
EVENT_DATA(WalletEvents::HeartCurrencyChanged, WalletTransactionEventData)
EVENT_DATA(WalletEvents::CorpCoinsChanged, WalletTransactionEventData)
EVENT_DATA(WalletEvents::QuintoraTokensChanged, WalletTransactionEventData)
EVENT_DATA(WalletEvents::CorpChallengeCurrencyChanged, WalletTransactionEventData)

}  // namespace Kelvane::Orvo
