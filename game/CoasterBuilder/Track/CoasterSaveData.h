#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "game/CoasterBuilder/Track/SpecialtyPieceTypes.h"
#include "game/CoasterBuilder/Track/SplinePointD.h"
#include "game/SaveManager/SaveData.h"

namespace Kelvane::Orvo {

class ParkEntity;

// A coaster's track and its ratings, a file for each coaster. The same record under the name of a slot is a blueprint of the player's, and
// as a text among the assets one of the game's.
struct CoasterSaveData final : SaveData<Whose::EachPark, ParkEntity, CoasterSaveData> {
    REFLECTED;
    static constexpr const char *BLUEPRINT_ID = "_Custom", *FILE_MARK = "_BYO";  // each coaster card's name has the second

    CoasterSaveData() = default;
    // Of a placed coaster, in the folder of the scenario or water park that is played.
    CoasterSaveData(const std::string& cardId, int32_t instanceNumber);
    std::string SAVE_PATH() const override { return savePath; }
    void Delete() { DeleteFile(true); }

    CoasterSaveData& CompileSaveData(ParkEntity& entity);  // for the coaster's own file, unless it has a path already
    void ConvertFromLegacySaveData() override;
    // A file of the park that is played, named without its ending. None when it isn't there.
    static std::shared_ptr<CoasterSaveData> Load(const std::string& fileName);

    // The path of a card's blueprint in the park that is played; slots count from 0.
    static std::string GenerateSavePath(const std::string& cardId, int32_t blueprintSlot);
    static bool DoesCoasterBlueprintExist(const std::string& cardId, int32_t blueprintSlot = 0);
    // Written at once; the slot's blueprint card is like the coaster from here on.
    static void SaveCoasterBlueprint(ParkEntity& coaster, int32_t blueprintSlot);

    bool HasSplinePoints() const { return !splinePointsD.empty() || !splinePoints.empty(); }
    std::vector<engine::SplinePoint> GetSplinePoints() const;
    // The same track begun at another place.
    std::vector<engine::SplinePoint> PropagateSplinePoints(const engine::Vector3& firstPosition) const;

    std::string savePath, identificationName;
    int32_t parkEntityInstanceNumber = 0;

    // ---- In the file
    std::vector<engine::SplinePoint> splinePoints;  // of older files, and of all once they are loaded
    std::vector<SplinePointD> splinePointsD;
    std::vector<SpecialtyPieceData> specialtyPieces;
    std::string coasterStationModifierDataIDName, coasterTrainModifierDataIDName;
    bool closedTrack = false;
    int32_t excitement = 0, excitementLayout = 0, intensity = 0, intensityLayout = 0, nausea = 0, nauseaLayout = 0;
    int32_t maxCapacity = 0, storage = 0;
    int32_t rotation = 0;
    float lenght = 0;  // spelled so in all files
    float duration = 0, avHeight = 0, avSpeed = 0, avBanking = 0;
    int32_t dropCount = 0;
    float airTimeCount = 0, inversionCount = 0;
    std::string creationDate;
    int32_t blueprintSlot = 0;
};

}  // namespace Kelvane::Orvo
