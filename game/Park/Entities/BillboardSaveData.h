#pragma once
#include <string>
#include <vector>

#include "engine/core/OrderedMap.h"
#include "game/Core/Start/GameStatusEnum.h"
#include "game/SaveManager/SaveData.h"

namespace Kelvane::Orvo {

class LandmarksManager;

struct BillboardData {
    REFLECTED;
    bool isBillboardOnCooldown = false;
    std::string billboardCooldownStartDateTime;
};

// The billboards of all parks; each kind of park has its own. One record is kept for the whole run, since saving a park writes all of them.
struct BillboardSaveData final : SaveData<Whose::Player, LandmarksManager, BillboardSaveData> {
    REFLECTED;
    std::string SAVE_PATH() const override;
    BillboardSaveData& CompileSaveData(LandmarksManager& landmarks);

    BillboardData& GetBillboardDataForCurrentParkContext();  // not on cooldown where there was none

private:
    void AfterRead();
    void BeforeWrite();

    engine::OrderedMap<GameStatusEnum, BillboardData> billboardData;
    std::vector<GameStatusEnum> billboardDataKeys;  // this and the next are the map in the JSON
    std::vector<BillboardData> billboardDataValues;
};

}  // namespace Kelvane::Orvo
