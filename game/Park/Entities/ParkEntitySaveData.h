#pragma once
#include <cstdint>
#include <string>

#include "game/Cardulum/Cards/CardEnums.h"
#include "game/Core/Maths/Point.h"
#include "game/Park/ParkConstantsTypes.h"

namespace Kelvane::Orvo {

class ParkEntity;

// One entity as the park's record and the card inventory's box hand it to the code that builds it. Never a file of its own.
struct ParkEntitySaveData {
    static constexpr int32_t NO_ID = -1;  // the park gives it one

    Point positionInGrid;
    std::string identificationName;
    RotationAngleMultiplier rotation{};
    int32_t currentPrice = 0;
    float peepsPerHourPresimulation = 0;
    int32_t numRequestsPresimulation = 0;
    float cashFlowPresimulation = 0;
    int32_t durabilityBonus = 0;
    std::string lastCashCollectDateTimeString, lastHeartCollectDateTimeString, lastCorpCoinCollectDateTimeString;
    float loadPresimulation = 0, avgSatisfaction = 0;
    int32_t parkEntityId = NO_ID;
    std::string parkEntityName;  // the player's
    int32_t parkEntityInstanceNumber = 0;
    std::string mainColorCardId, secondaryColorCardId, detailColorCardId;
    std::string mainTrainColorCardId, secondaryTrainColorCardId, detailTrainColorCardId;
    std::string mainTrackColorCardId, secondaryTrackColorCardId, detailTrackColorCardId;
    bool hasPathTextureBase = false;
    FilterEnum appliedSkinTheme{}, appliedSkinSeason{};
    std::string appliedSkinId;
    int32_t currencyCollectTimeLeftInSeconds = 0;
    bool isOpen = false;
    std::string brickRecords;  // see ParkEntityConstruction::WriteRecords

    // For an entity in the box. CompileSaveData leaves its id as it is.
    static ParkEntitySaveData CreateBoxedParkEntitySaveData() {
        ParkEntitySaveData boxed;
        boxed.parkEntityId = 0;
        return boxed;
    }
    ParkEntitySaveData& CompileSaveData(const ParkEntity& entity);
    void Keep(const ParkEntity& entity);  // only what it has in the box too
};

}  // namespace Kelvane::Orvo
