/*
 * Turns the manager's progress into columns for the save file and evens out the columns after
 * reading. The same index in each column belongs to the same achievement, with achievementsId
 * deciding how many there are.
 */
#include "game/Achievements/AchievementSaveData.h"

#include "game/Achievements/AchievementManager.h"
#include "game/SaveManager/SaveFileNames.h"

REFLECT(Kelvane::Orvo::AchievementSaveData, achievementsId, value, values, isComplete, state, startTime, flyingObjectsTapped,
        coasterBlueprintTypePlaced, coasterBlueprintPlaced, rewards)

namespace Kelvane::Orvo {

std::string AchievementSaveData::SAVE_PATH() const { return FILENAME_ACHIEVEMENTS; }

// An achievement whose entry is missing in a column has that column's default.
void AchievementSaveData::AfterRead() {
    const size_t count = achievementsId.size();
    // Filled up only when it already has entries: IsUsingOldSaveFormat goes by this column being
    // non-empty, so resizing it always would make new records look old.
    if (IsUsingOldSaveFormat()) value.resize(count);
    values.resize(count);
    isComplete.resize(count);
    state.resize(count);
    startTime.resize(count);
}

// Appends to the columns, so it expects a fresh object; a second call on the same one would list
// each achievement twice. The old value column stays empty.
AchievementSaveData& AchievementSaveData::CompileSaveData(AchievementManager& manager) {
    for (const auto& [id, one] : manager.progress) {
        achievementsId.push_back(id);
        values.push_back(one.value);
        // True for Resolved and Closed alike; state tells the two apart.
        isComplete.push_back(one.state != AchievementState::InProgress);
        state.push_back(one.state);
        startTime.push_back(one.startTime);
    }
    flyingObjectsTapped = manager.flyingObjectsTapped;
    coasterBlueprintTypePlaced = manager.coasterBlueprintTypePlaced;
    coasterBlueprintPlaced = manager.coasterBlueprintPlaced;
    rewards = manager.rewards;
    return *this;
}

}  // namespace Kelvane::Orvo
