#pragma once
#include <cstdint>

namespace Kelvane::Orvo {

// The rewards of live events, daily logins and the casino's wheel.
enum class RewardEnum : int32_t {
    None,
    Coins,
    Ticket,
    Heart,
    Card,
    NewCard,
    CardPack,
    CardPackSpecial,
    FlagToken,
    AquaCoins,
    RevenueBoost,
    PeepBoost
};

// The rewards of scenarios and levels.
enum class RewardTypeEnum : int32_t { None, XP, Coins, Ticket, AquaCoinsCurrency, Card, FlagToken };

// Why the player gets something: the recap says so. What comes from a screen that tells of it by itself has none.
enum class RewardOrigin : int32_t { Reward, Gift, Purchase, WebPurchase, OwnScreen };

// Milestones reward everybody, and once more whoever has paid: for the season's pass, or for the corporation's challenge.
enum class RewardTrack : int32_t { Free, Paid };

}  // namespace Kelvane::Orvo
