/*
 * Decides from the stored launch count and the table's conditions whether this launch announces
 * the bigger park. Ask before marking the attempt, because that raises the count the answer
 * depends on.
 */
#include "game/Park/BiggerParkAnnouncementLogic.h"

#include "game/Backend/PlayerBasicInfo.h"
#include "game/GameDatabase/IGameDataProvider.h"

namespace Kelvane::Orvo {

BiggerParkAnnouncementLogic::BiggerParkAnnouncementLogic(IGameDataProvider& dataProvider) {
    if (const auto row = dataProvider.GetInstance<BiggerParkAnnouncementData>()) biggerParkAnnouncementData = *row;
}

bool BiggerParkAnnouncementLogic::ShouldShowThisLaunch() const {
    const auto [firstLaunches, everyLaunchAfter] = biggerParkAnnouncementData;
    // The stored count excludes the current launch, hence the 1. With firstLaunches 3 and
    // everyLaunchAfter 5, launches 1 to 3 give -2 to 0 and show; launch 8 gives 5 and shows again.
    const int32_t launchesAfter = PlayerBasicInfo::Instance()->biggerParkAnnouncementLaunchCount + 1 - firstLaunches;
    return launchesAfter <= 0 || (everyLaunchAfter != 0 && launchesAfter % everyLaunchAfter == 0);
}

void BiggerParkAnnouncementLogic::SetAsAttemptedToShowThisLaunch() {
    hasAttemptedToShowThisLaunch = true;
    ++PlayerBasicInfo::Instance()->biggerParkAnnouncementLaunchCount;
    PlayerBasicInfo::Instance()->Save(false);
}

}  // namespace Kelvane::Orvo
