#pragma once
#include <cstdint>
#include <functional>
#include <limits>
#include <memory>
#include <string>
#include <vector>

#include "engine/core/Object.h"
#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "game/Simulation/SimulationTypes.h"

namespace engine {
class Picture;
}

namespace Kelvane::Orvo {

class CardDatabase;
struct ModifierStat;
class StatModifier;
enum class StatEnum : int32_t;

// How a stat is shown. The name and the description are localization keys.
struct StatDisplayParameters {
    std::string statName, statDescription;
    std::shared_ptr<engine::Picture> sprite;
    engine::Color color{1, 1, 1, 1};
    int32_t displayPriority = std::numeric_limits<int32_t>::max();
};

// A behaviour that a card gets from a table: the card lists the ids of such records, and an entity made from it gets a brick for each.
// Every kind has a table of its own; the ids are unique over all of them.
struct BrickData {
    REFLECTED;
    static constexpr int32_t MUST_BE_REASSIGNED_ID = -1;  // no brick, or one that still needs an id
    int32_t uniqueId = MUST_BE_REASSIGNED_ID;

    virtual ~BrickData() = default;
    virtual std::vector<CoverageTypeEnum> GetCoverageTypes() const { return {}; }
    // Finds what the record names by id. Called once all bricks and modifiers are registered.
    virtual void Initialize(const CardDatabase&) {}
    // What the record adds to its card: the value of a stat, the modifier behind it, how it is shown. Without an answer `value` is 0 and
    // the rest as it was made.
    virtual bool TryGetStatValue(StatEnum, int32_t /*level*/, int32_t& value) const { return value = 0, false; }
    virtual bool TryGetModifierStat(StatEnum, std::shared_ptr<const ModifierStat>& modifier) const { return modifier = nullptr, false; }
    virtual bool TryGetStatDisplayParameters(StatEnum, StatDisplayParameters& parameters) const { return parameters = {}, false; }
    virtual bool ShouldBeDisplayed(StatEnum) const { return false; }
    // The modifier that the owner installs on others.
    virtual bool TryGetStatModifier(engine::Ref<engine::Object> /*owner*/, std::function<int32_t()> /*ownerLevel*/,
                                    std::shared_ptr<StatModifier>& modifier) const {
        return modifier = nullptr, false;
    }
};

// Gives the card the stat of a modifier.
struct StatProviderBrickData : BrickData {
    REFLECTED;
    int32_t modifierId = 0;
    bool shouldBeDisplayed = false;

    std::shared_ptr<const ModifierStat> modifier;  // found by its id, like the picture
    std::shared_ptr<engine::Picture> sprite;

    void Initialize(const CardDatabase& cardDatabase) override;
    bool TryGetStatValue(StatEnum stat, int32_t level, int32_t& value) const override;
    bool TryGetModifierStat(StatEnum stat, std::shared_ptr<const ModifierStat>& result) const override;
    bool TryGetStatDisplayParameters(StatEnum stat, StatDisplayParameters& parameters) const override;
    bool ShouldBeDisplayed(StatEnum stat) const override;

protected:
    bool GetValueOfLevel(int32_t level, int32_t& value) const;  // from the modifier
};

// Installs the modifier on the entities in range.
struct InfluenceBrickData : StatProviderBrickData {
    REFLECTED;
    bool requiresConnectionToEntrance = false;
    int32_t effectDisplayPriority = 0;
    std::string effectDisplayColor;     // "#rrggbb"
    StatEnum influencingStat{};         // the stat that the influencer itself shows
    std::string influencingStatSprite;  // in place of the modifier's picture
    int32_t placementIndicatorId = 0;
    bool canInfluenceSelf = false;
    StatEnum rangeStat{};  // the influencer's stat that is the range in tiles; none reaches only itself

    void Initialize(const CardDatabase& cardDatabase) override;
    bool TryGetStatValue(StatEnum stat, int32_t level, int32_t& value) const override;
    bool TryGetStatDisplayParameters(StatEnum stat, StatDisplayParameters& parameters) const override;
    bool ShouldBeDisplayed(StatEnum stat) const override;
    bool TryGetStatModifier(engine::Ref<engine::Object> owner, std::function<int32_t()> ownerLevel,
                            std::shared_ptr<StatModifier>& result) const override;
};

// Serves the paths in range with one kind of service.
struct CoverageBrickData : BrickData {
    REFLECTED;
    bool requiresConnectionToEntrance = false;
    StatEnum stat{};  // shows how much of the park is served
    CoverageTypeEnum type{};
    std::string statSprite;
    bool shouldBeDisplayed = false;
    int32_t placementIndicatorId = 0;
    StatEnum rangeStat;

    CoverageBrickData();  // within its CoverageRange

    std::vector<CoverageTypeEnum> GetCoverageTypes() const override { return {type}; }
    bool TryGetStatDisplayParameters(StatEnum, StatDisplayParameters& parameters) const override { return parameters = {}, true; }
    bool ShouldBeDisplayed(StatEnum s) const override { return s == stat && shouldBeDisplayed; }
};

// The services that the card counts for in the simulation. It makes no brick.
struct SimulationCoverageBrickData : BrickData {
    REFLECTED;
    std::vector<CoverageTypeEnum> coverageTypes;

    std::vector<CoverageTypeEnum> GetCoverageTypes() const override { return coverageTypes; }
};

// The entity is a coaster.
struct CoasterBrickData : BrickData {
    REFLECTED;
    bool TryGetStatDisplayParameters(StatEnum, StatDisplayParameters& parameters) const override { return parameters = {}, true; }
    bool ShouldBeDisplayed(StatEnum stat) const override;
};

// Guests come out of the entity.
struct PeepSpawnerBrickData : BrickData {
    REFLECTED;
};

// The entity is made of others.
struct HierarchyBrickData : BrickData {
    REFLECTED;
};

}  // namespace Kelvane::Orvo
