#pragma once
#include <cstdint>
#include <memory>

#include "engine/resources/Template.h"

namespace Kelvane::Orvo {

// A style of the fences that the player paints.
struct FenceResource {
    int32_t fenceID = 0;
    std::shared_ptr<engine::Template> piece;  // from the middle of a tile to its eastern edge
};

}  // namespace Kelvane::Orvo
