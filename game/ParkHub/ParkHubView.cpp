#include "game/ParkHub/ParkHubView.h"

#include <utility>

#include "engine/core/Format.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "game/Core/NotBuiltYet.h"
#include "game/HUD/HideableHUDElement.h"
#include "game/HUD/MainHUDView.h"
#include "game/L10N/Localization.h"
#include "game/ParkHub/ParkHubManager.h"
#include "game/ParkHub/ParkHubScenarioPanel.h"
#include "game/Player/RequirementPerFeatureManager.h"
#include "game/UI/Widgets/RowList.h"
#include "game/ViewManager/ViewEnum.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {

REFLECT(ParkHubView, parkSigns, scenarioSigns, backButton, medalsButton, welcomeBanner, dailyLoginBanner, scenarioDetails, mainParkButton,
        waterParkButton, waterParkLock)
REFLECT_BASE(ParkHubView, BaseView)
REFLECT_OPERATIONS(ParkHubView, UI_BackToParkHUB, UI_OpenMedalsDetails)

void ParkHubView::TransitionIn() {
    InitButton(mainParkButton, {this, [] { Open(ParkHubMarkers::MainPark); }});
    InitButton(waterParkButton, {this, [] { Open(ParkHubMarkers::WaterPark); }});
    const bool isOpen = ParkHubManager::Instance()->CanOpen(ParkHubMarkers::WaterPark);
    if (waterParkButton) waterParkButton->SetInteractable(isOpen);
    const RequirementPerFeatureManager* const requirements = RequirementPerFeatureManager::Instance();
    if (waterParkLock) {
        waterParkLock->Host().SetActive(!isOpen);
        if (requirements)
            waterParkLock->SetText(engine::Format(Localized("park_hub__locked"), requirements->GetWaterparkPlayerLevelRequirement()));
    }
    BaseView::TransitionIn();
    MainHUDView::OpenMainHUDView(UpdateViewCommand::ChangeToParkHubLayout);
}
void ParkHubView::TransitionOut(ViewTransitionComplete onOutComplete) {
    ViewManager::Instance().RemoveView(View::MainHUDView);
    BaseView::TransitionOut(std::move(onOutComplete));
}

void ParkHubView::Open(ParkHubMarkers marker) {
    if (ParkHubManager* const manager = ParkHubManager::Instance()) manager->ParkHubMarkerTapped(marker);
}

void ParkHubView::UI_BackToParkHUB() { NOT_BUILT_YET(""); }
void ParkHubView::UI_OpenMedalsDetails() { NOT_BUILT_YET(""); }
void ParkHubView::Refresh() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
