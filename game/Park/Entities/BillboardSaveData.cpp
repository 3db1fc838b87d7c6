/*
 * Keeps the cooldown of the billboard for each game status in a map, which is saved as two
 * parallel lists. AfterRead builds the map from the lists, and BeforeWrite builds the lists from
 * the map; in between only the map is up to date.
 */
#include "game/Park/Entities/BillboardSaveData.h"

#include "game/Core/Start/SystemManager.h"
#include "game/SaveManager/SaveFileNames.h"

REFLECT(Kelvane::Orvo::BillboardData, isBillboardOnCooldown, billboardCooldownStartDateTime)
REFLECT(Kelvane::Orvo::BillboardSaveData, billboardDataKeys, billboardDataValues)

namespace Kelvane::Orvo {

std::string BillboardSaveData::SAVE_PATH() const { return FILENAME_BILLBOARD; }

BillboardData& BillboardSaveData::GetBillboardDataForCurrentParkContext() {
    return billboardData[SystemManager::Instance()->CurrentGameStatus()];
}

void BillboardSaveData::AfterRead() {
    billboardData.clear();
    // Stops at the shorter list, so a key without a value is dropped.
    for (size_t i = 0; i < billboardDataKeys.size() && i < billboardDataValues.size(); ++i)
        billboardData[billboardDataKeys[i]] = billboardDataValues[i];
}

void BillboardSaveData::BeforeWrite() {
    // The lists still hold what was read or written last, and would grow with each save if not
    // cleared.
    billboardDataKeys.clear();
    billboardDataValues.clear();
    for (const auto& [status, data] : billboardData) {
        billboardDataKeys.push_back(status);
        billboardDataValues.push_back(data);
    }
}

}  // namespace Kelvane::Orvo
