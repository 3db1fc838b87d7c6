#include "game/Social/Gifts/PlayerGiftingInfoSaveData.h"

#include "game/Core/NotBuiltYet.h"
#include "game/SaveManager/SaveFields.h"
#include "game/SaveManager/SaveFileNames.h"

REFLECT(Kelvane::Orvo::PlayerGiftingInfoSaveData, playerID, dateTimes, playerIDGifting, dateTimesGifting, visitedFriendID,
        nbOfRewardReceivedByFriend, visitRewardDateTime, nbOfRewardsReceivedTotal, hasReceivedVisitingCards)

namespace Kelvane::Orvo {

std::string PlayerGiftingInfoSaveData::SAVE_PATH() const { return FILENAME_PLAYER_GIFTING_INFO_SAVE_DATA; }

bool PlayerGiftingInfoSaveData::AfterRead() {
    return AreEquallyLong(playerID, dateTimes) && AreEquallyLong(playerIDGifting, dateTimesGifting) &&
           AreEquallyLong(visitedFriendID, nbOfRewardReceivedByFriend);
}

PlayerGiftingInfoSaveData& PlayerGiftingInfoSaveData::CompileSaveData(PlayerGiftingInfo&) {
    NOT_BUILT_YET("");
    static PlayerGiftingInfoSaveData none;
    return none;
}

}  // namespace Kelvane::Orvo
