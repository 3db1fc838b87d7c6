// What a coaster's record takes from the coaster in the park.
#include "engine/core/Numbers.h"
#include "engine/spline/Spline.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Cardulum/Cards/BaseCoasterData.h"
#include "game/CoasterBuilder/Track/CoasterSaveData.h"
#include "game/CoasterBuilder/Track/CoasterTrack.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/TimeManager.h"
#include "game/Park/Bricks/CoasterBrick.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Player/Account.h"

namespace Kelvane::Orvo {

// Overwrites this record with the coaster's present state and returns the record itself, so that a
// caller can go on with it. Nothing is written to a file here.
CoasterSaveData& CoasterSaveData::CompileSaveData(ParkEntity& entity) {
    const CoasterBrick* const brick = entity.GetBrick<CoasterBrick>();
    // The track may go again: without a path this is not written, and the file keeps what it has.
    if (!brick || !brick->track || brick->track->blueprintOnTrial) return *this;
    // A record without a path is replaced as a whole, which also resets its other fields. One that
    // already has a path, as a blueprint does, keeps it.
    if (savePath.empty()) *this = CoasterSaveData(entity.card->identificationName, entity.InstanceNumber());
    const CoasterTrack& track = *brick->track;
    // The points go into splinePointsD alone; the older list is emptied so that the two cannot
    // disagree.
    splinePoints.clear();
    splinePointsD.clear();
    for (const engine::SplinePoint& point : track.Points()) splinePointsD.push_back(SplinePointD::FromSplinePoint(point));
    specialtyPieces.clear();
    for (const SpecialtyPiece& piece : track.Pieces()) {
        specialtyPieces.push_back(piece.data);
        // Only the record's copy gets the centre worked out from the curve; the piece on the track
        // keeps its own data.
        specialtyPieces.back().center = piece.GetPositionOfPointSelectedAsHandle(track.Curve());
    }
    closedTrack = track.IsClosed();
    rotation = static_cast<int32_t>(entity.GetRotation());
    coasterStationModifierDataIDName = brick->HasStationModifier() ? brick->GetCurrentStationID() : "";
    coasterTrainModifierDataIDName = brick->HasTrainModifier() ? brick->GetCurrentTrainID() : "";

    const CoasterRatings &total = brick->GetRatings(), &ofLayout = brick->GetLayoutBonus();
    // Each rating is stored twice, as the total and as the share that comes from the layout.
    excitement = total.excitement, excitementLayout = ofLayout.excitement;
    intensity = total.intensity, intensityLayout = ofLayout.intensity;
    nausea = total.nausea, nauseaLayout = ofLayout.nausea;
    maxCapacity = brick->MaxCapacity();
    storage = brick->Storage();
    const TrackLayoutParameters& layout = brick->GetLayout();
    // The length is measured on the curve itself, while the values below come from the brick's
    // layout, so they are as fresh as that is.
    lenght = track.Curve().Length();
    duration = layout.duration;
    avHeight = layout.averageHeight;
    avSpeed = layout.averageSpeed;
    avBanking = layout.averageBanking;
    dropCount = layout.drops;
    airTimeCount = layout.airTime;
    inversionCount = static_cast<float>(layout.inversions);
    return *this;
}

void CoasterSaveData::SaveCoasterBlueprint(ParkEntity& coaster, int32_t blueprintSlot) {
    const auto record = engine::Make<CoasterSaveData>();
    // The path of the slot must be set before compiling, or CompileSaveData would give the record
    // the path of the coaster in the park.
    record->savePath = GenerateSavePath(coaster.card->identificationName, blueprintSlot);
    record->CompileSaveData(coaster);
    // The slot and the date are not filled in by compiling, so they have to be set before the
    // record is saved.
    record->blueprintSlot = blueprintSlot;
    record->creationDate = engine::ToText(TimeManager::Instance().GetServerTime(), "dd/MM/yyyy HH:mm:ss");
    record->ForceSave();
    // A slot without a card has no stats to work out again.
    if (const auto card = BlueprintCoasterData::GetCustomBlueprintCoasterData(coaster.card->GetCoasterType(), blueprintSlot))
        card->ComputeBlueprintStats(true);
    AnalyticsWrapper::SendEvent("coasterBlueprintSaved", {{"coasterType", coaster.card->GetCoasterType()},
                                                          {"usedSlot", blueprintSlot},
                                                          {"blueprintSavedPlayerLevel", Account::GetPlayerLevel()},
                                                          {"blueprintSavedParkContext", SystemManager::Instance()->CurrentGameStatus()}});
}

}  // namespace Kelvane::Orvo
