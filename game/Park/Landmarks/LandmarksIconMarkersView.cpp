/*
 * Hands its host object to the marker manager when it opens and takes the markers down when it
 * closes.
 */
#include "game/Park/Landmarks/LandmarksIconMarkersView.h"

#include "engine/scene/SceneObject.h"
#include "game/Park/Landmarks/LandmarksIconMarkerManager.h"

namespace Kelvane::Orvo {

REFLECT(LandmarksIconMarkersView)
REFLECT_BASE(LandmarksIconMarkersView, FloatingView)

void LandmarksIconMarkersView::TransitionIn() {
    if (const auto markers = LandmarksIconMarkerManager::Instance()) markers->OnLandmarksIconMarkersViewOpened(Host());
    BaseView::TransitionIn();
}
// A press that closes a bubble ends there. The base handling runs when no bubble was open or there
// is no manager, so leaving takes a second press.
void LandmarksIconMarkersView::OnBackButtonPressedCallBack() {
    const auto markers = LandmarksIconMarkerManager::Instance();
    if (!markers || !markers->CloseIconMarkerBubbles()) BaseView::OnBackButtonPressedCallBack();
}
void LandmarksIconMarkersView::TransitionOut(ViewTransitionComplete onOutComplete) {
    if (const auto markers = LandmarksIconMarkerManager::Instance()) markers->OnLandmarksIconMarkersViewClosed();
    BaseView::TransitionOut(std::move(onOutComplete));
}

}  // namespace Kelvane::Orvo
