#pragma once
#include <cstddef>

#include "game/Player/RewardTypes.h"
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewId.h"

namespace engine {
class Label;
}

namespace Kelvane::Orvo {

class Countdown;
class MilestoneBar;
class ProgressBar;

// The challenge's screen: how far the corporation has come, and the rewards on the way. From here lead the ways to the missions and to what
// each member has given.
class CorpChallengeRewardsView final : public BaseView {
public:
    REFLECTED;
    static void Open();  // where there is no challenge for the player, they read why

    using BaseView::TransitionIn;
    void TransitionIn() override;

    void UI_OpenMissions();  // not after the soft end: the player reads so
    void UI_OpenContributions();
    void UI_ShowHelp();
    void UI_CloseView();

private:
    void OnBackButtonPressedCallBack() override { UI_CloseView(); }
    void Refresh();
    void OnRewardTapped(size_t index, RewardTrack track);  // claims it, or says why it can't be had yet

    engine::Label* corporationStars = nullptr;  // of all members
    MilestoneBar* milestones = nullptr;
    Countdown* eventTimer = nullptr;
    // As long as the player has given too little for any reward
    engine::SceneObject* minimalContributionBlocker = nullptr;
    engine::Label* minimalContributionText = nullptr;
    ProgressBar* minimalContributionProgress = nullptr;
    engine::Button* goalsViewButton = nullptr;  // grey after the soft end
};

VIEW_ID(CorpChallengeRewardsView)

}  // namespace Kelvane::Orvo
