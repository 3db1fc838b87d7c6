#include "game/Missions/Objective.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

std::optional<ObjectiveStep> ObjectiveStep::Of(const Event&, const engine::Data&) {
    NOT_BUILT_YET("");
    return {};
}

bool ObjectiveKind::Add(ObjectiveEnum, const ObjectiveKind&) {
    NOT_BUILT_YET("");
    return false;
}
const ObjectiveKind* ObjectiveKind::Find(ObjectiveEnum) {
    NOT_BUILT_YET("");
    return nullptr;
}

}  // namespace Kelvane::Orvo
