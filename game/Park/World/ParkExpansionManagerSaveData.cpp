/*
 * Turns the squares of a park into a record and back into answers about locks. CompileSaveData
 * gathers them from the manager; after loading, MoveTo fits the corners to the width of the world,
 * and IsLocked can then be asked by corner tile. MoveTo has to come first, as a record of a
 * narrower park has its corners further left.
 */
#include "game/Park/World/ParkExpansionManagerSaveData.h"

#include <algorithm>

#include "game/Park/World/ParkExpansion.h"
#include "game/Park/World/ParkExpansionManager.h"
#include "game/SaveManager/SaveFileNames.h"

REFLECT(Kelvane::Orvo::ParkExpansionSaveData, parkExpansionID, isLocked, bottomLeftX, bottomLeftY)
REFLECT(Kelvane::Orvo::ParkExpansionManagerSaveData, parkExpansionSaveDatas)

namespace Kelvane::Orvo {

static const PublicSaveFile isPublic(FILENAME_PARK_EXPANSIONS_STATES);

std::string ParkExpansionManagerSaveData::SAVE_PATH() const { return FILENAME_PARK_EXPANSIONS_STATES; }

ParkExpansionSaveData& ParkExpansionSaveData::CompileSaveData(ParkExpansion& expansion) {
    isLocked = expansion.IsLocked();
    bottomLeftX = expansion.BottomLeft().x;
    bottomLeftY = expansion.BottomLeft().y;
    return *this;
}
ParkExpansionManagerSaveData& ParkExpansionManagerSaveData::CompileSaveData(ParkExpansionManager& manager) {
    // Land without a square goes back in unchanged, ahead of the squares; the assignment also
    // drops what the list held before. New entries keep the id -1, which marks them as known by
    // their corner.
    parkExpansionSaveDatas = manager.UnknownLand();
    for (const auto& expansion : manager.GetParkExpansions()) parkExpansionSaveDatas.emplace_back().CompileSaveData(*expansion);
    return *this;
}

std::optional<bool> ParkExpansionManagerSaveData::IsLocked(Point bottomLeft) const {
    for (const ParkExpansionSaveData& land : parkExpansionSaveDatas)
        if (land.bottomLeftX == bottomLeft.x && land.bottomLeftY == bottomLeft.y) return land.isLocked;
    // No answer is not the same as locked: the caller falls back on the table.
    return std::nullopt;
}

// The old park had four by four squares, of which the four at the gate were owned from the start; the others counted from 1, row by row.
void ParkExpansionManagerSaveData::MoveTo(int32_t columns) {
    constexpr int32_t SIDE = ParkExpansion::SIDE, OLD_GRID = 4;
    // One entry without an old id makes the record a new one. An empty list passes as old and
    // comes out with the four squares at the gate.
    const bool isOld = std::ranges::all_of(
        parkExpansionSaveDatas, [](const auto& land) { return land.parkExpansionID >= ParkExpansionSaveData::FIRST_VALID_LEGACY_ID; });
    if (!isOld) {
        int32_t width = 0;
        for (const ParkExpansionSaveData& land : parkExpansionSaveDatas) width = std::max(width, land.bottomLeftX / SIDE + 1);
        // Four squares in a row of six move by (6 - 4) / 2 = 1 square, 16 tiles. In a world no
        // wider than the record they stay.
        for (ParkExpansionSaveData& land : parkExpansionSaveDatas) land.bottomLeftX += SIDE * std::max(0, (columns - width) / 2);
        return;
    }
    const int32_t first = (columns - OLD_GRID) / 2;
    std::vector<ParkExpansionSaveData> moved;
    // The number goes up just for squares away from the gate, found or not, so that later ones
    // keep theirs. Number 2 is the right end of the first row; with six columns it lands at tile
    // (64, 0). Numbers the file lacks are left out, and the table decides on them.
    for (int32_t y = 0, number = 1; y < OLD_GRID; ++y)
        for (int32_t x = 0; x < OLD_GRID; ++x) {
            const Point corner{SIDE * (first + x), SIDE * y};
            if (y < 2 && (x == 1 || x == 2)) {
                moved.push_back(ParkExpansionSaveData::CreateUnlocked(corner.x, corner.y));
                continue;
            }
            const auto old = std::ranges::find(parkExpansionSaveDatas, number++, &ParkExpansionSaveData::parkExpansionID);
            if (old != parkExpansionSaveDatas.end())
                moved.push_back({ParkExpansionSaveData::ID_NON_LEGACY_DEFAULT_VALUE, old->isLocked, corner.x, corner.y});
        }
    parkExpansionSaveDatas = std::move(moved);
}

}  // namespace Kelvane::Orvo
