/*
 * Holds the scenario tables in memory and answers lookups by id, by name and by the hash of a
 * goal's criterion. InitScenarios must run first, as it fills the tables that all lookups read. A
 * scenario's id is its place in the filtered list, and Find and GetScenarioDataByID both rely on
 * that. Hashes from old saves are translated to today's before they are compared with the table.
 */
#include "game/Scenario/ScenariosDatabase.h"

#include <algorithm>
#include <map>

#include "engine/core/PerRun.h"
#include "engine/core/Text.h"
#include "game/GameDatabase/IGameDataProvider.h"

namespace Kelvane::Orvo {
namespace {

struct Tables {
    std::vector<std::shared_ptr<const ScenarioData>> scenarios;
    TableRows<ScenarioObjectiveLoc> scenarioObjectiveLoc;
    std::map<std::string, std::vector<ScenarioCardTypeSpecificTwistData>> scenarioCardTypeSpecificTwists;  // by scenario
};
engine::PerRun<Tables> tables;

// The criteria that the saves of old versions may hold.
constexpr std::string_view LEGACY_CRITERIA[] = {"Fun",
                                                "Food",
                                                "RestoType",
                                                "PeepAndFood",
                                                "CoasterWithExcitement",
                                                "BuildingCount",
                                                "RestoCount",
                                                "PeepAndSatisfaction",
                                                "CompoundCount",
                                                "FoodMax",
                                                "BuildingAndHygiene",
                                                "CoasterWithIntensity",
                                                "BuildingMaxCount",
                                                "PropCount",
                                                "RidesCount",
                                                "CoastersCount",
                                                "PeepAndFun",
                                                "BuildingAndFood",
                                                "ActivitiesCount",
                                                "RevenuePerHour",
                                                "Hygiene",
                                                "BuildingAndSatisfaction",
                                                "CoasterWithNausea",
                                                "CoasterLessLength",
                                                "BuildingAndFun",
                                                "Satisfaction",
                                                "RestoAndSatisfaction",
                                                "BathroomCount",
                                                "RideAndSatisfaction",
                                                "RideAndDecoration",
                                                "PeepAndHygiene",
                                                "GatherCoins",
                                                "RideLessNausea",
                                                "RideAndHygiene",
                                                "PeepCount",
                                                "RideAndFun",
                                                "AverageDecoration",
                                                "RideAndFood",
                                                "ParkValue"};

// The hash in old saves: times 31 plus the next letter. For \"Fun\" that is 70, then 70 * 31 + 117
// = 2287, then 2287 * 31 + 110 = 71007. The sum is unsigned because it overflows with longer
// names, and there it wraps, which a signed one must not do. Any change here would stop old goals
// from being recognized.
constexpr int32_t LegacyHash(std::string_view name) {
    uint32_t hash = 0;
    for (const char letter : name) hash = hash * 31 + static_cast<unsigned char>(letter);
    return static_cast<int32_t>(hash);
}

}  // namespace

void ScenariosDatabase::InitScenarios(IGameDataProvider& dataProvider) {
    // Everything is read into a local set and moved over at the end, so no lookup finds new
    // scenarios beside old texts.
    Tables read;
    const TableRows<ScenarioData> rows = dataProvider.GetInstances<ScenarioData>();
    // Rows that are not in the game take no id: if the second of three is out, the third gets id
    // 1. Switching a row on or off, or moving it, therefore shifts the ids after it.
    for (size_t i = 0; i < rows.size(); ++i)
        if (rows[i].isIn) read.scenarios.push_back(rows.Row(i));
    read.scenarioObjectiveLoc = dataProvider.GetInstances<ScenarioObjectiveLoc>();
    // The first row of a scenario creates its list, and further rows join it in the order of the
    // table.
    for (const ScenarioCardTypeSpecificTwistData& row : dataProvider.GetInstances<ScenarioCardTypeSpecificTwistData>())
        read.scenarioCardTypeSpecificTwists[row.scenarioIdentificationName].push_back(row);
    tables = std::move(read);
}

// This is a reference into the tables, so do not keep it past their next filling.
const std::vector<std::shared_ptr<const ScenarioData>>& ScenariosDatabase::Scenarios() { return tables->scenarios; }

std::shared_ptr<const ScenarioData> ScenariosDatabase::GetScenarioDataByID(int32_t idNumber) {
    // For example, -1 becomes the largest size_t, so the one comparison below covers both ends.
    const auto place = static_cast<size_t>(idNumber);  // a negative one lies far beyond the end
    return place < tables->scenarios.size() ? tables->scenarios[place] : nullptr;
}

// The place of the first row with this name, as a ScenarioType. It serves as an id only with the
// list it was found in, so a name is the better thing to keep when the table may change.
ScenarioType ScenariosDatabase::Find(const std::string& identificationName) {
    const auto& rows = tables->scenarios;
    const auto found = std::ranges::find(rows, identificationName, [](const auto& row) { return row->identificationName; });
    return found == rows.end() ? ScenarioType::None : static_cast<ScenarioType>(found - rows.begin());
}

// Hashes each listed name the old way, and on a match hashes the same name the new way. A code
// that matches none comes back unchanged, which lets callers pass either kind. A name taken off
// the list would no longer be translated.
int32_t ScenariosDatabase::ValidateLegacyHashCode(int32_t hashCode) {
    for (const std::string_view name : LEGACY_CRITERIA)
        if (LegacyHash(name) == hashCode) return engine::TextHash(name);
    return hashCode;
}

std::string ScenariosDatabase::GetScenarioGoalLoc(int32_t goalCriteriaHash) {
    // The rows below are hashed the new way, so an old code has to be translated before the
    // search.
    const int32_t goal = ValidateLegacyHashCode(goalCriteriaHash);
    std::string result;
    for (const ScenarioObjectiveLoc& row : tables->scenarioObjectiveLoc)
        if (engine::TextHash(row.criteria) == goal) result = row.locId;  // the last one counts
    return result;
}

std::vector<ScenarioCardTypeSpecificTwistData> ScenariosDatabase::GetScenarioCardTypeSpecificTwistData(
    const std::string& scenarioIdentificationName) {
    // Looked up with find, as the index operator would add an empty list for each unknown name.
    // The caller gets a copy and may change it.
    const auto found = tables->scenarioCardTypeSpecificTwists.find(scenarioIdentificationName);
    return found == tables->scenarioCardTypeSpecificTwists.end() ? std::vector<ScenarioCardTypeSpecificTwistData>() : found->second;
}

}  // namespace Kelvane::Orvo
