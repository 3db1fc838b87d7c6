#include "game/ParkHub/ParkHubManager.h"

#include <utility>

#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/NotBuiltYet.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Park/BigParkConverter.h"
#include "game/Park/ParkManager.h"
#include "game/Player/Account.h"
#include "game/Player/RequirementPerFeatureManager.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ViewEnum.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {

void ParkHubManager::Initialize() {
    EventSystem::Register<GameStateEvent>(this);
    EventSystem::Dispatch<GameStateEvent::ParkHubEntered>();
}
void ParkHubManager::Dispose() { EventSystem::UnregisterFromAll(this); }

// The player was away for long. In a park the editor asks for patience first.
void ParkHubManager::HandleEvent(const Event& gameEvent, const engine::Data&) {
    if (gameEvent == GameStateEvent::ReloadParkRequested && !isLoadingPark) SystemManager::Instance()->ReloadGameToParkHub();
}

bool ParkHubManager::CanOpen(ParkHubMarkers marker) const {
    return marker == ParkHubMarkers::MainPark || (marker == ParkHubMarkers::WaterPark && Account::Instance()->CanAccessWaterpark());
}

void ParkHubManager::ParkHubMarkerTapped(ParkHubMarkers marker) {
    if (isLoadingPark || !CanOpen(marker)) return;
    if (marker == ParkHubMarkers::WaterPark) return OpenWaterPark();
    if (SystemManager::Instance()->IsAllowedToLoadMainPark()) return OpenMainPark();
    GameDialog::Notice("park_hub__too_big__title", "park_hub__too_big__message")->Show(View::BiggerParkLockedDialogView);
}

void ParkHubManager::AskForBiggerPark() {
    ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = View::BiggerParkExpansionConfirmation});
}
void ParkHubManager::OpenBigParkPreview() {
    ViewManager::Instance().RemoveView(View::ParkHubView);
    const std::string account = RequirementPerFeatureManager::Instance()->GetPreviewPlayFabId(GameFeatureEnum::BigPark);
    BigParkConverter::Instance()->LoadTitleDataPreview(account);
}

// The map's scene goes with the loading of the park's, and its managers with it.
void ParkHubManager::LoadPark(GameStatusEnum parkType) {
    if (std::exchange(isLoadingPark, true)) return;
    EventSystem::Dispatch<GameStateEvent::ParkHubExited>();
    ViewManager::Instance().RemoveView(View::ParkHubView);
    ParkManager::LoadPark(parkType);
}

int32_t ParkHubManager::GetRequiredLevel(ParkHubMarkers) {
    NOT_BUILT_YET("");
    return 0;
}
void ParkHubManager::OpenScenarioSelection() { NOT_BUILT_YET(""); }
void ParkHubManager::OpenScenarioDetail(ScenarioType) { NOT_BUILT_YET(""); }
void ParkHubManager::GoBackToParkHUB() { NOT_BUILT_YET(""); }
bool ParkHubManager::GoBack() {
    NOT_BUILT_YET("");
    return false;
}
void ParkHubManager::SelectScenario(ScenarioType) { NOT_BUILT_YET(""); }
void ParkHubManager::OnTap(engine::Vector2) { NOT_BUILT_YET(""); }
void ParkHubManager::FlyTo(ParkHubState, const engine::Vector3&, float) { NOT_BUILT_YET(""); }
void ParkHubManager::OnArrived() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
