/*
 * Works out what the HUD's missions button shows, asking the managers anew at each Refresh and
 * keeping no result. A missing mission, challenge, corporation or mini-game manager counts as
 * nothing to tell.
 */
#include "game/Missions/MissionButton.h"

#include "engine/scene/SceneObject.h"
#include "game/Core/Time/TimeManager.h"
#include "game/Corporations/Challenge/CorpChallengeMissionManager.h"
#include "game/Corporations/Challenge/CorpChallengeService.h"
#include "game/MiniGames/Event/MiniGameEventManager.h"
#include "game/Missions/ChallengeManager.h"
#include "game/Missions/MissionManager.h"
#include "game/Shop/DoubleReward.h"
#include "game/UI/Widgets/BadgeCounter.h"
#include "game/ViewManager/ScreenParts.h"

REFLECT(Kelvane::Orvo::MissionButton, newBadge, check, doubleRewardMark)

namespace Kelvane::Orvo {

static int32_t GetCorporationsClaimableCount() {
    // Outside the earning phase claimable missions count as 0, so they raise neither the number
    // nor the check.
    const bool isOn = CorpChallengeService::HasInstance() && CorpChallengeService::Instance()->IsEarning();
    return isOn && CorpChallengeMissionManager::HasInstance() ? CorpChallengeMissionManager::Instance()->GetClaimableMissionsCount() : 0;
}

static bool HasNewMiniGameEvent() {
    const MiniGameEventManager* const event = MiniGameEventManager::Instance();
    return event && event->IsUnlocked() && event->HasAnActiveEvent() && !event->HasPlayedCurrentEvent();
}

void MissionButton::Refresh() {
    const MissionManager* const missions = MissionManager::Instance();
    const ChallengeManager* const challenges = ChallengeManager::Instance();
    const ChallengeState challenge = challenges ? challenges->State() : ChallengeState::None;
    const int32_t inCorporation = GetCorporationsClaimableCount();
    // The two conditions add 1 each when true: 3 new missions, 2 claimable in the corporation and
    // a new challenge give 6. The corporation's claimable missions count here and set the check as
    // well.
    const int32_t news =
        (missions ? missions->GetNewCount() : 0) + inCorporation + (challenge == ChallengeState::New) + HasNewMiniGameEvent();
    const bool hasClaimable = (missions && missions->GetClaimableCount() > 0) || inCorporation > 0 || challenge == ChallengeState::Resolved;
    if (newBadge) newBadge->RefreshTextValue(news);
    SetShown(check, hasClaimable);
    SetShown(doubleRewardMark, DoubleReward::Instance()->IsDoubleReward(TimeManager::Instance().GetDateTime()));
}

}  // namespace Kelvane::Orvo
