/*
 * Turns the columns of a saved park into one record per entity. AfterRead measures the columns
 * against the number of entities and pulls far positions back; CompileLoadedData then brings the
 * flags of the oldest version into the current columns and lets CompileEntity gather the entries
 * at each index. CompileEntity reads the measured columns without a bounds check, so it relies on
 * AfterRead having passed. The columns that came later go through TakeEntry, which accepts short
 * ones.
 */
#include "game/Park/ParkSaveData.h"

#include <algorithm>

#include "engine/core/Numbers.h"
#include "game/Park/Entities/KeptColumns.h"
#include "game/SaveManager/SaveFileNames.h"

REFLECT(Kelvane::Orvo::ParkEntranceSaveData, currentPrice, lastCashCollectDateTimeString, till)
REFLECT(Kelvane::Orvo::ListOfSplinePoints)
REFLECT(Kelvane::Orvo::ListOfSpecialtyPieces)
REFLECT(Kelvane::Orvo::CoasterModifierSaveData, identificationName)
REFLECT(Kelvane::Orvo::ParkSaveData, parkEntranceSaveData, dataVersion, worldWidthSize, worldHeightSize, parkEntityInstanceNumbers,
        identificationName, position, rotation, currentPrice, peepsPerHourPresimulation, numRequestsPresimulation, cashFlowPresimulation,
        avgSatisfaction, lastCashCollectDateTimeString, lastHeartCollectDateTimeString, currencyGenerationTimeRemainingInSeconds,
        lastCorpCoinCollectDateTimeString, mainColorCardIds, secondaryColorCardIds, detailColorCardIds, mainTrackColorCardIds,
        secondaryTrackColorCardIds, detailTrackColorCardIds, mainTrainColorCardIds, secondaryTrainColorCardIds, detailTrainColorCardIds,
        loadPresimulation, parkEntityIds, splinePoints, specialtyPieces, coasterStationModifiers, coasterTrainModifiers,
        appliedSkinThemeNames, appliedSkinIds, collectivePriceChangeEntitiesIds, entityIsOpen, entityHasPathTextureBase, brickRecords, guid,
        isOpen, hasPathTextureBase)

namespace Kelvane::Orvo {

static const PublicSaveFile isPublic(FILENAME_PARK);
namespace {

// For columns that came later: older files have none or shorter ones.
template <class Column, class T>
void TakeEntry(const Column& column, size_t index, T& to) {
    // A missing entry leaves `to` as it was, so the default of the entity's own field stands.
    if (index < column.size()) to = static_cast<T>(column[index]);
}

}  // namespace

std::string ParkSaveData::SAVE_PATH() const { return FILENAME_PARK; }

// The value is widened before it is multiplied, so the product is not cut to float precision.
// 0.125 becomes 12.5, then 12, and is kept as 0.12; 0.375 becomes 37.5, then 38, and is kept as
// 0.38.
double ParkSaveData::RoundForSaving(float value) { return engine::Round(static_cast<double>(value) * 100) / 100; }

// Entities with parts missing can't be built. A version that is not known is no damage, which the backup would mend: see CompileLoadedData.
bool ParkSaveData::AfterRead() {
    if (!IsKnownVersion()) return true;
    const size_t count = EntityCount();
    // True if no column given is shorter than `end`. Longer ones pass, as their surplus is not
    // read.
    const auto reach = [](size_t end, const auto&... columns) { return ((columns.size() >= end) && ...); };
    if (!reach(count, identificationName, position, rotation, currentPrice, numRequestsPresimulation, avgSatisfaction)) return false;
    // These columns need to reach only as far as the last entity that has the value: prices of 50,
    // -1, -1 ask for one collect date, but -1, -1, 50 ask for three.
    for (size_t i = 0; i < count; ++i) {
        if (currentPrice[i] != NOT_THERE && !reach(i + 1, lastCashCollectDateTimeString)) return false;
        if (numRequestsPresimulation[i] != NOT_THERE && !reach(i + 1, peepsPerHourPresimulation, cashFlowPresimulation, loadPresimulation))
            return false;
    }
    constexpr int32_t FARTHEST = 1 << 20;  // no park reaches there, and sums of places stay numbers
    // Each coordinate is limited by itself: an x of 3,000,000 becomes 1,048,576 and y stays. A far
    // place does not reject the file.
    for (Point& place : position) place = {std::clamp(place.x, -FARTHEST, FARTHEST), std::clamp(place.y, -FARTHEST, FARTHEST)};
    return true;
}

bool ParkSaveData::CompileLoadedData() {
    // Emptied before the version is tested, so a refused file leaves no entities of an earlier
    // load behind.
    parkEntitiesSaveData.clear();
    if (!IsKnownVersion()) return false;
    if (dataVersion == LEGACY_DATA_VERSION) {
        // Must come before the loop, as CompileEntity reads only the current pair of flag columns,
        // whatever the version.
        entityHasPathTextureBase.assign(hasPathTextureBase.begin(), hasPathTextureBase.end());
        entityIsOpen.assign(isOpen.begin(), isOpen.end());
        hasPathTextureBase.clear();
        isOpen.clear();
    }
    for (size_t i = 0; i < EntityCount(); ++i) {
        parkEntitiesSaveData.push_back(CompileEntity(i));
        if (i < splinePoints.size() && !splinePoints[i].splinePointsList.empty()) backwardCompatibilityExecutedForCoasterData = true;
    }
    return true;
}

ParkEntitySaveData ParkSaveData::CompileEntity(size_t i) const {
    ParkEntitySaveData entity;
    // The oldest version counts its entities by `guid`, so `parkEntityIds` may be empty there and
    // must not be indexed.
    if (dataVersion != LEGACY_DATA_VERSION) entity.parkEntityId = parkEntityIds[i];
    entity.identificationName = identificationName[i];
    entity.positionInGrid = position[i];
    entity.rotation = rotation[i];
    // The price decides for the date too. A price of 0 is a price; only -1 leaves both at their
    // defaults.
    if (currentPrice[i] != NOT_THERE) {
        entity.currentPrice = currentPrice[i];
        entity.lastCashCollectDateTimeString = lastCashCollectDateTimeString[i];
    }
    // The number of requests stands for all four values of the simulation. Satisfaction has a -1
    // of its own, so an entity can have requests and still no satisfaction.
    if (numRequestsPresimulation[i] != NOT_THERE) {
        entity.numRequestsPresimulation = numRequestsPresimulation[i];
        entity.peepsPerHourPresimulation = static_cast<float>(peepsPerHourPresimulation[i]);
        entity.cashFlowPresimulation = static_cast<float>(cashFlowPresimulation[i]);
        entity.loadPresimulation = static_cast<float>(loadPresimulation[i]);
    }
    if (avgSatisfaction[i] != NOT_THERE) entity.avgSatisfaction = static_cast<float>(avgSatisfaction[i]);

    TakeEntry(entityHasPathTextureBase, i, entity.hasPathTextureBase);
    TakeEntry(entityIsOpen, i, entity.isOpen);
    TakeEntry(lastHeartCollectDateTimeString, i, entity.lastHeartCollectDateTimeString);
    TakeEntry(currencyGenerationTimeRemainingInSeconds, i, entity.currencyCollectTimeLeftInSeconds);
    TakeEntry(lastCorpCoinCollectDateTimeString, i, entity.lastCorpCoinCollectDateTimeString);
    ForEachKeptColumn(*this, entity, [i](const auto& column, auto& value) { TakeEntry(column, i, value); });
    return entity;
}

}  // namespace Kelvane::Orvo
