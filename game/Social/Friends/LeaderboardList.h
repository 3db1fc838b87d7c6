#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "game/Social/Friends/PlayerRow.h"

namespace Kelvane::Orvo {

class LeaderboardTooltip;
class RowList;
struct Leaderboard;
struct LeaderboardEntry;
struct MiniGameEventLeaderboardDescriptions;

// A player in a leaderboard.
class LeaderboardRow final : public PlayerRow {
public:
    REFLECTED;
    using WriteScore = std::string (*)(int32_t score);
    void ShowEntry(const LeaderboardEntry& entry, WriteScore write);    // none: the plain number
    void ShowPrize(const MiniGameEventLeaderboardDescriptions* prize);  // that this place brings; or none

private:
    void OnCreated() override;

    engine::Label *rankText = nullptr, *scoreText = nullptr;
    std::vector<engine::SceneObject*> rankImages;  // for the first places
    engine::Image* prizeImage = nullptr;
    LeaderboardTooltip* prizeTooltip = nullptr;
};

// A leaderboard on a screen. The player's own row stays in view beside the list, also when they are not among the best.
class LeaderboardList final : public engine::Component {
public:
    REFLECTED;
    void Show(const Leaderboard& leaderboard);
    void ShowOwn(const LeaderboardEntry& entry);
    void Clear();

    // Set before: how scores are written, and which places bring something
    LeaderboardRow::WriteScore writeScore = nullptr;
    const MiniGameEventLeaderboardDescriptions* (*prizeOf)(int32_t rank) = nullptr;

private:
    RowList* players = nullptr;  // of LeaderboardRow
    LeaderboardRow* ownRow = nullptr;
};

}  // namespace Kelvane::Orvo
