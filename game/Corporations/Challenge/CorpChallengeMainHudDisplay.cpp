/*
 * Runs the challenge panel on the HUD: the total, the guests, the time left and the button that
 * gives stars. Events lead to Refresh, which shows the current numbers at once. A contribution
 * goes from UI_Contribute to Celebrate instead, which counts the numbers up step by step, lets the
 * buildings grow and ends with a Refresh. Both paths write shownTotal and shownGuests, so Refresh
 * leaves the numbers and buildings alone while IsContributing holds.
 */
#include "game/Corporations/Challenge/CorpChallengeMainHudDisplay.h"

#include <algorithm>

#include "engine/animation/Tween.h"
#include "engine/app/Engine.h"
#include "engine/core/Clock.h"
#include "engine/files/Preferences.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "game/Corporations/Challenge/CorpChallengeEntityProgression.h"
#include "game/Corporations/Challenge/CorpChallengeProgress.h"
#include "game/Corporations/Challenge/CorpChallengeRewardsView.h"
#include "game/Corporations/Challenge/CorpChallengeService.h"
#include "game/Gfx/CelebrationFXManager.h"
#include "game/L10N/Localization.h"
#include "game/Park/Park.h"
#include "game/Player/Wallet.h"
#include "game/UI/Widgets/Countdown.h"
#include "game/UI/Widgets/ProgressBar.h"
#include "game/ViewManager/GameWarningMessageView.h"
#include "game/ViewManager/ScreenParts.h"
#include "game/ViewManager/ScreenTurns.h"

