#pragma once
#include <array>
#include <cstddef>
#include <cstdint>
#include <vector>

namespace Kelvane::Orvo {

enum class CardTypeEnum : int32_t;

// One thing that a guest wants.
struct Need {
    static constexpr float MAX_NEED_VALUE = 100, MIN_NEED_VALUE = -1;  // content, and nothing left
    float percentage = MAX_NEED_VALUE;
    std::vector<CardTypeEnum> relatedEntityTypes;  // what serves it
};

// What a guest wants, and what of it first.
class Needs {
public:
    enum class NeedType : int32_t { Fun, Satiety, Hygiene };
    struct Values {
        float fun = 0, hygiene = 0, satiety = 0;
    };

    Needs();
    float Fun() const { return Of(NeedType::Fun).percentage; }
    float Satiety() const { return Of(NeedType::Satiety).percentage; }
    float Hygiene() const { return Of(NeedType::Hygiene).percentage; }
    void SetNeedsToValues(const Values& values);
    void AddValuesToNeeds(const Values& values);
    float GetSatisfaction() const;  // 0 to 100

    // The most urgent need is the lowest one, but food and hygiene wait until they fall below their threshold.
    const std::vector<CardTypeEnum>& GetMinNeedEntityTypes() const { return Of(minNeed).relatedEntityTypes; }
    const std::vector<CardTypeEnum>& GetMiddleNeedEntityTypes() const { return Of(middleNeed).relatedEntityTypes; }
    const std::vector<CardTypeEnum>& GetMaxNeedEntityTypes() const { return Of(maxNeed).relatedEntityTypes; }

private:
    const Need& Of(NeedType type) const { return needsTable[static_cast<size_t>(type)]; }
    void UpdateMaxMinMiddleValues();

    std::array<Need, 3> needsTable;
    NeedType minNeed = NeedType::Fun, middleNeed = NeedType::Satiety, maxNeed = NeedType::Hygiene;
};

}  // namespace Kelvane::Orvo
