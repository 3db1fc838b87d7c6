/*
 * Combines feature rows from a game table with rows passed in directly, and checks which features
 * end up active. A feature needs to be on in both, except None, which is active even before
 * anything is initialized.
 */
#include "game/Core/Start/FeatureStateManager.h"

#include "tests/EngineTest.h"
#include "tests/game/GameDatabase/TestTables.h"

namespace Kelvane::Orvo {
namespace {

using FeatureStateManagerTest = EngineTest;

TEST_F(FeatureStateManagerTest, SwitchesOnWhatBothSourcesHaveOn) {
    FeatureStateManager& features = FeatureStateManager::Instance();
    EXPECT_TRUE(features.IsFeatureActive(FeatureEnum::None));
    EXPECT_FALSE(features.IsFeatureActive(FeatureEnum::Casino));
    TestTables tables{{"FeatureStates", R"([{"feature":0,"enabled":false},{"feature":2,"enabled":true},{"feature":5,"enabled":true},
        {"feature":26,"enabled":true},{"feature":30,"enabled":true}])"}};
    const auto row = [](int feature, bool enabled) { return FeatureState{"", static_cast<FeatureEnum>(feature), enabled}; };
    // Feature 1 is on only in these rows and 5 only in the table, which is not enough. Feature 0
    // is off in both and stays active all the same.
    features.Initialize(
        tables, {row(0, false), row(1, true), row(2, true), row(26, true), row(26, false), row(30, true), row(-1, true), row(31, true)});
    const std::vector<FeatureEnum> on{FeatureEnum::None, FeatureEnum::Casino, FeatureEnum::Corporation_Challenge_Rewards};
    // The loop includes Count itself, which must be reported as inactive.
    for (int i = 0; i <= static_cast<int>(FeatureEnum::Count); ++i) {
        const auto feature = static_cast<FeatureEnum>(i);
        EXPECT_EQ(features.IsFeatureActive(feature), std::ranges::find(on, feature) != on.end()) << i;
    }
}

}  // namespace
}  // namespace Kelvane::Orvo
