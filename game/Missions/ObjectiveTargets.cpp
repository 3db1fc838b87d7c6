/*
 * Draws the number that a new mission asks for, from the range in its table row and from what the
 * player could do now. The range is scaled for the objective's group of cards, so param has to be
 * set before a draw function runs. An objective1 of 0 afterwards means that no such mission fits
 * at the moment. The other helpers compare cards with a row, choose text keys and add up the
 * park's revenue.
 */
#include "game/Missions/ObjectiveTargets.h"

#include <algorithm>

#include "engine/core/Numbers.h"
#include "engine/core/Text.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Core/Maths/RandomNumberGenerator.h"
#include "game/Core/Start/SystemManager.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/Missions/MissionManager.h"
#include "game/Park/Bricks/BasicBrick.h"
#include "game/Park/Bricks/CollectableBrick.h"
#include "game/Park/Park.h"
#include "game/Park/ParkEntrance.h"
#include "game/Seasonal/SeasonalManager.h"

namespace Kelvane::Orvo {

// The first matching entry wins; a group of cards without one keeps the plain range. With a ratio
// of 0.5, bounds of 10 and 30 become 5 and 15.
static float GetRatio(const MissionTable& row, const Objective& objective) {
    if (objective.param.empty()) return 1;
    for (const auto& ratio : SystemManager::Instance()->GameDataProvider().GetNonNullInstances<MissionParamTable>())
        if (ratio.objective == row.objective && ratio.param == objective.param) return ratio.objectiveRatio;
    return 1;
}

static uint64_t Scale(const MissionTable& row, const Objective& objective, int32_t bound) {
    return engine::RoundToInteger<uint64_t>(std::max(0.0f, GetRatio(row, objective) * static_cast<float>(bound)));
}

uint64_t ObjectiveTargets::GetMin(const MissionTable& row, const Objective& objective) { return Scale(row, objective, row.minObjective1); }

uint64_t ObjectiveTargets::GetMax(const MissionTable& row, const Objective& objective) { return Scale(row, objective, row.maxObjective1); }

uint64_t ObjectiveTargets::RoundDown(const MissionTable& row, uint64_t value) {
    const auto step = static_cast<uint64_t>(std::max(1, row.roundObjective));
    return value / step * step;
}

bool ObjectiveTargets::HasDays(const MissionTable& row) { return row.timer >= 24 * 60; }

void ObjectiveTargets::DrawInRange(const MissionTable& row, Objective& objective) {
    const uint64_t min = GetMin(row, objective), max = std::max(min, GetMax(row, objective));
    // The 1 on top lets the maximum itself come out once the fraction is cut off.
    const auto drawn = static_cast<uint64_t>(RandomNumberGenerator::Range(static_cast<double>(min), static_cast<double>(max) + 1));
    // With a range of 15 to 25 and a step of 10, a draw of 17 is rounded to 10 and lifted back to
    // 15.
    objective.objective1 = std::clamp(RoundDown(row, drawn), min, max);
}

void ObjectiveTargets::DrawUpTo(const MissionTable& row, Objective& objective, uint64_t possible) {
    if (HasDays(row) && possible > 0) return DrawInRange(row, objective);
    // For a range of 5 to 20, 12 possible steps give 12, 50 give 20, and 3 give no target.
    const uint64_t target = std::min(possible, GetMax(row, objective));
    objective.objective1 = target >= GetMin(row, objective) ? target : 0;
}

void ObjectiveTargets::DrawAbout(const MissionTable& row, Objective& objective, uint64_t possible) {
    objective.objective1 = std::max(std::min(possible, GetMax(row, objective)), GetMin(row, objective));
}

void ObjectiveTargets::DrawForCards(const MissionTable& row, Objective& objective, std::span<const MissionParametersEnum> kinds,
                                    Draw draw) {
    constexpr FilterEnum SEASONS[]{FilterEnum::Vltine, FilterEnum::Easter,  FilterEnum::Summer,
                                   FilterEnum::Xmas,   FilterEnum::Glimmet, FilterEnum::Hlwn};
    std::vector<std::string> left{"Any"};
    if (!row.isTutorial) {
        left.clear();
        for (const MissionParametersEnum kind : kinds) left.emplace_back(engine::NameOf(kind));
        // A season is offered only if it is in the list above and the mission takes less than a
        // day.
        const FilterEnum season = SeasonalManager::Instance()->Current().season;
        if (std::ranges::find(SEASONS, season) != std::end(SEASONS) && !HasDays(row)) left.emplace_back(engine::NameOf(season));
    }
    // The name has to be set before draw runs, which scales and filters by it. Each try takes its
    // name out, so the loop ends even when none gets a target; param then keeps the last one
    // tried.
    while (!left.empty() && !objective.IsValid()) {
        const auto drawn = left.begin() + RandomNumberGenerator::Range(0, static_cast<int32_t>(left.size()));
        objective.param = *drawn;
        left.erase(drawn);
        draw(row, objective);
    }
}

// 123456 ends with a unit of 1000 and gives 123000; values below 1000 stay as they are.
uint64_t ObjectiveTargets::DropPrecision(uint64_t value) {
    uint64_t unit = 1;
    while (value / unit >= 1000) unit *= 10;
    return value / unit * unit;
}

std::string ObjectiveTargets::GetKeyForCards(const char* prefix, const MissionTable& row, const Objective& objective) {
    if (row.isTutorial || objective.param.empty() || objective.param == "Any") return row.locId;
    return prefix + engine::ToLower(objective.param);
}

bool ObjectiveTargets::Matches(const BaseCardData& card, const std::string& param) {
    return param.empty() || param == "Any" || param == engine::NameOf(card.cardType) || param == engine::NameOf(card.cardRarity) ||
           param == engine::NameOf(card.seasonal);
}

bool ObjectiveTargets::HasTags(const BaseCardData& card, const MissionTable& row) {
    // Empty tags ask for nothing, and a row without tags lets each card pass.
    return std::ranges::all_of(row.customParameters, [&](const std::string& tag) { return tag.empty() || card.HasTag(tag); });
}

uint64_t ObjectiveTargets::GetHourlyRevenue() {
    const Park* const park = Park::Instance();
    if (!park) return 0;
    int64_t revenue = park->GetParkEntrance().GetHourlyRevenue();
    for (const auto& entity : park->GetParkEntities()) {
        const auto* const cashRegister = entity->GetBrick<CollectableBrick>();
        const auto* const basic = entity->GetBrick<BasicBrick>();
        // Nobody has come for a new price yet.
        if (cashRegister && basic && !basic->PresimulationValueDirty()) revenue += cashRegister->GetHourlyRevenue();
    }
    // A negative sum would turn into a huge number in the cast.
    return static_cast<uint64_t>(std::max<int64_t>(0, revenue));
}

}  // namespace Kelvane::Orvo
