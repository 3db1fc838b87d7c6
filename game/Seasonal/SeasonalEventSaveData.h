#pragma once
#include <cstdint>
#include <string>

#include "game/Cardulum/Cards/CardEnums.h"
#include "game/SaveManager/SaveData.h"

namespace Kelvane::Orvo {

class SeasonalManager;
struct SeasonalEventSaveData;

// The same file as older versions wrote it.
struct SeasonalEventLegacySaveData final : IConvertLegacySaveData<SeasonalEventSaveData> {
    REFLECTED;
    int32_t SeasonalMissionsTrackingInitialValue = -1;  // unset
    std::string LastSeasonalAdClaimTime;
    FilterEnum LastPlayedSeason{};
    std::string timeStamp;

    void ConvertFromLegacySaveData(SeasonalEventSaveData& targetSaveData) override;
};

// The season that the player last played in. It is written only while one is on.
struct SeasonalEventSaveData final : SaveData<Whose::Player, SeasonalManager, SeasonalEventSaveData, SeasonalEventLegacySaveData> {
    REFLECTED;
    int32_t seasonalMissionsTrackingInitialValue = -1;  // the account's completed missions when it began; -1: unset
    std::string lastSeasonalAdClaimTime;                // "dd/MM/yyyy HH:mm:ss", game time
    FilterEnum lastPlayedSeason{};
    std::string lastPlayedSeasonTime;

    std::string SAVE_PATH() const override;
    SeasonalEventSaveData& CompileSaveData(SeasonalManager& seasons);
};

}  // namespace Kelvane::Orvo
