/*
 * Opens and closes the layers above the park from two things: whether they are wanted, which Show
 * and Hide record, and how much room the open screens leave. Arrange works out the whole result
 * from these each time, so it can be called after any change without knowing what was open before.
 */
#include "game/HUD/Markers/ParkMarkers.h"

#include "engine/core/PerRun.h"
#include "game/Core/Start/SystemManager.h"
#include "game/HUD/Markers/ParkEntitiesIconMarkerManager.h"
#include "game/HUD/Markers/ParkEntitiesIconMarkersView.h"
#include "game/HUD/ThoughtBubblesView.h"
#include "game/Park/Landmarks/LandmarksIconMarkersView.h"
#include "game/Park/Park.h"
#include "game/ViewManager/Surroundings.h"
#include "game/ViewManager/ViewManager.h"
#include "game/ViewManager/ViewRegistrar.h"

namespace Kelvane::Orvo {

static engine::PerRun<bool> areWanted;

void ParkMarkers::Show() {
    areWanted = true;
    Arrange();
}
void ParkMarkers::Hide() {
    areWanted = false;
    Arrange();
}

// The last events of a park may come while it is being left: then nothing opens any more.
void ParkMarkers::Arrange() {
    ViewManager& views = ViewManager::Instance();
    const MarkersLeft left = *areWanted ? Surroundings::GetMarkersLeft() : MarkersLeft::Nothing;
    // The thoughts go first: they need All, while the icons stay for anything above Nothing.
    if (left != MarkersLeft::All) views.CloseIfOpen(View::ThoughtBubblesView);
    if (left == MarkersLeft::Nothing)
        for (const int32_t view : {View::ParkEntitiesIconMarkersView, View::LandmarksIconMarkersView}) views.CloseIfOpen(view);
    // Stands behind the closing, so that layers can still be closed when the player is no longer
    // in a park.
    if (left == MarkersLeft::Nothing || !Park::IsCurrentlyInPark() || SystemManager::IsIn(Parks::Preview)) return;
    ParkEntitiesIconMarkerManager::OpenView();
    if (left == MarkersLeft::All) ThoughtBubblesView::Open();
    // Arrange runs often, so a view that is already active is not added again.
    if (views.IsRegistered(View::LandmarksIconMarkersView) && !views.IsActiveView(View::LandmarksIconMarkersView))
        views.AddView(View::LandmarksIconMarkersView);
}

}  // namespace Kelvane::Orvo
