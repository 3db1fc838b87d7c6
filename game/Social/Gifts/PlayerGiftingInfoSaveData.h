#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "game/SaveManager/SaveData.h"

namespace Kelvane::Orvo {

class PlayerGiftingInfo;

// When gifts went to and came from whom, and what visits brought: four maps, each as two lists side by side.
struct PlayerGiftingInfoSaveData final : SaveData<Whose::Player, PlayerGiftingInfo, PlayerGiftingInfoSaveData> {
    REFLECTED;
    std::vector<std::string> playerID, dateTimes;
    std::vector<std::string> playerIDGifting, dateTimesGifting;
    std::vector<std::string> playerIDUnderWay, dateTimesUnderWay;
    std::vector<std::string> visitedFriendID;
    std::vector<int32_t> nbOfRewardReceivedByFriend;
    std::string visitRewardDateTime;
    int32_t nbOfRewardsReceivedTotal = 0;
    bool hasReceivedVisitingCards = false;

    std::string SAVE_PATH() const override;
    PlayerGiftingInfoSaveData& CompileSaveData(PlayerGiftingInfo& playerGiftingInfo);

private:
    bool AfterRead();
};

}  // namespace Kelvane::Orvo
