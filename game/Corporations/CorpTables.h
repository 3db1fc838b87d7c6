#pragma once
// The rules of the corporations, as the game data give them. Most tables have one row; `CorpRules` holds those.
#include <cstdint>
#include <string>
#include <vector>

#include "game/Cardulum/Cards/CardEnums.h"
#include "game/Corporations/CorpCardDonationInfoData.h"
#include "game/Player/WalletTypes.h"

namespace Kelvane::Orvo {

struct CorpDetailsData {
    REFLECTED;
    int32_t playerLevel = 0, corpCreationMinLevel = 0;  // from which corporations are open to a player, and founding one
    CurrencyTypeEnum currencyToCreate{};
    int32_t costToCreate = 0;
    int32_t maxNumMembers = 0, numVP = 0;
    int32_t corpNameCharacterLimit = 0, corpDescriptionCharacterLimit = 0;
    int32_t applicationExpiration = 0;  // as the backend takes it
    int32_t vpFiringCooldown = 0;       // hours
    int64_t corpMinParkValue = 0;       // the least that a corporation may ask of its members
    int32_t groupFetchLimit = 0;        // how many a search brings
};

// What a card counts for the one who gives it away, and how much a member may give: in a day, and to one other member.
struct CorpCardDonationLimitData {
    REFLECTED;
    int32_t commonCardValue = 0, rareCardValue = 0, epicCardValue = 0;
    int32_t dailyCardLimit = 0, memberDonationLimit = 0;
    int32_t GetCardValueByRarity(CardRarityEnum rarity) const;  // all but rare and epic ones count as common
};

struct CorpChatParams {
    REFLECTED;
    int32_t characterLimit = 0, importantMessageCharacterLimit = 0;
    int32_t chatHistoryLength = 0;                       // how many old messages are fetched
    int32_t maxNumMessages = 0, numMessagesToPrune = 0;  // from so many on, so many of the oldest go
    int32_t frequencyToCheckPruning = 0;                 // after so many messages of the player's
};

struct CorpMallDetails {
    REFLECTED;
    int32_t refillCost = 0;  // tickets
    int32_t rerollCost = 0, rerollCostIncrement = 0, rerollMaxCost = 0;
    CurrencyTypeEnum currencyType{};  // of new offers
};

// Read once at the start. A table that is missing leaves its row at zero and is logged.
struct CorpRules {
    CorpDetailsData details;
    CorpCardDonationInfoData donations;
    CorpCardDonationLimitData donationLimits;
    CorpChatParams chat;
    CorpMallDetails mall;
};

// ---- Tables with several rows

// Cards of this rarity can be asked for and given in one part of the week only.
struct LimitedCardDonationEventData {
    REFLECTED;
    CardRarityEnum cardRarity{};
    int32_t startingDay = 0, endingDay = 0;  // 0 is Sunday; both at the hour of the daily reset
};

// What each role may do, see CorpRoles.
struct MemberRoleData {
    REFLECTED;
    int32_t uid = 0;
    std::string name;  // the role's id
    int32_t rolePermission = 0;
};
struct MemberRolePermissionData {
    REFLECTED;
    int32_t roleUID = 0;
    int32_t promote = 0, demote = 0, fire = 0, canAcceptApplications = 0, canInvite = 0, canEditCorpInfo = 0, canSendPM = 0,
            canSeeInvitationsSent = 0;  // permission groups
};
struct MemberPermissionGroupData {
    REFLECTED;
    int32_t uid = 0;
    bool role0 = false, role1 = false, role2 = false;  // which roles it covers
};

// What the mall may offer, and what its slots cost.
struct CorpMallCardDropRate {
    REFLECTED;
    std::string cardID;
    int32_t amountAvailable = 0;
    std::vector<int32_t> cardSlot;  // its weight in each slot; 0: never there
};
struct CorpMallCardSlots {
    REFLECTED;
    int32_t cardSlot = 0;
    CurrencyTypeEnum costCurrency{};
    int32_t costQuantity = 0, parkValueRequirement = 0;  // the latter in millions
};

// The pictures of a logo's layer; the tables "CorpLogoBackground", "CorpLogoPattern" and "CorpLogoTopper" have such rows.
struct CorpLogoSpriteData {
    REFLECTED;
    std::string imagePath, imageName;  // the folder, with its "/", and the name that is stored
};

}  // namespace Kelvane::Orvo
