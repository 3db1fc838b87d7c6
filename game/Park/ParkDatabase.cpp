/*
 * Copies a few game tables into storage of its own, so that later questions need no data provider.
 * Initialize fills the two limits and the footprints of all listed lengths. The getters only read,
 * and give zero or null for what has not been filled.
 */
#include "game/Park/ParkDatabase.h"

#include <unordered_map>

#include "engine/core/PerRun.h"
#include "engine/core/Text.h"
#include "game/GameDatabase/TableFaults.h"
#include "game/Park/ParkLimitsData.h"
#include "game/Simulation/SimulationData.h"

namespace Kelvane::Orvo {
namespace {

struct Tables {
    int32_t maxNumberOfEntities = 0;
    float collectorBubbleDelay = 0;
    // Those of earlier parks stay: a card may find its footprint only there.
    std::unordered_map<int32_t, std::shared_ptr<const CompoundCompositionData>> compoundCompositions;
};
engine::PerRun<Tables> tables;

// One for each length.
constexpr const char* COMPOSITION_TABLES[] = {"CompoundComposition3Lenght", "CompoundComposition4Lenght", "CompoundComposition5Lenght",
                                              "CompoundComposition6Lenght", "CompoundComposition7Lenght"};

}  // namespace

// Each call overwrites the limits, but only adds to the footprints or replaces single ones.
void ParkDatabase::Initialize(IGameDataProvider& dataProvider) {
    tables->maxNumberOfEntities = TableFaults::FirstRow<ParkEntitiesLimitation>(dataProvider).maxEntities;
    tables->collectorBubbleDelay = TableFaults::FirstRow<CollectorBubbleData>(dataProvider).bubbleDelay;
    for (const char* table : COMPOSITION_TABLES) {
        const TableRows<CompoundCompositionData> rows = dataProvider.GetInstances<CompoundCompositionData>(table);
        // A row whose hash is already there, from this table or an earlier one, takes the place of
        // the old entry; whoever still holds the old row keeps it alive.
        for (size_t i = 0; i < rows.size(); ++i) tables->compoundCompositions[engine::TextHash(rows[i].identificationName)] = rows.Row(i);
    }
}

int32_t ParkDatabase::MaxNumberOfEntities() { return tables->maxNumberOfEntities; }
float ParkDatabase::CollectorBubbleDelay() { return tables->collectorBubbleDelay; }
std::shared_ptr<const CompoundCompositionData> ParkDatabase::GetCompoundCompositionData(int32_t hashCode) {
    const auto found = tables->compoundCompositions.find(hashCode);
    return found == tables->compoundCompositions.end() ? nullptr : found->second;
}

}  // namespace Kelvane::Orvo
