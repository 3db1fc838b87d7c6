/*
 * Shows the player's level and fills a ring with the experience gained towards the next one.
 * Refresh sets picture and number at once, then either places the fill directly or starts FillUp,
 * which moves it over several frames. Both share isRefreshLerp: while it is set, Refresh starts no
 * second task and leaves the fill alone. OnEnabled makes this the shown ring, settles a fill that
 * was cut short and listens for views; OnDisabled stops listening.
 */
#include "game/HUD/PlayerLevelRing.h"

#include <algorithm>

#include "engine/core/Clock.h"
#include "engine/core/PerRun.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/AtEnd.h"
#include "game/HUD/PeepView.h"
#include "game/Park/Landmarks/CasinoView.h"
#include "game/ParkEditor/ParkEntitySelectionView.h"
#include "game/ParkEditor/TerraformToolSelectionView.h"
#include "game/Player/Account.h"
#include "game/Player/LevelInfoView.h"
#include "game/Player/LevelMap/ProgressionMapView.h"
#include "game/Player/PlayerLevel.h"
#include "game/Simulation/HeatmapsView.h"
#include "game/Sound/SoundManager.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ScreenParts.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {

REFLECT(PlayerLevelRing, icon, ring, levelText, iconStar, iconVIP, ringFXPivot)
REFLECT_BASE(PlayerLevelRing, HideableHUDElement)
REFLECT_OPERATIONS(PlayerLevelRing, UI_OpenCloseBubble)

namespace {

constexpr float FILL_DURATION = 0.5f;  // seconds, for each level that it passes

// Holds the ring that was enabled last; another one that is enabled takes its place.
engine::PerRun<engine::Ref<PlayerLevelRing>> shownRing;

// Screens in which the level can be seen but not pressed.
bool DisablesRing(int32_t viewID) {
    return viewID == View::HeatmapsView || viewID == View::TerraformToolSelectionHUDView || viewID == View::ParkEntitySelectionHUDView ||
           viewID == View::CasinoView;
}
// A need of 0 or less gives 0 instead of a division by zero. Otherwise the share stays within 0
// and 1: 30 of 120 gives 0.25, 150 of 100 gives 1.
float ShareOf(int32_t xp, int32_t needed) {
    return needed > 0 ? std::clamp(static_cast<float>(xp) / static_cast<float>(needed), 0.f, 1.f) : 0;
}

}  // namespace

engine::Found<PlayerLevelRing> PlayerLevelRing::Instance() { return shownRing->Get(); }

void PlayerLevelRing::OnEnabled() {
    *shownRing = this;
    // The flag has to be cleared before the call. If it stayed set, Refresh would skip both of its
    // branches, and the ring would stand still from then on.
    if (std::exchange(isRefreshLerp, false)) Refresh(false);  // it was hidden while it filled up
    ViewManager::Instance().onViewOpened.Add({this, &PlayerLevelRing::OnViewOpened});
    ViewManager::Instance().onViewClosed.Add({this, &PlayerLevelRing::OnViewClosed});
}
void PlayerLevelRing::OnDisabled() {
    if (!ViewManager::HasInstance()) return;
    ViewManager::Instance().onViewOpened.Remove({this, &PlayerLevelRing::OnViewOpened});
    ViewManager::Instance().onViewClosed.Remove({this, &PlayerLevelRing::OnViewClosed});
}

// The layouts of the HUD decide whether its button may be pressed; a screen above it only takes the touches away.
void PlayerLevelRing::OnViewOpened(int32_t viewID) {
    if (auto* const button = Host().Get<engine::Button>(); button && DisablesRing(viewID)) button->SetEnabled(false);
}
void PlayerLevelRing::OnViewClosed(int32_t viewID) {
    if (auto* const button = Host().Get<engine::Button>(); button && DisablesRing(viewID)) button->SetEnabled(true);
}

