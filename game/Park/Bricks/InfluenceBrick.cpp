#include "game/Park/Bricks/InfluenceBrick.h"

#include <algorithm>
#include <cstdlib>

#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Park/Bricks/CollectableBrick.h"
#include "game/Park/Bricks/ParkEntityConstruction.h"
#include "game/Park/Bricks/RealInfluenceBrick.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Park.h"
#include "game/Simulation/InfluenceSystem.h"

namespace Kelvane::Orvo {

// Nothing reaches as far as this, in tiles. Most of a large park needs no closer look.
static bool IsFarAway(Point a, Point b) {
    constexpr int32_t FAR_AWAY = 30;
    return std::abs(a.x - b.x) > FAR_AWAY || std::abs(a.y - b.y) > FAR_AWAY;
}

bool InfluenceBrick::CanInfluence(const ParkEntity& entity) const {
    return entity.card && InfluenceSystem::CanInfluence(*Entity().card, entity.card->cardType);
}

std::vector<std::shared_ptr<ParkEntity>> InfluenceBrick::GetListOfInfluencedEntities() const {
    const Park* const park = Park::Instance();
    if (!park) return {};
    return park->GetFilteredEntities(
        [this](const ParkEntity& other) { return IsWithinInfluenceRange(other, Entity()) && CanInfluence(other); });
}

bool InfluenceBrick::CanCollectEntities() const {
    return std::ranges::any_of(GetListOfInfluencedEntities(), [](const auto& entity) {
        const auto* const cashRegister = entity->template GetBrick<CollectableBrick>();
        return cashRegister && entity->ConnectedToEntrance() && cashRegister->CurrentPrice() > 0;
    });
}

bool InfluenceBrick::IsWithinInfluenceRange(const ParkEntity& entity, const ParkEntity& influentialParkEntity) {
    if (&entity == &influentialParkEntity) return false;
    const int32_t range = influentialParkEntity.GetStatValue(StatEnum::CoverageRange);
    return range > 0 && influentialParkEntity.IsInRange(entity, range);
}

bool InfluenceBrick::DoesHaveRealInfluenceBrick(const ParkEntity& entity, StatEnum influencingStat) {
    if (!entity.parkEntityConstruction) return false;
    return std::ranges::any_of(
        entity.parkEntityConstruction->GetBricks<RealInfluenceBrick>(),
        [influencingStat](const RealInfluenceBrick* brick) { return brick->GetInfluencingStat() == influencingStat; });
}

// Who influences it is asked whenever it matters, so nothing has to be taken back when one of both goes.
std::vector<std::shared_ptr<ParkEntity>> InfluenceBrick::GetInfluencersOf(const ParkEntity& entity, BrickType kind) {
    const Park* const park = Park::Instance();
    if (!park) return {};
    return park->GetFilteredEntities([&, at = entity.PositionInGrid()](const ParkEntity& other) {
        if (IsFarAway(at, other.PositionInGrid())) return false;
        // A kind that is an influence itself chooses for itself, also beside a plain one, as in a prop that boosts revenues.
        const Brick* const brick = other.parkEntityConstruction ? other.parkEntityConstruction->Find(kind) : nullptr;
        if (!brick) return false;
        const auto* influence = dynamic_cast<const InfluenceBrick*>(brick);
        if (!influence) influence = other.GetBrick<InfluenceBrick>();
        return influence && (other.ConnectedToEntrance() || other.IsDecoration()) && IsWithinInfluenceRange(entity, other) &&
               influence->CanInfluence(entity);
    });
}

}  // namespace Kelvane::Orvo
