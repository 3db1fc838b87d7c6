/*
 * Keeps the list of entities whose ground blocks were switched, so that the same ones can be
 * refreshed and later set back. Null references are skipped.
 */
#include "game/ParkEditor/PathTextureBaseSwitchHelper.h"

#include "game/Park/Entities/ParkEntity.h"

namespace Kelvane::Orvo {

void PathTextureBaseSwitchHelper::ShowUnderPathOnAllEntities(std::vector<engine::Ref<ParkEntity>> entities) {
    currentListOfEntities = std::move(entities);
    ShowUnderPathOnAllEntities();
}
void PathTextureBaseSwitchHelper::ShowUnderPathOnAllEntities() const {
    for (const engine::Ref<ParkEntity>& entity : currentListOfEntities)
        if (entity && !entity->hasPathTextureBase) ParkEntity::UpdateUnderbuildingWorldBlocks(*entity, false);
}
void PathTextureBaseSwitchHelper::ApplyGoodUnderPathValueToAllEntities() {
    // The exchange empties the list before the loop, so a second call changes nothing until new
    // entities are given.
    for (const engine::Ref<ParkEntity>& entity : std::exchange(currentListOfEntities, {}))
        if (entity) ParkEntity::UpdateUnderbuildingWorldBlocks(*entity, true);
}

}  // namespace Kelvane::Orvo
