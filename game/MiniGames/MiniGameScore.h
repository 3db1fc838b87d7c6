#pragma once
#include <array>
#include <cstdint>
#include <vector>

namespace Kelvane::Orvo {

// The points of a play on a gauge with four marks. Each of the first three that was ever reached brings a reward; the last one is the top.
class MiniGameScore {
public:
    static constexpr int32_t MARKS = 4, REWARDS = 3;
    MiniGameScore() = default;
    explicit MiniGameScore(const std::vector<int32_t>& scoreBracket);

    void Add(int32_t more);  // there are never fewer than 0
    int32_t GetPoints() const { return points; }
    int32_t GetBracket() const;                                   // how many of the first three marks the points reach now
    int32_t GetWinningBracket() const { return winningBracket; }  // and how many they have reached before
    float GetFill(int32_t score) const;                           // its place on the gauge, on which the marks are equally far apart

private:
    std::array<int32_t, MARKS> marks{};
    int32_t points = 0, winningBracket = 0;
};

}  // namespace Kelvane::Orvo
