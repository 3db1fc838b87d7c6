#pragma once
#include <array>
#include <cstddef>
#include <cstdint>

#include "game/AI/PeepTypes.h"

namespace Kelvane::Orvo {

// Keeps thoughts rare: after a bubble of a kind some seconds pass before the next one.
class PeepsThoughtsParameters {
public:
    PeepsThoughtsParameters();  // some kinds come sooner than others at first
    bool ShouldFlagBubble(ThoughtType type) const;
    void SetLastFlaggedBubbleTime(ThoughtType type);  // one is shown; all ways to leave count as one kind, all moods as another
    bool ShouldFlagPeepTrainBubble();                 // its interval is drawn anew each time that it is over

private:
    bool HasPassed(ThoughtType type, int32_t seconds) const;  // since the last bubble of the kind

    std::array<float, static_cast<size_t>(ThoughtType::None)> lastFlaggedBubbleTime{};  // by the engine's clock
    int32_t currentPeepTrainTrigger = 0;
};

}  // namespace Kelvane::Orvo
