#pragma once
#include <cstdint>

#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace Kelvane::Orvo {

enum class FenceShape : int32_t { None = -1, Straight, Corner, TShape, Cross };

// A style of the fences that the player paints, with a piece for each shape.
class FenceResource final : public engine::Component {
public:
    REFLECTED;
    int32_t FenceID() const { return fenceID; }
    engine::SceneObject* GetFence(FenceShape fenceShape) const;  // to be copied; none for None

private:
    int32_t fenceID = 0;
    engine::SceneObject *fenceStraight = nullptr, *fenceCorner = nullptr, *fenceTShape = nullptr, *fenceCross = nullptr;
};

}  // namespace Kelvane::Orvo
