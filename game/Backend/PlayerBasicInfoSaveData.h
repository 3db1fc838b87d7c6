/*
 * Declares the saved form of PlayerBasicInfo, which CompileSaveData fills and which is read back
 * through plain fields and three getters that also cover older files.
 */
#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "game/SaveManager/SaveData.h"

namespace Kelvane::Orvo {

class PlayerBasicInfo;

// What friends and the members of the corporation see of the player.
struct PlayerBasicInfoSaveData final : SaveData<Whose::Player, PlayerBasicInfo, PlayerBasicInfoSaveData> {
    REFLECTED;
    float parkValue = 0, coins = 0;  // this and the next are of older files
    int32_t tickets = 0;
    // Zero may mean an older file, so read park value, coins and tickets through the getters.
    uint64_t parkValueUL = 0, waterParkValueUL = 0, mainParkValue = 0, scenarioGoldMedalsParkValue = 0, scenarioSilverMedalsParkValue = 0;
    uint64_t scenarioBronzeMedalsParkValue = 0, coinsUL = 0, ticketsUL = 0;
    int32_t playerLevel = 0;
    bool VIP = false;
    // The full name, or the player's id where there is none.
    std::string playerName;
    bool hasCustomNickname = false;
    std::vector<int32_t> miniGamesScore;
    int32_t totalCorpCardsDonated = 0;
    bool isPlayingBigPark = false;
    int32_t totalOwnedParkExpansions = 0, biggerParkAnnouncementLaunchCount = 0;

    std::string SAVE_PATH() const override;
    // Answers false, with nothing changed, when the player, account or wallet isn't there.
    bool RebuildFromGame() override;
    PlayerBasicInfoSaveData& CompileSaveData(PlayerBasicInfo& playerBasicInfo);

    uint64_t GetParkValue() const;
    uint64_t GetCoins() const;
    uint64_t GetTickets() const;
};

}  // namespace Kelvane::Orvo
