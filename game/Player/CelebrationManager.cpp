/*
 * Brings up the level-up screen when its turn comes and keeps that turn until the screen has
 * closed. PlayLevelUpCelebration claims the turn and starts a coroutine that waits for it and then
 * adds the view; the view ends the ceremony through EndLevelUpCelebration. A turn that is held
 * marks a ceremony as under way, even if its coroutine was dropped, and entering the next park
 * then starts the wait again.
 */
#include "game/Player/CelebrationManager.h"

#include <utility>

#include "game/Cardulum/Views/ParkEntityInfoView.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/StartUp.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/CoroutineRunner.h"
#include "game/Missions/MissionView.h"
#include "game/Player/Account.h"
#include "game/Player/LevelUpRewardManager.h"
#include "game/Player/LevelUpView.h"
#include "game/Player/LevelUpViewTypes.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {

static const bool made = StartUp::Add(StartUpMoment::AllStepsDone, 22, [](SystemManager&) { CelebrationManager::Create(); });

CelebrationManager::CelebrationManager() { EventSystem::Register<GameStateEvent>(this); }

bool CelebrationManager::LevelUpCeremonyOngoing() { return HasInstance() && Instance().turn; }
bool CelebrationManager::LevelUpViewIsActive() {
    const ViewManager& views = ViewManager::Instance();
    return views.IsActiveView(View::LevelUpView) || views.IsActiveView(View::LevelUpViewPrestige);
}

void CelebrationManager::PlayLevelUpCelebration(engine::Callback<> onOver) {
    if (turn) return;
    // From here on LevelUpCeremonyOngoing is true, long before the screen is seen.
    turn = ScreenTurns::Claim(Turn::Level);
    onCelebrationOver = std::move(onOver);
    waiting = CoroutineRunner::RunCoroutine(PlayLevelUpCelebrationWhenReady());
}

// Whoever leaves a park drops what waits for its screen. All other ceremonies wait for this one, so it has to come.
void CelebrationManager::HandleEvent(const Event& gameEvent, const engine::Data&) {
    if (gameEvent != GameStateEvent::ParkEntered) return;
    // The packs are given at each entry, but shown below only if no ceremony is under way.
    LevelUpRewardManager::Instance().GivePacks();
    Account& account = *Account::Instance();
    if (SystemManager::IsPlayingMainPark() && account.GetRecord().scenarioPlayerLevelUp) {  // reached on the map between the parks
        // Cleared before the ceremony starts, so that the next entry does not celebrate the same
        // level again. If one is already under way, the call below does nothing and that one
        // stands for both.
        account.Set(&AccountSaveData::scenarioPlayerLevelUp, false);
        PlayLevelUpCelebration();
    }
    if (!turn) return LevelUpRewardManager::Instance().ShowPacks();
    // Just after the call above the coroutine is still running, as it first waits a frame, so no
    // second one is started.
    if (!waiting.IsRunning() && !LevelUpViewIsActive()) waiting = CoroutineRunner::RunCoroutine(PlayLevelUpCelebrationWhenReady());
}

// The upgrade that has brought the level is shown first.
engine::Task<> CelebrationManager::PlayLevelUpCelebrationWhenReady() {
    const auto isCardOpen = [] { return ViewManager::Instance().IsActiveView(View::ParkEntityInfoView); };
    co_await engine::NextFrame();
    if (!isCardOpen() && ViewManager::Instance().IsActiveView(View::MissionView))
        ModalPanelsManager::Instance()->CloseDisplay(View::MissionView);
    co_await ScreenTurns::Until(Turn::Level);
    // Asked anew, since a card may have been opened or closed during the wait for the turn.
    if (isCardOpen()) {
        EventSystem::Dispatch<GameStateEvent::NormalGameState>();
        co_await engine::NextFrame();
    }
    LevelUpView::AddAppropriateViewBasedOnPlayerLevel();
}

void CelebrationManager::EndLevelUpCelebration() {
    // The turn is given back before the callback runs, so the callback can start another
    // celebration. Emptying the member first keeps the new callback from being lost.
    turn = nullptr;
    std::exchange(onCelebrationOver, {})();
    EventSystem::Dispatch<LevelUpViewEvent::Closed>();
}

}  // namespace Kelvane::Orvo
