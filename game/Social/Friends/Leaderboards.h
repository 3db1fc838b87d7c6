#pragma once
#include <cstdint>
#include <limits>
#include <optional>
#include <string>
#include <vector>

#include "engine/core/DateTime.h"
#include "engine/core/Reply.h"

namespace Kelvane::Orvo {

struct LeaderboardEntry {
    std::string playerId, name;
    int32_t rank = 0;  // from 1
    int32_t score = 0;
    int32_t level = 0;  // 0: unknown
    bool isVIP = false;
};

// The players ranked by one statistic, as they stood when it was asked for.
struct Leaderboard {
    std::string statistic;
    std::vector<LeaderboardEntry> entries;
    int32_t leftOut = 0;                        // before its last entry, of those who must not be ranked
    int32_t version = 0;                        // of a statistic that starts anew: its period
    std::optional<engine::DateTime> nextReset;  // server time; none: it never starts anew, or the period is over

    const LeaderboardEntry* Find(const std::string& playerId) const;  // or none
};

// Reads and feeds the leaderboards of the backend. Who must not be ranked is left out, and the others move up: developers, scores that
// nobody can have, and players who withdrew theirs.
class Leaderboards {
public:
    static constexpr int32_t CURRENT = -1;
    struct Question {
        std::string statistic;
        int32_t count = 50;  // at most 100
        int32_t version = CURRENT;
        int32_t highestScore = std::numeric_limits<int32_t>::max();  // more than that is not credible
    };
    using Answer = engine::Reply<const Leaderboard&>;
    static void GetTop(const Question& question, Answer answer);
    // The player is always among them. Who has not taken part stands last, with no score.
    static void GetAroundPlayer(const Question& question, Answer answer);

    // For statistics that add up what they are sent. It is repeated until it counts, also after the screen has closed, but never counts
    // twice: after a failure the player's own score tells whether it had arrived.
    static void AddScore(const std::string& statistic, int32_t points);
};

}  // namespace Kelvane::Orvo
