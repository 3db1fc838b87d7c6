/*
 * Fills the wheel's data from the casino's own tables.
 */
#include "game/Park/Landmarks/CasinoLandmarkData.h"

#include "game/GameDatabase/IGameDataProvider.h"

namespace Kelvane::Orvo {

void CasinoLandmarkData::Initialize(IGameDataProvider& dataProvider) {
    // The row is copied, so the wheel keeps its own values. The result is dereferenced at once, so
    // the table must provide a row.
    generalData = *dataProvider.GetInstance<SpinWheelGeneralData>(GENERAL_DATA_TABLE_NAME);
    slotData = dataProvider.GetInstances<SpinWheelSlotData>(SLOT_DATA_TABLE_NAME);
    aquaCoinsTiers = dataProvider.GetInstances<SpinWheelSlotAquaCoins>(AQUACOINS_TIERS_TABLE_NAME);
    packData = dataProvider.GetInstances<SpinWheelCardPackData>(CARD_PACK_DATA_TABLE_NAME);
    dropRateData = dataProvider.GetInstances<SpinWheelCardDropRateData>(DROP_RATE_DATA_TABLE_NAME);
}

}  // namespace Kelvane::Orvo
