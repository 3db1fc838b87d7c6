#pragma once
#include "game/Player/LevelMap/ProgressionMapSet.h"
#include "game/ViewManager/BaseView.h"

namespace Kelvane::Orvo {

class ProgressionMapScroller final : public PooledScroller<ProgressionMapLevel, ProgressionMapSet> {
public:
    REFLECTED;
};

// The road of all player levels, from the first one on, with what each brings. It opens at the player's own. The HUD's ring opens it in the
// main park; elsewhere it opens LevelInfoView.
class ProgressionMapView final : public BaseView {
public:
    REFLECTED;
    using BaseView::TransitionIn;
    void TransitionIn() override;
    void TransitionOut(ViewTransitionComplete onOutComplete) override;
    void UI_ScrollForward();  // many levels at once
    void UI_ScrollBackward();
    void UI_CloseButton() { Close(); }

private:
    static constexpr int32_t SKIPPED_LEVELS = 20;
    void OnBackButtonPressedCallBack() override { UI_CloseButton(); }

    ProgressionMapScroller* levels = nullptr;
    engine::Button *fastScrollForwardButton = nullptr, *fastScrollBackwardButton = nullptr;
};

}  // namespace Kelvane::Orvo
