/*
 * Keeps the registries that lead from ids, and for indicators also from names, to shared objects.
 * They are filled from the tables, where the first row with an id wins and a repeat is reported,
 * and for modifiers and bricks also by registering single objects under a free id. Reading the
 * tables first keeps such new ids from taking the place of a table's row.
 */
#include "game/Cardulum/Cards/CardDatabase.h"

#include "engine/core/PerRun.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/ModifierStat.h"
#include "game/Core/DebugTools.h"
#include "game/Core/Events/EventSystem.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/GameDatabase/TableFaults.h"
#include "game/Park/Bricks/BrickKinds.h"
#include "game/Seasonal/SeasonalTypes.h"

namespace Kelvane::Orvo {
namespace {

constexpr int32_t FIRST_NEW_BRICK_ID = 100000;  // designers' own ids stay below

template <class Map, class T>
bool Find(const Map& map, const typename Map::key_type& key, std::shared_ptr<T>& found) {
    // A miss also resets the caller's pointer, so an answer from an earlier look-up can't be
    // mistaken for this one.
    const auto entry = map.find(key);
    found = entry == map.end() ? nullptr : entry->second;
    return found != nullptr;
}
template <class Map>
int32_t FirstFreeId(const Map& map, int32_t start) {
    // The number of entries is a good first guess when ids have no gaps, and the loop steps over
    // taken ones. From 0, the ids 1, 2 and 3 give a guess of 3, which is taken, so the answer is
    // 4.
    auto id = start + static_cast<int32_t>(map.size());
    while (map.contains(id)) ++id;
    return id;
}

}  // namespace

// ---- Modifiers

bool CardDatabase::TryGetModifier(int32_t modifierId, std::shared_ptr<const ModifierStat>& modifier) const {
    return Find(statModifiersById, modifierId, modifier);
}
int32_t CardDatabase::RegisterModifierData(const std::shared_ptr<ModifierStat>& modifier) {
    // The new id is written into the object itself. Registering the same object twice leaves it
    // under both ids, but it then knows only the second.
    modifier->modifierId = FirstFreeId(statModifiersById, 0);
    statModifiersById.emplace(modifier->modifierId, modifier);
    return modifier->modifierId;
}

// ---- Bricks

bool CardDatabase::TryGetBrickData(int32_t brickId, std::shared_ptr<BrickData>& brick) const { return Find(bricksById, brickId, brick); }
void CardDatabase::RegisterBrickData(const std::shared_ptr<BrickData>& brick) { bricksById[brick->uniqueId] = brick; }
int32_t CardDatabase::RegisterBrickDataWithUniqueId(const std::shared_ptr<BrickData>& brick) {
    // The id has to be set first, since RegisterBrickData uses it as the key.
    brick->uniqueId = FirstFreeId(bricksById, FIRST_NEW_BRICK_ID);
    RegisterBrickData(brick);
    return brick->uniqueId;
}

void CardDatabase::FetchAndRegisterAllBricks(IGameDataProvider& dataProvider) {
    size_t row = 0;
    for (const std::shared_ptr<ModifierStat>& modifier : dataProvider.GetNonNullInstances<ModifierStat>().Copies()) {
        if (!statModifiersById.emplace(modifier->modifierId, modifier).second)
            TableFaults::ReportRepeated("StatModifier", row, engine::Format("modifier {0}", modifier->modifierId));
        ++row;
    }
    BrickKinds::ReadTables(dataProvider, *this);
}

// ---- Placement indicators

bool CardDatabase::TryGetPlacementIndicator(int32_t indicatorId, std::shared_ptr<const PlacementIndicatorData>& indicator) const {
    return Find(placementIndicatorsById, indicatorId, indicator);
}
bool CardDatabase::TryGetPlacementIndicator(const std::string& indicatorName,
                                            std::shared_ptr<const PlacementIndicatorData>& indicator) const {
    return Find(placementIndicatorsByIdentificationName, indicatorName, indicator);
}

void CardDatabase::InitializePlacementProviders(IGameDataProvider& dataProvider) {
    const TableRows<PlacementIndicatorData> rows = dataProvider.GetNonNullInstances<PlacementIndicatorData>();
    for (size_t i = 0; i < rows.size(); ++i) {
        const std::string& name = rows[i].identificationName;
        // A repeated id drops the whole row, its name included. A repeated name only loses the way
        // by name: after (7, A), the row (7, B) is dropped, while (8, A) is found by 8 and A still
        // leads to 7.
        if (!placementIndicatorsById.emplace(rows[i].id, rows.Row(i)).second)
            TableFaults::ReportRepeated("PlacementIndicatorData", i, engine::Format("indicator {0}", rows[i].id));
        else if (!name.empty() && !placementIndicatorsByIdentificationName.emplace(name, rows.Row(i)).second)
            TableFaults::ReportRepeated("PlacementIndicatorData", i, name);
    }
}

void CardDatabase::NonStaticDispose() {
    statModifiersById.clear();
    bricksById.clear();
    placementIndicatorsById.clear();
    placementIndicatorsByIdentificationName.clear();
    // The event system may already be gone when this runs, so it is asked for first.
    if (EventSystem::Instance()) EventSystem::Unregister<SeasonalEvent>(this);
}

}  // namespace Kelvane::Orvo
