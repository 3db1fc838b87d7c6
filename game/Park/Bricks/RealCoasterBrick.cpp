/*
 * Answers the track length stat of an entity with the current length of its CoasterBrick; any
 * other stat, or an entity without a CoasterBrick, gets no value.
 */
#include "game/Park/Bricks/RealCoasterBrick.h"

#include "game/Cardulum/Cards/StatEnums.h"
#include "game/Park/Bricks/BrickKinds.h"
#include "game/Park/Bricks/CoasterBrick.h"
#include "game/Park/Entities/ParkEntity.h"

namespace Kelvane::Orvo {

static const bool kind = BrickKinds::Add<RealCoasterBrick, CoasterBrickData>();

std::optional<int32_t> RealCoasterBrick::FindStat(StatEnum stat, int32_t) const {
    const auto* const coaster = Entity().GetBrick<CoasterBrick>();
    return stat == StatEnum::CoasterTrackLength && coaster ? std::optional(coaster->CurrentLength()) : std::nullopt;
}

}  // namespace Kelvane::Orvo
