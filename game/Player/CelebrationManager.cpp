#include "game/Player/CelebrationManager.h"

#include <algorithm>
#include <utility>

#include "game/Cardulum/Packs/CardCeremonies.h"
#include "game/Cardulum/Views/ParkEntityInfoView.h"
#include "game/CoasterBuilder/Views/CoasterBuildingView.h"
#include "game/CoasterBuilder/Views/CoasterNodeEditorView.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/StartUp.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/CoroutineRunner.h"
#include "game/Missions/MissionView.h"
#include "game/Park/Park.h"
#include "game/ParkEditor/ParkEditorView.h"
#include "game/ParkEditor/TerraformToolSelectionView.h"
#include "game/Player/Account.h"
#include "game/Player/LevelUpRewardManager.h"
#include "game/Player/LevelUpView.h"
#include "game/Player/LevelUpViewTypes.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {

// A game that is loaded again has another player.
static const bool made = StartUp::Add(StartUpMoment::AllStepsDone, 22, [](SystemManager&) { CelebrationManager::Create(); });

CelebrationManager::CelebrationManager() { EventSystem::Register<GameStateEvent>(this); }

bool CelebrationManager::LevelUpCeremonyOngoing() { return HasInstance() && Instance().levelUpCeremonyOngoing; }
bool CelebrationManager::LevelUpViewIsActive() {
    const ViewManager& views = ViewManager::Instance();
    return views.IsActiveView(View::LevelUpView) || views.IsActiveView(View::LevelUpViewPrestige);
}

void CelebrationManager::PlayLevelUpCelebration(engine::Callback<> onOver) {
    if (levelUpCeremonyOngoing) return;
    levelUpCeremonyOngoing = true;
    onCelebrationOver = std::move(onOver);
    if (Account& account = *Account::Instance(); account.GetRecord().scenarioPlayerLevelUp) {  // reached on the map between the parks
        account.Set(&AccountSaveData::scenarioPlayerLevelUp, false);
        LevelUpRewardManager::Instance().RewardPlayerWithCardPack(Account::GetPlayerLevel());
    }
    waiting = CoroutineRunner::RunCoroutine(PlayLevelUpCelebrationWhenReady());
}

// Whoever leaves a park drops what waits for its screen. All other ceremonies wait for this one, so it has to come.
void CelebrationManager::HandleEvent(const Event& gameEvent, const engine::Data&) {
    if (gameEvent != GameStateEvent::ParkEntered) return;
    if (SystemManager::IsPlayingPlayerMainPark() && Account::Instance()->GetRecord().scenarioPlayerLevelUp)
        PlayLevelUpCelebration([] { EventSystem::Dispatch<GameStateEvent::NormalGameState>(); });
    if (levelUpCeremonyOngoing && !waiting.IsRunning() && !LevelUpViewIsActive())
        waiting = CoroutineRunner::RunCoroutine(PlayLevelUpCelebrationWhenReady());
}

// The upgrade that has brought the level is shown first, and nobody is taken out of building for it.
static bool IsBuilding() {
    constexpr int32_t BUILDING[] = {View::ParkEditorHUDView, View::TerraformToolSelectionHUDView, View::CoasterBuilderHUDView,
                                    View::CoasterNodeEditorView};
    return std::ranges::any_of(BUILDING, [](int32_t view) { return ViewManager::Instance().IsActiveView(view); });
}
static bool IsCardOpen() { return ViewManager::Instance().IsActiveView(View::ParkEntityInfoView); }
engine::Task<> CelebrationManager::PlayLevelUpCelebrationWhenReady() {
    co_await engine::NextFrame();
    if (!IsCardOpen() && ViewManager::Instance().IsActiveView(View::MissionView))
        ModalPanelsManager::Instance()->CloseDisplay(View::MissionView);
    co_await engine::Until([] {
        return Park::IsCurrentlyInPark() && !CardCeremonies::Instance().IsBusy() && !IsBuilding() &&
               (IsCardOpen() || !ViewManager::Instance().IsOverlayOpen());
    });
    if (IsCardOpen()) {  // it takes no upgrade until this is over
        EventSystem::Dispatch<GameStateEvent::NormalGameState>();
        co_await engine::NextFrame();
    }
    LevelUpView::AddAppropriateViewBasedOnPlayerLevel();
}

void CelebrationManager::EndLevelUpCelebration() {
    levelUpCeremonyOngoing = false;
    std::exchange(onCelebrationOver, {})();
    EventSystem::Dispatch<LevelUpViewEvent::Closed>();
}

}  // namespace Kelvane::Orvo
