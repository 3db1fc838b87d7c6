#pragma once
#include <cstdint>

#include "engine/core/Callback.h"
#include "engine/core/Task.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "game/MiniGames/MiniGameScore.h"

namespace Kelvane::Orvo {

// The base of the games. Each is a template of its own, "MiniGames/<its MiniGameTypeEnum>", and knows only how it is played and what a hit
// is worth. MiniGamesView starts it, stops it when the time is up, and does all the rest.
class MiniGame : public engine::Component {
public:
    REFLECTED;
    void Begin(const MiniGameScore& emptyScore);
    // Nothing counts any more. It is over when the game has shown its end, if it has one.
    engine::Task<> End();
    const MiniGameScore& GetScore() const { return score; }
    engine::Callback<> onScored;  // the points are others

protected:
    bool IsRunning() const { return isRunning; }
    void AddPoints(int32_t points);  // below 0: they are taken away. Nothing unless it runs
    virtual void OnBegun() {}
    virtual void OnBracketChanged() {}  // another mark was reached, or lost again: here it becomes harder or easier
    virtual engine::Task<> ShowEnd();   // at once

private:
    MiniGameScore score;
    bool isRunning = false;
};

}  // namespace Kelvane::Orvo
