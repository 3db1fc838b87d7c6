/*
 * Loads the condition rows of four tables into one map by id and tests park entities against them.
 * Initialize has to run before the lookups, which find nothing in an empty map. GetConditions
 * turns the ids of a modifier into a list, and AreConditionsMet checks an entity against two such
 * lists.
 */
#include "game/Cardulum/Cards/ConditionProvider.h"

#include <algorithm>

#include "engine/core/Format.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/GameDatabase/TableFaults.h"
#include "game/Park/Entities/ParkEntity.h"

// The macro below adds the field of each kind and links it to this base. It takes the table's name
// from the struct's name, so renaming a struct also changes the table it asks for.
REFLECT(Kelvane::Orvo::Condition, uniqueId)
#define CONDITION(T, field)                                  \
    REFLECT(Kelvane::Orvo::T, field)                         \
    REFLECT_BASE(Kelvane::Orvo::T, Kelvane::Orvo::Condition) \
    REFLECT_ROW(Kelvane::Orvo::T, .table = #T)
CONDITION(CardIdCondition, cardId)
CONDITION(CardFamilyCondition, cardFamily)
CONDITION(CardTypeCondition, cardType)
CONDITION(FilterCondition, filter)

namespace Kelvane::Orvo {

bool CardIdCondition::IsConditionMet(const ParkEntity& entity) const { return entity.card && entity.card->identification == cardId; }
bool CardFamilyCondition::IsConditionMet(const ParkEntity& entity) const { return entity.card && entity.card->cardFamily == cardFamily; }
bool CardTypeCondition::IsConditionMet(const ParkEntity& entity) const { return entity.card && entity.card->cardType == cardType; }
bool FilterCondition::IsConditionMet(const ParkEntity& entity) const { return entity.card && entity.card->filter == filter; }

// The test for an empty list is needed because any_of is false on one, while all_of is true. With
// both lists empty every entity passes, even one without a card.
bool Condition::AreConditionsMet(const ParkEntity& entity, const List& andConditions, const List& orConditions) {
    const auto isMet = [&](const std::shared_ptr<const Condition>& condition) { return condition->IsConditionMet(entity); };
    return std::ranges::all_of(andConditions, isMet) && (orConditions.empty() || std::ranges::any_of(orConditions, isMet));
}

template <class T>
void ConditionProvider::RegisterConditions() {
    // emplace keeps the row that came first. A later row with the same id, from this table or one
    // registered before, is reported and left out, so the order of the calls in Initialize decides
    // which one stays.
    const TableRows<T> rows = provider.GetNonNullInstances<T>();
    for (size_t i = 0; i < rows.size(); ++i)
        if (!conditions.emplace(rows[i].uniqueId, rows.Row(i)).second)
            TableFaults::ReportRepeated(GameDatabaseList::KeyOf(engine::TypeOf<T>()), i, engine::Format("condition {0}", rows[i].uniqueId));
}

void ConditionProvider::Initialize() {
    RegisterConditions<CardIdCondition>();
    RegisterConditions<CardFamilyCondition>();
    RegisterConditions<FilterCondition>();
    RegisterConditions<CardTypeCondition>();
}

std::shared_ptr<const Condition> ConditionProvider::GetCondition(int32_t conditionId) const {
    const auto found = conditions.find(conditionId);
    return found == conditions.end() ? nullptr : found->second;
}

Condition::List ConditionProvider::GetConditions(std::span<const int32_t> conditionIds) const {
    Condition::List found;
    // The id for no condition is skipped without a lookup, so {-1, 7} yields at most the condition
    // with id 7.
    for (const int32_t id : conditionIds)
        if (auto condition = id == CONDITION_ID_NO_CONDITION ? nullptr : GetCondition(id)) found.push_back(std::move(condition));
    return found;
}

}  // namespace Kelvane::Orvo
