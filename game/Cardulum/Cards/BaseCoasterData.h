#pragma once
#include "engine/core/OrderedMap.h"
#include "game/Cardulum/Cards/CoasterPartData.h"

namespace Kelvane::Orvo {

struct CoasterSaveData;

// A whole coaster. Its stats are the sums of its parts' at their own levels.
struct BaseCoasterData : BaseCardData {
    REFLECTED;
    CoasterTypeEnum coasterType{};
    uint64_t placingCost = 0;
    std::vector<int32_t> defaultPrice;  // by the parts' average level
    std::vector<int32_t> placingLimitation;

    // ---- Not from the row
    using PartCounts = engine::OrderedMap<std::shared_ptr<BaseCardData>, int32_t>;
    int32_t excitementTotal = 0, intensityTotal = 0, nauseaTotal = 0, maxLengthTotal = 0, storageTotal = 0, durabilityTotal = 0,
            maxCapacityTotal = 0;
    std::shared_ptr<CoasterStationData> station;
    std::shared_ptr<CoasterTrainData> train;
    std::shared_ptr<CoasterBaseSetData> baseSet;
    std::shared_ptr<CoasterChainAndBreakData> chainAndBreak;
    PartCounts recipe;

    int32_t GetTotalDurability() const;
    // The parts that the table of recipes names for this coaster. One without rows of its own takes those of its type's others.
    virtual void ComputeRecipe();
    void ComputeCoasterStats();
    static void ComputeAllCoasterStats(CoasterTypeEnum coasterType);  // None: of all types
    int32_t GetOwnedSubCards() const;
    bool IsCoasterIncompleted() const { return GetOwnedSubCards() < static_cast<int32_t>(recipe.size()); }
    int32_t GetAverageCoasterLevel() const;
    int32_t DefaultPrice(int32_t level) const { return ValueAtLevel(defaultPrice, level).value_or(0); }

    bool HasLevel() const override { return false; }
    CoasterTypeEnum GetCoasterType() const override { return coasterType; }
    uint64_t GetPlacingCost(bool) const override { return placingCost; }
    const std::vector<int32_t>* PlacingLimitation() const override { return &placingLimitation; }
    CoverageTypeEnum GetMainCoverage() const override { return CoverageTypeEnum::Coasters; }
    std::vector<CoverageTypeEnum> CoverageType() const override;
    void AddBrick(ParkEntityConstruction& construction, ParkEntity& entity) override;

protected:
    std::optional<CardStat> FindStat(StatEnum stat) const override;
    std::optional<int32_t> GetOwnStatValue(StatEnum stat, int32_t level) const override;
    bool ShouldDisplayCoverageRange() const override { return false; }

private:
    void SetPart(const std::shared_ptr<BaseCardData>& part);
    bool HasAllParts() const { return station && train && baseSet && chainAndBreak; }
};

// A coaster whose track the player lays.
struct BYOCoasterData : BaseCoasterData {
    REFLECTED;
    int32_t range = 0;

protected:
    std::optional<CardStat> FindStat(StatEnum stat) const override;
};

// A coaster with its track: one that comes with the game, or the player's own from a blueprint slot.
struct BlueprintCoasterData : BaseCoasterData {
    REFLECTED;
    static constexpr const char* BLUEPRINT_PATH = "Blueprints";
    static constexpr const char* CUSTOM_PATH = "Custom";  // in the names of the player's own

    // ---- Not from the row
    std::shared_ptr<BYOCoasterData> coasterBYO;  // the same type's
    PartCounts specialInserts;
    std::shared_ptr<CoasterStationModifierData> stationModifier;
    std::shared_ptr<CoasterTrainModifierData> trainModifier;
    float blueprintLength = 0;
    std::shared_ptr<CoasterSaveData> coasterSaveData;

    bool IsCustomCoaster() const;
    bool IsPremadeCoaster() const { return !IsCustomCoaster(); }
    void ComputeBlueprintStats(bool isChangingRecipe);
    std::shared_ptr<CoasterSaveData> LoadCoasterBlueprintData() const;  // or none
    std::shared_ptr<CoasterSaveData> LoadCustomBlueprintSaveData() const;
    static std::shared_ptr<BlueprintCoasterData> GetCustomBlueprintCoasterData(CoasterTypeEnum coasterType, int32_t blueprintSlot);
    // Whether the player's track parts are good enough for its length.
    bool CanDropBlueprintCard();

private:
    void TakeParts(std::shared_ptr<CoasterSaveData> record);
    void ComputeRecordTotals();
};

// What a part has at its own level. A missing part adds nothing.
int32_t CoasterPartStat(const std::shared_ptr<const BaseCardData>& part, StatEnum stat);

}  // namespace Kelvane::Orvo
