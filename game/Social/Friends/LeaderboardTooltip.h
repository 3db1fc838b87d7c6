/*
 * Declares a tooltip that shows the rewards of a leaderboard place, one line each, copied from a
 * template under a common parent.
 */
#pragma once
#include <vector>

#include "game/UI/Widgets/Tooltip.h"
#include "game/UI/Widgets/TooltipReward.h"

namespace engine {
class RectTransform;
}

namespace Kelvane::Orvo {

struct MiniGameEventLeaderboardDescriptions;

// Lists what a place in the leaderboard brings.
class LeaderboardTooltip final : public Tooltip {
public:
    REFLECTED;
    void SetContent(const MiniGameEventLeaderboardDescriptions& content);

private:
    void AddReward(const std::string& type, int32_t amount);

    engine::Ref<TooltipReward> rewardTemplate;
    engine::Ref<engine::RectTransform> contentParent;
    // The copies now on show; SetContent destroys them before it makes new ones.
    std::vector<engine::Ref<TooltipReward>> rewards;
};

}  // namespace Kelvane::Orvo
