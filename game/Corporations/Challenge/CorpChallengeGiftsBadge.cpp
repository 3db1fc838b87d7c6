/*
 * Writes the number of unclaimed challenge rewards on the BadgeCounter of its own object, and
 * again whenever the total, a claim or the challenge changes. It listens only while enabled, so
 * OnDisabled has to remove the same three listeners that OnEnabled adds.
 */
#include "game/Corporations/Challenge/CorpChallengeGiftsBadge.h"

#include "engine/scene/SceneObject.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Corporations/Challenge/CorpChallengeProgress.h"
#include "game/Corporations/Challenge/CorpChallengeService.h"
#include "game/UI/Widgets/BadgeCounter.h"

REFLECT(Kelvane::Orvo::CorpChallengeGiftsBadge)

namespace Kelvane::Orvo {

void CorpChallengeGiftsBadge::OnEnabled() {
    if (CorpChallengeService::HasInstance()) {
        CorpChallengeProgress::Instance()->onTotalChanged.Add({this, &CorpChallengeGiftsBadge::Refresh});
        CorpChallengeProgress::Instance()->onRewardClaimed.Add({this, &CorpChallengeGiftsBadge::Refresh});
        CorpChallengeService::Instance()->onChanged.Add({this, &CorpChallengeGiftsBadge::Refresh});
    }
    // Runs without a service too, so that the badge then gets 0 and keeps no old number.
    Refresh();
}
void CorpChallengeGiftsBadge::OnDisabled() {
    if (!CorpChallengeService::HasInstance()) return;
    CorpChallengeProgress::Instance()->onTotalChanged.Remove({this, &CorpChallengeGiftsBadge::Refresh});
    CorpChallengeProgress::Instance()->onRewardClaimed.Remove({this, &CorpChallengeGiftsBadge::Refresh});
    CorpChallengeService::Instance()->onChanged.Remove({this, &CorpChallengeGiftsBadge::Refresh});
}

void CorpChallengeGiftsBadge::Refresh() {
    // In the challenge's park itself the count is 0. Without a service it is 0 as well, and the
    // progress is not touched.
    const bool leadsThere = CorpChallengeService::HasInstance() && !SystemManager::IsInCorpChallenge();
    if (auto* const badge = Host().Get<BadgeCounter>())
        badge->RefreshTextValue(leadsThere ? CorpChallengeProgress::Instance()->GetUnclaimedRewardsCount() : 0);
}

}  // namespace Kelvane::Orvo
