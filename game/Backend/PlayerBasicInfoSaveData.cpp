/*
 * Ties the public record to its save file and its fields, and picks between new and older fields
 * for park value, coins and tickets.
 */
#include "game/Backend/PlayerBasicInfoSaveData.h"

#include "game/SaveManager/SaveFields.h"
#include "game/SaveManager/SaveFileNames.h"

// The older fields must stay listed, or the getters below couldn't find their values in older
// files.
REFLECT(Kelvane::Orvo::PlayerBasicInfoSaveData, parkValue, coins, tickets, parkValueUL, waterParkValueUL, mainParkValue,
        scenarioGoldMedalsParkValue, scenarioSilverMedalsParkValue, scenarioBronzeMedalsParkValue, coinsUL, ticketsUL, playerLevel, VIP,
        playerName, hasCustomNickname, miniGamesScore, totalCorpCardsDonated, isPlayingBigPark, totalOwnedParkExpansions,
        biggerParkAnnouncementLaunchCount)

namespace Kelvane::Orvo {

static const PublicSaveFile isPublic(FILENAME_PLAYER_BASIC_INFO_SAVE_DATA);

std::string PlayerBasicInfoSaveData::SAVE_PATH() const { return FILENAME_PLAYER_BASIC_INFO_SAVE_DATA; }

// The new field goes first, the older one second.
uint64_t PlayerBasicInfoSaveData::GetParkValue() const { return NewOrLegacy(parkValueUL, parkValue); }
uint64_t PlayerBasicInfoSaveData::GetCoins() const { return NewOrLegacy(coinsUL, coins); }
uint64_t PlayerBasicInfoSaveData::GetTickets() const { return NewOrLegacy(ticketsUL, tickets); }

}  // namespace Kelvane::Orvo
