#pragma once
#include "game/ViewManager/FloatingView.h"
#include "game/ViewManager/ViewId.h"

namespace Kelvane::Orvo {

// The layer on which the landmarks' markers show.
class LandmarksIconMarkersView final : public FloatingView {
public:
    REFLECTED;
    void TransitionIn() override;
    void TransitionOut(ViewTransitionComplete onOutComplete) override;

private:
    void OnBackButtonPressedCallBack() override;  // closes an open bubble
};

VIEW_ID(LandmarksIconMarkersView)

}  // namespace Kelvane::Orvo
