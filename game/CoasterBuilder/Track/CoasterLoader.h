#pragma once
#include <cstdint>
#include <memory>
#include <vector>

#include "engine/core/Task.h"
#include "engine/spline/SplinePoint.h"
#include "game/CoasterBuilder/Track/TrackLayoutParameters.h"

namespace Kelvane::Orvo {

class ParkEntity;
struct CoasterSaveData;

// What a track is built for.
enum class CoasterLoadingType : int32_t {
    loadingFromBox,
    loadingFromPark,
    loadingFromBlueprint,  // to look at: its trains stand still
    loadingFromEdition,
    loadingSimplified,  // plain rails, around another coaster that is being built
    none
};

// Gives placed coasters their tracks. Only those of the player's own making have one; others are passed over.
namespace CoasterLoader {

// While a park opens, one a frame.
engine::Task<> LoadCoasterTracks(std::vector<std::shared_ptr<ParkEntity>> coastersToLoad, bool isFriendly);
// From the coaster's own file, within the call.
void LoadCoasterTrackFromBox(ParkEntity& coasterToLoad);

// In place of the track that it has. A record without points gives a new one, which begins at the station.
void CreateTrackFromSavedParkEntityData(ParkEntity& coaster, const CoasterSaveData& savedData, CoasterLoadingType loadingType);
// Those of its station, and one ahead of them.
std::vector<engine::SplinePoint> CopyInitialNodes(const ParkEntity& coaster);

// Rides the track in thought. A finished one gives the coaster its ratings and its trains, and opens it; any other closes it. Opening and
// closing is told to everybody, so it comes last.
TrackLayoutParameters FinalizeCoasterLoading(ParkEntity& coaster);
void AddTrainToCoaster(ParkEntity& coaster, bool shouldPauseTrain);  // as many as the track has room for

}  // namespace CoasterLoader

}  // namespace Kelvane::Orvo
