#pragma once
#include "game/Core/Events/IEventObserver.h"
#include "game/MiniGames/MiniGameTypes.h"
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewId.h"

namespace engine {
class Label;
}  // namespace engine

namespace Kelvane::Orvo {

class Countdown;
class MainHudInfoBar;
class MiniGamePanel;
class RowList;

// The choice of mini-games, side by side. While the weekly event is open it shows the featured one, and what the player has won. It opens
// with the MiniGameTypeEnum that it draws the eye to.
class MiniGamesSelectionView final : public BaseView, public IEventObserver {
public:
    REFLECTED;
    using BaseView::TransitionIn;
    void TransitionIn() override;
    void UpdateView(const engine::Data& data) override;
    void TransitionOut(ViewTransitionComplete onOutComplete) override;  // raises MiniGamesUIEvent::ArcadePalaceClosed
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

    void UI_OpenLeaderboard();
    void UI_ShowHelp();
    void UI_CloseView();

private:
    void OnBackButtonPressedCallBack() override { UI_CloseView(); }
    void OnPressed(MiniGamePanel& panel);  // plays it, or leads to what is missing: the card in the shop, or the ride in the build menu
    void ShowEvent();
    void ShowTeddyBears(int32_t count);

    MainHudInfoBar *coinBar = nullptr, *ticketBar = nullptr;
    RowList* miniGames = nullptr;  // of MiniGamePanel
    // The event, while it is open
    engine::SceneObject* eventPromotion = nullptr;
    Countdown* eventTimer = nullptr;
    engine::Label* teddyCount = nullptr;  // the player's, of this week
};

VIEW_ID(MinigamesSelectionView)

}  // namespace Kelvane::Orvo
