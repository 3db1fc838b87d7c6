/*
 * Connects the rule structs with the game data: for each one the fields are listed and then, with
 * one exception, the table that its rows come from. CorpLogoSpriteData names no table because
 * three tables share its layout. The only logic here is the value of a donated card by its rarity.
 */
#include "game/Corporations/CorpTables.h"

namespace Kelvane::Orvo {

// Table names are written out because they need not match the struct: CorpMallCardSlots, for one,
// belongs to "ClanMallCardSlots". A field that is added to a struct has to be added to its list as
// well.
REFLECT(CorpDetailsData, playerLevel, corpCreationMinLevel, currencyToCreate, costToCreate, maxNumMembers, numVP, corpNameCharacterLimit,
        corpDescriptionCharacterLimit, applicationExpiration, vpFiringCooldown, corpMinParkValue, groupFetchLimit)
REFLECT_ROW(CorpDetailsData, .table = "CorpDetails")
REFLECT(CorpCardDonationLimitData, commonCardValue, rareCardValue, epicCardValue, dailyCardLimit, memberDonationLimit)
REFLECT_ROW(CorpCardDonationLimitData, .table = "CorpCardDonationLimits")
REFLECT(CorpChatParams, characterLimit, importantMessageCharacterLimit, chatHistoryLength, maxNumMessages, numMessagesToPrune,
        frequencyToCheckPruning)
REFLECT_ROW(CorpChatParams, .table = "CorpChatParams")
REFLECT(CorpMallDetails, refillCost, rerollCost, rerollCostIncrement, rerollMaxCost, currencyType)
REFLECT_ROW(CorpMallDetails, .table = "CorpMallDetails")
REFLECT(LimitedCardDonationEventData, cardRarity, startingDay, endingDay)
REFLECT_ROW(LimitedCardDonationEventData, .table = "LimitedCardDonationEvent")
REFLECT(MemberRoleData, uid, name, rolePermission)
REFLECT_ROW(MemberRoleData, .table = "Roles")
REFLECT(MemberRolePermissionData, roleUID, promote, demote, fire, canAcceptApplications, canInvite, canEditCorpInfo, canSendPM,
        canSeeInvitationsSent)
REFLECT_ROW(MemberRolePermissionData, .table = "RolePermissions")
REFLECT(MemberPermissionGroupData, uid, role0, role1, role2)
REFLECT_ROW(MemberPermissionGroupData, .table = "PermissionGroups")
REFLECT(CorpMallCardDropRate, cardID, amountAvailable, cardSlot)
REFLECT_ROW(CorpMallCardDropRate, .table = "ClanMallCardDropRate")
REFLECT(CorpMallCardSlots, cardSlot, costCurrency, costQuantity, parkValueRequirement)
REFLECT_ROW(CorpMallCardSlots, .table = "ClanMallCardSlots")
REFLECT(CorpLogoSpriteData, imagePath, imageName)
REFLECT_ROW(CorpLogoSpriteData)

int32_t CorpCardDonationLimitData::GetCardValueByRarity(CardRarityEnum rarity) const {
    // With values of 1 for common, 5 for rare and 20 for epic, an epic card gives 20. A rarity
    // that is added later counts 1 until it gets a case here.
    return rarity == CardRarityEnum::Rare ? rareCardValue : rarity == CardRarityEnum::Epic ? epicCardValue : commonCardValue;
}

}  // namespace Kelvane::Orvo
