#pragma once
#include "game/Cardulum/Cards/BaseParkEntityData.h"

namespace Kelvane::Orvo {

enum class BrickType : int32_t;

// The services have their own main coverage after that of their bricks.
struct ServiceData : InfluenceablePEData {
    REFLECTED;
    std::vector<CoverageTypeEnum> CoverageType() const override;

protected:
    void AddBrickWithoutInfluence(ParkEntityConstruction& construction, ParkEntity& entity, BrickType own);
};

struct BathroomData : ServiceData {
    REFLECTED;
    std::vector<int32_t> maxCapacity, hygiene;

    int32_t GetMaxCapacityNoModifier() const { return LastOf(maxCapacity); }
    CoverageTypeEnum GetMainCoverage() const override { return CoverageTypeEnum::Bathroom; }
    void AddBrick(ParkEntityConstruction& construction, ParkEntity& entity) override;
    void RegisterBricks(CardDatabase& cardDatabase) override;

protected:
    std::optional<CardStat> FindStat(StatEnum stat) const override;
};

struct JanitorBoothData : ServiceData {
    REFLECTED;
    CoverageTypeEnum GetMainCoverage() const override { return CoverageTypeEnum::Janitor; }
    void AddBrick(ParkEntityConstruction& construction, ParkEntity& entity) override;
    void RegisterBricks(CardDatabase& cardDatabase) override;
};

// Rides near it last longer.
struct MaintenanceData : ServiceData {
    REFLECTED;
    std::vector<int32_t> durabilityBonus;

    CoverageTypeEnum GetMainCoverage() const override { return CoverageTypeEnum::Maintenance; }
    void AddBrick(ParkEntityConstruction& construction, ParkEntity& entity) override;
    void RegisterBricks(CardDatabase& cardDatabase) override;

protected:
    std::optional<CardStat> FindStat(StatEnum stat) const override;
};

struct InfoBoothData : ServiceData {
    REFLECTED;
    CoverageTypeEnum GetMainCoverage() const override { return CoverageTypeEnum::Infobooth; }
    void AddBrick(ParkEntityConstruction& construction, ParkEntity& entity) override;
    void RegisterBricks(CardDatabase& cardDatabase) override;
};

// Collects the cash of what is near it.
struct CollectorBoothData : ServiceData {
    REFLECTED;
    CoverageTypeEnum GetMainCoverage() const override { return CoverageTypeEnum::Collector; }
    void AddBrick(ParkEntityConstruction& construction, ParkEntity& entity) override;

protected:
    std::optional<CardStat> FindStat(StatEnum stat) const override;
};

// Makes hearts, the more the happier the guests are and the more of the park it serves.
struct SecurityGuardBoothData : ServiceData {
    REFLECTED;
    std::vector<int32_t> heartGeneration, productionTime;

    int32_t ProductionTime(int32_t level) const;  // in minutes
    CoverageTypeEnum GetMainCoverage() const override { return CoverageTypeEnum::SecurityGuard; }
    void AddBrick(ParkEntityConstruction& construction, ParkEntity& entity) override;

protected:
    std::optional<CardStat> FindStat(StatEnum stat) const override;
    std::optional<int32_t> GetOwnStatValue(StatEnum stat, int32_t level) const override;
};

// Makes the corporation's coins.
struct JukeboxData : ServiceData {
    REFLECTED;
    std::vector<int32_t> corpCoinGeneration, productionTime;

    int32_t CalculateCorpCoinGeneration(int32_t level) const { return ValueAtLevel(corpCoinGeneration, level).value_or(0); }
    int32_t GetProductionTimeForLevel(int32_t level) const { return ValueAtLevel(productionTime, level).value_or(0); }  // in minutes
    CoverageTypeEnum GetMainCoverage() const override { return CoverageTypeEnum::Jukebox; }
    void AddBrick(ParkEntityConstruction& construction, ParkEntity& entity) override;

protected:
    std::optional<CardStat> FindStat(StatEnum stat) const override;
    std::optional<int32_t> GetOwnStatValue(StatEnum stat, int32_t level) const override;
    bool ShouldDisplayCoverageRange() const override { return false; }
};

struct EntertainerData : ServiceData {
    REFLECTED;
    EntertainerTypeEnum entertainerType{};

    CoverageTypeEnum GetMainCoverage() const override { return CoverageTypeEnum::Entertainer; }
    void AddBrick(ParkEntityConstruction& construction, ParkEntity& entity) override;
};

// Trophies near it count for more.
struct DragonEntertainerData : EntertainerData {
    REFLECTED;
    std::vector<int32_t> trophyDecoBoost;

    void AddBrick(ParkEntityConstruction& construction, ParkEntity& entity) override;

protected:
    std::optional<CardStat> FindStat(StatEnum stat) const override;
};

}  // namespace Kelvane::Orvo
