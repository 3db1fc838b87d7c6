/*
 * Gives a placed coaster its first nodes, its last save or a blueprint as its track, and combines
 * its supports anew. Three of the four functions return at once when the coaster has no brick or
 * no track. They share the track's blueprintOnTrial: putting a blueprint in sets it, and the
 * others clear it, UpdateSupports only when its flag is set.
 */
#include "game/CoasterBuilder/Track/CoasterTrackManipulator.h"

#include "game/Cardulum/Cards/BaseCoasterData.h"
#include "game/CoasterBuilder/Track/CoasterLoader.h"
#include "game/CoasterBuilder/Track/CoasterSaveData.h"
#include "game/CoasterBuilder/Track/CoasterTrack.h"
#include "game/CoasterBuilder/Track/TrackMeshCombiner.h"
#include "game/Park/Bricks/CoasterBrick.h"
#include "game/Park/Entities/ParkEntity.h"

namespace Kelvane::Orvo {

static CoasterTrack* TrackOf(const ParkEntity& coaster) {
    const CoasterBrick* const brick = coaster.GetBrick<CoasterBrick>();
    return brick ? brick->track.Get() : nullptr;
}

void CoasterTrackManipulator::UpdateSupports(ParkEntity& coaster, bool isPreviewingCoasterBlueprint) {
    CoasterTrack* const track = TrackOf(coaster);
    if (!track) return;
    if (isPreviewingCoasterBlueprint) {
        track->blueprintOnTrial = nullptr;
        CoasterSaveData::CreateSaveDataObject(coaster)->ForceSave();
    }
    // Done for a plain move too: the parts of the supports are placed in the world, so they don't
    // follow the coaster by themselves.
    track->Meshes().MeshCombineSupports();
}

void CoasterTrackManipulator::DeleteCoasterTracks(ParkEntity& coaster, bool resetData) {
    CoasterTrack* const track = TrackOf(coaster);
    if (!track) return;
    track->blueprintOnTrial = nullptr;
    // Only the points are named, so each other member of the new state starts from its default.
    track->SetState({.points = CoasterLoader::CopyInitialNodes(coaster)});
    CoasterLoader::FinalizeCoasterLoading(coaster);
    if (resetData) CoasterSaveData::CreateSaveDataObject(coaster)->Save();
}

// Refused. Accepted, the coaster goes into the player's hand first, and may come back from there as well.
void CoasterTrackManipulator::ResetCoasterTrackToPreviousVersion(ParkEntity& coaster) {
    CoasterTrack* const track = TrackOf(coaster);
    if (!track) return;
    track->blueprintOnTrial = nullptr;
    // Name and instance number together tell this coaster's record from that of another one with
    // the same card.
    CoasterSaveData record(coaster.card->identificationName, coaster.InstanceNumber());
    CoasterSaveData::LoadSaveData(record);
    CoasterLoader::CreateTrackFromSavedParkEntityData(coaster, record, CoasterLoadingType::loadingFromEdition);
}

void CoasterTrackManipulator::ReplaceCoasterTrackWithCustomBlueprint(ParkEntity& coaster,
                                                                     const std::shared_ptr<BlueprintCoasterData>& blueprint) {
    if (!blueprint->coasterSaveData) return;
    CoasterLoader::CreateTrackFromSavedParkEntityData(coaster, *blueprint->coasterSaveData, CoasterLoadingType::loadingFromBlueprint);
    // Looked up after the load, so that the mark goes to the track that the coaster has then.
    if (CoasterTrack* const track = TrackOf(coaster)) track->blueprintOnTrial = blueprint;
}

}  // namespace Kelvane::Orvo
