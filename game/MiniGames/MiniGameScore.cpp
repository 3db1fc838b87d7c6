/*
 * Counts the points of one play and measures them against its marks.
 */
#include "game/MiniGames/MiniGameScore.h"

#include <algorithm>

namespace Kelvane::Orvo {

MiniGameScore::MiniGameScore(const std::vector<int32_t>& scoreBracket) {
    std::copy_n(scoreBracket.begin(), std::min(scoreBracket.size(), marks.size()), marks.begin());
}

void MiniGameScore::Add(int32_t more) {
    points = std::max(0, points + more);
    winningBracket = std::max(winningBracket, GetBracket());
}

int32_t MiniGameScore::GetBracket() const {
    // A mark of 0 counts as unset and is not reached.
    return static_cast<int32_t>(
        std::count_if(marks.begin(), marks.begin() + REWARDS, [this](int32_t mark) { return mark > 0 && points >= mark; }));
}

// With marks at 100, 200, 400 and 800, a score of 300 gives (2 + 100 / 200) / 4 = 0.625.
float MiniGameScore::GetFill(int32_t score) const {
    if (score <= 0) return 0;
    int32_t below = 0;
    for (size_t i = 0; i < marks.size(); below = marks[i++])
        if (score < marks[i])
            return (static_cast<float>(i) + static_cast<float>(score - below) / static_cast<float>(marks[i] - below)) / MARKS;
    return 1;
}

}  // namespace Kelvane::Orvo
