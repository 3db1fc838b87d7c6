#pragma once
#include "game/ViewManager/BaseView.h"

namespace Kelvane::Orvo {

// The layer on which the landmarks' markers show.
class LandmarksIconMarkersView final : public BaseView {
public:
    REFLECTED;
    void TransitionIn() override;
    void TransitionOut(ViewTransitionComplete onOutComplete) override;

private:
    void OnBackButtonPressedCallBack() override;  // closes an open bubble
};

}  // namespace Kelvane::Orvo
