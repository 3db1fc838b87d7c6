/*
 * Turns game events into steps that missions can count, and holds the registry in which a kind of
 * objective is found by its enum value. Kinds are entered while the program starts and none is
 * taken out here, so a pointer from Find stays good.
 */
#include "game/Missions/Objective.h"

#include <algorithm>
#include <cstdlib>
#include <map>

#include "engine/records/Enum.h"

namespace Kelvane::Orvo {

// Numbers of three types travel with these events.
std::optional<ObjectiveStep> ObjectiveStep::Of(const Event& gameEvent, const engine::Data& data) {
    if (!gameEvent.Is<ObjectiveEnum>()) return std::nullopt;
    ObjectiveStep step{.event = gameEvent.As<ObjectiveEnum>()};
    if (const auto* const ofCard = data.As<ObjectiveCardData>()) step.amount = ofCard->amount, step.subject = ofCard->identificationName;
    if (const auto* const ofType = data.As<ObjectiveCardTypeData>())
        step.amount = ofType->amount, step.subject = engine::NameOf(ofType->cardType);
    if (const auto* const text = data.As<std::string>()) step.subject = *text;
    // Cast directly, -1 would become an enormous amount.
    if (const auto* const number = data.As<int32_t>()) step.amount = static_cast<uint64_t>(std::max(0, *number));
    if (const auto* const number = data.As<uint64_t>()) step.amount = *number;
    return step;
}

// The map is made at the first call, so it is there for whichever source enters its kind first.
static std::map<ObjectiveEnum, ObjectiveKind>& Kinds() {
    static std::map<ObjectiveEnum, ObjectiveKind> kinds;
    return kinds;
}

bool ObjectiveKind::Add(ObjectiveEnum objective, const ObjectiveKind& kind) {
    if (!Kinds().emplace(objective, kind).second) std::abort();
    return true;
}

const ObjectiveKind* ObjectiveKind::Find(ObjectiveEnum objective) {
    const auto found = Kinds().find(objective);
    return found == Kinds().end() ? nullptr : &found->second;
}

}  // namespace Kelvane::Orvo