namespace Kelvane::Orvo {

REFLECT(CorpChallengeMainHudDisplay, globalProgressionText, globalProgressText, progress, timer, peepsCountText, contributeButton,
        starAmount)
REFLECT_OPERATIONS(CorpChallengeMainHudDisplay, UI_Contribute, UI_ShowHelp)

static constexpr const char* HAS_SEEN_HELP = "hasSeenCorpChallengeHelpPanel";

// ---- What the player sees of it

void CorpChallengeMainHudDisplay::OnEnabled() {
    if (!CorpChallengeService::HasInstance()) return;
    CorpChallengeProgress::Instance()->onTotalChanged.Add({this, &CorpChallengeMainHudDisplay::Refresh});
    CorpChallengeService::Instance()->onChanged.Add({this, &CorpChallengeMainHudDisplay::Refresh});
    Refresh();
    if (engine::Preferences& seen = engine::Engine::Get().GetPreferences(); !seen.Has(HAS_SEEN_HELP)) {
        // Only the presence of the key is tested, so 0 will do. It is written before the help
        // opens, so that enabling the panel again while the task still waits starts no second one.
        seen.SetInt(HAS_SEEN_HELP, 0);
        StartTask(ShowFirstHelp());
    }
}

void CorpChallengeMainHudDisplay::OnDisabled() {
    if (!CorpChallengeService::HasInstance()) return;
    CorpChallengeProgress::Instance()->onTotalChanged.Remove({this, &CorpChallengeMainHudDisplay::Refresh});
    CorpChallengeService::Instance()->onChanged.Remove({this, &CorpChallengeMainHudDisplay::Refresh});
}

engine::Task<> CorpChallengeMainHudDisplay::ShowFirstHelp() {
    co_await engine::Until([] { return Park::IsCurrentlyInPark(); });
    co_await ScreenTurns::Until(Turn::PopUp);
    UI_ShowHelp();
}
void CorpChallengeMainHudDisplay::UI_ShowHelp() { CorpChallengeService::ShowHelp(View::CorpChallengeRewardsView); }

// What flies to the wallet's counter raises no event.
void CorpChallengeMainHudDisplay::OnUpdate() {
    // The wallet is polled each frame, but the button is redrawn only when the amount differs from
    // the one last shown.
    if (CorpChallengeService::HasInstance() && Wallet::Instance()->GetCorpChallengeCurrency() != shownStars) ShowContributeButton();
}

void CorpChallengeMainHudDisplay::ShowContributeButton() {
    shownStars = Wallet::Instance()->GetCorpChallengeCurrency();
    // The button is hidden without stars or when nothing can be earned. During a contribution it
    // may stay visible, but it cannot be pressed.
    SetShown(contributeButton, shownStars > 0 && CorpChallengeService::Instance()->IsEarning());
    if (contributeButton) contributeButton->SetInteractable(!IsContributing());
    SetText(starAmount, Localization::Instance()->StringFormatGameCurrency(shownStars));
}

void CorpChallengeMainHudDisplay::Refresh() {
    ShowContributeButton();
    const CorpChallengeElement* const current = CorpChallengeService::Instance()->Current();
    if (timer && current && CorpChallengeService::Instance()->IsEarning())
        timer->CountTo(current->softEnd);
    else if (timer)
        timer->ShowText(Localized("no_active_corp_challenge_title"));
    const auto buildings = CorpChallengeEntityProgression::Instance();
    // The button and the timer are up to date by now; only the total, the buildings and the guests
    // wait. A total that arrives during a celebration is not lost, since Celebrate ends with a
    // Refresh.
    if (IsContributing() || !buildings) return;  // the second: the park closes
    // Comes before the buildings, because it sets the shownTotal that they are given.
    ShowStars(CorpChallengeProgress::Instance()->GetTotal());
    buildings->Show(shownTotal);
    ShowGuests(buildings->GetPeepCount());
}

void CorpChallengeMainHudDisplay::ShowGuests(int32_t count) {
    shownGuests = count;
    SetText(peepsCountText, Localization::Instance()->StringFormatGameCurrency(static_cast<uint64_t>(std::max(0, count))));
}

void CorpChallengeMainHudDisplay::ShowStars(uint64_t total) {
    shownTotal = total;
    const auto& milestones = CorpChallengeProgress::Instance()->Milestones();
    // The last milestone in the list is the full bar, so the list has to be in rising order.
    const uint64_t last = milestones.empty() ? 0 : static_cast<uint64_t>(std::max(0, milestones.back().milestoneValue));
    const Localization& texts = *Localization::Instance();
    SetText(globalProgressionText, texts.StringFormatGameCurrency(total) + " / " + texts.StringFormatGameCurrency(last));
    // Without a goal the share is 0, which also avoids a division by zero; beyond the goal it
    // stops at 1. The percentage below drops its fraction: 4,999 of 5,000 stars read as 99%, and
    // 6,000 as 100%.
    const float share = last == 0 ? 0 : std::min(1.f, static_cast<float>(total) / static_cast<float>(last));
    SetText(globalProgressText, texts.StringFormatIntPercentage(static_cast<int32_t>(share * 100)));
    if (progress) progress->SetProgressBarFill(share);
}

bool CorpChallengeMainHudDisplay::IsContributing() const {
    // The first part covers the request, the second the animation that follows its success.
    return CorpChallengeProgress::Instance()->IsContributing() || celebrating.IsRunning();
}

void CorpChallengeMainHudDisplay::UI_Contribute() {
    if (IsContributing()) return;
    const auto celebrate = [this] {
        if (IsActiveAndEnabled())
            celebrating = StartTask(Celebrate());
        else
            Refresh();  // a screen covers it
    };
    const auto fail = [this](const std::string&) {
        GameWarningMessageView::ShowGameWarningLocalizedMessage("generic__error_server", GameWarningMessageType::Warning);
        Refresh();
    };
    CorpChallengeProgress::Instance()->Contribute({{this, celebrate}, {this, fail}});
    // Redraws the button right after the request, so that it is locked while the contribution is
    // under way.
    ShowContributeButton();
}

engine::Task<> CorpChallengeMainHudDisplay::Celebrate() {
    // Shared with the callback, because the effect may report its start after the wait below has
    // run out and this task has ended.
    const auto hasArrived = std::make_shared<bool>(false);
    CelebrationFXManager::Instance()->PlayCorpStarsVFX({.fxOriginPos = contributeButton->Host().Position(),
                                                        .fxDestinationPos = progress->Host().Position(),
                                                        .parent = &Host(),
                                                        .onStartedCallback = {this, [hasArrived] { *hasArrived = true; }}});
    const double latest = engine::Clock::UnscaledTime() + 3;  // also where no effect is shown
    co_await engine::Until([&hasArrived, latest] { return *hasArrived || engine::Clock::UnscaledTime() > latest; });

    // The target is never below the shown number, as the unsigned difference would otherwise wrap
    // to a huge value. If 1,200 are shown and the total is 1,100, the count stands still, and the
    // Refresh at the end shows 1,100.
    const uint64_t from = shownTotal, to = std::max(from, CorpChallengeProgress::Instance()->GetTotal());
    // Each step overwrites shownTotal, so the start is a copy taken before. From 1,000 to 1,400, a
    // share of 0.25 shows 1,100.
    const auto count = [this, from, to](float share) { ShowStars(from + static_cast<uint64_t>(share * static_cast<float>(to - from))); };
    const auto counting = engine::StartTween(*this, 0.5f, count);
    co_await engine::WaitFor(counting);
    // Fetched only after the waits, during which the park may have closed.
    if (const auto buildings = CorpChallengeEntityProgression::Instance()) {
        buildings->Show(to, true);
        // The old number is read before the count starts to overwrite it.
        const int32_t before = shownGuests, now = buildings->GetPeepCount();
        const auto countGuests = [this, before, now](float share) {
            ShowGuests(before + static_cast<int32_t>(share * static_cast<float>(now - before)));
        };
        const auto coming = engine::StartTween(*this, 0.5f, countGuests);
        co_await engine::WaitFor(coming);
    }
    // The handle stands for this task, which is still running here. If it were kept,
    // IsContributing would hold, and Refresh would leave the button locked and skip the final
    // numbers.
    celebrating = {};
    Refresh();
}

}  // namespace Kelvane::Orvo
