#include "game/Park/ParkManager.h"

#include "game/Analytics/AnalyticsTypes.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/NotBuiltYet.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Loading/LoadingBar.h"
#include "game/ViewManager/ViewEnum.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {
namespace {

constexpr Point MAIN_PARK_SIZE{64, 64};

engine::Task<> OpenPark() {
    EventSystem::Dispatch<ConversionValuesEvents::FirstMapLoaded>();
    auto scene = SystemManager::Instance()->RunLoadScene();
    co_await scene;
    NOT_BUILT_YET("parks: the scene is shown as it is");
    LoadingBar::CompleteProgress();
    ViewManager::Instance().RemoveView(View::InterstitialLoadingView);
    EventSystem::Dispatch<GameEngagement::ParkLoaded>();
}

}  // namespace

void ParkManager::LoadPark(GameStatusEnum park) {
    SystemManager& system = *SystemManager::Instance();
    system.SetTargetParkSize(MAIN_PARK_SIZE);
    system.SetCurrentGameStatus(park);
    engine::StartTask(OpenPark());
}

void ParkManager::PrepareToExitPark() { NOT_BUILT_YET("leaving a park"); }
void ParkManager::WriteValues(PlayerBasicInfo&) const { NOT_BUILT_YET("the value of a park"); }
void ParkManager::ShowMarkers() { NOT_BUILT_YET("the markers and thought bubbles of a park"); }
void ParkManager::UnselectCurrentParkEntity() { NOT_BUILT_YET("selecting the entities of a park"); }

}  // namespace Kelvane::Orvo
