#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace Kelvane::Orvo {

class BigCardUI;
class StatItem;
struct ModifierStat;
struct ParkExpert;
enum class StatEnum : int32_t;

// The stats of a large card, a row for each: the value now, and at the next level.
class CardStatsUI : public engine::Component {
public:
    REFLECTED;
    // Always those of its own big card.
    void Initialize() { InitializeAtLevel(0); }
    virtual void InitializeAtLevel(int32_t level);  // 0: the level that the card has
    const std::vector<StatItem*>& GetItemsList() const { return instantiatedStatItems; }

protected:
    struct Row {
        StatEnum stat{};
        std::string statName = {};  // for what is no stat of a card
        float value = 0, nextValue = 0;
        std::shared_ptr<const ModifierStat> modifier = {};  // of an expert
    };
    void ClearItemsList();
    void AddStatItemPrefab(const Row& row);
    void SortStats();  // in the order that their descriptions say

    BigCardUI* bigCard = nullptr;

private:
    void AddModifiers(const ParkExpert& expert, int32_t level);

    StatItem* statItemPrefab = nullptr;
    std::vector<StatItem*> instantiatedStatItems, allStatItems;  // the ones in use come first
};

}  // namespace Kelvane::Orvo
