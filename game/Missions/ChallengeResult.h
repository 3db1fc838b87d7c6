#pragma once
#include <cstdint>
#include <string>
#include <vector>

namespace Kelvane::Orvo {

class CoasterBrick;
struct ChallengeTable;

// One goal of a coaster challenge, in the words of its screen.
struct ChallengeGoal {
    std::string name;     // "Drops, at least"
    std::string wanted;   // "2", or "2-4"
    std::string reached;  // empty: not measured yet
    bool isMet = false;
};

// How a coaster does in a challenge: the goals that the challenge has, in the order of the table.
struct ChallengeResult {
    bool isOfType = false;  // there is a coaster, and it is of the wanted type
    // It is also closed and not too long, and a lap was measured. Only then the goals tell what it reaches.
    bool isMeasured = false;
    std::vector<ChallengeGoal> goals;
    bool IsMet() const;
    int32_t CountMet() const;

    static ChallengeResult Of(const ChallengeTable& challenge, const CoasterBrick* coaster);  // none: only what is wanted
};

}  // namespace Kelvane::Orvo
