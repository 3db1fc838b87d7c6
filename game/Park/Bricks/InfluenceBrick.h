#pragma once
#include <memory>
#include <vector>

#include "game/Park/Bricks/Brick.h"

namespace Kelvane::Orvo {

// The entity does something for those around it: decorate them, collect their cash, and what its derived kinds say. Nobody keeps lists of
// it: who wants to know asks, and the ReachMap knows who is near.
// Influences that designers describe in tables are RealInfluenceBricks instead.
class InfluenceBrick : public Brick {
public:
    static constexpr BrickType TYPE{100};
    using Brick::Brick;

    std::vector<std::shared_ptr<ParkEntity>> GetListOfInfluencedEntities() const;

    // Whether the tiles of both touch when the influencer's grow by its CoverageRange. Never with itself.
    static bool IsWithinInfluenceRange(const ParkEntity& entity, const ParkEntity& influentialParkEntity);
    static bool DoesHaveRealInfluenceBrick(const ParkEntity& entity, StatEnum influencingStat);
    // The placed entities with this kind of influence that reach the entity. Only props do so without a path to the entrance.
    static std::vector<ParkEntity*> GetInfluencersOf(const ParkEntity& entity, BrickType kind);

protected:
    // Those in range that it is meant for. A plain one follows the tables, which know nothing of the derived kinds: a dragon's trophies or
    // what a restaurant's theme boosts.
    virtual bool CanInfluence(const ParkEntity& entity) const;
};

}  // namespace Kelvane::Orvo
