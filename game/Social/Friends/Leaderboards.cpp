#include "game/Social/Friends/Leaderboards.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

const LeaderboardEntry* Leaderboard::Find(const std::string&) const {
    NOT_BUILT_YET("");
    return nullptr;
}

void Leaderboards::GetTop(const Question&, Answer) { NOT_BUILT_YET(""); }
void Leaderboards::GetAroundPlayer(const Question&, Answer) { NOT_BUILT_YET(""); }
void Leaderboards::AddScore(const std::string&, int32_t) { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
