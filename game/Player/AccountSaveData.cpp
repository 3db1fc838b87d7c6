/*
 * Ties the player's account record to the save system. It names the members that reflection knows,
 * for the record and for the three small structs nested in it, and gives the file name under which
 * the record is kept.
 */
#include "game/Player/AccountSaveData.h"

#include "game/SaveManager/SaveFileNames.h"

// The nested structs are reflected as well, because the record holds vectors of them. A new field
// has to be added both to its struct and to its list here, or reflection does not know it. The
// order differs from the declaration: activeScenario leads here but stands near the end there. It
// and scenarioResults stay listed for the sake of older files.
REFLECT(Kelvane::Orvo::AccountSaveData::Reward, id)
REFLECT(Kelvane::Orvo::AccountSaveData::PackIDStartTimeSaveData, packID, startTime)
REFLECT(Kelvane::Orvo::AccountSaveData::CardCopies, card, copies)
REFLECT(Kelvane::Orvo::AccountSaveData, activeScenario, rewardsClaimed, activeOffers, scenarioResults, scenarioCardsToGive,
        allUnlockedFramesID, collectivePriceChangeEntitiesIds, blueprintSlotUnlockStates, cardsSeen, playerLevel, totalCorpCardsDonated,
        playerExperience, lastAnnouncementVersionShown, globalRank, localRank, missionsCompletedCount, nextProgressionPack,
        loggedInDaysCount, lastMainParkSessionPlayed, lastScenarioSessionPlayed, VIPPopup, allUnlockedFencesID, VIPCard,
        firstCanadaDayOfferPromptDateTime, firstDay0OfferPromptDateTime, scenarioResearchTimeDone, lastDailyRewardDateTime,
        lastVideoRewardDateTime, lastAquaParkVideoRewardDateTime, lastSeasonResetDateTime, lastAnnouncementTypeShown, VIP,
        hasReceivedFirstHeart, scenarioPlayerLevelUp, dailyRewardVideoShown, hasConnectedToFacebook, newFrameAvailable,
        hasConnectedToGamingNetwork, hasAskedForPushNotifications, hasDismissedNotifications, hasDismissedBuildOnPathWarningsForTheDay,
        hasRescheduledNotifPopup, isParkStateParkEditorMode, isDevPlayer, hasPerformedRetroactiveLevelUp,
        hasReceivedRetroactiveLevelRewardAquaCoins, hasReceivedRetroactiveScenarioRewardAquaCoins, canAccessScenario, canAccessWaterpark,
        hasWatchedAnAd, hasMadeInAppPurchase, isUsingNewFTUE, cardSize, levelOfNextPack, boughtAway, unseenCards, scenarioRuns,
        scenarioMedals)

namespace Kelvane::Orvo {

// Overrides the base's question for the file, with a name from the common list of save files.
std::string AccountSaveData::SAVE_PATH() const { return FILENAME_ACCOUNT; }

}  // namespace Kelvane::Orvo
