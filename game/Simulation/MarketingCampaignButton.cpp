/*
 * Runs the campaign button: its picture, the time left and a popup with the peep and coin bonus.
 * State changes arrive as events and redraw all of it, while OnUpdate refreshes the time about
 * once a second. A press opens the campaigns view when no campaign runs and otherwise toggles the
 * popup, which a three-second timer also closes. OnEnabled makes that timer before it applies the
 * current state, since doing so can open the popup.
 */
#include "game/Simulation/MarketingCampaignButton.h"

#include "engine/core/Clock.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Text.h"
#include "game/AI/PeepThoughtBubbleComponent.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/Timer.h"
#include "game/L10N/Localization.h"
#include "game/Simulation/MarketingCampaignsManager.h"
#include "game/Simulation/MarketingCampaignsView.h"
#include "game/Simulation/SimulationData.h"
#include "game/Simulation/SimulationParameters.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(MarketingCampaignButton, campaignOn, campaignImages, peepBoost, timer)
REFLECT_OPERATIONS(MarketingCampaignButton, UI_OpenMarketingCampaigns)

static constexpr engine::Color RED_WARNING_COLOR{1, 0.27f, 0.27f, 1};

static MarketingCampaignState GetState() {
    const auto campaigns = MarketingCampaignsManager::Instance();
    return campaigns ? campaigns->CurrentMarketingState() : MarketingCampaignState::None;
}

void MarketingCampaignButton::OnEnabled() {
    popupCloseTimer = Timer::CreateTimer(this, &MarketingCampaignButton::ClosePopup, engine::TimeSpan::FromSeconds(3));
    EventSystem::Register<CampaignBoostEvents, LocalizationEvent>(this);
    OnMarketingCampaignStateChanged(GetState());
}
void MarketingCampaignButton::OnDisabled() {
    ClosePopup();
    EventSystem::UnregisterFromAll(this);
}

void MarketingCampaignButton::HandleEvent(const Event& gameEvent, const engine::Data& data) {
    if (const auto* const state = gameEvent.Need<CampaignBoostEvents::OnMarketingCampaignStateChanged>(data))
        OnMarketingCampaignStateChanged(*state);
    else if (gameEvent == CampaignBoostEvents::OnCloseMarketingCampaignFeedBack)
        ClosePopup();
    else if (gameEvent == LocalizationEvent::LanguageChanged)
        UpdatePeepBoostText();
}

void MarketingCampaignButton::OnMarketingCampaignStateChanged(MarketingCampaignState state) {
    const bool isRunning = state != MarketingCampaignState::None;
    // The value of the state is the index of its picture: a value of 2 shows the third and hides
    // the rest. The order of campaignImages must therefore follow the enum.
    for (size_t i = 0; i < campaignImages.size(); ++i) SetShown(campaignImages[i], i == static_cast<size_t>(state));
    SetShown(timer, isRunning);
    if (!isRunning) return ClosePopup();
    UpdatePeepBoostText();
    // The text may still be red from the end of an earlier campaign, and OnUpdate never turns it
    // back.
    if (timer) timer->SetColor(engine::Color::WHITE);
    // Zero lets the next OnUpdate write the time without waiting out the current second.
    nextTime = 0;
    if (MarketingCampaignsManager::Instance()->TakeForceOpenPopup()) OpenPopup();
}

void MarketingCampaignButton::UpdatePeepBoostText() {
    const auto campaigns = MarketingCampaignsManager::Instance();
    // The boosts are fractions: 0.25 is shown as 25.
    if (campaigns)
        SetText(peepBoost,
                Localization::Instance()->GetFormatted("view__marketing_hud__peeps_bonus", campaigns->GetCurrentPeepsBoost(false) * 100,
                                                       campaigns->GetCurrentCoinsBoost(false) * 100));
}

// Asking for the time that is left also ends a campaign.
void MarketingCampaignButton::OnUpdate() {
    // A state other than None also proves that the manager exists, which the code below relies on.
    // In a friend's park the time is not asked for, so this button ends no campaign there.
    if (GetState() == MarketingCampaignState::None || SystemManager::IsVisitingFriendPark() || engine::Clock::Time() < nextTime) return;
    nextTime = engine::Clock::Time() + 1;
    const auto left = MarketingCampaignsManager::Instance()->GetNextMarketingCampaignTime();
    if (!left || *left <= engine::TimeSpan()) return;
    SetText(timer, Localization::Instance()->StringFormatSeconds(left->TotalSeconds()));
    // With a redWarning of 5, the text turns red at exactly five minutes left, not before.
    if (timer && left->TotalMinutes() <= SimulationParameters::GetMarketingBonusValue()->redWarning) timer->SetColor(RED_WARNING_COLOR);
}

void MarketingCampaignButton::UI_OpenMarketingCampaigns() {
    EventSystem::Dispatch<UIEvent::MainHUDUIButtonPressed>();
    PeepThoughtBubbleComponent::DismissThoughtBubbleText();
    if (GetState() == MarketingCampaignState::None)
        ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = View::MarketingCampaignsView});
    else if (campaignOn && campaignOn->IsActive())
        ClosePopup();
    else
        OpenPopup();
}
void MarketingCampaignButton::OpenPopup() {
    SetShown(campaignOn, true);
    popupCloseTimer->StartGameplayTimer();
}
void MarketingCampaignButton::ClosePopup() {
    // A timer left running from this opening could close the next one too early.
    if (popupCloseTimer) popupCloseTimer->Interrupt();
    SetShown(campaignOn, false);
}

}  // namespace Kelvane::Orvo
