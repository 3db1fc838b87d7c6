#pragma once
#include <vector>

#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewId.h"

namespace engine {
class Label;
class SceneObject;
}  // namespace engine

namespace Kelvane::Orvo {

// The trading fair's screen: what it gives for which cards. The build menu, to which it leads, has the player's cards.
class TradingFairView final : public BaseView {
public:
    REFLECTED;
    void TransitionIn() override;
    void TransitionOut(ViewTransitionComplete onOutComplete) override;
    void UI_ChooseCard();
    void UI_CloseView();
    void UI_QuestionMark();

private:
    void OnBackButtonPressedCallBack() override { UI_CloseView(); }
    void OnStarted() override;
    void InitializeCardRules();

    engine::SceneObject* rules = nullptr;
    // For common, rare, epic and legendary cards
    std::vector<engine::Label*> rewardCardAmounts, heartCosts, cardCosts;
};

VIEW_ID(TradingFairView)

}  // namespace Kelvane::Orvo
