#pragma once
#include <vector>

#include "game/ViewManager/BaseView.h"

namespace engine {
class Label;
class RectTransform;
}  // namespace engine

namespace Kelvane::Orvo {

// The trading fair's screen: what it gives for which cards. The build menu beside it has the player's cards.
class TradingFairView final : public BaseView {
public:
    REFLECTED;
    void TransitionIn() override;
    void TransitionOut(ViewTransitionComplete onOutComplete) override;
    void UpdateView(const engine::Data& data) override;  // a SelectionViewUIType of the build menu, which needs the room
    void UI_QuestionMark();

private:
    void OnStarted() override;
    void InitializeCardRules();

    // For common, rare, epic and legendary cards
    std::vector<engine::Label*> rewardCardAmounts, heartCosts, cardCosts;
    engine::RectTransform* rulesBackgroundTransform = nullptr;
};

}  // namespace Kelvane::Orvo
