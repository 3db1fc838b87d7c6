#pragma once
#include <cstdint>
#include <string>

#include "engine/core/Task.h"
#include "game/Core/Events/IEventObserver.h"
#include "game/Core/Start/Manager.h"
#include "game/Social/Friends/Leaderboards.h"

namespace Kelvane::Orvo {

// Ranks the players by what their parks are worth: all together, and those of a level among themselves. It tells the backend the player's
// value, and the player of a notable new rank. Nobody takes part below UNLOCK_LEVEL.
class ParkRanking final : public engine::Object, public IEventObserver, public Manager<ParkRanking, Lifetime::Park> {
public:
    static constexpr int32_t UNLOCK_LEVEL = 5;
    enum class Board : int32_t { Global, Local };

    ParkRanking();
    void Dispose();

    // The best, and the player's own entry whether it is among them or not.
    struct Standing {
        Leaderboard best;
        LeaderboardEntry own;
    };
    static void Get(Board board, engine::Reply<const Standing&> reply);
    static void PostValue();                       // what the player's parks are worth now
    static std::string WriteScore(int32_t score);  // as the park's value that it stands for
    // The one name for posts and reads. Levels above the regular ones share a board in tens.
    static std::string GetStatistic(Board board, int32_t level);

    // The first three places and the first ten are news, when the player was behind them before. Of both boards' the world's is told.
    struct NewRank {
        int32_t rank = 0;
        Board type = Board::Global;
        bool operator==(const NewRank&) const = default;
    };
    void HandleEvent(const Event& gameEvent,
                     const engine::Data& data) override;  // the park was entered or left, the player has a new level

private:
    engine::Task<> CompareRanks();  // with those that the account remembers
};

}  // namespace Kelvane::Orvo
