/*
 * Holds the numbers of ride, shop and restaurant cards, most of them as lists by level, and
 * declares how each kind differs from its base. A plain kind sets the common behaviour, and the
 * special kinds derived from it override just the parts that change. GetMainCoverage is called
 * from within the CoverageType of rides and shops, so overriding it alone already changes their
 * lists. The stats are looked up through the protected FindStat, which has to know a field before
 * its number can be found as a stat.
 */
#pragma once
#include "game/Cardulum/Cards/BaseParkEntityData.h"

namespace Kelvane::Orvo {

// A flat ride.
struct RideData : CollectiblePEData {
    REFLECTED;
    std::vector<int32_t> durability;  // -1: never breaks
    std::vector<int32_t> excitement, intensity, nausea;
    int32_t range = 0;  // the same at each level

    // The list goes up by level, so its last entry belongs to the highest one.
    int32_t GetMaxExcitementNoModifier() const { return LastOf(excitement); }
    // Looks at the first level alone and leaves the scenario out: {-1, 300} counts as infinite, an
    // empty list doesn't. The overload with a level asks the scenario too.
    bool HasInfiniteDurability() const { return !durability.empty() && durability.front() == STAT_VALUE_INFINITE; }
    bool HasInfiniteDurability(int32_t level) const;  // scenarios can make rides unbreakable

    CoverageTypeEnum GetMainCoverage() const override;
    std::vector<CoverageTypeEnum> CoverageType() const override;
    void AddBrick(ParkEntityConstruction& construction, ParkEntity& entity) override;

protected:
    std::optional<CardStat> FindStat(StatEnum stat) const override;
    std::optional<int32_t> GetOwnStatValue(StatEnum stat, int32_t level) const override;
    bool ShouldDisplayCoverageRange() const override { return false; }
};

// A ride that makes the coasters near it more exciting.
struct GiantWheelData : RideData {
    REFLECTED;
    // influenceRange is kept apart from the inherited range; FindStat reports it as the coverage
    // range in place of that one.
    std::vector<int32_t> excitementBonus, influenceRange;

    // Takes the place of the choice by filter, so a giant wheel has the same main coverage
    // whatever its filter is.
    CoverageTypeEnum GetMainCoverage() const override { return CoverageTypeEnum::GiantWheel; }
    std::vector<CoverageTypeEnum> CoverageType() const override;
    void AddBrick(ParkEntityConstruction& construction, ParkEntity& entity) override;

protected:
    std::optional<CardStat> FindStat(StatEnum stat) const override;
    // Turned on again here, because this range differs by level and tells how far the effect on
    // others reaches.
    bool ShouldDisplayCoverageRange() const override { return true; }
};

// A ride that raises the revenue of what is near it.
struct ParkEntityRevenueBoostData : RideData {
    REFLECTED;
    std::vector<int32_t> revenueBonus, influenceRange;
    bool hasThemeOrSeasonBonus = false;

    CoverageTypeEnum GetMainCoverage() const override { return CoverageTypeEnum::ThemeRevenueBoost; }
    std::vector<CoverageTypeEnum> CoverageType() const override;
    bool IsSeasonalBasedRevenueBonus() const override { return hasThemeOrSeasonBonus; }
    void AddBrick(ParkEntityConstruction& construction, ParkEntity& entity) override;

protected:
    std::optional<CardStat> FindStat(StatEnum stat) const override;
    bool ShouldDisplayCoverageRange() const override { return true; }
};

// A ride that lowers the nausea of those near it.
struct NauseaReductionData : RideData {
    REFLECTED;
    std::vector<int32_t> nauseaReduction;  // shown as a change of nausea, so with a minus
    std::vector<int32_t> influenceRange;

    CoverageTypeEnum GetMainCoverage() const override { return CoverageTypeEnum::ThemeRevenueBoost; }
    std::vector<CoverageTypeEnum> CoverageType() const override;
    void AddBrick(ParkEntityConstruction& construction, ParkEntity& entity) override;

protected:
    std::optional<CardStat> FindStat(StatEnum stat) const override;
    // Overridden only to turn the sign of the nausea reduction.
    std::optional<int32_t> GetOwnStatValue(StatEnum stat, int32_t level) const override;
    bool ShouldDisplayCoverageRange() const override { return true; }
};

// A shop gives fun by level but has one range for all levels. The kinds below build on its bricks
// and coverage types and add stats of their own.
struct ShopData : CollectiblePEData {
    REFLECTED;
    std::vector<int32_t> fun;
    int32_t range = 0;

