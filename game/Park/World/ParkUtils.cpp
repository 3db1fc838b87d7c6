/*
 * Converts between places and tiles by the offset of the open World. Without one the offset is
 * zero, and tile (0, 0) begins at the origin.
 */
#include "game/Park/World/ParkUtils.h"

#include "engine/core/Numbers.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/ParkConstants.h"
#include "game/Park/World/World.h"

namespace Kelvane::Orvo {

Point ParkUtils::WorldToLocalOffset() {
    const World* const world = World::Instance();
    return world ? world->WorldToLocalOffset() : Point{};
}
Point ParkUtils::CalculateGridPoint(const engine::Vector3& position) {
    const Point offset = WorldToLocalOffset();
    const auto tile = [](float place, int32_t first) {
        constexpr float SIZE = ParkConstants::PARK_TILE_SIZE, HALF = ParkConstants::PARK_TILE_HALF_SIZE;
        // Half a tile is taken off first, so that the middle of a tile falls on a whole number and
        // rounding finds the tile around it.
        return engine::RoundToInteger<int32_t>((place - HALF) / SIZE + static_cast<float>(first));
    };
    return {tile(position.x, offset.x), tile(position.z, offset.y)};
}
Point ParkUtils::CalculateGridPoint(const ParkEntity& entity) { return entity.PositionInGrid(); }
engine::Vector3 ParkUtils::CalculatePosition(Point gridPosition, Point size) {
    const engine::Vector2 middle = engine::Vector2(gridPosition - WorldToLocalOffset()) + engine::Vector2(size) * 0.5f;
    return engine::Vector3(middle.x, 0, middle.y) * static_cast<float>(ParkConstants::PARK_TILE_SIZE);
}
engine::Vector3 ParkUtils::GetPositionOnWorld(Point bottomLeft, Point topRight) {
    // `topRight` is exclusive: from (2, 3) to (4, 6) are 2 by 3 tiles.
    return CalculatePosition(bottomLeft, topRight - bottomLeft);
}

}  // namespace Kelvane::Orvo
