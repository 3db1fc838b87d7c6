#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "game/SaveManager/SaveData.h"

namespace Kelvane::Orvo {

class CorpMall;

// What the corporation's mall offers: cards and how many are left, side by side.
struct CorpMallSaveData final : SaveData<Whose::MainPark, CorpMall, CorpMallSaveData> {
    REFLECTED;
    std::vector<std::string> corpMallCards;
    std::vector<int32_t> corpMallCardAmounts;
    std::string corpMallGenerationTime;
    int32_t rerollCount = 0;

    std::string SAVE_PATH() const override;
    CorpMallSaveData& CompileSaveData(CorpMall& mall);
    void GiveTo(CorpMall& mall) const;

private:
    bool AfterRead();
};

}  // namespace Kelvane::Orvo
