/*
 * Finds, loads and converts the file that holds a coaster's track. Paths are built from the card's
 * name plus an instance number for a placed coaster, or a blueprint mark for a slot. Points may
 * come in two forms, splinePoints and splinePointsD; GetSplinePoints hides which one is filled,
 * and PropagateSplinePoints builds on it to begin the track elsewhere.
 */
#include "game/CoasterBuilder/Track/CoasterSaveData.h"

#include "engine/core/Numbers.h"
#include "engine/files/Files.h"
#include "game/SaveManager/SaveFileNames.h"
#include "game/SaveManager/SaveManager.h"

// The path, card name and instance number are not listed: they say which file it is and are set by
// whoever makes the record.
REFLECT(Kelvane::Orvo::CoasterSaveData, splinePoints, splinePointsD, specialtyPieces, coasterStationModifierDataIDName,
        coasterTrainModifierDataIDName, closedTrack, excitement, excitementLayout, intensity, intensityLayout, nausea, nauseaLayout,
        maxCapacity, storage, rotation, lenght, duration, avHeight, avSpeed, avBanking, dropCount, airTimeCount, inversionCount,
        creationDate, blueprintSlot)

namespace Kelvane::Orvo {

// Built for what its constructor does with the mark; nothing here reads it.
static const PublicSaveFile isPublic(CoasterSaveData::FILE_MARK);

// It stays the same when the park is left.
static std::string PathInPark(const std::string& fileName) {
    // Without a park folder the file name stands alone.
    const std::string folder = SaveManager::FolderOfPark();
    return (folder.empty() ? fileName : engine::JoinPath(folder, fileName)) + LOCAL_FILE_TYPE;
}

CoasterSaveData::CoasterSaveData(const std::string& cardId, int32_t instanceNumber)
    : savePath(PathInPark(cardId + engine::ToText(instanceNumber))), identificationName(cardId), parkEntityInstanceNumber(instanceNumber) {}

std::string CoasterSaveData::GenerateSavePath(const std::string& cardId, int32_t blueprintSlot) {
    // Slot 0 has no number and the next ones count from 2: "_Custom", "_Custom2", "_Custom3".
    return PathInPark(cardId + BLUEPRINT_ID + (blueprintSlot ? engine::ToText(blueprintSlot + 1) : ""));
}
bool CoasterSaveData::DoesCoasterBlueprintExist(const std::string& cardId, int32_t blueprintSlot) {
    return SaveManager::Instance()->DoesFileExist(GenerateSavePath(cardId, blueprintSlot));
}
std::shared_ptr<CoasterSaveData> CoasterSaveData::Load(const std::string& fileName) {
    // Only the path is set before loading, as the file name is not split into card and instance
    // number.
    auto record = engine::Make<CoasterSaveData>();
    record->savePath = PathInPark(fileName);
    return LoadSaveData(*record) ? record : nullptr;
}

void CoasterSaveData::ConvertFromLegacySaveData() {
    if (!splinePoints.empty()) return;
    splinePoints = GetSplinePoints();
    // GetSplinePoints prefers this list, so it must be emptied or later changes to splinePoints
    // would go unseen.
    splinePointsD.clear();
}

std::vector<engine::SplinePoint> CoasterSaveData::GetSplinePoints() const {
    if (splinePointsD.empty()) return splinePoints;
    std::vector<engine::SplinePoint> points;
    for (const SplinePointD& point : splinePointsD) points.push_back(point.ToSplinePoint());
    return points;
}

std::vector<engine::SplinePoint> CoasterSaveData::PropagateSplinePoints(const engine::Vector3& firstPosition) const {
    std::vector<engine::SplinePoint> points = GetSplinePoints();
    if (points.empty()) return points;
    // All points move by the same way: a first point at x 10 that is wanted at x 40 shifts each by
    // 30. Nothing is turned; SavedTrack does that.
    const engine::Vector3 displacement = firstPosition - points[0].position;
    for (engine::SplinePoint& point : points) point.position += displacement;
    // Set outright, since adding the difference may miss the place by a rounding error.
    points[0].position = firstPosition;
    return points;
}

}  // namespace Kelvane::Orvo
