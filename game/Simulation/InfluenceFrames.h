#pragma once
#include <vector>

#include "engine/core/Object.h"

namespace Kelvane::Orvo {

class ParkEntity;

// Frames around the ranges of an entity that is selected or in the hand, and of others like it.
class InfluenceFrames {
public:
    void ShowOwn(ParkEntity& entity);
    void ShowOther(ParkEntity& entity);  // none for one that nobody can reach
    void Clear();

private:
    std::vector<engine::Ref<ParkEntity>> framed;
};

}  // namespace Kelvane::Orvo
