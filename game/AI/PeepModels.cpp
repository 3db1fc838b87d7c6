/*
 * Describes the models of entertainers and demo peeps to the reflection and registers their
 * collections as data assets. The entertainer collection is loaded on first use and then shared.
 * After reading, its items are turned into a map by type, from which GetEntertainerPrefab loads
 * the template.
 */
#include "game/AI/PeepModels.h"

#include "engine/core/Log.h"
#include "engine/core/PerRun.h"
#include "engine/resources/DataAsset.h"
#include "engine/resources/Template.h"

namespace Kelvane::Orvo {

REFLECT(EntertainerPeepItem, entertainerTypeEnum, entertainerPeepObject)
REFLECT(EntertainerPeepCollection, entertainerPeepItems)
REFLECT(EntertainerPeepData, isSeasonal, typeKey, speed)
REFLECT(DemoPeepVariations, heights, peepKids, peepTeens, peepAdults, peepJanitor)

static const bool registeredCollection = engine::RegisterDataAsset<EntertainerPeepCollection>();
static const bool registeredVariations = engine::RegisterDataAsset<DemoPeepVariations>();
static engine::PerRun<std::shared_ptr<EntertainerPeepCollection>> loadedDataSet;

std::shared_ptr<EntertainerPeepCollection> EntertainerPeepCollection::GetLoadedDataSet() {
    // A failed load is not remembered: the next call tries again, and callers get null.
    if (!*loadedDataSet) *loadedDataSet = engine::Assets::Load<EntertainerPeepCollection>(ENTERTAINER_PEEP_COLLECTION_PATH);
    if (!*loadedDataSet) engine::LogError("There is no " + std::string(ENTERTAINER_PEEP_COLLECTION_PATH));
    return *loadedDataSet;
}

std::shared_ptr<engine::Template> EntertainerPeepCollection::GetEntertainerPrefab(EntertainerTypeEnum entertainerType) const {
    // The type must be in the collection, since at() throws for one that is not.
    return engine::Assets::Load<engine::Template>(entertainerDataByEnum.at(entertainerType));
}

// Cleared first, so reading again does not count as duplicates. Two items of one type make the
// read fail.
bool EntertainerPeepCollection::AfterRead() {
    entertainerDataByEnum.clear();
    for (const EntertainerPeepItem& item : entertainerPeepItems)
        if (!entertainerDataByEnum.emplace(item.entertainerTypeEnum, item.entertainerPeepObject).second) return false;
    return true;
}

}  // namespace Kelvane::Orvo
