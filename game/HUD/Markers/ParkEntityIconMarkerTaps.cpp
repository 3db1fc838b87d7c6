// What a tap on an icon of the park does.
#include "engine/scene/SceneObject.h"
#include "game/Core/Events/EventSystem.h"
#include "game/HUD/Markers/ParkEntityIconMarker.h"
#include "game/HUD/Markers/ParkExpansionIconMarkerManager.h"
#include "game/HUD/PeepView.h"
#include "game/Park/Bricks/Brick.h"
#include "game/Park/Bricks/ParkEntityConstruction.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Landmarks/FireworkShowView.h"
#include "game/Park/Park.h"
#include "game/Park/ParkEntrance.h"
#include "game/ParkEditor/ParkEditorTypes.h"
#include "game/ViewManager/ModalPanelsManager.h"

namespace Kelvane::Orvo {

// An open bubble on the land is closed first, whatever the icon goes on to do. An empty parkEntity
// means the entrance, and without a park the tap does nothing more.
void ParkEntityIconMarker::UI_IconMarkerButtonPressed() {
    if (ParkExpansionIconMarkerManager::HasInstance()) ParkExpansionIconMarkerManager::CloseCurrentlyOpenedIconMarker();
    if (ParkEntity* const entity = parkEntity.Get())
        TapOnEntity(*entity);
    else if (Park::Instance())
        TapOnEntrance(Park::Instance()->GetParkEntrance());
}

void ParkEntityIconMarker::TapOnEntrance(ParkEntrance& entrance) {
    // Kept aside because the next line overwrites it. The marker has to be None before the cash is
    // collected, or SetMarker would still see cash and refuse the fireworks.
    const Marker tapped = currentMarker;
    SetMarker(Marker::None);
    if (tapped == Marker::FireworksShow) {
        PeepView::CloseView();
        return ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = View::FireworkShowView});
    }
    entrance.CollectCash(true);
    entrance.UpdateSecondaryIconMarkers();  // the fireworks may have waited behind the cash
}

// These two markers select the entity in the editor instead of taking something from it. Give is
// not told which of the other markers was showing.
void ParkEntityIconMarker::TapOnEntity(ParkEntity& entity) {
    if (currentMarker == Marker::Disconnected || currentMarker == Marker::NotOpen)
        EventSystem::Dispatch<ParkEditorEvent::ParkEntitySelected>(engine::Shared(&entity));
    else
        entity.parkEntityConstruction->Give(Taking::BySign);
}

}  // namespace Kelvane::Orvo
