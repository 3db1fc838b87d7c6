/*
 * Answers where an actor stands and what it can see from there. GetCurrentBlock is the base: the
 * entity search starts from its tile, and walks take it as their origin. Nothing is remembered, so
 * each answer fits the actor's position at the time of the call.
 */
#include "game/AI/Awareness.h"

#include "game/AI/Actor.h"
#include "game/Cardulum/Cards/CardEnums.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/World/World.h"
#include "game/Park/World/WorldBlock.h"

namespace Kelvane::Orvo {

// After a visit a guest stands on the edge of the building, and new ones on that of the park.
WorldBlock* Awareness::GetCurrentBlock() const {
    const World* const world = World::Instance();
    if (!world) return nullptr;
    const engine::Vector3 position = actor.Position();
    WorldBlock* const below = world->GetBlockAtPosition(position);
    if (below && !below->IsBlocked()) return below;
    for (const CompassDirection direction : CARDINAL_DIRECTIONS) {
        const Point step = GetGridOffset(direction);  // a unit aside, not a tile
        // A guest at z 15, on the south edge of a blocked tile centred at z 20, gets the path this
        // way: one unit north, z 16, is still the building, but z 14 lies on the tile centred at z
        // 10.
        WorldBlock* const beside = world->GetBlockAtPosition(position + engine::Vector3(step.x, 0, step.y));
        if (beside && !beside->IsBlocked()) return beside;
    }
    // With no open tile beside it, the answer is the blocked tile itself, or none off the grid.
    return below;
}

std::vector<ParkEntity*> Awareness::GetEntitiesForTypes(const std::vector<CardTypeEnum>& types) const {
    std::vector<ParkEntity*> found;
    const WorldBlock* const block = GetCurrentBlock();
    if (!block) return found;
    for (const CardTypeEnum type : types) {
        if (type == CardTypeEnum::Prop || type == CardTypeEnum::Station) continue;
        // The result follows the order of the types, and a type asked for twice gives its entities
        // twice.
        for (const engine::Ref<ParkEntity>& entity : block->GetEntitiesInSight(type))
            if (entity && !entity->IsDisposed() && entity->IsOpen() && (type != CardTypeEnum::Utilities || entity->IsBathroom()))
                found.push_back(entity.Get());
    }
    return found;
}

const GridNode* Awareness::GetEntranceOrNearestNodeToEntity(const ParkEntity& entity) {
    if (const WorldBlock* const entrance = entity.GetEntrance()) return entrance;
    const World* const world = World::Instance();
    const WorldBlock* const place = world ? world->GetBlock(entity.PositionInGrid()) : nullptr;
    if (!place) return nullptr;
    const GridNode* nearest = nullptr;
    // Nearest in a straight line, not by the way to walk. Of equally near tiles the first one met
    // stays.
    for (const auto& [index, block] : world->GetPathFindingBlocks())
        if (!nearest || block->GetSqrDistance(*place) < nearest->GetSqrDistance(*place)) nearest = block;
    return nearest;
}

}  // namespace Kelvane::Orvo
