#pragma once
#include "game/Player/LevelMap/ProgressionMapSet.h"
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewId.h"

namespace Kelvane::Orvo {

class ProgressionMapScroller final : public PooledScroller<ProgressionMapLevel, ProgressionMapSet> {
public:
    REFLECTED;
    // Both count the road in levels from its left end.
    void ScrollToMiddle(float place);
    float GetMiddle() const;
};

// The road of all player levels, from the first one on, with what each brings. It opens at the player's own. The HUD's ring opens it in the
// main park; elsewhere it opens LevelInfoView.
class ProgressionMapView final : public BaseView {
public:
    REFLECTED;
    using BaseView::TransitionIn;
    void TransitionIn() override;
    void UI_ScrollForward();  // many levels at once
    void UI_ScrollBackward();
    void UI_CloseButton() { Close(); }

private:
    static constexpr float SKIPPED_LEVELS = 20;
    void Skip(float pieces);
    engine::Task<> ShowPlayersLevel();
    void OnBackButtonPressedCallBack() override { UI_CloseButton(); }

    ProgressionMapScroller* levels = nullptr;
    engine::Button *fastScrollForwardButton = nullptr, *fastScrollBackwardButton = nullptr;
};

VIEW_ID(ProgressionMapView)

}  // namespace Kelvane::Orvo
