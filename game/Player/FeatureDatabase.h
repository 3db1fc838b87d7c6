#pragma once
#include <cstdint>
#include <map>
#include <string>
#include <vector>

#include "engine/core/Object.h"
#include "game/Core/Start/FeatureTypes.h"
#include "game/GameDatabase/TableRows.h"

namespace engine {
class Picture;
}

namespace Kelvane::Orvo {

class FeatureStateManager;
class IGameDataProvider;

// A feature that a player level brings. The name and the description are localization keys.
struct FeatureProgressionData {
    REFLECTED;
    std::string identificationName, description;
    int32_t unlockLevel = 0;
    std::string spriteName;
    FeatureEnum requiredFeature{};
};

// A feature as the map of levels shows it. The view finds the picture by its name.
struct DisplayedFeaturePerLevel {
    std::string description, identificationName;
    int32_t level = 0;
    std::string spriteName;
    std::shared_ptr<engine::Picture> sprite;
};

// The features that the levels bring.
class FeatureDatabase {
public:
    void InitializeDatabase(IGameDataProvider& dataProvider, FeatureStateManager* manager);
    // By level, without those that are switched off. Levels that bring none are left out.
    std::map<int32_t, std::vector<DisplayedFeaturePerLevel>> GetProgressionMapFeatureItems() const;
    void Dispose() { featureProgressionsByElementIndex = {}; }

private:
    TableRows<FeatureProgressionData> featureProgressionsByElementIndex;
    engine::Ref<FeatureStateManager> featureStateManager;
};

}  // namespace Kelvane::Orvo
