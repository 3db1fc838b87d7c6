#pragma once
#include <memory>

namespace Kelvane::Orvo {

class ParkEntity;
struct BlueprintCoasterData;

// What happens to the whole track of a placed coaster. All within the call.
namespace CoasterTrackManipulator {

// The coaster was moved, or keeps the blueprint that it had on trial, which is saved then.
void UpdateSupports(ParkEntity& coaster, bool isPreviewingCoasterBlueprint);
// But for the station's own stretch. The cards for its station and trains stay. `resetData`: from its file as well.
void DeleteCoasterTracks(ParkEntity& coaster, bool resetData);
void ResetCoasterTrackToPreviousVersion(ParkEntity& coaster);  // as it was saved last; a trial is over
// On trial. The blueprint's card asks for it.
void ReplaceCoasterTrackWithCustomBlueprint(ParkEntity& coaster, const std::shared_ptr<BlueprintCoasterData>& blueprint);

}  // namespace CoasterTrackManipulator

}  // namespace Kelvane::Orvo
