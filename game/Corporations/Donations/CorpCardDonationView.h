#pragma once
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewId.h"

namespace engine {
class Button;
class Label;
}  // namespace engine

namespace Kelvane::Orvo {

// Lies over the park while the player looks for the card to ask the corporation for: how many of each rarity a request brings. The card's
// own screen sends it. It raises GameStateEvent::CorpCardTradeState as it opens, and each way out QuitCorpCardTradeState.
class CorpCardDonationView final : public BaseView {
public:
    REFLECTED;
    void UI_CloseButton();  // back to the park as it was
    using BaseView::TransitionIn;
    void TransitionIn() override;
    void TransitionOut(ViewTransitionComplete onOutComplete) override;

private:
    void OnBackButtonPressedCallBack() override { UI_CloseButton(); }
    engine::Button* closeButton = nullptr;
    engine::Label *commonAmount = nullptr, *rareAmount = nullptr, *epicAmount = nullptr;
};

VIEW_ID(CorpCardDonationView)

}  // namespace Kelvane::Orvo
