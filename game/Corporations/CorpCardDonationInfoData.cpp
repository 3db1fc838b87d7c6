/*
 * Holds one row of the table CorpCardDonationInfo and picks amounts from it by the rarity of a
 * card. The three getters each pass their own triple of fields to one shared function, so they
 * agree on which rarity gets which.
 */
#include "game/Corporations/CorpCardDonationInfoData.h"

#include "game/Cardulum/Cards/CardEnums.h"

namespace Kelvane::Orvo {

REFLECT(CorpCardDonationInfoData, cardRequestCooldown, commonCardRequestAmount, rareCardRequestAmount, epicCardRequestAmount,
        cardRequestPurchaseAmount, dailyTimerStartTime, cardRequestResetTime, xpPerDonationCommon, xpPerDonationRare, xpPerDonationEpic,
        corpCoinsPerDonationCommon, corpCoinsPerDonationRare, corpCoinsPerDonationEpic)
REFLECT_ROW(CorpCardDonationInfoData, .table = "CorpCardDonationInfo")

static int32_t OfRarity(CardRarityEnum rarity, int32_t common, int32_t rare, int32_t epic) {
    // Only Rare and Epic are told apart, other values fall through to common. With 10, 4 and 1,
    // Rare gives 4, Epic 1.
    return rarity == CardRarityEnum::Rare ? rare : rarity == CardRarityEnum::Epic ? epic : common;
}
int32_t CorpCardDonationInfoData::GetCardRequestAmount(CardRarityEnum rarity) const {
    return OfRarity(rarity, commonCardRequestAmount, rareCardRequestAmount, epicCardRequestAmount);
}
int32_t CorpCardDonationInfoData::GetXPPerDonation(CardRarityEnum rarity) const {
    return OfRarity(rarity, xpPerDonationCommon, xpPerDonationRare, xpPerDonationEpic);
}
int32_t CorpCardDonationInfoData::GetCorpCoinsPerDonation(CardRarityEnum rarity) const {
    return OfRarity(rarity, corpCoinsPerDonationCommon, corpCoinsPerDonationRare, corpCoinsPerDonationEpic);
}

}  // namespace Kelvane::Orvo
