/*
 * Shows the daily or the long missions of the challenge and lets the player claim them, swap the
 * daily ones for tickets or travel to the park. Refresh redraws the whole screen from the service,
 * the mission manager and the campaign, and runs on opening, on another tab and whenever one of
 * the three reports a change. Claims and refreshes are handed to the manager, whose onChanged then
 * brings the new state back here.
 */
#include "game/Corporations/Challenge/CorpChallengeMissionView.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Corporations/Challenge/CorpChallengeMarketingCampaign.h"
#include "game/Corporations/Challenge/CorpChallengeMissionElement.h"
#include "game/Corporations/Challenge/CorpChallengeMissionManager.h"
#include "game/Corporations/Challenge/CorpChallengeRewardsView.h"
#include "game/Corporations/Challenge/CorpChallengeService.h"
#include "game/Gfx/CelebrationFXManager.h"
#include "game/HUD/MainHudInfoBar.h"
#include "game/L10N/Localization.h"
#include "game/Missions/Mission.h"
#include "game/Park/ParkManager.h"
#include "game/Player/Wallet.h"
#include "game/Sound/SoundManager.h"
#include "game/UI/Widgets/CategoryButton.h"
#include "game/UI/Widgets/Countdown.h"
#include "game/UI/Widgets/RowList.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/ScreenParts.h"

REFLECT_ENUM(Kelvane::Orvo::CorpChallengeMissionView::Tab, Daily, Event)

