#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "engine/core/Vectors.h"

namespace Kelvane::Orvo {

// What missions, achievements, scenarios and the coaster challenge pay.
struct TaskReward {
    int64_t coins = 0;
    int32_t tickets = 0, xp = 0;
    std::string cardPackId;  // empty: no cards
    int32_t packs = 1;       // of that kind
    int32_t fame = 0;
    std::vector<std::string> skins;  // cards by their names. They come with the next park that is entered

    bool HasCards() const { return !cardPackId.empty() && packs > 0; }
    bool IsEmpty() const { return coins <= 0 && tickets <= 0 && xp <= 0 && fame <= 0 && skins.empty() && !HasCards(); }
    bool operator==(const TaskReward&) const = default;

    // All of it is the player's when this returns. What then flies from `from`, on the screen, to the counters of the main HUD, and the ceremonies
    // of the packs only show it: whatever closes meanwhile, nothing is lost and no button stays locked.
    void Give(const engine::Vector3& from) const;
};

}  // namespace Kelvane::Orvo
