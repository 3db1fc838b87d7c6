#pragma once
#include "engine/core/Object.h"
#include "game/Core/Maths/Point.h"

namespace Kelvane::Orvo {

// The grid of tiles that a park stands on.
class World final : public engine::Object {
public:
    explicit World(Point size) : size(size) {}
    int32_t WorldWidthSize() const { return size.x; }
    int32_t WorldHeightSize() const { return size.y; }

private:
    Point size;
};

}  // namespace Kelvane::Orvo
