#include "game/HUD/Markers/ParkMarkers.h"

#include "game/Core/Start/SystemManager.h"
#include "game/HUD/Markers/ParkEntitiesIconMarkerManager.h"
#include "game/HUD/Markers/ParkEntitiesIconMarkersView.h"
#include "game/HUD/ThoughtBubblesView.h"
#include "game/Park/Landmarks/LandmarksIconMarkersView.h"
#include "game/Park/Park.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {

// The last events of a park may come while it is being left: then nothing opens any more.
void ParkMarkers::Show() {
    if (!Park::IsCurrentlyInPark() || SystemManager::IsIn(Parks::Preview)) return;
    ParkEntitiesIconMarkerManager::OpenView();
    ThoughtBubblesView::Open();
    ViewManager& views = ViewManager::Instance();
    if (views.IsRegistered(View::LandmarksIconMarkersView) && !views.IsActiveView(View::LandmarksIconMarkersView))
        views.AddView(View::LandmarksIconMarkersView);
}

void ParkMarkers::Hide() {
    for (const int32_t view : {View::ParkEntitiesIconMarkersView, View::ThoughtBubblesView, View::LandmarksIconMarkersView})
        ViewManager::Instance().CloseIfOpen(view);
}

}  // namespace Kelvane::Orvo
