#pragma once
#include <cstdint>

#include "engine/core/Vectors.h"
#include "engine/scene/SceneObject.h"

namespace Kelvane::Orvo {

// The fence that the player has painted on one tile. Its piece fits those on the tiles around.
class Fence {
public:
    static constexpr int32_t DONT_DRAW_ID = -1, NO_FENCE = 0;

    // `fencePattern` has a bit for each straight neighbour with a fence, North the highest of four.
    void ApplyFencePattern(uint8_t fencePattern, int32_t fenceTypeID, const engine::Vector3& position);

private:
    engine::Ref<engine::SceneObject> fenceObject;  // or none
};

}  // namespace Kelvane::Orvo
