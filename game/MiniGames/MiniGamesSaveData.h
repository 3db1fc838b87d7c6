/*
 * Saved form of the mini-games' records: two vectors indexed by the enum's value and the day's end
 * as text, which CompileSaveData copies from the manager.
 */
#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "game/SaveManager/SaveData.h"

namespace Kelvane::Orvo {

class MiniGamesManager;

// Prices and best scores of the mini-games, by MiniGameTypeEnum.
struct MiniGamesSaveData final : SaveData<Whose::MainPark, MiniGamesManager, MiniGamesSaveData> {
    REFLECTED;
    // Also the mark of a legacy file: one with more scores than this is converted.
    static constexpr size_t MINI_GAMES_COUNT = 5;

    std::vector<int32_t> priceIterations, scores;
    std::string dayEndsInTime;

    std::string SAVE_PATH() const override;
    MiniGamesSaveData& CompileSaveData(MiniGamesManager& miniGames);

    void ConvertFromLegacySaveData() override;
};

}  // namespace Kelvane::Orvo
