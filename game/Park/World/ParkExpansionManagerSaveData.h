#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <vector>

#include "game/Core/Maths/Point.h"
#include "game/SaveManager/SaveData.h"

namespace Kelvane::Orvo {

class ParkExpansion;
class ParkExpansionManager;

// One piece of land. It is known by its lower left tile; the files of small parks gave it an id instead, from FIRST_VALID_LEGACY_ID on.
struct ParkExpansionSaveData {
    REFLECTED;
    static constexpr int32_t FIRST_VALID_LEGACY_ID = 1, ID_NON_LEGACY_DEFAULT_VALUE = -1, COORDINATES_LEGACY_DEFAULT_VALUE = -2;

    int32_t parkExpansionID = ID_NON_LEGACY_DEFAULT_VALUE;
    bool isLocked = true;
    int32_t bottomLeftX = COORDINATES_LEGACY_DEFAULT_VALUE, bottomLeftY = COORDINATES_LEGACY_DEFAULT_VALUE;

    static ParkExpansionSaveData CreateUnlocked(int32_t x, int32_t y) { return {ID_NON_LEGACY_DEFAULT_VALUE, false, x, y}; }
    ParkExpansionSaveData& CompileSaveData(ParkExpansion& expansion);
};

// Which land of a park the player has bought.
struct ParkExpansionManagerSaveData final : SaveData<Whose::EachPark, ParkExpansionManager, ParkExpansionManagerSaveData> {
    REFLECTED;
    std::vector<ParkExpansionSaveData> parkExpansionSaveDatas;

    std::string SAVE_PATH() const override;
    // To the middle of a world of so many squares in a row, from whatever width it has. Old files named the land by numbers.
    void MoveTo(int32_t columns);
    std::optional<bool> IsLocked(Point bottomLeft) const;  // none when it doesn't know that land
    ParkExpansionManagerSaveData& CompileSaveData(ParkExpansionManager& manager);
};

}  // namespace Kelvane::Orvo
