#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "game/SaveManager/SaveData.h"

namespace Kelvane::Orvo {

class DynamicPopupSystem;

// How often and when each pop-up was seen: columns with an entry each.
struct DynamicPopupSaveData final : SaveData<Whose::Player, DynamicPopupSystem, DynamicPopupSaveData> {
    REFLECTED;
    std::vector<std::string> dynamicPopupsID;
    std::vector<int32_t> timesViewed;  // in the current period
    std::vector<int32_t> totalTimesViewed;
    std::vector<std::string> lastViewedTime;

    std::string SAVE_PATH() const override;
    DynamicPopupSaveData& CompileSaveData(DynamicPopupSystem& popups);

    void ConvertFromLegacySaveData() override;

private:
    bool AfterRead();
};

}  // namespace Kelvane::Orvo
