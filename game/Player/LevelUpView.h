#pragma once
#include "game/ViewManager/BaseView.h"

namespace Kelvane::Orvo {

class LevelInfoView;

// Celebrates a new level with fireworks. What the level brings is the player's before; however this closes, its card pack is shown next.
// CelebrationManager opens it.
class LevelUpView final : public BaseView {
public:
    REFLECTED;
    static void AddAppropriateViewBasedOnPlayerLevel();  // prestige levels have a look of their own
    void UI_CloseButton();

    using BaseView::TransitionIn;
    void TransitionIn() override;
    void TransitionOut(ViewTransitionComplete onOutComplete) override;
    void UpdateView(const engine::Data& data) override;  // the level

private:
    void OnBackButtonPressedCallBack() override { UI_CloseButton(); }

    LevelInfoView* levelInfoView = nullptr;
};

}  // namespace Kelvane::Orvo
