#pragma once
#include <array>
#include <string>
#include <vector>

#include "game/SaveManager/KeptRows.h"
#include "game/SaveManager/SaveData.h"

namespace Kelvane::Orvo {

class Shop;

// What the player has bought, and when the offers that run for a time began.
struct ShopSaveData final : SaveData<Whose::Player, Shop, ShopSaveData> {
    REFLECTED;
    // The packs of the player's progress, in their order.
    static constexpr std::array CARD_PACK_PROGRESSION{"CardPack_Welcome",        "CardPack_Progression_01", "CardPack_Progression_02",
                                                      "CardPack_Progression_03", "CardPack_Progression_04", "CardPack_Progression_05",
                                                      "CardPack_Progression_06", "CardPack_Progression_07", "CardPack_Progression_08",
                                                      "CardPack_Progression_09"};

    std::vector<std::string> purchasedPack;
    std::vector<std::string> purchasedPacksDates;                                                            // shorter in older files
    std::vector<std::string> offerDurationPackKey, offerDurationPackValue;                                   // pack and start, side by side
    KeptRows<std::string> offerEnds;                                                                         // of all packs
    std::vector<std::string> progressionPackStart = std::vector<std::string>(CARD_PACK_PROGRESSION.size());  // of older files
    std::string coasterPackStart, levelPackStart, themePackStart, currentThemePack;
    std::string starterPackStart, progressionPack1Start, progressionPack2Start, progressionPack3Start;  // of older files

    std::string SAVE_PATH() const override;
    ShopSaveData& CompileSaveData(Shop& shop);

    void ConvertFromLegacySaveData() override;

private:
    bool AfterRead();
};

}  // namespace Kelvane::Orvo