    int32_t GetMaxFunNoModifier() const { return LastOf(fun); }
    CoverageTypeEnum GetMainCoverage() const override { return CoverageTypeEnum::Shops; }
    std::vector<CoverageTypeEnum> CoverageType() const override;
    void AddBrick(ParkEntityConstruction& construction, ParkEntity& entity) override;

protected:
    std::optional<CardStat> FindStat(StatEnum stat) const override;
    bool ShouldDisplayCoverageRange() const override { return false; }
};

// A shop after which guests may leave two hearts instead of one.
struct LoveBirdShopData : ShopData {
    REFLECTED;
    std::vector<int32_t> doubleHeartBonus;  // in per cent

protected:
    // This is the sole override: coverage, bricks and the range are those of a plain shop.
    std::optional<CardStat> FindStat(StatEnum stat) const override;
};

// A shop that raises the revenue of what is near it.
struct RevenueBoostingShopData : ShopData {
    REFLECTED;
    std::vector<int32_t> revenueBonus;
    bool hasThemeOrSeasonBonus = false, hasTypeSpecificBonus = false;
    std::vector<int32_t> influenceRange;
    // Holds some card type even if there is no such bonus, so HasTypeSpecificRevenueBonus has to
    // be asked before GetSpecificBonusAffectedCardType means anything.
    CardTypeEnum typeSpecificBonus{};

    CoverageTypeEnum GetMainCoverage() const override { return CoverageTypeEnum::ThemeRevenueBoost; }
    bool IsSeasonalBasedRevenueBonus() const override { return hasThemeOrSeasonBonus; }
    bool HasTypeSpecificRevenueBonus() const override { return hasTypeSpecificBonus; }
    CardTypeEnum GetSpecificBonusAffectedCardType() const override { return typeSpecificBonus; }
    void AddBrick(ParkEntityConstruction& construction, ParkEntity& entity) override;

protected:
    std::optional<CardStat> FindStat(StatEnum stat) const override;
    bool ShouldDisplayCoverageRange() const override { return true; }
};

// A restaurant gives food and hygiene, and its range is a list by level like they are, not a
// single number as for rides and shops.
struct RestoData : CollectiblePEData {
    REFLECTED;
    FoodTypeEnum foodType{};
    std::vector<int32_t> food, hygiene, range;

    int32_t GetMaxFoodNoModifier() const { return LastOf(food); }
    FoodTypeEnum GetFoodType() const override { return foodType; }
    bool HasFoodCombo() const;  // its template's number stands in the description of that stat
    CoverageTypeEnum GetMainCoverage() const override { return CoverageTypeEnum::Restos; }
    std::vector<CoverageTypeEnum> CoverageType() const override;
    void AddBrick(ParkEntityConstruction& construction, ParkEntity& entity) override;

protected:
    std::optional<CardStat> FindStat(StatEnum stat) const override;
    // Depends on the card's type, not on the struct: a card of this struct with another cardType
    // doesn't show its range.
    bool ShouldDisplayCoverageRange() const override { return cardType == CardTypeEnum::Resto; }
};

// A restaurant that raises the revenue of what is near it.
struct RevenueBoostingRestoData : RestoData {
    REFLECTED;
    // There is no influence range beside it; the inherited range serves for that.
    std::vector<int32_t> revenueBonus;
    bool hasThemeOrSeasonBonus = false;

    // RestoData::CoverageType doesn't call this, which is why CoverageType is overridden as well
    // to add the same value.
    CoverageTypeEnum GetMainCoverage() const override { return CoverageTypeEnum::ThemeRevenueBoost; }
    std::vector<CoverageTypeEnum> CoverageType() const override;
    bool IsSeasonalBasedRevenueBonus() const override { return hasThemeOrSeasonBonus; }
    void AddBrick(ParkEntityConstruction& construction, ParkEntity& entity) override;

protected:
    std::optional<CardStat> FindStat(StatEnum stat) const override;
    // Shown whatever the cardType is, unlike in the base.
    bool ShouldDisplayCoverageRange() const override { return true; }
};

}  // namespace Kelvane::Orvo
