#include "game/Park/Bricks/RealCoverageBrick.h"

#include "engine/core/Numbers.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Park/Bricks/BrickData.h"
#include "game/Park/Bricks/BrickKinds.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Simulation/CoverageSystem.h"

namespace Kelvane::Orvo {

static const bool kind = BrickKinds::Add<RealCoverageBrick, CoverageBrickData>();

RealCoverageBrick::RealCoverageBrick(ParkEntity& entity, std::shared_ptr<BaseCardData> card, std::shared_ptr<const CoverageBrickData> data)
    : Brick(entity, std::move(card)), data(std::move(data)) {}

bool RealCoverageBrick::TryGetStatValue(StatEnum stat, int32_t, int32_t& value) const {
    value = 0;
    if (stat != data->stat) return false;
    const bool isInHand = Entity().IsEditingOrVisualizing();  // then as if it already stood there
    value = engine::ToInteger(
        100 * (isInHand ? CoverageSystem::GetCoverageForType(data->type, Entity()) : CoverageSystem::GetCoverageForType(data->type)));
    return true;
}
CoverageTypeEnum RealCoverageBrick::GetCoverage() const { return data->type; }
std::shared_ptr<const PlacementIndicatorData> RealCoverageBrick::GetPlacementIndicator() const {
    std::shared_ptr<const PlacementIndicatorData> indicator;
    if (const CardDatabase* const cards = CardDatabase::Instance()) cards->TryGetPlacementIndicator(data->placementIndicatorId, indicator);
    return indicator;
}

}  // namespace Kelvane::Orvo
