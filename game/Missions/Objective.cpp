#include "game/Missions/Objective.h"

#include <algorithm>

#include "engine/records/Enum.h"
#include "game/Missions/CardPurchases.h"
#include "game/Missions/ObjectiveTargets.h"

namespace Kelvane::Orvo {

// Numbers of three types travel with these events.
std::optional<ObjectiveStep> ObjectiveStep::Of(const Event& gameEvent, const engine::Data& data) {
    if (!gameEvent.Is<ObjectiveEnum>()) return std::nullopt;
    ObjectiveStep step{.event = gameEvent.As<ObjectiveEnum>()};
    if (const auto* const ofCard = data.As<ObjectiveCardData>()) step.amount = ofCard->amount, step.subject = ofCard->identificationName;
    if (const auto* const ofType = data.As<ObjectiveCardTypeData>())
        step.amount = ofType->amount, step.subject = engine::NameOf(ofType->cardType);
    if (const auto* const text = data.As<std::string>()) step.subject = *text;
    if (const auto* const number = data.As<int32_t>()) step.amount = static_cast<uint64_t>(std::max(0, *number));
    if (const auto* const number = data.As<uint64_t>()) step.amount = *number;
    return step;
}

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

using Targets = ObjectiveTargets;

template <bool (*IS_POSSIBLE)()>
static void DrawIf(const MissionTable& row, Objective& objective) {
    if (IS_POSSIBLE()) Targets::DrawInRange(row, objective);
}

template <uint64_t (*GET_POSSIBLE)()>
static void DrawPossible(const MissionTable& row, Objective& objective) {
    Targets::DrawUpTo(row, objective, GET_POSSIBLE());
}

template <uint64_t (*GET_USUAL)()>
static void DrawUsual(const MissionTable& row, Objective& objective) {
    Targets::DrawAbout(row, objective, GET_USUAL());
}

}  // namespace Kelvane::Orvo
