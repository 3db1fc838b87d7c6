#pragma once
#include "game/MiniGames/MiniGamesManager.h"
#include "game/ViewManager/BaseView.h"
#include "tests/game/MiniGames/MiniGameHand.h"
#include "tests/game/ParkEditor/EditorTest.h"

namespace Kelvane::Orvo {

// A player of level 12 who plays mini-games in the open park, by touches.
class MiniGamesTest : public EditorTest {
protected:
    static MiniGamesManager& Manager() { return *MiniGamesManager::Instance(); }
    static BaseView* Open(int32_t view);  // or none
    void OpenWithStreet();
    void PressPlay(MiniGameTypeEnum game);                                  // on the screen to choose from
    void PlayToTheEnd(MiniGameTypeEnum game, MiniGameHand::Player player);  // until the result waits for a tap
    void TapResult(bool watchesVideo = false);                              // back to the choice, past the offer to double it
};

}  // namespace Kelvane::Orvo
