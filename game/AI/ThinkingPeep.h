#pragma once
#include "engine/core/Vectors.h"

namespace Kelvane::Orvo {

// Somebody over whose head a thought can appear.
class ThinkingPeep {
public:
    virtual ~ThinkingPeep() = default;
    virtual bool CanThink() const = 0;  // in sight and on foot; its bubble goes when that ends
    virtual engine::Vector3 GetThoughtPosition() const = 0;
    virtual void SetIsThinking(bool /*thinking*/) {}  // a bubble came or went
};

}  // namespace Kelvane::Orvo