namespace Kelvane::Orvo {

REFLECT(CorpChallengeMissionView, tabButtons, missions, noMissions, dailyHeaderInfoText, dailyMissionTimer, dailyMissionRefreshButton,
        dailyMissionRefreshCostText, enterCorpParkButton, starBar, ticketBar, eventTimer, eventTimerTitle, marketingCampaignIcon,
        marketingCampaignSprites)
REFLECT_BASE(CorpChallengeMissionView, BaseView)
REFLECT_OPERATIONS(CorpChallengeMissionView, UI_SelectTab, UI_RefreshDailyMissions, UI_EnterPark, UI_ShowHelp, UI_CloseView)

static CorpChallengeMissionManager& Missions() { return *CorpChallengeMissionManager::Instance(); }

void CorpChallengeMissionView::TransitionIn() {
    BaseView::TransitionIn();
    // Leaves before the listeners are added, so a screen that closes at once does not ask for
    // redraws.
    if (!CorpChallengeService::CheckUsable()) return Close();
    Missions().onChanged.Add({this, &CorpChallengeMissionView::Refresh});
    CorpChallengeService::Instance()->onChanged.Add({this, &CorpChallengeMissionView::Refresh});
    CorpChallengeMarketingCampaign::Instance()->onChanged.Add({this, &CorpChallengeMissionView::Refresh});
    Refresh();
}

// The player's own way out, which leads back to the rewards in the challenge's park. The other
// places here call Close directly and so don't open them.
void CorpChallengeMissionView::UI_CloseView() {
    Close();
    if (SystemManager::IsInCorpChallenge()) CorpChallengeRewardsView::Open();
}

// ---- What it shows

void CorpChallengeMissionView::UI_SelectTab(Tab newTab) {
    // The old tab comes back from the exchange; a tap on the open one makes no sound and redraws
    // nothing.
    if (std::exchange(tab, newTab) == newTab) return;
    SoundManager::Play(&SoundBank::TabSelect);
    Refresh();
}

void CorpChallengeMissionView::Refresh() {
    const CorpChallengeService& service = *CorpChallengeService::Instance();
    const CorpChallengeElement* const current = service.Current();
    // The challenge can end while the screen is open. ShowHeader reads Current() without a test of
    // its own and relies on this one.
    if (!current || !service.IsUsable()) return Close();
    // In the order of Tab and of tabButtons, as one index serves all three.
    const int32_t counts[]{Missions().GetClaimableCount(Missions().DailyMissions()),
                           Missions().GetClaimableCount(Missions().EventMissions())};
    for (size_t i = 0; i < tabButtons.size() && i < std::size(counts); ++i) {
        tabButtons[i]->Refresh(i == static_cast<size_t>(tab), false);
        // No badge once stars are no longer earned, because Claim would then pay nothing.
        tabButtons[i]->UpdateRedBadgeUI(service.IsEarning() ? counts[i] : 0);
    }
    // Counts to the soft end while stars are earned, afterwards to the hard end; the title below
    // changes with it.
    if (eventTimer) eventTimer->CountTo(service.IsEarning() ? current->softEnd : current->hardEnd);
    SetText(eventTimerTitle, Localized(service.IsEarning() ? "corp_challenge__ends_in" : "corp_challenge__claim_in"));
    const auto campaign = static_cast<size_t>(CorpChallengeMarketingCampaign::Instance()->GetRunning());
    // The state doubles as the index of its picture, and 0 is taken for no campaign. A state
    // beyond the list keeps the previous picture.
    SetShown(marketingCampaignIcon, campaign > 0);
    if (marketingCampaignIcon && campaign < marketingCampaignSprites.size())
        marketingCampaignIcon->SetPicture(marketingCampaignSprites[campaign]);
    ShowHeader();
    ShowMissions();
}

void CorpChallengeMissionView::ShowHeader() {
    const bool isEarning = CorpChallengeService::Instance()->IsEarning(), isDaily = tab == Tab::Daily;
    const bool isElsewhere = !SystemManager::IsPlayingMainPark();
    // The first case that holds wins. Away from the main park with a draw still waiting, the
    // player reads that missions are drawn there, not that they are done there.
    SetText(dailyHeaderInfoText, Localized(!isEarning                          ? "corp_challenge__error__over"
                                           : Missions().IsWaitingForMainPark() ? "corp_challenge__drawn_in_main_park"
                                           : isElsewhere                       ? "corp_challenge__done_in_main_park"
                                           : isDaily                           ? "corp_challenge__daily_hint"
                                                                               : "corp_challenge__long_hint"));
    SetShown(dailyMissionTimer, isEarning && isDaily);
    if (dailyMissionTimer) dailyMissionTimer->CountTo(Missions().GetNextDailyDraw());
    // Offered under the conditions that RefreshDailyMissions checks itself. While a draw waits
    // there is nothing to swap yet, as new missions come free of charge.
    SetShown(dailyMissionRefreshButton, isEarning && isDaily && !isElsewhere && !Missions().IsWaitingForMainPark());
    SetText(dailyMissionRefreshCostText, std::to_string(CorpChallengeService::Instance()->Current()->ticketsRequiredToRefresh));
    SetShown(enterCorpParkButton, isEarning && isElsewhere);
}

// The key for sorting: 0 can be claimed, 1 is still open, 2 is claimed.
static int OrderOf(const std::shared_ptr<Mission>& mission) {
    return mission->IsClaimable() ? 0 : mission->State() == MissionState::Closed ? 2 : 1;
}

void CorpChallengeMissionView::ShowMissions() {
    // A copy, so that sorting leaves the manager's list in the order drawn.
    CorpChallengeMissionManager::Missions shown;
    if (CorpChallengeService::Instance()->IsEarning()) shown = tab == Tab::Daily ? Missions().DailyMissions() : Missions().EventMissions();
    // Stable, so missions of equal rank don't change places from one redraw to the next. Claimed,
    // open, claimable becomes claimable, open, claimed.
    std::ranges::stable_sort(shown, {}, OrderOf);
    SetShown(noMissions, shown.empty());
    if (!missions) return;
    const auto rows = missions->Resize<CorpChallengeMissionElement>(shown.size());
    for (size_t i = 0; i < rows.size(); ++i) {
        rows[i]->Show(*shown[i]);
        // Set at each redraw along with the mission, since a row may stand for another mission
        // than before.
        rows[i]->onClaimed = {this, &CorpChallengeMissionView::Claim};
    }
}

// ---- What the player does

void CorpChallengeMissionView::Claim(CorpChallengeMissionElement& element) {
    // The row may have been drawn before the mission changed, so its state is asked again before
    // the sound plays.
    if (!element.GetMission() || !element.GetMission()->IsClaimable()) return;
    SoundManager::Play(&SoundBank::ClaimReward);
    // Read before the claim, which redraws the list through onChanged while this method is still
    // running.
    const engine::Vector3 from = element.GetRewardPosition();  // its row moves to the end
    Missions().Claim(*element.GetMission());
    if (!starBar) return;
    // The bar counts up when the stars set off. Without the effects it does so at once, so the new
    // balance shows either way.
    const auto count = [this] { starBar->RefreshCurrenciesIfNeeded(); };
    if (const auto effects = CelebrationFXManager::Instance())
        effects->PlayCorpStarsVFX({.fxOriginPos = from,
                                   .fxDestinationPos = starBar->GetDestinationPositionVFX(),
                                   .parent = &Host(),
                                   .onStartedCallback = {this, count}});
    else
        count();
}

void CorpChallengeMissionView::UI_RefreshDailyMissions() {
    const CorpChallengeElement* const current = CorpChallengeService::Instance()->Current();
    if (!current) return;
    const auto dialog = engine::Make<GameDialog>();
    dialog->title = Localized("corp_challenge__others");
    dialog->message = Localized("corp_challenge__refresh_question");
    // Only the text of the price is fixed here; what is charged is read again by
    // RefreshDailyMissions when the player accepts.
    dialog->cost = std::to_string(current->ticketsRequiredToRefresh);
    dialog->ticketIconEnabled = true;
    dialog->acceptButtonString = Localized("generic__yes");
    dialog->acceptButtonCallback = {this, [this](const engine::Data&, GameDialogView*) {
                                        // The challenge or the park may have changed while the
                                        // dialog was open. The manager then returns false, and the
                                        // ticket bar stays as it is.
                                        if (Missions().RefreshDailyMissions() && ticketBar) ticketBar->RefreshCurrenciesIfNeeded();
                                    }};
    dialog->Show();
}

void CorpChallengeMissionView::UI_EnterPark() {
    Close();
    // Without a park manager the tap just closes the screen.
    if (ParkManager* const park = ParkManager::Instance()) park->GoToParkHub(true);
}
void CorpChallengeMissionView::UI_ShowHelp() { CorpChallengeService::ShowHelp(View::CorpChallengeMissionView); }

}  // namespace Kelvane::Orvo
