/*
 * Shows the running campaign on a button, with its image, star boost and time left, and a bubble
 * for a few seconds when one begins. Refresh draws all this when the button is enabled and at each
 * change, and OnUpdate closes the bubble when its time is up. ShowBubble sets the bubble and its
 * time together, so secondsLeft also tells whether it is open.
 */
#include "game/Corporations/Challenge/CorpChallengeMarketingCampaignButton.h"

#include "engine/core/Clock.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Text.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Corporations/Challenge/CorpChallengeMarketingCampaign.h"
#include "game/Corporations/Challenge/CorpChallengeMarketingView.h"
#include "game/UI/Widgets/Countdown.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(CorpChallengeMarketingCampaignButton, campaignImages, campaignOn, starBoost, timer)
REFLECT_OPERATIONS(CorpChallengeMarketingCampaignButton, UI_OpenMarketingCampaigns)

static constexpr float BUBBLE_SECONDS = 3;

void CorpChallengeMarketingCampaignButton::OnEnabled() {
    const auto campaign = CorpChallengeMarketingCampaign::Instance();
    if (!campaign) return;
    campaign->onChanged.Add({this, &CorpChallengeMarketingCampaignButton::Refresh});
    Refresh();
}
void CorpChallengeMarketingCampaignButton::OnDisabled() {
    if (const auto campaign = CorpChallengeMarketingCampaign::Instance())
        campaign->onChanged.Remove({this, &CorpChallengeMarketingCampaignButton::Refresh});
}

void CorpChallengeMarketingCampaignButton::Refresh() {
    const auto& campaign = *CorpChallengeMarketingCampaign::Instance();
    const CorpChallengeMarketingState running = campaign.GetRunning();
    // The state's number is the index, so the images must be in the order of
    // CorpChallengeMarketingState. A state beyond the list shows none.
    for (size_t i = 0; i < campaignImages.size(); ++i) SetShown(campaignImages[i], i == static_cast<size_t>(running));
    const bool isRunning = running != CorpChallengeMarketingState::None;
    SetShown(timer, isRunning);
    if (timer && isRunning) timer->CountTo(campaign.GetEnd());
    SetText(starBoost, CorpChallengeCampaignOffer::WriteStarBoost(running));
    // The exchange has to stand first, so that the end of a campaign is stored as well. Behind
    // isRunning it would be skipped then, and a second campaign of the same kind would open no
    // bubble.
    ShowBubble(std::exchange(shown, running) != running && isRunning);
}

void CorpChallengeMarketingCampaignButton::OnUpdate() {
    // Time is taken off only while some is left, so the bubble is closed once: with 0.01 left, a
    // frame of 0.02 ends it, and ShowBubble sets the rest back to 0.
    if (secondsLeft > 0 && (secondsLeft -= engine::Clock::DeltaTime()) <= 0) ShowBubble(false);
}

void CorpChallengeMarketingCampaignButton::ShowBubble(bool on) {
    SetShown(campaignOn, on);
    secondsLeft = on ? BUBBLE_SECONDS : 0;
}

void CorpChallengeMarketingCampaignButton::UI_OpenMarketingCampaigns() {
    EventSystem::Dispatch<UIEvent::MainHUDUIButtonPressed>();
    // With no campaign a press leads to the offers. Otherwise it switches the bubble, which closes
    // if open and else opens for another 3 seconds.
    if (CorpChallengeMarketingCampaign::Instance()->GetRunning() == CorpChallengeMarketingState::None)
        ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = View::CorpChallengeMarketingView});
    else
        ShowBubble(secondsLeft <= 0);
}

}  // namespace Kelvane::Orvo
