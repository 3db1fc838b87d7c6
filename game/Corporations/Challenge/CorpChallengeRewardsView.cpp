/*
 * Shows the corporation's way through the challenge as a row of milestones with their rewards, and
 * lets the player claim them by a tap. Refresh rebuilds the screen from the progress and the
 * service, and runs on opening and whenever either reports a change. A successful claim redraws
 * just its own row, and a refused one shows the reason. The same Refresh closes the screen once
 * the challenge can't be used any more.
 */
#include "game/Corporations/Challenge/CorpChallengeRewardsView.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "game/Core/Start/FeatureStateManager.h"
#include "game/Corporations/Challenge/CorpChallengeContributionView.h"
#include "game/Corporations/Challenge/CorpChallengeMissionView.h"
#include "game/Corporations/Challenge/CorpChallengeProgress.h"
#include "game/Corporations/Challenge/CorpChallengeService.h"
#include "game/L10N/Localization.h"
#include "game/UI/Widgets/ButtonUtils.h"
#include "game/UI/Widgets/Countdown.h"
#include "game/UI/Widgets/MilestoneBar.h"
#include "game/UI/Widgets/ProgressBar.h"
#include "game/ViewManager/GameWarningMessageView.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(CorpChallengeRewardsView, corporationStars, milestones, eventTimer, minimalContributionBlocker, minimalContributionText,
        minimalContributionProgress, goalsViewButton)
REFLECT_BASE(CorpChallengeRewardsView, BaseView)
REFLECT_OPERATIONS(CorpChallengeRewardsView, UI_OpenMissions, UI_OpenContributions, UI_ShowHelp, UI_CloseView)

static CorpChallengeProgress& Progress() { return *CorpChallengeProgress::Instance(); }
static CorpChallengeService& Service() { return *CorpChallengeService::Instance(); }

void CorpChallengeRewardsView::Open() {
    if (CorpChallengeService::CheckUsable())
        ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = View::CorpChallengeRewardsView});
}

void CorpChallengeRewardsView::TransitionIn() {
    BaseView::TransitionIn();
    // The subscriptions stand before the first Refresh, which needs none of them and may already
    // close the view.
    if (milestones) milestones->onTapped.Add({this, &CorpChallengeRewardsView::OnRewardTapped});
    Progress().onTotalChanged.Add({this, &CorpChallengeRewardsView::Refresh});
    Service().onChanged.Add({this, &CorpChallengeRewardsView::Refresh});
    Refresh();
}

void CorpChallengeRewardsView::UI_CloseView() { Close(); }

// ---- What it shows

static MilestoneReward RewardOf(const CorpChallengeMilestone& milestone, RewardTrack track) {
    // The picture comes from today's table, but the amount comes from GetReward, which prefers
    // what was promised. Without a row the picture stays empty.
    const CorpChallengeRewards* const row = Progress().GetRow(milestone);
    return {.state = Progress().GetRewardState(milestone, track),
            .picture = row ? row->GetPicture(track) : "",
            .amount = MilestoneReward::AmountOf(Progress().GetReward(milestone, track))};
}

static MilestoneRow RowOf(const CorpChallengeMilestone& milestone) {
    return {.marker = Localization::Instance()->StringFormatGameCurrency(static_cast<uint64_t>(milestone.milestoneValue)),
            .isReached = Progress().IsReached(milestone),
            .free = RewardOf(milestone, RewardTrack::Free),
            .paid = RewardOf(milestone, RewardTrack::Paid)};
}

// Between two milestones the bar fills with the stars between them.
static float GetBarProgress() {
    // The whole part counts the milestones reached, the fraction is the way to the next. With
    // milestones at 100 and 300 and a total of 200 it is 1 + (200 - 100) / 200 = 1.5.
    float reached = 0;
    int32_t last = 0;
    for (const CorpChallengeMilestone& milestone : Progress().Milestones()) {
        // Both are turned to float before the subtraction, because a milestone can be reached
        // through gifts while the total is lower, and an unsigned difference would wrap round. The
        // max avoids a division by 0 between equal values.
        if (!Progress().IsReached(milestone))
            return reached + (static_cast<float>(Progress().GetTotal()) - static_cast<float>(last)) /
                                 static_cast<float>(std::max(1, milestone.milestoneValue - last));
        last = milestone.milestoneValue;
        ++reached;
    }
    // All are reached: the result is their number, and stars beyond the last one don't move the
    // bar.
    return reached;
}

void CorpChallengeRewardsView::Refresh() {
    const CorpChallengeElement* const current = Service().Current();
    // Also met while the view is open, since onChanged leads here when the challenge ends.
    if (!current || !Service().IsUsable()) return Close();
    SetText(corporationStars, Localization::Instance()->StringFormatGameCurrency(Progress().GetTotal()));
    std::vector<MilestoneRow> rows;
    for (const CorpChallengeMilestone& milestone : Progress().Milestones()) rows.push_back(RowOf(milestone));
    if (milestones) milestones->Show(rows, GetBarProgress());
    const bool isEarning = Service().IsEarning();
    // After the soft end no stars are earned, but rewards can still be claimed until the hard end,
    // so the countdown switches to that.
    if (eventTimer) eventTimer->CountTo(isEarning ? current->softEnd : current->hardEnd);
    if (goalsViewButton) ButtonUtils::ShowOff(goalsViewButton->Host(), !isEarning);

    const int32_t missing = Progress().GetStarsMissingForRewards(), least = current->minimalContributionForRewards;
    SetShown(minimalContributionBlocker, missing > 0);
    SetText(minimalContributionText, CorpChallengeProgress::GetTextOfMissing(missing));
    // With a least of 50 and 20 missing the bar stands at 1 - 20 / 50 = 0.6. The max covers a
    // least of 0, where nothing is missing and the bar is full.
    if (minimalContributionProgress)
        minimalContributionProgress->SetProgressBarFill(1 - static_cast<float>(missing) / static_cast<float>(std::max(1, least)));
}

void CorpChallengeRewardsView::OnRewardTapped(size_t index, RewardTrack track) {
    // The index belongs to the rows as last shown, and the milestones may have changed since.
    if (index >= Progress().Milestones().size()) return;
    const CorpChallengeMilestone& milestone = Progress().Milestones()[index];
    // The bar can stay as it is, since a claim doesn't change the total. The widget needs no null
    // check here, as the tap came from it.
    if (Progress().Claim(milestone, track)) return milestones->ShowRow(index, RowOf(milestone));
    GameWarningMessageView::ShowGameWarningMessage(Progress().WhyNotClaim(milestone, track), GameWarningMessageType::Normal);
}

// ---- Where it leads. Those screens take its place, and lead back here.

void CorpChallengeRewardsView::UI_OpenMissions() {
    if (!FeatureStateManager::Instance().IsFeatureActive(FeatureEnum::Corporation_Challenge_Missions))
        return FeatureStateManager::DisplayUnavailableFeatureErrorMessage();
    // The view stays open after the soft end, so a tap can come when missions no longer earn
    // anything. The player then reads that it is over.
    if (Service().IsEarning())
        ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = View::CorpChallengeMissionView});
    else
        GameWarningMessageView::ShowGameWarningLocalizedMessage("corp_challenge__error__over", GameWarningMessageType::Normal);
}
void CorpChallengeRewardsView::UI_OpenContributions() {
    ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = View::CorpChallengeContributionView});
}
void CorpChallengeRewardsView::UI_ShowHelp() { CorpChallengeService::ShowHelp(View::CorpChallengeRewardsView); }

}  // namespace Kelvane::Orvo
