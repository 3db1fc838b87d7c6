/*
 * Gives the table rows behind bricks their fields and their answers about stats. Initialize must
 * run before the queries, since it finds the modifier by id and loads the picture that they hand
 * out. A plain provider answers for the stat that its modifier affects, while an influence answers
 * for its influencing stat and creates the modifier for others in TryGetStatModifier.
 */
#include "game/Park/Bricks/BrickData.h"

#include <algorithm>

#include "engine/render/Picture.h"
#include "engine/resources/Assets.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/ModifierStat.h"
#include "game/Cardulum/Cards/StatEnums.h"
#include "game/Core/DebugTools.h"
#include "game/Park/Bricks/BrickKinds.h"

REFLECT(Kelvane::Orvo::BrickData, uniqueId)
REFLECT_ROW(Kelvane::Orvo::BrickData, .table = "BrickData")

REFLECT_BRICK(StatProviderBrickData, BrickData, modifierId, shouldBeDisplayed)
REFLECT_BRICK(InfluenceBrickData, StatProviderBrickData, requiresConnectionToEntrance, effectDisplayPriority, effectDisplayColor,
              influencingStat, influencingStatSprite, placementIndicatorId, canInfluenceSelf, rangeStat)
REFLECT_BRICK(CoverageBrickData, BrickData, requiresConnectionToEntrance, stat, type, statSprite, shouldBeDisplayed, placementIndicatorId,
              rangeStat)
REFLECT_BRICK(SimulationCoverageBrickData, BrickData, coverageTypes)
REFLECT_BRICK(CoasterBrickData, BrickData)
REFLECT_BRICK(PeepSpawnerBrickData, BrickData)
REFLECT_BRICK(HierarchyBrickData, BrickData)

namespace Kelvane::Orvo {

// AddTable returns true each time, so the && goes on to the second table rather than skipping it.
static const bool tables = BrickKinds::AddTable<StatProviderBrickData>() && BrickKinds::AddTable<SimulationCoverageBrickData>();

void StatProviderBrickData::Initialize(const CardDatabase& cardDatabase) {
    // A missing modifier stays null, and the value, modifier and display parameter queries then
    // answer false.
    if (!cardDatabase.TryGetModifier(modifierId, modifier))
        DebugTools::LogError("StatModifier.json: the modifier {0} of brick {1} is missing; the brick does nothing", modifierId, uniqueId);
    else if (!modifier->sprite.empty())
        sprite = engine::Assets::Load<engine::Picture>(modifier->sprite);
}

// From the first level's value to the last one's.
bool StatProviderBrickData::GetValueOfLevel(int32_t level, int32_t& value) const {
    value = 0;
    if (!modifier || modifier->level.empty()) return false;
    const auto last = static_cast<int32_t>(modifier->level.size()) - 1;
    // Levels outside the list take its nearest end: with the values 10, 20 and 30, level 0 gives
    // 10, level 2 gives 20 and level 9 gives 30. An empty list has to be turned away above, or the
    // bounds of the clamp would cross.
    value = modifier->level[static_cast<size_t>(std::clamp(level, 1, last + 1) - 1)];
    return true;
}

bool StatProviderBrickData::TryGetStatValue(StatEnum stat, int32_t level, int32_t& value) const {
    value = 0;
    return modifier && stat == modifier->affectedStat && GetValueOfLevel(level, value);
}

// InfluenceBrickData does not override this, so there too it goes by the affected stat, not the
// influencing one.
bool StatProviderBrickData::TryGetModifierStat(StatEnum stat, std::shared_ptr<const ModifierStat>& result) const {
    result = modifier && stat == modifier->affectedStat ? modifier : nullptr;
    return result != nullptr;
}

bool StatProviderBrickData::TryGetStatDisplayParameters(StatEnum stat, StatDisplayParameters& parameters) const {
    parameters = {};
    if (!modifier || stat != modifier->affectedStat) return false;
    // Colour and priority keep their defaults, white and the largest number.
    parameters.statName = modifier->name;
    parameters.statDescription = modifier->description;
    parameters.sprite = sprite;
    return true;
}

bool StatProviderBrickData::ShouldBeDisplayed(StatEnum stat) const {
    return shouldBeDisplayed && modifier && stat == modifier->affectedStat;
}

void InfluenceBrickData::Initialize(const CardDatabase& cardDatabase) {
    // The base comes first, because it may load the modifier's picture, which the influence's own
    // one then replaces.
    StatProviderBrickData::Initialize(cardDatabase);
    if (!influencingStatSprite.empty()) sprite = engine::Assets::Load<engine::Picture>(influencingStatSprite);
}

bool InfluenceBrickData::TryGetStatValue(StatEnum stat, int32_t level, int32_t& value) const {
    value = 0;
    // The value is that of the modifier's level, but it appears under the influencing stat.
    return stat == influencingStat && GetValueOfLevel(level, value);
}

bool InfluenceBrickData::TryGetStatDisplayParameters(StatEnum stat, StatDisplayParameters& parameters) const {
    parameters = {};
    if (!modifier || stat != influencingStat) return false;
    // The order must follow the fields of StatDisplayParameters.
    parameters = {modifier->name, modifier->description, sprite, BaseCardData::GetColorFromCode(effectDisplayColor), effectDisplayPriority};
    return true;
}

bool InfluenceBrickData::ShouldBeDisplayed(StatEnum stat) const { return shouldBeDisplayed && stat == influencingStat; }

// Set here because the header only declares StatEnum and cannot name its values.
CoverageBrickData::CoverageBrickData() : rangeStat(StatEnum::CoverageRange) {}

bool CoasterBrickData::ShouldBeDisplayed(StatEnum stat) const { return stat == StatEnum::CoasterTrackLength; }

bool InfluenceBrickData::TryGetStatModifier(engine::Ref<engine::Object> owner, std::function<int32_t()> ownerLevel,
                                            std::shared_ptr<StatModifier>& result) const {
    result = nullptr;
    if (!modifier) return false;
    // A colour code that cannot be parsed becomes opaque white.
    const engine::Color color = engine::ParseColor(effectDisplayColor).value_or(engine::Color{1, 1, 1, 1});
    result = engine::Make<StatModifier>(modifier, std::move(owner), std::move(ownerLevel), color, effectDisplayPriority);
    return true;
}

}  // namespace Kelvane::Orvo
