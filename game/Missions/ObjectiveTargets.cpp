#include "game/Missions/ObjectiveTargets.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

uint64_t ObjectiveTargets::GetMin(const MissionTable&, const Objective&) {
    NOT_BUILT_YET("");
    return 0;
}
uint64_t ObjectiveTargets::GetMax(const MissionTable&, const Objective&) {
    NOT_BUILT_YET("");
    return 0;
}
void ObjectiveTargets::DrawInRange(const MissionTable&, Objective&) { NOT_BUILT_YET(""); }
void ObjectiveTargets::DrawUpTo(const MissionTable&, Objective&, uint64_t) { NOT_BUILT_YET(""); }
void ObjectiveTargets::DrawAbout(const MissionTable&, Objective&, uint64_t) { NOT_BUILT_YET(""); }
void ObjectiveTargets::DrawForCards(const MissionTable&, Objective&, std::span<const MissionParametersEnum>, Draw) { NOT_BUILT_YET(""); }
bool ObjectiveTargets::Matches(const BaseCardData&, const std::string&) {
    NOT_BUILT_YET("");
    return false;
}
bool ObjectiveTargets::HasTags(const BaseCardData&, const MissionTable&) {
    NOT_BUILT_YET("");
    return false;
}
uint64_t ObjectiveTargets::GetHourlyRevenue() {
    NOT_BUILT_YET("");
    return 0;
}

}  // namespace Kelvane::Orvo
