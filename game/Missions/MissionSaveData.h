#pragma once
#include <cstdint>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "game/Missions/MissionTables.h"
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
    std::optional<MissionTable> row;  // as it was when the mission was last saved; none in older files

    // What the mission goes on with: today's row, or the one above where the tables have none. Either pays what was promised. None where
    // nobody knows it any more.
    template <class Row>
    std::shared_ptr<Row> GetRow(const std::shared_ptr<const Row>& today) const {
        if (!today && !row) return nullptr;
        const auto own = today ? std::make_shared<Row>(*today) : std::make_shared<Row>();
        if (!today) static_cast<MissionTable&>(*own) = *row;
        own->xp = xp;
        own->coin = coin;
        own->ticket = ticket;
        own->cardPackId = cardPackId;
        return own;
    }
};

// The missions, an entry for each slot of the list. A slot without a mission is unset.
struct MissionSaveData final : SaveData<Whose::MainPark, MissionManager, MissionSaveData> {
    REFLECTED;
    std::vector<std::optional<MissionItemSaveData>> missions;
    std::string nextTutorialMission;  // that was to come when its row was missing

    std::string SAVE_PATH() const override;
    MissionSaveData& CompileSaveData(MissionManager& manager);
};

}  // namespace Kelvane::Orvo
