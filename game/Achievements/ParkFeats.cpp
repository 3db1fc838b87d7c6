#include "game/Achievements/ParkFeats.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

ParkFeats ParkFeats::Of(const Park&) {
    NOT_BUILT_YET("");
    return {};
}
std::optional<uint64_t> ParkFeats::GetValue(const AchievementData&) const {
    NOT_BUILT_YET("");
    return {};
}
std::optional<int32_t> ParkFeats::GetWhole(AchievementGoalEnum) {
    NOT_BUILT_YET("");
    return {};
}
uint64_t ParkFeats::CountCoasters(AchievementGoalEnum, int32_t) const {
    NOT_BUILT_YET("");
    return 0;
}

}  // namespace Kelvane::Orvo
