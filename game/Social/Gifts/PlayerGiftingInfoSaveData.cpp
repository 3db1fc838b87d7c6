/*
 * Turns the gifting state in memory into lists that can be saved, and checks them when they come
 * back. CompileSaveData splits each of three maps into a list of ids and a list of times, where
 * entry i of one belongs to entry i of the other. AfterRead tells whether each such pair still has
 * equal lengths, since a missing entry would leave an id without its value.
 */
#include "game/Social/Gifts/PlayerGiftingInfoSaveData.h"

#include "game/Core/Time/DateUtils.h"
#include "game/Notifications/NotificationData.h"
#include "game/SaveManager/SaveFields.h"
#include "game/SaveManager/SaveFileNames.h"
#include "game/Shop/PurchaseDelivery.h"
#include "game/Social/Gifts/PlayerGiftingInfo.h"

REFLECT(Kelvane::Orvo::PlayerGiftingInfoSaveData, playerID, dateTimes, playerIDGifting, dateTimesGifting, visitedFriendID,
        nbOfRewardReceivedByFriend, visitRewardDateTime, nbOfRewardsReceivedTotal, hasReceivedVisitingCards, playerIDUnderWay,
        dateTimesUnderWay)

namespace Kelvane::Orvo {

std::string PlayerGiftingInfoSaveData::SAVE_PATH() const { return FILENAME_PLAYER_GIFTING_INFO_SAVE_DATA; }

bool PlayerGiftingInfoSaveData::AfterRead() {
    return AreEquallyLong(playerID, dateTimes) && AreEquallyLong(playerIDGifting, dateTimesGifting) &&
           AreEquallyLong(playerIDUnderWay, dateTimesUnderWay) && AreEquallyLong(visitedFriendID, nbOfRewardReceivedByFriend);
}

PlayerGiftingInfoSaveData& PlayerGiftingInfoSaveData::CompileSaveData(PlayerGiftingInfo& info) {
    // Goes first because it copies the record's lists too: after the writes it would replace what
    // they have just filled.
    if (info.record) *this = *info.record;  // what visits brought
    const auto write = [](const auto& source, std::vector<std::string>& ids, std::vector<std::string>& times) {
        // The copy above may have left entries here, and push_back would add to them.
        ids.clear();
        times.clear();
        for (const auto& [id, time] : source) {
            ids.push_back(id);
            times.push_back(DateUtils::DateTimeToString(time));
        }
    };
    write(info.sent, playerID, dateTimes);
    write(info.received, playerIDGifting, dateTimesGifting);
    write(info.underWay, playerIDUnderWay, dateTimesUnderWay);
    return *this;
}

}  // namespace Kelvane::Orvo
