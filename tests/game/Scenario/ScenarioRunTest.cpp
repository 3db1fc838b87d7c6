// Runs through a scenario, from the map to their pay.
#include "engine/scene/SceneObject.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Core/Start/SystemManager.h"
#include "game/HUD/MainHUDView.h"
#include "game/Park/Park.h"
#include "game/Park/ParkManager.h"
#include "game/ParkHub/ParkHubView.h"
#include "game/Player/Account.h"
#include "game/Player/Wallet.h"
#include "game/Scenario/Scenario.h"
#include "game/Scenario/ScenarioGoalRewardView.h"
#include "game/Scenario/ScenarioManager.h"
#include "game/Scenario/ScenarioRewardRecapView.h"
#include "game/ViewManager/GameDialogView.h"
#include "game/ViewManager/ViewManager.h"
#include "tests/game/Scenario/ScenarioGame.h"

namespace Kelvane::Orvo {
namespace {

using enum ScenarioType;

class ScenarioRunTest : public ScenarioGame {
protected:
    struct Fortune {
        uint64_t coins = Wallet::Instance()->GetSoftCurrency(), tickets = Wallet::Instance()->GetHardCurrency(),
                 fame = Wallet::Instance()->GetFameCurrency();
        bool operator==(const Fortune&) const = default;
    };
    static bool Pays() { return ViewManager::Instance().IsActiveView(View::ScenarioRewardRecapView); }
};

TEST_F(ScenarioRunTest, LeadsFromTheMapToThreeMedalsAndBeginsAnew) {
    OpenMap();
    Picture("ScenarioMap");
    Enter();
    BuildAt("Flat_Teacups", {17, 8});
    Picture("ScenarioPark");
    ReachGoals(3);
    const auto* const badge = FindElement(View::MainHUDView, "scenarioGoalsButton");
    ASSERT_TRUE(badge);
    const uint64_t worth = ScenarioManager::CountCoinsInPark();
    EXPECT_GT(worth, 0u);
    GoHome();
    ASSERT_TRUE(PassUntil(Pays));
    Pass(1.5);
    Picture("ScenarioPay");
    const Fortune before;
    TapElement(View::ScenarioRewardRecapView, "claim");
    Pass(3);
    Picture("ScenarioPaid");
    EXPECT_EQ(ScenarioManager::GetResult(ScenarioSmallBuildings), 3);
    const Fortune after;
    EXPECT_EQ(after.coins, before.coins + worth);
    EXPECT_GT(after.tickets, before.tickets);
    EXPECT_GT(after.fame, before.fame);

    OpenFromHub();
    Pass(5);
    Picture("ScenarioSouvenir");
    EXPECT_TRUE(CardDatabase::GetCardByIdentificationName("Globe_SmallBuildings")->IsCardOwned());
    GoToHub();
    EXPECT_FALSE(Pays());

    Enter();
    EXPECT_TRUE(Park::Instance()->GetParkEntities().empty()) << "the old park is gone";
    for (const ScenarioGoal& goal : Scenarios().currentScenario->goals) EXPECT_EQ(goal.goalStatus, ScenarioGoalStatus::Claimed);
}

}  // namespace
}  // namespace Kelvane::Orvo
