/*
 * Holds the score and the running state that the games share, and tells them and the listener of
 * changes.
 */
#include "game/MiniGames/MiniGame.h"

#include "engine/resources/Assets.h"
#include "game/Core/Events/EventSystem.h"

REFLECT(Kelvane::Orvo::MiniGame)

namespace Kelvane::Orvo {

void MiniGame::Begin(const MiniGameScore& emptyScore) {
    score = emptyScore;
    isRunning = true;
    OnBegun();
}

engine::Task<> MiniGame::End() {
    isRunning = false;
    auto ending = ShowEnd();
    co_await ending;
}

engine::Task<> MiniGame::ShowEnd() { co_return; }

void MiniGame::AddPoints(int32_t points) {
    if (!isRunning) return;
    // Read before the points are added, to notice a mark crossed in either direction.
    const int32_t bracket = score.GetBracket();
    score.Add(points);
    if (score.GetBracket() != bracket) OnBracketChanged();
    onScored();
}

}  // namespace Kelvane::Orvo
