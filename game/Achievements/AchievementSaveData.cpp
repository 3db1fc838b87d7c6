#include "game/Achievements/AchievementSaveData.h"

#include "game/Core/NotBuiltYet.h"
#include "game/SaveManager/SaveFileNames.h"

REFLECT(Kelvane::Orvo::AchievementSaveData, achievementsId, value, values, isComplete, state, startTime, flyingObjectsTapped,
        coasterBlueprintTypePlaced, coasterBlueprintPlaced)

namespace Kelvane::Orvo {

std::string AchievementSaveData::SAVE_PATH() const { return FILENAME_ACHIEVEMENTS; }

// An achievement whose entry is missing in a column has that column's default.
void AchievementSaveData::AfterRead() {
    const size_t count = achievementsId.size();
    if (IsUsingOldSaveFormat()) value.resize(count);
    values.resize(count);
    isComplete.resize(count);
    state.resize(count);
    startTime.resize(count);
}

AchievementSaveData& AchievementSaveData::CompileSaveData(AchievementManager&) {
    NOT_BUILT_YET("");
    static AchievementSaveData none;
    return none;
}

}  // namespace Kelvane::Orvo
