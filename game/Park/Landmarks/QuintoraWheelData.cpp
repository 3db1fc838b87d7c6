/*
 * Fills the shared wheel data from the event's own tables and picks one of two slot tables by the
 * player's level.
 */
#include "game/Park/Landmarks/QuintoraWheelData.h"

#include "game/GameDatabase/IGameDataProvider.h"
#include "game/Park/Landmarks/CasinoLandmarkData.h"
#include "game/Player/Account.h"

namespace Kelvane::Orvo {

void QuintoraWheelData::Initialize(IGameDataProvider& dataProvider) {
    // Dereferenced at once, so this table must have its row, as must the one for the video.
    generalData = *dataProvider.GetInstance<SpinWheelGeneralData>("QuintoraWheel");
    slotData = dataProvider.GetInstances<SpinWheelSlotData>("QuintoraWheelSlot");
    slotNoHeartsData = dataProvider.GetInstances<SpinWheelSlotData>("QuintoraWheelSlotUnderLvl15");
    aquaCoinsTiers = dataProvider.GetInstances<SpinWheelSlotAquaCoins>(CasinoLandmarkData::AQUACOINS_TIERS_TABLE_NAME);
    packData = dataProvider.GetInstances<SpinWheelCardPackData>("QuintoraCardPack");
    dropRateData = dataProvider.GetInstances<SpinWheelCardDropRateData>("QuintoraWheelCardDrop");
    spinWheelVideoAdData = *dataProvider.GetInstance<SpinWheelVideoAdData>("QuintoraVideoAd");
}

const TableRows<SpinWheelSlotData>& QuintoraWheelData::SlotData() const {
    // Asked anew on each call: level 14 gets the table without hearts, level 15 the full one. A
    // saved wheel may therefore meet another table after a level-up.
    return Account::GetPlayerLevel() < FIRST_LEVEL_WITH_HEARTS ? slotNoHeartsData : slotData;
}

}  // namespace Kelvane::Orvo
