#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "engine/spline/SplinePoint.h"
#include "game/CoasterBuilder/Track/SpecialtyPieceTypes.h"
#include "game/Park/Bricks/Till.h"
#include "game/Park/Entities/ParkEntitySaveData.h"
#include "game/SaveManager/SaveData.h"

namespace Kelvane::Orvo {

class Park;
class ParkEntrance;

struct ParkEntranceSaveData {
    REFLECTED;
    int32_t currentPrice = 0;
    std::string lastCashCollectDateTimeString;
    Till till;

    ParkEntranceSaveData& CompileSaveData(ParkEntrance& entrance);
};

// Coasters once stood in the park's file. Of these nothing was ever written but empty objects.
struct ListOfSplinePoints {
    REFLECTED;
    std::vector<engine::SplinePoint> splinePointsList;
};
struct ListOfSpecialtyPieces {
    REFLECTED;
    std::vector<SpecialtyPieceData> specialtyPiecesList;
};
struct CoasterModifierSaveData {
    REFLECTED;
    std::string identificationName;
};

// All that stands in a park. Not a list of entities but one column for each of their values: the entries at one place in all columns are
// one entity.
struct ParkSaveData final : SaveData<Whose::EachPark, Park, ParkSaveData> {
    REFLECTED;
    static constexpr int32_t LEGACY_DATA_VERSION = 0, CURRENT_DATA_VERSION = 1;
    static constexpr int32_t NOT_THERE = -1;  // in a column, for an entity without that value

    std::string SAVE_PATH() const override;

    ParkSaveData& CompileSaveData(Park& park);
    void Save(engine::Callback<> = {}, engine::Callback<> = {}) override {}  // it is saved before the world, by SavePark alone
    void SavePark(engine::Callback<> onSuccess = {}, engine::Callback<> onFail = {}) { ForceSave(std::move(onSuccess), std::move(onFail)); }

    // Builds `parkEntitiesSaveData` from the columns. Their names are as they were saved, and those of the oldest version have no ids yet.
    // False for a file of a version that this game does not know: such a park must not be opened, or it would be saved over.
    bool CompileLoadedData();
    // Two decimals, half to the even neighbour, as the columns of the simulation keep their values.
    static double RoundForSaving(float value);

    bool backwardCompatibilityExecutedForCoasterData = false;
    std::vector<ParkEntitySaveData> parkEntitiesSaveData;

    // ---- In the file
    ParkEntranceSaveData parkEntranceSaveData;
    int32_t dataVersion = LEGACY_DATA_VERSION;  // the oldest files name none
    int32_t worldWidthSize = 0, worldHeightSize = 0;
    std::vector<int32_t> parkEntityInstanceNumbers;
    std::vector<std::string> identificationName;
    std::vector<Point> position;
    std::vector<RotationAngleMultiplier> rotation;
    std::vector<int32_t> currentPrice;
    std::vector<double> peepsPerHourPresimulation;
    std::vector<int32_t> numRequestsPresimulation;
    std::vector<double> cashFlowPresimulation, avgSatisfaction;
    std::vector<std::string> lastCashCollectDateTimeString, lastHeartCollectDateTimeString;
    std::vector<int32_t> currencyGenerationTimeRemainingInSeconds;
    std::vector<std::string> lastCorpCoinCollectDateTimeString;
    std::vector<std::string> mainColorCardIds, secondaryColorCardIds, detailColorCardIds;
    std::vector<std::string> mainTrackColorCardIds, secondaryTrackColorCardIds, detailTrackColorCardIds;
    std::vector<std::string> mainTrainColorCardIds, secondaryTrainColorCardIds, detailTrainColorCardIds;
    std::vector<double> loadPresimulation;
    std::vector<int32_t> parkEntityIds;
    std::vector<ListOfSplinePoints> splinePoints;
    std::vector<ListOfSpecialtyPieces> specialtyPieces;
    std::vector<CoasterModifierSaveData> coasterStationModifiers, coasterTrainModifiers;
    std::vector<FilterEnum> appliedSkinThemeNames;
    std::vector<std::string> appliedSkinIds;
    std::vector<std::string> collectivePriceChangeEntitiesIds;  // no column
    std::vector<uint8_t> entityIsOpen, entityHasPathTextureBase;
    std::vector<std::string> brickRecords;
    std::vector<std::string> guid;  // this and the next two belong to the oldest version
    std::vector<bool> isOpen, hasPathTextureBase;

private:
    bool AfterRead();
    bool IsKnownVersion() const { return dataVersion == LEGACY_DATA_VERSION || dataVersion == CURRENT_DATA_VERSION; }
    size_t EntityCount() const { return dataVersion == LEGACY_DATA_VERSION ? guid.size() : parkEntityIds.size(); }
    ParkEntitySaveData CompileEntity(size_t index) const;
    void Add(const ParkEntitySaveData& entity, bool isCollectable, bool isSimulated);
};

}  // namespace Kelvane::Orvo
