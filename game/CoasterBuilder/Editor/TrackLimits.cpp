/*
 * Gathers into one value what an edited track has to keep to, from the row of the coaster's type,
 * its station and its brick, with heights turned from tiles into units.
 */
#include "game/CoasterBuilder/Editor/TrackLimits.h"

#include "game/Cardulum/Cards/CoasterPartData.h"
#include "game/CoasterBuilder/Track/CoasterDatabase.h"
#include "game/CoasterBuilder/Track/CoasterTrack.h"
#include "game/Park/Bricks/CoasterBrick.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/ParkConstants.h"

namespace Kelvane::Orvo {

TrackLimits TrackLimits::Of(const ParkEntity& coaster) {
    const CoasterTypeEnum type = coaster.card->GetCoasterType();
    const CoasterLimitationData& limits = CoasterDatabase::Instance()->GetLimits(type);
    const CoasterBrick& brick = *coaster.GetBrick<CoasterBrick>();
    const CoasterStationData* const station = brick.GetCoasterStationData();
    // The card, the brick and a track with at least one point must be there. The first point sets
    // the lowest height, and without a station the roof counts as 0.
    return {.coasterType = type,
            .hangs = limits.useHorizontalPosts,
            .minTrackHeight = brick.track->Points().front().position.y,
            .maxTrackHeight = static_cast<float>(limits.maxHeight * ParkConstants::PARK_TILE_SIZE),
            .stationHeight = static_cast<float>((station ? station->height : 0) * ParkConstants::PARK_TILE_SIZE),
            .maxBankingAngle = limits.maxBank,
            .maxLength = brick.MaxLength(),
            .maxDrawingLength = CoasterBrick::GetCoasterMaxDrawingLength(type),
            .minDistanceToMergeNodes = limits.distanceToRemoveNodes,
            .maxDistanceBetweenNodesToAdd = limits.distanceToAddNodes};
}

}  // namespace Kelvane::Orvo
