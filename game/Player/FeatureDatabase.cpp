/*
 * Holds the table of features that come with player levels and groups them by level for the map of
 * levels. InitializeDatabase has to run before the features are asked for.
 */
#include "game/Player/FeatureDatabase.h"

#include "game/Core/Start/FeatureStateManager.h"
#include "game/GameDatabase/IGameDataProvider.h"

REFLECT(Kelvane::Orvo::FeatureProgressionData, identificationName, description, unlockLevel, spriteName, requiredFeature)
REFLECT_ROW(Kelvane::Orvo::FeatureProgressionData, .table = "FeatureProgression")

namespace Kelvane::Orvo {

void FeatureDatabase::InitializeDatabase(IGameDataProvider& dataProvider, FeatureStateManager* manager) {
    // May be null; then no feature is filtered out.
    featureStateManager = manager;
    featureProgressionsByElementIndex = dataProvider.GetInstances<FeatureProgressionData>();
}

std::map<int32_t, std::vector<DisplayedFeaturePerLevel>> FeatureDatabase::GetProgressionMapFeatureItems() const {
    std::map<int32_t, std::vector<DisplayedFeaturePerLevel>> features;
    for (const FeatureProgressionData& row : featureProgressionsByElementIndex) {
        if (featureStateManager && !featureStateManager->IsFeatureActive(row.requiredFeature)) continue;
        // The level inside the item stays 0, as the key of the map already tells it. Within a
        // level the features keep the order of the table.
        features[row.unlockLevel].push_back({row.description, row.identificationName, 0, row.spriteName, nullptr});
    }
    return features;
}

}  // namespace Kelvane::Orvo
