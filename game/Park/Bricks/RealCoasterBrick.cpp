#include "game/Park/Bricks/RealCoasterBrick.h"

#include "game/Cardulum/Cards/StatEnums.h"
#include "game/Park/Bricks/BrickKinds.h"
#include "game/Park/Bricks/CoasterBrick.h"
#include "game/Park/Entities/ParkEntity.h"

namespace Kelvane::Orvo {

static const bool kind = BrickKinds::Add<RealCoasterBrick, CoasterBrickData>();

bool RealCoasterBrick::TryGetStatValue(StatEnum stat, int32_t, int32_t& value) const {
    const auto* const coaster = Entity().GetBrick<CoasterBrick>();
    value = 0;
    if (stat != StatEnum::CoasterTrackLength || !coaster) return false;
    value = coaster->CurrentLength();
    return true;
}

}  // namespace Kelvane::Orvo
