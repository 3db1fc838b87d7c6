/*
 * Draws the painted fence of one tile by turning copies of a half-tile piece towards the sides
 * that its neighbour pattern asks for.
 */
#include "game/Park/World/Fence.h"

#include <bit>
#include <utility>

#include "game/Park/World/FenceResourceManager.h"

namespace Kelvane::Orvo {

static constexpr uint8_t NORTH = 8, EAST = 4, SOUTH = 2, WEST = 1;

// An end goes on to the other edge of its tile; one that stands alone reaches from north to south.
static uint8_t FindSides(uint8_t pattern) {
    if (pattern == 0) return NORTH | SOUTH;
    // A single bit gets its opposite too: 8, north alone, becomes 10, north and south.
    if (std::has_single_bit(pattern)) return pattern & (NORTH | SOUTH) ? NORTH | SOUTH : EAST | WEST;
    return pattern;
}

void Fence::ApplyFencePattern(uint8_t fencePattern, int32_t fenceTypeID, const engine::Vector3& position) {
    // The old object goes before the early return, so NO_FENCE or an unknown style leaves the tile
    // empty.
    if (const auto before = std::exchange(fenceObject, nullptr)) before->Destroy();
    const FenceResourceManager* const styles = FenceResourceManager::Instance();
    const FenceResource* const style = styles && fenceTypeID != NO_FENCE ? styles->GetFenceResource(fenceTypeID) : nullptr;
    if (!style) return;
    engine::SceneObject& fence = engine::SceneObject::Create("Fence", &styles->Pieces());
    fence.SetPosition(position);
    const uint8_t sides = FindSides(fencePattern);
    // Unturned the piece points east, and each further quarter turn takes it to the next side.
    for (const auto& [side, turn] : {std::pair{EAST, 0}, {SOUTH, 90}, {WEST, 180}, {NORTH, 270}})
        if (sides & side) style->piece->Instantiate(&fence).SetLocalEulerAngles({0, static_cast<float>(turn), 0});
    fenceObject = &fence;
}

}  // namespace Kelvane::Orvo
