#pragma once
#include "game/Cardulum/Cards/BaseParkEntityData.h"

namespace Kelvane::Orvo {

// A decoration.
struct PropData : InfluenceablePEData {
    REFLECTED;
    std::vector<int32_t> decoration;
    int32_t decorationBonus = 0;  // no row has one

    std::vector<CoverageTypeEnum> CoverageType() const override;
    void AddBrick(ParkEntityConstruction& construction, ParkEntity& entity) override;

protected:
    std::optional<CardStat> FindStat(StatEnum stat) const override;
    bool ShouldDisplayCoverageRange() const override { return cardType == CardTypeEnum::Prop; }
};

// A decoration that raises the revenue of what is near it.
struct GiftTreePropData : PropData {
    REFLECTED;
    std::vector<int32_t> revenueBonus;
    bool hasThemeOrSeasonBonus = false;

    CoverageTypeEnum GetMainCoverage() const override { return CoverageTypeEnum::GiftTreeProp; }
    bool IsSeasonalBasedRevenueBonus() const override { return hasThemeOrSeasonBonus; }

protected:
    std::optional<CardStat> FindStat(StatEnum stat) const override;
};

struct HeartGeneratingPropData : PropData {
    REFLECTED;
    std::vector<int32_t> heartGeneration, productionTime;

    int32_t ProductionTime(int32_t level) const;  // in minutes
    void AddBrick(ParkEntityConstruction& construction, ParkEntity& entity) override;

protected:
    std::optional<CardStat> FindStat(StatEnum stat) const override;
};

// A firework, which makes the rides near it more exciting. The first fields are also what the player has chosen for one that stands.
struct PropFireworkData : PropData {
    REFLECTED;
    float emitStep = 0, totalSteps = 0;
    bool isParticlesColorCustomizable = false;
    int32_t saveStep = 0;
    std::vector<engine::Color> saveColors = std::vector<engine::Color>(3, engine::Color::CLEAR);
    std::string id;
    std::vector<int32_t> excitementBonus;

    CoverageTypeEnum GetMainCoverage() const override { return CoverageTypeEnum::CanadaFirework; }
    void AddBrick(ParkEntityConstruction& construction, ParkEntity& entity) override;

protected:
    std::optional<CardStat> FindStat(StatEnum stat) const override;
};

struct RevenueBoostingPropData : PropData {
    REFLECTED;
    std::vector<int32_t> revenueBonus;
    bool hasThemeOrSeasonBonus = false;

    CoverageTypeEnum GetMainCoverage() const override { return CoverageTypeEnum::ThemeRevenueBoost; }
    bool IsSeasonalBasedRevenueBonus() const override { return hasThemeOrSeasonBonus; }
    void AddBrick(ParkEntityConstruction& construction, ParkEntity& entity) override;

protected:
    std::optional<CardStat> FindStat(StatEnum stat) const override;
    bool ShouldDisplayCoverageRange() const override { return true; }
};

struct QuintoraLegendaryData : PropData {
    REFLECTED;
    std::vector<int32_t> revenueBonus;

    bool TryGetSeasonalOrThemedRevenueStatName(std::string& key) const override;

protected:
    std::optional<CardStat> FindStat(StatEnum stat) const override;
};

// A colour to paint with.
struct ColorData : BaseCardData {
    REFLECTED;
    std::string colorCode;

    bool HasLevel() const override { return false; }  // it can't become any better
    engine::Color GetCardColor() const { return GetColorFromCode(colorCode); }
    std::shared_ptr<engine::Picture> GetImage() const override;  // a splash of it

private:
    mutable std::shared_ptr<engine::Picture> splash;
};

// Another look for a building.
struct SkinData : BaseCardData {
    REFLECTED;
    std::string rideIdName;  // the card whose entities it dresses
    std::string lockLocId;   // what is said of it while it is locked

    bool HasLevel() const override { return false; }
};

}  // namespace Kelvane::Orvo
