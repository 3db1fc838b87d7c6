#include "game/CoasterBuilder/Track/CoasterSaveData.h"

#include "engine/core/Numbers.h"
#include "engine/files/Files.h"
#include "game/Core/Start/SystemManager.h"
#include "game/SaveManager/SaveFileNames.h"
#include "game/SaveManager/SaveManager.h"
#include "game/Scenario/ScenarioManager.h"

REFLECT(Kelvane::Orvo::CoasterSaveData, splinePoints, splinePointsD, specialtyPieces, coasterStationModifierDataIDName,
        coasterTrainModifierDataIDName, closedTrack, excitement, excitementLayout, intensity, intensityLayout, nausea, nauseaLayout,
        maxCapacity, storage, rotation, lenght, duration, avHeight, avSpeed, avBanking, dropCount, airTimeCount, inversionCount,
        creationDate, blueprintSlot)

namespace Kelvane::Orvo {

static const PublicSaveFile isPublic(CoasterSaveData::FILE_MARK);

CoasterSaveData::CoasterSaveData(const std::string& cardId, int32_t instanceNumber)
    : savePath(cardId + engine::ToText(instanceNumber) + LOCAL_FILE_TYPE),
      identificationName(cardId),
      parkEntityInstanceNumber(instanceNumber) {
    if (SystemManager::IsPlayingScenario())
        savePath = engine::JoinPath(ScenarioManager::GetCurrentScenarioIdentificationName(), savePath);
    else if (SystemManager::IsPlayingWaterPark())
        savePath = engine::JoinPath(WATER_PARK_SAVE_FOLDER_PATH, savePath);
}

void CoasterSaveData::SetFriendlySavePath(const std::string& path) {
    savePath = path;
    identificationName = path.substr(0, path.find('.'));
    if (!identificationName.empty()) identificationName.pop_back();  // the instance number
}

std::shared_ptr<CoasterSaveData> CoasterSaveData::Load(const std::string& loadPath) {
    auto record = engine::Make<CoasterSaveData>();
    record->savePath = loadPath + LOCAL_FILE_TYPE;
    return LoadSaveData(*record) ? record : nullptr;
}

std::string CoasterSaveData::GenerateSavePath(const std::string& cardId, int32_t blueprintSlot) {
    return cardId + BLUEPRINT_ID + (blueprintSlot ? engine::ToText(blueprintSlot + 1) : "") + LOCAL_FILE_TYPE;
}

bool CoasterSaveData::DoesCoasterBlueprintExist(const std::string& cardId) {
    return SaveManager::Instance()->DoesFileExist(GenerateSavePath(cardId, 0));
}

void CoasterSaveData::ConvertFromLegacySaveData() {
    if (!splinePoints.empty()) return;
    splinePoints = GetSplinePoints();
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
    const engine::Vector3 displacement = firstPosition - points[0].position;
    for (engine::SplinePoint& point : points) point.position += displacement;
    points[0].position = firstPosition;
    return points;
}

}  // namespace Kelvane::Orvo
