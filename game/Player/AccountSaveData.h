#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "game/SaveManager/KeptRows.h"
#include "game/SaveManager/SaveData.h"

namespace Kelvane::Orvo {

class Account;
enum class CardSize : int32_t;
enum class ScenarioType : int32_t;

// The player's own progress outside the parks.
struct AccountSaveData final : SaveData<Whose::Player, Account, AccountSaveData> {
    REFLECTED;
    static constexpr size_t COASTER_TYPES = 17;

    struct Reward {
        REFLECTED;
        int32_t id = 0;
    };
    struct PackIDStartTimeSaveData {
        REFLECTED;
        std::string packID, startTime;
    };

    struct CardCopies {
        REFLECTED;
        std::string card;
        int32_t copies = 0;
        bool operator==(const CardCopies&) const = default;
    };

    // Those under way, the newest last. One whose row is missing waits for it, also while another one is played.
    std::vector<std::string> scenarioRuns;
    KeptRows<int32_t> scenarioMedals;  // of those that were finished, how many of their goals were won
    std::vector<Reward> rewardsClaimed;
    std::vector<PackIDStartTimeSaveData> activeOffers;
    std::vector<std::string> scenarioCardsToGive, allUnlockedFramesID, collectivePriceChangeEntitiesIds;
    std::vector<int32_t> blueprintSlotUnlockStates = std::vector<int32_t>(COASTER_TYPES);  // by CoasterTypeEnum
    std::vector<std::string> cardsSeen;
    std::vector<CardCopies> boughtAway;  // also packs, and what was given while the game didn't know it: the main park has still to give it
    std::vector<CardCopies> unseenCards;  // the player has them, but their ceremony is still to come
    int32_t playerLevel = 0, totalCorpCardsDonated = 0, playerExperience = 0, lastAnnouncementVersionShown = 0, globalRank = 0;
    int32_t localRank = 0, missionsCompletedCount = 0, nextProgressionPack = 0, loggedInDaysCount = 0;
    std::string lastMainParkSessionPlayed, lastScenarioSessionPlayed, VIPPopup;
    std::string allUnlockedFencesID;  // a character each, as in the world's record
    std::string VIPCard, firstCanadaDayOfferPromptDateTime, firstDay0OfferPromptDateTime, scenarioResearchTimeDone;
    std::string lastDailyRewardDateTime, lastVideoRewardDateTime, lastAquaParkVideoRewardDateTime, lastSeasonResetDateTime;
    std::string lastAnnouncementTypeShown;
    bool VIP = false, hasReceivedFirstHeart = false, scenarioPlayerLevelUp = false, dailyRewardVideoShown = false;
    bool hasConnectedToFacebook = false, newFrameAvailable = false, hasConnectedToGamingNetwork = false;
    bool hasAskedForPushNotifications = false, hasDismissedNotifications = false, hasDismissedBuildOnPathWarningsForTheDay = false;
    bool hasRescheduledNotifPopup = false, isParkStateParkEditorMode = false, isDevPlayer = false, hasPerformedRetroactiveLevelUp = false;
    bool hasReceivedRetroactiveLevelRewardAquaCoins = false, hasReceivedRetroactiveScenarioRewardAquaCoins = false;
    bool canAccessScenario = false, canAccessWaterpark = false, hasWatchedAnAd = false, hasMadeInAppPurchase = false;
    bool isUsingNewFTUE = false;
    CardSize cardSize{1};         // Normal
    int32_t levelOfNextPack = 0;  // the first level whose pack the player has not got yet; 0: none is owed
    // Of older files, which knew scenarios by their places
    ScenarioType activeScenario{-1};  // None
    std::vector<int32_t> scenarioResults;

    std::string SAVE_PATH() const override;
    AccountSaveData& CompileSaveData(Account& account);
};

}  // namespace Kelvane::Orvo
