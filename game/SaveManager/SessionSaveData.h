#pragma once
#include <string>
#include <vector>

#include "game/Core/Start/GameStatusEnum.h"
#include "game/SaveManager/SaveData.h"

namespace Kelvane::Orvo {

// Where the player was when the last scene was loaded, and which of the player's accounts were deleted on this device.
struct SessionSaveData final : SaveData<Whose::Player, GameStatusEnum, SessionSaveData> {
    REFLECTED;
    GameStatusEnum LastLoginLocation = GameStatusEnum::MainPark;
    std::vector<std::string> PreviousPlayerIDs;

    std::string SAVE_PATH() const override;
    void AddPreviousPlayerId(const std::string& playerId) { PreviousPlayerIDs.push_back(playerId); }

    // The id of the account that the save on this device belongs to, a preference beside the record. Empty when none is known.
    static std::string LoadPlayerId();
    static void StorePlayerId(const std::string& playerId);
    static void DeletePlayerId();
};

}  // namespace Kelvane::Orvo
