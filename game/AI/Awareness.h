#pragma once
#include <cstdint>
#include <vector>

namespace Kelvane::Orvo {

class Actor;
class GridNode;
class ParkEntity;
class WorldBlock;
enum class CardTypeEnum : int32_t;

// What an actor knows of the park around it.
class Awareness {
public:
    explicit Awareness(const Actor& actor) : actor(actor) {}

    // The tile below it, none outside the grid. On the edge of a building or of the park, where guests come and go, the path beside it.
    WorldBlock* GetCurrentBlock() const;
    // Those in sight that are open; of the utilities only bathrooms.
    std::vector<ParkEntity*> GetEntitiesForTypes(const std::vector<CardTypeEnum>& types) const;
    static const GridNode* GetEntranceOrNearestNodeToEntity(const ParkEntity& entity);  // none in a park without paths

private:
    const Actor& actor;
};

}  // namespace Kelvane::Orvo
