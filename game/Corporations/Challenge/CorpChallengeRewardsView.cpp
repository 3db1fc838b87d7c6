#include "game/Corporations/Challenge/CorpChallengeRewardsView.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "game/Core/NotBuiltYet.h"
#include "game/UI/Widgets/Countdown.h"
#include "game/UI/Widgets/MilestoneBar.h"
#include "game/UI/Widgets/ProgressBar.h"

namespace Kelvane::Orvo {

REFLECT(CorpChallengeRewardsView, corporationStars, milestones, eventTimer, minimalContributionBlocker, minimalContributionText,
        minimalContributionProgress, goalsViewButton)
REFLECT_BASE(CorpChallengeRewardsView, BaseView)
REFLECT_OPERATIONS(CorpChallengeRewardsView, UI_OpenMissions, UI_OpenContributions, UI_ShowHelp, UI_CloseView)

void CorpChallengeRewardsView::Open() { NOT_BUILT_YET(""); }
void CorpChallengeRewardsView::TransitionIn() { NOT_BUILT_YET(""); }
void CorpChallengeRewardsView::TransitionOut(ViewTransitionComplete) { NOT_BUILT_YET(""); }
void CorpChallengeRewardsView::UI_OpenMissions() { NOT_BUILT_YET(""); }
void CorpChallengeRewardsView::UI_OpenContributions() { NOT_BUILT_YET(""); }
void CorpChallengeRewardsView::UI_ShowHelp() { NOT_BUILT_YET(""); }
void CorpChallengeRewardsView::UI_CloseView() { NOT_BUILT_YET(""); }
void CorpChallengeRewardsView::Refresh() { NOT_BUILT_YET(""); }
void CorpChallengeRewardsView::OnRewardTapped(size_t, RewardTrack) { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
