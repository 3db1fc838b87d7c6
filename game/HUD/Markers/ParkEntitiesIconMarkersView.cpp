/*
 * Ties the markers to the life of a view: opening lends its scene object to both marker managers,
 * and closing takes it back. Filters arrive as the view's data and are passed on to the icons'
 * manager. Either manager may be absent, and the other is still served.
 */
#include "game/HUD/Markers/ParkEntitiesIconMarkersView.h"

#include "engine/scene/SceneObject.h"
#include "game/HUD/Markers/ParkEntitiesIconMarkerManager.h"
#include "game/HUD/Markers/ParkExpansionIconMarkerManager.h"

namespace Kelvane::Orvo {

REFLECT(ParkEntitiesIconMarkersView)
REFLECT_BASE(ParkEntitiesIconMarkersView, FloatingView)

void ParkEntitiesIconMarkersView::TransitionIn() {
    if (const auto icons = ParkEntitiesIconMarkerManager::Instance()) icons->OnParkEntitiesIconMarkersViewOpened(Host());
    if (const auto land = ParkExpansionIconMarkerManager::Instance()) land->OnParkExpansionIconMarkerViewOpened(Host());
    BaseView::TransitionIn();
}

void ParkEntitiesIconMarkersView::TransitionOut(ViewTransitionComplete onOutComplete) {
    // Both managers are told before the base class starts the closing, so the icons' parents are
    // already out of the view when it goes.
    if (const auto icons = ParkEntitiesIconMarkerManager::Instance()) icons->OnParkEntitiesIconMarkersViewClosed();
    if (const auto land = ParkExpansionIconMarkerManager::Instance()) land->OnParkExpansionIconMarkerViewClosed();
    BaseView::TransitionOut(std::move(onOutComplete));
}

void ParkEntitiesIconMarkersView::OnBackButtonPressedCallBack() {
    // The back button is spent on an open marker first; only when there was none to close does the
    // view handle it.
    if (!ParkExpansionIconMarkerManager::CloseCurrentlyOpenedIconMarker()) BaseView::OnBackButtonPressedCallBack();
}

void ParkEntitiesIconMarkersView::UpdateView(const engine::Data& data) {
    const auto* const filters = data.As<std::vector<IconMarkerTypeFilter>>();
    // No data means an empty list, which lifts the filters. Data of another type is ignored and
    // leaves the present filters in force.
    if (const auto icons = ParkEntitiesIconMarkerManager::Instance(); icons && (filters || data.IsNone()))
        icons->UpdateShowIconFilters(filters ? *filters : std::vector<IconMarkerTypeFilter>());
}

}  // namespace Kelvane::Orvo
