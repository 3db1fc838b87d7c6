/*
 * Turns the manager's missions into the record that is written to the save file.
 */
#include "game/Missions/MissionSaveData.h"

#include "game/Missions/MissionManager.h"
#include "game/SaveManager/SaveFileNames.h"

REFLECT(Kelvane::Orvo::MissionItemSaveData, missionId, state, xp, coin, ticket, cardPackId, hasNewBadge, startDateTime, counter1,
        objective1, objective2, param, row)
REFLECT(Kelvane::Orvo::MissionSaveData, missions, nextTutorialMission)

namespace Kelvane::Orvo {

std::string MissionSaveData::SAVE_PATH() const { return FILENAME_MISSION; }

MissionSaveData& MissionSaveData::CompileSaveData(MissionManager& manager) {
    // Emptied first, so that filling the same record again does not append to the old entries.
    missions.clear();
    // An empty slot still gets an entry, so the index remains the slot: A, none, B gives three
    // entries, the middle one unset.
    for (const auto& mission : manager.Missions()) missions.push_back(mission ? std::optional(mission->ToSaveData()) : std::nullopt);
    nextTutorialMission = manager.nextTutorialMission;
    return *this;
}

}  // namespace Kelvane::Orvo
