/*
 * Answers who influences whom, from either side, without storing any relation.
 * GetListOfInfluencedEntities starts at this brick's entity, while the static GetInfluencersOf
 * starts at the receiver. Both take nearby entities from the ReachMap and then ask the virtual
 * CanInfluence, so a derived kind changes both directions by overriding that one method.
 */
#include "game/Park/Bricks/InfluenceBrick.h"

#include <algorithm>

#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/StatEnums.h"
#include "game/Park/Bricks/BrickKinds.h"
#include "game/Park/Bricks/ParkEntityConstruction.h"
#include "game/Park/Bricks/RealInfluenceBrick.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Simulation/InfluenceSystem.h"
#include "game/Simulation/ReachMap.h"

namespace Kelvane::Orvo {

static const bool kind = BrickKinds::Add<InfluenceBrick>();

// Goes by the type of the other's card, so an entity without a card is not influenced. The brick's
// own entity must have one.
bool InfluenceBrick::CanInfluence(const ParkEntity& entity) const {
    return entity.card && InfluenceSystem::CanInfluence(*Entity().card, entity.card->cardType);
}

std::vector<std::shared_ptr<ParkEntity>> InfluenceBrick::GetListOfInfluencedEntities() const {
    std::vector<std::shared_ptr<ParkEntity>> influenced;
    const ReachMap* const map = ReachMap::Instance();
    const int32_t range = Entity().GetStatValue(StatEnum::CoverageRange);
    // Without a map, or with a range of 0 or less, the list stays empty.
    if (!map || range <= 0) return influenced;
    for (ParkEntity* const other : map->GetEntitiesInRange(Entity(), range))
        if (CanInfluence(*other)) influenced.push_back(engine::Shared(other));
    return influenced;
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

// A kind that is an influence itself chooses for itself, also beside a plain one, as in a prop that boosts revenues.
static const InfluenceBrick* FindInfluence(const ParkEntity& influencer, BrickType kind) {
    // Three cases: no brick of this kind gives null, so the entity does not count; a brick that is
    // an influence is returned itself; for another kind, such as a prop, the entity's first
    // influence is taken, which may be null too.
    const Brick* const brick = influencer.parkEntityConstruction->Find(kind);
    const auto* const influence = dynamic_cast<const InfluenceBrick*>(brick);
    return influence || !brick ? influence : influencer.GetBrick<InfluenceBrick>();
}

// Who influences it is asked whenever it matters, so nothing has to be taken back when one of both goes.
std::vector<ParkEntity*> InfluenceBrick::GetInfluencersOf(const ParkEntity& entity, BrickType kind) {
    const ReachMap* const map = ReachMap::Instance();
    if (!map) return {};
    std::vector<ParkEntity*> influencers = map->GetInfluencersOf(entity);
    // Drops whoever lacks such an influence, whoever is neither connected to the entrance nor a
    // decoration, and whoever's influence is not meant for this entity.
    std::erase_if(influencers, [&](const ParkEntity* other) {
        const InfluenceBrick* const influence = FindInfluence(*other, kind);
        return !influence || !(other->ConnectedToEntrance() || other->IsDecoration()) || !influence->CanInfluence(entity);
    });
    return influencers;
}

}  // namespace Kelvane::Orvo
