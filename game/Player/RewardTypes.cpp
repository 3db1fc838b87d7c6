/*
 * Gives reflection the value names of three reward enums, each list in the same order as its
 * declaration.
 */
#include "game/Player/RewardTypes.h"

#include "engine/records/Enum.h"

REFLECT_ENUM(Kelvane::Orvo::RewardEnum, None, Coins, Ticket, Heart, Card, NewCard, CardPack, CardPackSpecial, FlagToken, AquaCoins,
             RevenueBoost, PeepBoost)
REFLECT_ENUM(Kelvane::Orvo::RewardTypeEnum, None, XP, Coins, Ticket, AquaCoinsCurrency, Card, FlagToken)
REFLECT_ENUM(Kelvane::Orvo::RewardTrack, Free, Paid)
