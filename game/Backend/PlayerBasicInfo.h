#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "engine/core/Callback.h"

namespace Kelvane::Orvo {

struct PlayerBasicInfoSaveData;

// What a player publishes of themselves: the signed-in player's living copy, or that of an account that was asked for.
class PlayerBasicInfo final : public engine::Object {
public:
    static constexpr const char* UNKNOWN_PLAYER_ID = "N/A";
    static constexpr const char* PLAYER_BASIC_INFO_KEY_PLAYFAB = "PlayerBasicInfoSaveData.gd0";

    static engine::Found<PlayerBasicInfo> Instance();  // the signed-in player's; none before there is a system manager

    const std::string& PlayfabId() const { return playfabId; }  // "N/A" before the login
    void SetPlayfabId(const std::string& id);

    std::string PlayerName() const;      // as it is shown: without what follows the "#", or the id of a player without a name
    std::string FullPlayerName() const;  // as the backend has it
    bool HasName() const { return !playerName.empty() && playerName != playfabId; }  // the record has the id in place of a name
    void SetPlayerName(const std::string& name, bool shouldSave);
    bool HasCustomNickname() const { return hasCustomNickname; }
    void SetHasCustomNickname(bool isCustom) { hasCustomNickname = isCustom; }

    // From the record on this device, if there is one. The ids stay.
    void LoadPlayerBasicInfo();
    // Takes the numbers of the running game and writes the record. It closes the game when account and wallet aren't there yet, because it
    // would overwrite the player's numbers with nothing.
    void Save(bool forceSave, engine::Callback<> onSuccess = {}, engine::Callback<> onFailure = {});
    void RefreshFromGame();  // the numbers of account, wallet and park
    // What a record tells, but for the name and the donated cards.
    void CopyProgress(const PlayerBasicInfoSaveData& record);

    std::string playerTitleEntityID = UNKNOWN_PLAYER_ID;
    uint64_t Coins = 0, Tickets = 0;
    int32_t Level = 0;
    bool VIP = false;
    uint64_t ParkValue = 0, WaterParkValue = 0, MainParkValue = 0;
    uint64_t ScenarioGoldMedalsParkValue = 0, ScenarioSilverMedalsParkValue = 0, ScenarioBronzeMedalsParkValue = 0;
    int32_t TotalCorpCardsDonated = 0;
    bool isPlayingBigPark = false;
    int32_t totalOwnedParkExpansions = 0, biggerParkAnnouncementLaunchCount = 0;
    std::vector<int32_t> MiniGamesScore;  // one a kind of mini-game

private:
    std::string playerName, playfabId = UNKNOWN_PLAYER_ID;
    bool hasCustomNickname = false;
};

}  // namespace Kelvane::Orvo
