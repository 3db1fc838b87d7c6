#pragma once
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewId.h"

namespace engine {
class Label;
}

namespace Kelvane::Orvo {

class LevelContent;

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

private:
    void OnBackButtonPressedCallBack() override { UI_CloseButton(); }

    engine::Label* levelCenterLabel = nullptr;
    LevelContent* centerContent = nullptr;
};

VIEW_ID(LevelUpView)
VIEW_ID(LevelUpViewPrestige)

}  // namespace Kelvane::Orvo
