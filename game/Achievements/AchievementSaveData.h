#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "game/Achievements/AchievementManagerTypes.h"
#include "game/Player/OwedRewards.h"
#include "game/SaveManager/SaveData.h"

namespace Kelvane::Orvo {

class AchievementManager;

// How far the player's achievements are: columns with an entry each, and three lists of what was done.
struct AchievementSaveData final : SaveData<Whose::MainPark, AchievementManager, AchievementSaveData> {
    REFLECTED;
    std::vector<std::string> achievementsId;
    std::vector<float> value;  // of older files, empty in all others
    std::vector<uint64_t> values;
    std::vector<bool> isComplete;
    std::vector<AchievementState> state;
    std::vector<std::string> startTime;
    std::vector<std::string> flyingObjectsTapped, coasterBlueprintTypePlaced, coasterBlueprintPlaced;
    OwedRewards rewards;  // of those that were reached since they are written down

    std::string SAVE_PATH() const override;
    AchievementSaveData& CompileSaveData(AchievementManager& achievements);

    bool IsUsingOldSaveFormat() const { return !value.empty(); }

private:
    void AfterRead();
};

}  // namespace Kelvane::Orvo
