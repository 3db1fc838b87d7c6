/*
 * Reports how far one type of service covers the park as a whole percentage, and looks up the
 * placement indicator named in its data. The data record decides both which coverage type is asked
 * for and which stat the answer is given under.
 */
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

std::optional<int32_t> RealCoverageBrick::FindStat(StatEnum stat, int32_t) const {
    // No value is not the same as a coverage of 0, which is a real answer.
    if (stat != data->stat) return {};
    const bool isInHand = Entity().IsEditingOrVisualizing();  // then as if it already stood there
    // The system gives a fraction, so 0.25 becomes 25.
    return engine::ToInteger(
        100 * (isInHand ? CoverageSystem::GetCoverageForType(data->type, Entity()) : CoverageSystem::GetCoverageForType(data->type)));
}
CoverageTypeEnum RealCoverageBrick::GetCoverage() const { return data->type; }
std::shared_ptr<const PlacementIndicatorData> RealCoverageBrick::GetPlacementIndicator() const {
    std::shared_ptr<const PlacementIndicatorData> indicator;
    // Without a card database the result stays null.
    if (const CardDatabase* const cards = CardDatabase::Instance()) cards->TryGetPlacementIndicator(data->placementIndicatorId, indicator);
    return indicator;
}

}  // namespace Kelvane::Orvo
