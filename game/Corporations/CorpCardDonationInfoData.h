#pragma once
#include <cstdint>

#include "engine/records/Reflect.h"

namespace Kelvane::Orvo {

enum class CardRarityEnum : int32_t;

// How members of a corporation ask each other for cards, and what they have from giving them. Amounts by rarity: what has none of its own
// has the common one.
struct CorpCardDonationInfoData {
    REFLECTED;
    int32_t cardRequestCooldown = 0, commonCardRequestAmount = 0, rareCardRequestAmount = 0, epicCardRequestAmount = 0;
    int32_t cardRequestPurchaseAmount = 0, dailyTimerStartTime = 0, cardRequestResetTime = 0;
    int32_t xpPerDonationCommon = 0, xpPerDonationRare = 0, xpPerDonationEpic = 0;
    int32_t corpCoinsPerDonationCommon = 0, corpCoinsPerDonationRare = 0, corpCoinsPerDonationEpic = 0;

    int32_t GetCardRequestAmount(CardRarityEnum rarity) const;
    int32_t GetXPPerDonation(CardRarityEnum rarity) const;
    int32_t GetCorpCoinsPerDonation(CardRarityEnum rarity) const;
};

}  // namespace Kelvane::Orvo
