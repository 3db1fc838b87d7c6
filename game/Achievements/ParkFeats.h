#pragma once
#include <cstdint>
#include <map>
#include <optional>
#include <set>
#include <string>
#include <vector>

#include "game/Achievements/AchievementManagerTypes.h"

namespace Kelvane::Orvo {

class CoasterBrick;
class Park;
struct AchievementData;

// What the open park has that achievements look at. It is measured as a whole, so nobody has to tell of each thing that comes,
// goes or changes.
class ParkFeats {
public:
    static ParkFeats Of(const Park& park);
    // How much of an achievement the park reaches. None for goals that it does not show.
    std::optional<uint64_t> GetValue(const AchievementData& achievement) const;
    // Of a collection, all that there is; none for other goals.
    static std::optional<int32_t> GetWhole(AchievementGoalEnum goal);

private:
    using Names = std::set<std::string, std::less<>>;
    uint64_t CountCoasters(AchievementGoalEnum goal, int32_t value) const;

    std::map<AchievementGoalEnum, Names> kinds;       // the different cards and types that stand here
    std::map<AchievementGoalEnum, uint64_t> amounts;  // counts, and shares in per cent
    std::vector<int32_t> decorations;                 // of each ride
    std::vector<const CoasterBrick*> openCoasters;
    int32_t rides = 0, brokenRides = 0;
};

}  // namespace Kelvane::Orvo
