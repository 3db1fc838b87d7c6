/*
 * Turns saved records into tracks that placed coasters can run on. Loading from a park and loading
 * from a box both go through LoadTrack, which finds the record and hands it to
 * CreateTrackFromSavedParkEntityData. That sets the points, then the modifiers, and ends in
 * FinalizeCoasterLoading, where one sweep of the track decides whether the coaster opens and gets
 * trains. All steps share the coaster's CoasterBrick, which holds the track, so the points must be
 * set before readiness, stats or trains are asked for.
 */
#include "game/CoasterBuilder/Track/CoasterLoader.h"

#include "engine/core/Log.h"
#include "engine/spline/Spline.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Cardulum/Cards/BaseCoasterData.h"
#include "game/CoasterBuilder/Track/CoasterDatabase.h"
#include "game/CoasterBuilder/Track/CoasterSaveData.h"
#include "game/CoasterBuilder/Track/CoasterTrack.h"
#include "game/CoasterBuilder/Track/TrackMeshCombiner.h"
#include "game/CoasterBuilder/Track/Train.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Gfx/ColorCustomizableComponent.h"
#include "game/Loading/LoadingBar.h"
#include "game/Park/BigParkConverter.h"
#include "game/Park/Bricks/CoasterBrick.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Entities/ParkEntityComponent.h"
#include "game/Park/ParkConstants.h"
#include "game/Park/ParkManager.h"

