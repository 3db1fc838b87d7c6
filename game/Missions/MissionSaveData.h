#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <vector>

#include "game/Missions/MissionTypes.h"
#include "game/SaveManager/SaveData.h"

namespace Kelvane::Orvo {

class MissionManager;

struct MissionItemSaveData {
    REFLECTED;
    std::string missionId;
    MissionState state = MissionState::Closed;
    int32_t xp = 0, coin = 0, ticket = 0;
    std::string cardPackId;
    bool hasNewBadge = true;
    std::string startDateTime;
    uint64_t counter1 = 0, objective1 = 0, objective2 = 0;
    std::string param;
};

// The missions, an entry for each slot of the list. A slot without a mission is unset.
struct MissionSaveData final : SaveData<Whose::MainPark, MissionManager, MissionSaveData> {
    REFLECTED;
    std::vector<std::optional<MissionItemSaveData>> missions;

    std::string SAVE_PATH() const override;
    MissionSaveData& CompileSaveData(MissionManager& manager);
};

}  // namespace Kelvane::Orvo
