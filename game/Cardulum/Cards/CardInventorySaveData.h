#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "game/Cardulum/Cards/CardEnums.h"
#include "game/SaveManager/SaveData.h"

namespace Kelvane::Orvo {

class CardInventory;
struct ParkEntitySaveData;

// The player's cards, and the entities that lie in the box: columns with an entry for each card, then others with one for each entity.
struct CardInventorySaveData final : SaveData<Whose::EachPark, CardInventory, CardInventorySaveData> {
    REFLECTED;
    std::vector<std::string> parkIDs;  // the cards' ids
    std::vector<int32_t> amounts, levels;

    std::vector<std::string> parkEntityNames;
    std::vector<int32_t> parkEntityInstanceNumbers;
    std::vector<std::string> identificationName;
    std::vector<int32_t> currentPrice;  // -1: it collects nothing
    std::vector<bool> hasPathTextureBase, isOpen;
    std::vector<std::string> mainColorCardIds, secondaryColorCardIds, detailColorCardIds;
    std::vector<std::string> mainTrackColorCardIds, secondaryTrackColorCardIds, detailTrackColorCardIds;
    std::vector<std::string> mainTrainColorCardIds, secondaryTrainColorCardIds, detailTrainColorCardIds;
    std::vector<FilterEnum> appliedSkinThemeNames;
    std::vector<std::string> appliedSkinIds, brickRecords;

    float upgradedCardsTotalValue = 0;  // of older files
    uint64_t upgradedCardsTotalValueUL = 0;

    std::string SAVE_PATH() const override;
    CardInventorySaveData& CompileSaveData(CardInventory& inventory);

    uint64_t GetUpgradedCardsTotalValue() const;

    void AddCard(const std::string& card, int32_t amount, int32_t level);
    void AddBoxed(const ParkEntitySaveData& entity);
    // For a building that can't stand in the park as it opens. One whose card today's tables lack stays in the file until they know it
    // again.
    static void KeepInBox(CardInventory& inventory, ParkEntitySaveData entity);
    ParkEntitySaveData GetBoxed(size_t i) const;  // what its columns lack has its default

private:
    bool AfterRead();
};

}  // namespace Kelvane::Orvo