void PlayerLevelRing::Refresh(bool shouldLerp) {
    const Account* const account = Account::Instance();
    if (!account) return;
    const std::shared_ptr<engine::Picture>& star = account->IsVIP() ? iconVIP : iconStar;
    // Without a picture for this kind of account the icon is hidden, so it can't show a stale one.
    SetShown(icon, star != nullptr);
    if (icon && star) icon->SetPicture(star);
    SetText(levelText, std::to_string(account->playerLevel));
    // A task starts only on an enabled ring that has its image. While one runs, neither branch
    // touches the fill, though the level number above has already changed.
    if (shouldLerp && ring && IsActiveAndEnabled()) {
        if (!isRefreshLerp) StartTask(FillUp());
    } else if (!isRefreshLerp) {
        ShowFill(PlayerLevel::GetCurrentLevelProgress());
        SetShown(ringFXPivot, false);
    }
}

void PlayerLevelRing::ShowFill(float share) {
    if (ring) ring->SetFillAmount(share);
    // The pivot turns with the fill: a share of 0.25 gives -90 degrees, a full ring -360.
    if (ringFXPivot) ringFXPivot->SetLocalEulerAngles({0, 0, -360 * share});
}

// A new level first closes the ring and then begins a new one.
engine::Task<> PlayerLevelRing::FillUp() {
    const Account& account = *Account::Instance();
    const int32_t level = account.playerLevel, xp = account.PlayerXP();
    // Both fields hold what the last finished fill reached. A refresh without a new gain ends
    // here, before flag, sparkle and sound are touched.
    if (filledLevel == level && filledXP == xp) co_return;
    const auto [oldLevel, oldXP, oldNeeded] = account.ProgressBeforeLastGain();
    isRefreshLerp = true;
    SetShown(ringFXPivot, true);
    // Runs when the coroutine's scope ends and silences the loop. It looks the manager up again,
    // as the one found below may be gone by then.
    const AtEnd quiet{[] {
        if (SoundManager* const sound = SoundManager::Instance()) sound->StopLoopingSoundFX(sound->SoundBank().ProgressBar);
    }};
    SoundManager* const sound = SoundManager::Instance();
    if (sound && !sound->IsSoundFXPlaying()) sound->PlayLoopingSoundFX(sound->SoundBank().ProgressBar);

    // Each share is measured by the need of its own level: 90 of 100 begins at 0.9, and 20 of 200
    // in the next level ends at 0.1.
    const float end = ShareOf(xp, PlayerLevel::GetXpNeeded(level)), begin = ShareOf(oldXP, oldNeeded);
    const bool isNewLevel = oldLevel != level;
    // The bool counts as 0 or 1, so there is one pass within a level and two for a new one. From
    // 0.9 to 0.1 the first pass runs from 0.9 to 1 and the second from 0 to 0.1. Several levels
    // gained at once also take just two.
    for (int round = 0; round <= isNewLevel; ++round) {
        const float from = round == 0 ? begin : 0, to = isNewLevel && round == 0 ? 1 : end;
        for (float elapsed = 0; elapsed < FILL_DURATION; elapsed += engine::Clock::DeltaTime()) {
            ShowFill(from + (to - from) * elapsed / FILL_DURATION);
            co_await engine::NextFrame();
        }
    }
    // The loop stops once the duration is reached and so draws its last step short of the end;
    // this sets the exact share.
    ShowFill(end);
    filledLevel = level;
    filledXP = xp;
    SetShown(ringFXPivot, false);
    isRefreshLerp = false;
}

void PlayerLevelRing::OnXP2DVFXStarted() {
    SoundManager::Play(&SoundBank::XpCollect);
    Refresh(true);
}
engine::Vector3 PlayerLevelRing::GetDestinationPositionVFX() const { return Host().Position(); }

void PlayerLevelRing::UI_OpenCloseBubble() {
    ViewManager::Instance().CloseIfOpen(View::PeepView);
    // The progression map is requested in the main park alone; elsewhere the level info view
    // chooses what to show.
    if (!SystemManager::IsPlayingMainPark()) return LevelInfoView::AddAppropriateViewBasedOnPlayerLevel();
    ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = View::ProgressionMapView});
}

}  // namespace Kelvane::Orvo
