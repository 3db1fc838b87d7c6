#pragma once
#include <cstdint>

#include "engine/core/Callback.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "game/MiniGames/MiniGamesManager.h"

namespace engine {
class Button;
class Image;
class Label;
}  // namespace engine

namespace Kelvane::Orvo {

class Countdown;

// A game on the screen to choose from: a small scene that shows how it is played, and what a play costs, or what is missing for one.
class MiniGamePanel final : public engine::Component {
public:
    REFLECTED;
    void Show(MiniGameTypeEnum newGame);
    void ShowEvent(bool isFeatured, int32_t teddyBears);  // of the week
    MiniGameTypeEnum Game() const { return game; }
    void UI_Press() { onPressed(*this); }
    engine::Callback<MiniGamePanel&> onPressed;

private:
    void ShowPrice();

    engine::Label *gameName = nullptr, *description = nullptr;
    engine::SceneObject* preview =
        nullptr;  // takes the template "MiniGames/<the game>_Preview"; it stands still while the game can't be played
    engine::Label* lockedMessage = nullptr;  // instead of the description
    // The button's words: play, place, take from the box, or find the card
    engine::Button* playButton = nullptr;
    engine::Label* playButtonText = nullptr;
    engine::Image* priceIcon = nullptr;  // with the price; neither for a free play
    engine::Label* price = nullptr;
    Countdown* freePlayIn = nullptr;
    engine::SceneObject* eventGroup = nullptr;
    engine::Label* earnedVozivud = nullptr;

    MiniGameTypeEnum game{};
    bool isWaiting = false;  // for the next free play
};

}  // namespace Kelvane::Orvo
