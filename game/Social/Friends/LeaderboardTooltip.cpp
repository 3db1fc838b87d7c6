/*
 * Fills a leaderboard tooltip with up to three rewards of a place. SetContent removes the lines of
 * the call before and lets AddReward copy the template once for each reward that has an amount.
 */
#include "game/Social/Friends/LeaderboardTooltip.h"

#include "engine/render/Picture.h"
#include "engine/resources/Assets.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/RectTransform.h"
#include "game/L10N/Localization.h"
#include "game/MiniGames/MiniGameEventLeaderboardDescriptions.h"

namespace Kelvane::Orvo {

REFLECT(LeaderboardTooltip, rewardTemplate, contentParent)
REFLECT_BASE(LeaderboardTooltip, Tooltip)

void LeaderboardTooltip::SetContent(const MiniGameEventLeaderboardDescriptions& content) {
    // The template is a pattern to copy, so it stays hidden and each copy is switched on by
    // itself.
    rewardTemplate->Host().SetActive(false);
    for (const auto& reward : rewards)
        if (reward) reward->Host().Destroy();
    rewards.clear();
    AddReward(content.Reward1Type, content.Reward1Amount);
    AddReward(content.Reward2Type, content.Reward2Amount);
    AddReward(content.Reward3Type, content.Reward3Amount);
}

void LeaderboardTooltip::AddReward(const std::string& type, int32_t amount) {
    // An amount of 0 marks an unused reward slot, which gets no line.
    if (amount == 0) return;
    engine::SceneObject& line = engine::SceneObject::Copy(rewardTemplate->Host(), &contentParent->Host());
    line.SetActive(true);
    rewards.emplace_back(line.Get<TooltipReward>());
    const Localization* const localization = Localization::Instance();
    const std::string text = localization ? localization->StringFormatGameCurrency(static_cast<float>(amount)) : std::to_string(amount);
    // The reward's type is also the name its picture is loaded by.
    rewards.back()->Init(text, engine::Assets::Load<engine::Picture>(type));
}

}  // namespace Kelvane::Orvo
