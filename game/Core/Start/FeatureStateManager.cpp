/*
 * Turns two lists of feature rows into flag arrays indexed by the feature's number and keeps a
 * flag only where both are set. Initialize has to run first, as every real feature is off until
 * then.
 */
#include "game/Core/Start/FeatureStateManager.h"

#include "game/GameDatabase/IGameDataProvider.h"
#include "game/ViewManager/GameWarningMessageView.h"

REFLECT(Kelvane::Orvo::FeatureState, featureName, feature, enabled)
REFLECT_ROW(Kelvane::Orvo::FeatureState, .table = "FeatureStates")

namespace Kelvane::Orvo {
namespace {

constexpr const char* UNAVAILABLE_FEATURE_ERROR_MESSAGE = "error_feature_deactivated_message_currently_unavailable";
using Flags = std::array<bool, FeatureStateManager::FEATURE_ENTRIES_COUNT>;

// Of two rows about one feature the later one counts.
template <class Rows>
Flags ReadFlags(const Rows& rows) {
    // Starts with all off, so a feature without a row is off: Casino enabled in the game data but
    // absent online ends up inactive.
    Flags flags{};
    for (const FeatureState& row : rows)
        if (FeatureStateManager::IsValidFeature(row)) flags[static_cast<size_t>(row.feature)] = row.enabled;
    return flags;
}

}  // namespace

void FeatureStateManager::Initialize(IGameDataProvider& dataProvider, const std::vector<FeatureState>& onlineFeatureStates) {
    const Flags online = ReadFlags(onlineFeatureStates);
    const Flags embedded = ReadFlags(dataProvider.GetNonNullInstances<FeatureState>());
    for (size_t i = 0; i < featureStates.size(); ++i) featureStates[i] = online[i] && embedded[i];
}

// Guards the array index. Count is itself valid, being the last feature's number: 30 passes, 0 and
// 31 don't.
bool FeatureStateManager::IsValidFeature(const FeatureState& featureState) {
    return featureState.feature > FeatureEnum::None && featureState.feature <= FeatureEnum::Count;
}
bool FeatureStateManager::IsFeatureActive(FeatureEnum feature) const {
    // A number beyond the array makes at() throw.
    return feature == FeatureEnum::None || featureStates.at(static_cast<size_t>(feature));
}

void FeatureStateManager::DisplayUnavailableFeatureErrorMessage() {
    GameWarningMessageView::ShowGameWarningLocalizedMessage(UNAVAILABLE_FEATURE_ERROR_MESSAGE, GameWarningMessageView::MessageType::Error);
}

}  // namespace Kelvane::Orvo
