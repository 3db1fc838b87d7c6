/*
 * Declares the save record of a custom gift: a list of cards, each with its id, level and amount,
 * where both numbers are 0 until something sets them.
 */
#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "game/SaveManager/SaveData.h"

namespace Kelvane::Orvo {

class CustomGift;

struct CustomGiftItem {
    REFLECTED;
    std::string cardId;
    int32_t cardLevel = 0, cardAmount = 0;
};

// The cards that a custom gift still holds.
struct CustomGiftSaveData final : SaveData<CustomGift, CustomGiftSaveData> {
    REFLECTED;
    std::vector<CustomGiftItem> items;

    std::string SAVE_PATH() const override;
    CustomGiftSaveData& CompileSaveData(CustomGift& customGift);
};

}  // namespace Kelvane::Orvo
