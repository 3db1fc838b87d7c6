#pragma once
#include "game/HUD/ParkEntityIconMarkerTypes.h"
#include "game/ViewManager/FloatingView.h"
#include "game/ViewManager/ViewId.h"

namespace Kelvane::Orvo {

// The layer in which the icons above the entities and the land are to be seen. Its data are the kinds to show, or none for all.
class ParkEntitiesIconMarkersView final : public FloatingView {
public:
    REFLECTED;
    using IconMarkerTypeFilter = Kelvane::Orvo::IconMarkerTypeFilter;

    using BaseView::TransitionIn;
    void TransitionIn() override;
    void TransitionOut(ViewTransitionComplete onOutComplete) override;
    void UpdateView(const engine::Data& data) override;  // a list of IconMarkerTypeFilter

private:
    void OnBackButtonPressedCallBack() override;  // closes the open bubble
};

VIEW_ID(ParkEntitiesIconMarkersView)

}  // namespace Kelvane::Orvo