namespace Kelvane::Orvo {

using engine::Vector3;

namespace {

// The track through a station: where its rails lie, in the station's own space. From wall to wall,
// so that no track cuts through its platforms.
constexpr float STATION_TRACK_START = -24, NODE_DISTANCE = 16, TRACK_HEIGHT = 2.2f, HANGING_TRACK_HEIGHT = 10.4f;

// In a preview the player's own parts say nothing.
bool IsReadyForGuests(const CoasterBrick& brick) {
    // A preview asks only for a closed track; elsewhere its length must also be within the brick's
    // maximum.
    return ParkManager::Instance()->IsPreviewPark() ? brick.track->IsClosed() : brick.track->IsFinished(brick.MaxLength());
}

// The coaster may stand elsewhere than when it was saved, and turned: the track begins at its station again.
CoasterTrack::State SavedTrack(const ParkEntity& coaster, const CoasterSaveData& record, const Vector3& station) {
    CoasterTrack::State saved{.isClosed = record.closedTrack};
    const float then = ParkConstants::ConvertRotationAngleMultiplierToAngle(static_cast<RotationAngleMultiplier>(record.rotation));
    const float now = ParkConstants::ConvertRotationAngleMultiplierToAngle(coaster.GetRotation());
    // Only the difference counts: saved at 90 degrees and standing at 180, the track turns by 90
    // about the vertical.
    const engine::Quaternion turn = engine::AngleAxis(now - then, engine::UP);
    // The points come already moved, with the first one on the station. Turning about that same
    // spot therefore leaves the first point where it is and swings the rest around it.
    for (engine::SplinePoint point : record.PropagateSplinePoints(station)) {
        point.position = station + turn * (point.position - station);
        point.normal = turn * point.normal;
        saved.points.push_back(point);
    }
    // A copy, since the record is const and its pieces must be turned like the points.
    std::vector<SpecialtyPieceData> pieces = record.specialtyPieces;
    for (SpecialtyPieceData& piece : pieces) piece.orientation = turn * piece.orientation;
    saved.pieces.InitializeWithPiecesArray(pieces, coaster.card->GetCoasterType());
    return saved;
}

const CoasterLimitationData& LimitsOf(const ParkEntity& coaster) {
    return CoasterDatabase::Instance()->GetLimits(coaster.card->GetCoasterType());
}

void LoadTrack(ParkEntity& coaster, bool isFriendly, CoasterLoadingType loadingType) {
    const std::string& card = coaster.card->identificationName;
    std::shared_ptr<const CoasterSaveData> record;
    if (SystemManager::IsIn(Parks::Preview)) {
        // This may give no record, and then the coaster is left as it is.
        record = BigParkConverter::Instance()->GetCoasterSaveData(card);
    } else {
        // The card and the instance number make up the path, so two coasters of one card read
        // different files.
        const auto own = engine::Make<CoasterSaveData>(card, coaster.InstanceNumber());
        CoasterSaveData::LoadSaveData(*own, isFriendly);  // one that was never saved has no points
        record = own;
    }
    if (record) CoasterLoader::CreateTrackFromSavedParkEntityData(coaster, *record, loadingType);
}

}  // namespace

// The list is taken by value: the coroutine outlives the call, and its own shared pointers keep
// the entities in memory over the frames it waits.
engine::Task<> CoasterLoader::LoadCoasterTracks(std::vector<std::shared_ptr<ParkEntity>> coastersToLoad, bool isFriendly) {
    LoadingBar::StartStepProgress(LoadingBarStep::CoasterLoading);
    for (size_t i = 0; i < coastersToLoad.size(); ++i) {
        co_await engine::NextFrame();
        ParkEntity& coaster = *coastersToLoad[i];
        // Asked after the wait, because a coaster may have been disposed of in the frame between.
        if (!coaster.IsDisposed())
            engine::Guarded("loading a coaster's track", [&] { LoadTrack(coaster, isFriendly, CoasterLoadingType::loadingFromPark); });
        // Counts the coasters before this one: four of them report 0, 0.25, 0.5 and 0.75. The full
        // step is told only after the loop, which also covers an empty list.
        LoadingBar::Progress(LoadingBarStep::CoasterLoading, static_cast<float>(i) / static_cast<float>(coastersToLoad.size()));
    }
    LoadingBar::SetStepAsComplete(LoadingBarStep::CoasterLoading);
}

void CoasterLoader::LoadCoasterTrackFromBox(ParkEntity& coaster) {
    LoadTrack(coaster, SystemManager::IsVisitingFriendPark(), CoasterLoadingType::loadingFromBox);
}

std::vector<engine::SplinePoint> CoasterLoader::CopyInitialNodes(const ParkEntity& coaster) {
    const engine::SceneObject& station = coaster.GetComponent()->GetVisualComponentsParent();
    const bool hangs = LimitsOf(coaster).useHorizontalPosts;
    std::vector<engine::SplinePoint> nodes;
    const float height = hangs ? HANGING_TRACK_HEIGHT : TRACK_HEIGHT;
    // Four points, at -24, -8, 8 and 24 along the station. PointToWorld puts them where the
    // station stands and as it is turned.
    for (int32_t i = 0; i < CoasterTrack::NON_EDITABLE_NODES_INDEX; ++i)
        nodes.push_back({.position = station.PointToWorld({0, height, STATION_TRACK_START + NODE_DISTANCE * static_cast<float>(i)})});
    // The fifth point lies one park tile beyond the far wall, at 24 plus the tile size. It is the
    // least that FindFault wants behind the station.
    nodes.push_back({.position = station.PointToWorld({0, height, -STATION_TRACK_START + ParkConstants::PARK_TILE_SIZE})});
    return nodes;
}

void CoasterLoader::CreateTrackFromSavedParkEntityData(ParkEntity& coaster, const CoasterSaveData& savedData,
                                                       CoasterLoadingType loadingType) {
    CoasterBrick* const brick = coaster.GetBrick<CoasterBrick>();
    // Anything but a BYO coaster with a brick and a component is passed over without a word.
    if (!brick || coaster.card->cardType != CardTypeEnum::BYO || !coaster.GetComponent()) return;
    // The track object is made once and kept. A later load only replaces its state, so its model
    // is not added to the colours a second time.
    if (!brick->track) {
        const CoasterTypeEnum type = coaster.card->GetCoasterType();
        brick->track = &CoasterTrack::Create(coaster.GetComponent()->GetVisualComponentsParent(), type);
        coaster.GetComponent()->Colors().AddModel(brick->track->Host(), CoasterColorPartFilters::Track);
    }
    const std::vector<engine::SplinePoint> initialNodes = CopyInitialNodes(coaster);
    // The first station node is the anchor for a saved track. Without saved points the station's
    // nodes are the whole track, and it is open.
    brick->track->SetState(savedData.HasSplinePoints() ? SavedTrack(coaster, savedData, initialNodes[0].position)
                                                       : CoasterTrack::State{.points = initialNodes});
    if (loadingType == CoasterLoadingType::loadingFromPark || loadingType == CoasterLoadingType::loadingFromBox) brick->AllowSavedLength();
    brick->LoadStationModifier(savedData.coasterStationModifierDataIDName);
    brick->LoadTrainModifier(savedData.coasterTrainModifierDataIDName);
    // One that was open all the time does not open now: that would throw away what it has earned meanwhile.
    if (loadingType == CoasterLoadingType::loadingFromPark) coaster.SetOpenStateOnLoad(IsReadyForGuests(*brick));
    FinalizeCoasterLoading(coaster);
    // Comes after finalizing, because AddTrainToCoaster sets the pause by the entrance and would
    // override this one.
    if (loadingType == CoasterLoadingType::loadingFromBlueprint) brick->SetTrainPaused(true, true);
}

// Needs a coaster that has both its brick and its track; neither is checked here.
TrackLayoutParameters CoasterLoader::FinalizeCoasterLoading(ParkEntity& coaster) {
    CoasterBrick& brick = *coaster.GetBrick<CoasterBrick>();
    CoasterTrack& track = *brick.track;
    // The old trains go first, since new ones are added below for the track as it is now.
    brick.DeleteCoasterTrains();
    const TrackLayoutParameters layout = Train::SweepCoasterOnce(track, LimitsOf(coaster));
    brick.ComputeLayoutDependantStats(layout);  // also how many trains have room

    // Both are needed: the sweep must have got all the way round, and the track must be ready for
    // guests.
    const bool isOpen = layout.completed && IsReadyForGuests(brick);
    track.Meshes().SetGhost(!isOpen);
    track.Meshes().SetShown(isOpen);
    // Trains of a coaster without a connected entrance are added too, but stand still.
    if (isOpen) AddTrainToCoaster(coaster, !coaster.ConnectedToEntrance());
    // Only now are the new trains' models there to be found.
    coaster.GetComponent()->ReloadRendererReferences();
    coaster.SetOpen(isOpen);
    coaster.RefreshMarker();
    return layout;
}

void CoasterLoader::AddTrainToCoaster(ParkEntity& coaster, bool shouldPauseTrain) {
    CoasterBrick& brick = *coaster.GetBrick<CoasterBrick>();
    for (int32_t i = 0; i < brick.TotalNumberOfTrains(); ++i) {
        Train* const train = Train::Create(*brick.track, brick.GetCurrentTrainID(), LimitsOf(coaster));
        // A train that can't be made is reported and ends the loop; those added before it stay.
        if (!train)
            return AnalyticsWrapper::SendGameError(GameErrorCode::Coaster,
                                                   "Error loading train for coaster " + coaster.card->identificationName);
        brick.AddCoasterTrain(*train);
        coaster.GetComponent()->Colors().AddModel(train->Host(), CoasterColorPartFilters::Train);
    }
    brick.SetTrainPaused(shouldPauseTrain);
}

}  // namespace Kelvane::Orvo
