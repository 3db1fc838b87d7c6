#pragma once
#include <cstdint>
#include <map>
#include <memory>
#include <span>
#include <string>
#include <vector>

#include "engine/core/Object.h"
#include "engine/records/Reflect.h"
#include "game/Cardulum/Cards/CardEnums.h"
#include "game/Core/Start/Manager.h"

namespace Kelvane::Orvo {

class IGameDataProvider;
class ParkEntity;

// A row that says which entities a modifier is for. The ids are unique over all kinds.
struct Condition {
    REFLECTED;
    int32_t uniqueId = 0;

    virtual ~Condition() = default;
    virtual bool IsConditionMet(const ParkEntity& entity) const = 0;  // false for an entity without a card

    using List = std::vector<std::shared_ptr<const Condition>>;
    // All of the first, and at least one of the others where there are any.
    static bool AreConditionsMet(const ParkEntity& entity, const List& andConditions, const List& orConditions);

protected:
    Condition() = default;
    Condition(const Condition&) = default;
    Condition& operator=(const Condition&) = default;
};

struct CardIdCondition final : Condition {
    REFLECTED;
    std::string cardId;  // the number of the card's template
    bool IsConditionMet(const ParkEntity& entity) const override;
};
struct CardFamilyCondition final : Condition {
    REFLECTED;
    CardFamilyEnum cardFamily{};
    bool IsConditionMet(const ParkEntity& entity) const override;
};
struct CardTypeCondition final : Condition {
    REFLECTED;
    CardTypeEnum cardType{};
    bool IsConditionMet(const ParkEntity& entity) const override;
};
struct FilterCondition final : Condition {
    REFLECTED;
    FilterEnum filter{};
    bool IsConditionMet(const ParkEntity& entity) const override;
};

// The conditions by id. Made once a run.
class ConditionProvider final : public engine::Object, public Manager<ConditionProvider> {
public:
    static constexpr int32_t CONDITION_ID_NO_CONDITION = -1;

    explicit ConditionProvider(IGameDataProvider& dataProvider) : provider(dataProvider) {}
    void Initialize();
    std::shared_ptr<const Condition> GetCondition(int32_t conditionId) const;  // or none
    // Ids without a row are left out.
    Condition::List GetConditions(std::span<const int32_t> conditionIds) const;

private:
    template <class T>
    void RegisterConditions();
    IGameDataProvider& provider;
    std::map<int32_t, std::shared_ptr<const Condition>> conditions;
};

}  // namespace Kelvane::Orvo
