#pragma once
#include <optional>

#include "engine/core/Task.h"
#include "game/Gfx/CeremonyLock.h"
#include "game/MiniGames/MiniGamesManager.h"
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewId.h"

namespace engine {
class Camera;
class Image;
class Label;
}  // namespace engine

namespace Kelvane::Orvo {

class MiniGame;
class MiniGameGauge;
class MiniGameResultPanel;

// Plays a mini-game on the whole screen, from the countdown to the way back. It opens with the MiniGameTypeEnum, which MiniGamesManager has
// taken the price for.
class MiniGamesView final : public BaseView {
public:
    REFLECTED;
    void UpdateView(const engine::Data& data) override;
    void TransitionOut(ViewTransitionComplete onOutComplete) override;  // the park, its music and its touches are back
    void UI_Tap() { hasTapped = true; }                                 // on the result: goes on

protected:
    void OnBackButtonPressedCallBack() override;  // ends a play early, if the player means it

private:
    engine::Task<> Play();  // all of it, one step after the other
    engine::Task<> CountDown();
    engine::Task<> RunClock();
    engine::Task<> Pause(float seconds) const;  // until the player leaves
    engine::Task<> OfferDouble(MiniGamesManager::Result result);
    void TakeOverScreen();
    void GoBack(const MiniGamesManager::Result& result);  // to the choice of games, while the reward flies to the HUD

    engine::SceneObject* gameParent = nullptr;  // takes the game's template
    MiniGameGauge* gauge = nullptr;
    engine::Label* timeText = nullptr;
    engine::Image* timeGauge = nullptr;
    engine::SceneObject* startOverlay = nullptr;
    engine::Label *goalText = nullptr, *counterText = nullptr;
    MiniGameResultPanel* result = nullptr;

    MiniGameTypeEnum game{};
    engine::Ref<MiniGame> running;
    engine::Ref<engine::Camera> parkCamera;
    std::optional<CeremonyLock> counters;  // stand still until the reward flies
    bool hasLeft = false, isOver = false, hasTapped = false, isDoubled = false;
};

VIEW_ID(MiniGamesView)

}  // namespace Kelvane::Orvo
