/*
 * Gives the reflection system the names of the currencies and wallet events, so a new value in
 * either enum needs its name here too.
 */
#include "game/Player/WalletTypes.h"

#include "engine/records/Enum.h"

REFLECT_ENUM(Kelvane::Orvo::CurrencyTypeEnum, None, Dollar, Coin, Ticket, Heart, Teddy, Fame, StampCommon, StampRare, StampEpic, FlagToken,
             CorpCoin, QuintoraTokens, OfferwallTapJoy, CorpChallengeStar)
REFLECT_ENUM(Kelvane::Orvo::WalletEvents, SoftCurrencyChanged, FameCurrencyChanged, HardCurrencyChanged, HeartCurrencyChanged,
             StampsCurrencyChanged, FlagTokensChanged, CorpCoinsChanged, QuintoraTokensChanged, CorpChallengeCurrencyChanged)
