#pragma once
#include <array>
#include <string>
#include <vector>

#include "engine/core/Object.h"
#include "engine/records/Reflect.h"
#include "game/Core/Start/FeatureTypes.h"
#include "game/Core/Start/Manager.h"

namespace Kelvane::Orvo {

class IGameDataProvider;

// Whether a feature is switched on, in the game data or in the backend's title data.
struct FeatureState {
    REFLECTED;
    std::string featureName;  // for readers
    FeatureEnum feature{};
    bool enabled = false;
};

// Knows which features are switched on: those that both the built-in game data and the title data have on. So a feature can be switched
// off from afar, and a version of the game may bring one that is still dark.
class FeatureStateManager final : public engine::Object, public ManagerOnDemand<FeatureStateManager> {
public:
    static constexpr size_t FEATURE_ENTRIES_COUNT = static_cast<size_t>(FeatureEnum::Count) + 1;

    void Initialize(IGameDataProvider& dataProvider, const std::vector<FeatureState>& onlineFeatureStates);
    static bool IsValidFeature(const FeatureState& featureState);
    bool IsFeatureActive(FeatureEnum feature) const;  // true for None
    // For whoever reaches for a feature that is off.
    static void DisplayUnavailableFeatureErrorMessage();

private:
    std::array<bool, FEATURE_ENTRIES_COUNT> featureStates{};
};

}  // namespace Kelvane::Orvo
