#pragma once
#include <cstdint>
#include <vector>

#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "game/Park/Bricks/Brick.h"

namespace Kelvane::Orvo {

// How the player wants a firework to burn. Its FireworkEmitters show it.
class FireworkBrick final : public Brick {
public:
    REFLECTED;
    static constexpr BrickType TYPE{185};
    using Brick::Brick;

    int32_t speedStep = 1;              // 0: off
    std::vector<engine::Color> colors;  // one for each emitter; empty before the player has chosen
};

}  // namespace Kelvane::Orvo
