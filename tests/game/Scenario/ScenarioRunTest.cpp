// Runs through a scenario, from the map to their pay.
#include <algorithm>

#include "engine/core/Numbers.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Text.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/TimeManager.h"
#include "game/HUD/MainHUDView.h"
#include "game/Park/Park.h"
#include "game/Park/ParkManager.h"
#include "game/Park/World/World.h"
#include "game/Park/World/WorldBlock.h"
#include "game/ParkEditor/EntityPlacement.h"
#include "game/ParkEditor/ParkEditor.h"
#include "game/ParkEditor/TerraformToolSelectionView.h"
#include "game/ParkHub/ParkHubManager.h"
#include "game/ParkHub/ParkHubView.h"
#include "game/Player/Account.h"
#include "game/Player/PlayerLevel.h"
#include "game/Player/Reward.h"
#include "game/Player/Wallet.h"
#include "game/Scenario/Scenario.h"
#include "game/Scenario/ScenarioCriteria.h"
#include "game/Scenario/ScenarioGoalRewardView.h"
#include "game/Scenario/ScenarioManager.h"
#include "game/Scenario/ScenarioResearchManager.h"
#include "game/Scenario/ScenarioResearchView.h"
#include "game/Scenario/ScenarioRewardRecapView.h"
#include "game/Scenario/ScenariosDatabase.h"
#include "game/ViewManager/GameDialogView.h"
#include "services/Ads/RewardedVideos.h"
#include "services/PlayFab/EmbeddedPlayFab.h"
#include "tests/game/GameDatabase/ChangedTables.h"
#include "tests/game/Park/DiskPhotograph.h"
#include "tests/game/Scenario/ScenarioGame.h"

namespace Kelvane::Orvo {
namespace {

using enum ScenarioType;

// Follows a scenario through its whole life: begun, interrupted, timed out, given up and paid.
// Tests compare the wallet before and after a step, and close and open the game in between to see
// what was really kept.
class ScenarioRunTest : public ChangedTables<ScenarioGame> {
protected:
    // The members read the wallet as the object is made. A named Fortune therefore holds that
    // moment, while Fortune() in an expectation is the wallet of now.
    struct Fortune {
        uint64_t coins = Wallet::Instance()->GetSoftCurrency(), tickets = Wallet::Instance()->GetHardCurrency(),
                 fame = Wallet::Instance()->GetFameCurrency();
        bool operator==(const Fortune&) const = default;
    };
    static bool Pays() { return IsOpen(View::ScenarioRewardRecapView); }
};

TEST_F(ScenarioRunTest, LeadsFromTheMapToThreeMedalsAndBeginsAnew) {
    OpenMap();
    Picture("ScenarioMap");
    Enter();
    // Gives the park an entity, which is put into the box further down.
    BuildAt("Flat_Teacups", {17, 8});
    Picture("ScenarioPark");
    ReachGoals(3);
    EXPECT_TRUE(FindElement(View::MainHUDView, "taskNotice")->Child("bubble")->IsActive()) << "nobody says that a goal is reached";
    Picture("ScenarioGoalTold");
    const auto* const badge = FindElement(View::MainHUDView, "scenarioGoalsButton");
    ASSERT_TRUE(badge);
    // Measured while the entity still stands, for two comparisons: with the park after it is
    // boxed, and with the coins that the claim pays.
    const uint64_t worth = ScenarioManager::CountCoinsInPark();
    EXPECT_GT(worth, 0u);
    ASSERT_TRUE(ParkEditor::Instance()->Placement().OnParkEntityRemoved(*EntityOf("Flat_Teacups")));
    EXPECT_EQ(ScenarioManager::CountCoinsInPark(), worth) << "what lies in the box comes home too";
    GoHome();
    ASSERT_TRUE(PassUntil(Pays));
    Pass(1.5);
    Picture("ScenarioPay");
    // Taken with the pay on the screen but not yet claimed, so the difference to after is the
    // claim alone.
    const Fortune before;
    TapElement(View::ScenarioRewardRecapView, "claim");
    Pass(3);
    Picture("ScenarioPaid");
    EXPECT_EQ(ScenarioManager::GetResult(ScenarioSmallBuildings), 3);
    const Fortune after;
    // The coins must match to the last one, or something was lost or paid twice. Of tickets and
    // fame it is only asked that they grow.
    EXPECT_EQ(after.coins, before.coins + worth);
    EXPECT_GT(after.tickets, before.tickets);
    EXPECT_GT(after.fame, before.fame);

    // The souvenir is looked for after the player's own park has been opened; going back to the
    // map must then not offer the pay again.
    OpenFromHub();
    Pass(5);
    Picture("ScenarioSouvenir");
    EXPECT_TRUE(CardDatabase::GetCardByIdentificationName("Globe_SmallBuildings")->IsCardOwned());
    GoToHub();
    EXPECT_FALSE(Pays());

    Enter();
    EXPECT_TRUE(Park::Instance()->GetParkEntities().empty()) << "the old park is gone";
    // Goals won in the first run are claimed from the start of the second, instead of being in
    // progress again.
    for (const ScenarioGoal& goal : Scenarios().currentScenario->goals) EXPECT_EQ(goal.goalStatus, ScenarioGoalStatus::Claimed);
}

// Closed before the claim, the game asks for it again, in the park; and a claim is whole without the backend.
TEST_F(ScenarioRunTest, PaysOnceWhateverStopsIt) {
    OpenMap();
    Enter();
    ReachGoals(1);
    GoHome();
    ASSERT_TRUE(PassUntil(Pays));
    // Nothing is claimed yet, so this must still be the fortune after the game is opened again.
    const Fortune before;

    Reopen();
    EXPECT_EQ(Fortune(), before);
    // -1 stands for a scenario that was never finished; 0 would be one finished without a medal.
    EXPECT_EQ(ScenarioManager::GetResult(ScenarioSmallBuildings), -1);
    // The game may come back in the park or elsewhere. In the second case the test goes in again
    // by the map, since the question waited for below is asked in the park.
    if (!SystemManager::IsPlayingScenario()) {
        GoToHub();
        EXPECT_FALSE(Pays()) << "the coins still lie in the park";
        Enter();
    }
    ASSERT_TRUE(PassUntil([] { return IsOpen(View::ScenarioGoalRewardView); }));
    Pass(1);
    TapElement(View::ScenarioGoalRewardView, "home");
    ASSERT_TRUE(PassUntil(Pays));
    Pass(1);

    auto& backend = static_cast<services::EmbeddedPlayFab&>(services::PlayFabClientAPI::Instance());
    // Comes before the claim, because uploads fail as soon as the backend is offline.
    AllowErrors();  // of the uploads
    backend.mood.offline = true;
    TapElement(View::ScenarioRewardRecapView, "claim");
    Pass(2);
    const Fortune paid;
    // The pay and the one medal must be there at once, while the backend can't be reached.
    EXPECT_GT(paid.tickets, before.tickets);
    EXPECT_EQ(ScenarioManager::GetResult(ScenarioSmallBuildings), 1);
    backend.mood.offline = false;

    Reopen();
    // With the backend back, the wallet must be just what was paid offline: not lost, and not paid
    // a second time.
    EXPECT_EQ(Fortune(), paid);
    EXPECT_EQ(ScenarioManager::GetResult(ScenarioSmallBuildings), 1);
    EXPECT_FALSE(Scenarios().currentScenario);
    GoToHub();
    EXPECT_FALSE(Pays());
}

// The new level is kept at once. With it goes what has brought it, or the same run would pay again.
TEST_F(ScenarioRunTest, PaysOnceThoughTheGameIsKilledAsItBringsANewLevel) {
    // Stands in for the kill: it copies the disk at the moment the level event arrives, which is
    // all that a game stopped there would leave. A later event would replace the copy.
    struct Killer final : engine::Object, IEventObserver {
        void HandleEvent(const Event& gameEvent, const engine::Data&) override {
            if (gameEvent == UIEvent::AddLevelEvent) onDisk.emplace(*host);
        }
        const engine::TestHost* host = nullptr;
        std::optional<DiskPhotograph> onDisk;
    };
    OpenMap();
    Enter();
    ReachGoals(1);
    GoHome();
    ASSERT_TRUE(PassUntil(Pays));
    Account& account = *Account::Instance();
    // Fills the XP to one short of the next level, so that any XP from the claim raises it. If 500
    // are needed and 120 are there, 379 are added.
    account.AddXP(PlayerLevel::GetXpNeeded(account.playerLevel) - account.PlayerXP() - 1);
    Pass(5);
    const int32_t level = account.playerLevel;
    const auto killer = engine::Make<Killer>();
    killer->host = &Host();
    // Registered only after that XP was added, and with its host already set, since the handler
    // follows that pointer unchecked.
    EventSystem::Register<UIEvent>(killer.get());
    Scenarios().ClaimScenario({});
    // No time passes between claim and check, so the event has to be sent within ClaimScenario
    // itself.
    ASSERT_TRUE(killer->onDisk);
    // The game has to end before the copy is put back, or its own closing could write over it.
    // Only then is it opened from the copied files.
    End();
    killer->onDisk->PutBack();
    Open();
    // Both or neither: if the new level was kept, the run must be gone, and if the run is still
    // there, the level must be the old one.
    EXPECT_EQ(Scenarios().currentScenario == nullptr, Account::GetPlayerLevel() > level);
}

TEST_F(ScenarioRunTest, EndsWithItsTimeAndLetsThePlayerLookAround) {
    OpenMap();
    Enter();
    // Eight days, which is longer than this scenario lasts; no goal is reached in them.
    Host().Sleep(8 * 24 * 3600);
    ASSERT_TRUE(PassUntil([] { return IsOpen(View::ScenarioGoalRewardView); }));
    Pass(1.5);
    Picture("ScenarioOver");
    TapElement(View::ScenarioGoalRewardView, "look");
    Pass(1);
    Picture("ScenarioLook");
    // Looking around is all that is left: nothing can be built once the time is over.
    EXPECT_FALSE(FindElement(View::MainHUDView, "buildMenuButton")->IsActiveInScene());
    TapElement(View::MainHUDView, "parkHubButton");
    Pass(0.5);
    TapElement(View::GameDialogView, "acceptButton");
    ASSERT_TRUE(PassUntil(Pays)) << "whichever way the player goes home";
    Pass(1);
    TapElement(View::ScenarioRewardRecapView, "claim");
    Pass(1);
    EXPECT_EQ(ScenarioManager::GetResult(ScenarioSmallBuildings), 0) << "finished without a medal";
}

TEST_F(ScenarioRunTest, AWeakerRunTakesNoMedalAway) {
    OpenMap();
    Enter();
    // Written after Enter, so the run began without any medal and its goals are open. It ends with
    // 0 against the 2 recorded here, and the better result has to stay.
    Account::Instance()->Set(&AccountSaveData::scenarioMedals, {{"ScenarioSmallBuildings", 2}});
    Host().Sleep(8 * 24 * 3600);
    ASSERT_TRUE(PassUntil([] { return IsOpen(View::ScenarioGoalRewardView); }));
    Pass(1.5);
    TapElement(View::ScenarioGoalRewardView, "look");
    Pass(1);
    TapElement(View::MainHUDView, "parkHubButton");
    Pass(0.5);
    TapElement(View::GameDialogView, "acceptButton");
    ASSERT_TRUE(PassUntil(Pays));
    Pass(1);
    TapElement(View::ScenarioRewardRecapView, "claim");
    Pass(1);
    EXPECT_EQ(ScenarioManager::GetResult(ScenarioSmallBuildings), 2);
}

// Also a goal that allows only so much asks for something more.
TEST_F(ScenarioRunTest, IsNotWonByDoingNothing) {
    OpenMap();
    Enter();
    // Lets the untouched park run for three days, so that what comes by mere waiting is measured
    // too.
    Host().Sleep(3 * 24 * 3600);
    Pass(2);
    for (const auto& row : ScenariosDatabase::Scenarios())
        for (ScenarioGoal& goal : Scenario::MakeGoals(*row, 0))
            EXPECT_FALSE(std::ranges::all_of(goal.listOfGoalCriteria, [](GoalCriteria& criterion) {
                // What can't be measured counts as 0. One unmet criterion is enough for a goal to
                // pass here, but a goal without criteria would count as met and fail.
                criterion.goalProgress = ScenarioCriteria::Measure(criterion, *Scenarios().currentScenario).value_or(0);
                return criterion.IsMet();
            })) << row->identificationName;
}

// The version before knew the medals and the run by their places only, and left out of the record what it didn't know.
TEST_F(ScenarioRunTest, AnEveningWithAnOlderVersionTakesNothingAway) {
    OpenMap();
    Account::Instance()->Set(&AccountSaveData::scenarioMedals, {{"ScenarioPathMax", 2}});
    Enter(ScenarioNoPriceChange);
    // With both records by name emptied, the medals and the run can be found again only by what is
    // kept of their places.
    Account::Instance()->Set(&AccountSaveData::scenarioMedals, {});
    Account::Instance()->Set(&AccountSaveData::scenarioRuns, {});
    Reopen();
    EXPECT_EQ(ScenarioManager::GetResult(ScenarioPathMax), 2);
    EXPECT_EQ(ScenarioManager::GetCurrentId(), ScenarioNoPriceChange);
}

// The tables change while it is played: others come and go before it, and it is missing itself for a while.
TEST_F(ScenarioRunTest, IsFoundByItsNameAndWaitsForItsRow) {
    AllowErrors();
    OpenMap();
    Account::Instance()->Set(&AccountSaveData::scenarioMedals, {{"ScenarioSmallBuildings", 3}});
    Enter(ScenarioNoPriceChange);
    BuildAt("Flat_Teacups", {17, 8});
    ReachGoals(1);
    Pass(2);
    // Kept from before the tables change. The rows lose their first reward below, so a reward read
    // anew from them would differ from this one.
    const Reward promised = Scenarios().GetReward();
    // Publishes the changed tables, opens the game again and expects the same run: its name, its
    // won goal and its promised reward. Only the place may differ, since the id is the row's
    // position: 1 with all rows, 0 without the one before it.
    const auto expectIt = [&](const char* when, int32_t place) {
        SCOPED_TRACE(when);
        Publish();
        Reopen();
        ASSERT_TRUE(Scenarios().currentScenario);
        EXPECT_EQ(Scenarios().currentScenario->IdentificationName, "ScenarioNoPriceChange");
        EXPECT_EQ(Scenarios().currentScenario->CountWonGoals(), 1);
        EXPECT_EQ(Scenarios().GetReward(), promised);
        EXPECT_EQ(static_cast<int32_t>(Scenarios().currentScenario->id), place);
        // While its row is missing the medals can't be asked for and give -1; the record itself
        // must survive, as the 3 has to return with the row.
        EXPECT_EQ(ScenarioManager::GetResult(ScenariosDatabase::Find("ScenarioSmallBuildings")), place == 0 ? -1 : 3);
    };
    Change("ScenarioTable", [](Rows& rows) {
        Remove(rows, "identificationName", "ScenarioSmallBuildings");
        for (engine::Json& row : rows) row.as_object()["rewardGoal1"] = engine::JsonList();
    });
    expectIt("the row before it has gone", 0);
    Change("ScenarioTable", [](Rows& rows) { rows.clear(); });
    // Done by hand here, because expectIt demands a current scenario and there is none without
    // rows.
    Publish();
    Reopen();
    EXPECT_FALSE(Scenarios().currentScenario);
    Restore();
    expectIt("all are there again", 1);
    GoToHub();
    Enter(ScenarioNoPriceChange);
    EXPECT_TRUE(EntityOf("Flat_Teacups")) << "its park has gone";
}

TEST_F(ScenarioRunTest, SaysHowManyPathsThereAreWhileTheyAreLaidAndTaken) {
    OpenMap();
    Enter(ScenarioPathMax);
    const int32_t gate = World::Instance()->EntranceBlock()->index.x;
    // Row 5 lies halfway between the ends of the drag, 2 and 8.
    LookAt({gate, 5});
    EventSystem::Dispatch<GameStateEvent::TerraformEditorState>();
    Pass(1);
    const auto count = [] {
        const std::string text =
            FindElement(View::TerraformToolSelectionHUDView, "placingPathLimitationText")->Get<engine::Label>()->GetText();
        // Reads the number before the first space of the label. The result is empty if that isn't
        // a number, which fails the comparisons below.
        return engine::ParseNumber<int32_t>(text.substr(0, text.find(' ')));
    };
    const int32_t before = count().value();
    DragOver({gate, 2}, {gate, 8});
    Pass(1);
    // Both ends of the drag count: 2 to 8 are 7 tiles.
    EXPECT_EQ(count(), before + 7);
    TapElement(View::TerraformToolSelectionHUDView, "paintGrassToggle");
    for (int32_t taken = 1; taken <= 3; ++taken) {
        // Takes the tiles 7, 6 and 5 one after the other, so the count falls to 6, 5 and 4 above
        // the start.
        TapTile({gate, 8 - taken});
        Pass(1);
        EXPECT_EQ(count(), before + 7 - taken);
    }
}

TEST_F(ScenarioRunTest, CanBeGivenUp) {
    OpenMap();
    Enter();
    const Fortune before;
    GoToHub();
    TapElement(View::ParkHubView, "scenariosButton");
    Pass(2);
    Picture("ScenarioOnGoing");
    ParkHubManager::Instance()->OpenScenarioDetail(ScenarioSmallBuildings);
    Pass(1);
    Picture("ScenarioPanelOnGoing");
    TapElement(View::ParkHubView, "deleteButton");
    Pass(0.5);
    TapElement(View::GameDialogView, "acceptButton");
    Pass(1);
    EXPECT_FALSE(Scenarios().currentScenario);
    // Giving up isn't finishing: no result is recorded, not even the 0 of a run without medals,
    // and nothing is paid.
    EXPECT_EQ(ScenarioManager::GetResult(ScenarioSmallBuildings), -1);
    EXPECT_EQ(Fortune(), before);
}

// It goes on while the game is closed, and its pack is there once; another one where that has gone meanwhile.
TEST_F(ScenarioRunTest, HoldsResearch) {
    OpenMap();
    Enter();
    const Fortune before;
    TapElement(View::MainHUDView, "scenarioResearchButton");
    Pass(1.2);
    // After 1.2 seconds the list is still moving, and a touch then must not buy anything.
    TapElement(View::ScenarioResearchView, "researchButton");
    EXPECT_EQ(Fortune(), before) << "the list was just gliding on";
    Host().PressBack();
    PlayScript();
    TapElement(View::MainHUDView, "scenarioResearchButton");
    Pass(6);
    const auto place = [] { return FindElement(View::ScenarioResearchView, "researchButton")->Position(); };
    // By now the list has to be at rest; another 6 seconds must not move the button.
    const engine::Vector3 read = place();
    Pass(6);
    EXPECT_EQ(place(), read) << "it would glide away below who reads and chooses";
    TapElement(View::ScenarioResearchView, "researchButton");
    Pass(0.5);
    Picture("ScenarioResearchRuns");
    // A copy, because it is still needed after the tables have changed and the game was opened
    // again.
    const ScenarioResearchTable offer = ScenarioResearchManager::Instance()->GetOffers()[0];
    // Written as a sum because the coins are unsigned, and a difference could wrap round.
    EXPECT_EQ(Fortune().coins + static_cast<uint64_t>(offer.coin), before.coins);
    EXPECT_FALSE(ScenarioResearchManager::Instance()->IsReady());
    EXPECT_FALSE(ScenarioResearchManager::Instance()->Research(1)) << "one at a time";

    AllowErrors();
    // Takes away both the offer that is running and the pack it promised, so the finished research
    // points to something that no longer exists.
    for (const auto& [table, name] : {std::pair("ScenarioResearch", "cardPackId"), {"CardPackData", "identificationName"}})
        Change(table, [&](Rows& rows) { Remove(rows, name, offer.cardPackId); });
    Publish();
    // The hour that the game is closed for; the research has to be done when it opens again.
    hoursLater = 1;
    Reopen();
    ASSERT_TRUE(SystemManager::IsPlayingScenario());
    EXPECT_TRUE(ScenarioResearchManager::Instance()->IsReady());
    Picture("ScenarioResearchReady");
    const auto countCards = [] {
        int32_t sum = 0;
        // The level is added to the amount, so a card held with an amount of 0 still counts by its
        // level.
        for (const auto& card : CardInventory::Instance()->Cards()) sum += card->amount + card->Level();
        return sum;
    };
    const int32_t cards = countCards();
    TapElement(View::MainHUDView, "scenarioResearchButton");
    Pass(1);
    Picture("ScenarioResearchPack");
    EXPECT_GT(countCards(), cards);
    EXPECT_FALSE(ScenarioResearchManager::Instance()->GetEnd());
    // Opened once more to see that the pack was taken for good and the research doesn't come back.
    Reopen();
    EXPECT_FALSE(ScenarioResearchManager::Instance()->GetEnd());
}

// Whoever puts the device away in the middle of the video comes back to a park that is loaded again.
TEST_F(ScenarioRunTest, ShortensResearchByAVideo) {
    OpenMap();
    Enter();
    ASSERT_TRUE(ScenarioResearchManager::Instance()->Research(0));
    ASSERT_TRUE(PassUntil([] { return ScenarioResearchManager::Instance()->CanShorten(); }, 10));
    // Copied before the video, as the manager it comes from is gone after the reload.
    const engine::DateTime end = *ScenarioResearchManager::Instance()->GetEnd();
    // Longer than the 1 second that passes after the video is accepted, so the reload falls into
    // the middle of it.
    dynamic_cast<services::EmbeddedVideos&>(services::RewardedVideos::Instance()).length = 5;
    ScenarioResearchManager::Instance()->AskToShorten();
    Pass(0.5);
    TapElement(View::GameDialogView, "acceptButton");
    Pass(1);
    SystemManager::Instance()->ReloadGame();
    // The old manager has to go first. Otherwise the wait for the park could be satisfied by the
    // park that is about to be left.
    ASSERT_TRUE(PassUntil([] { return !ScenarioResearchManager::HasInstance(); }, 10));
    ASSERT_TRUE(PassUntilInPark());
    // Longer than the whole video, so that it has ended by the time the end of the research is
    // compared.
    Pass(6);
    EXPECT_LT(*ScenarioResearchManager::Instance()->GetEnd(), end - engine::TimeSpan::FromMinutes(1));
    EXPECT_FALSE(ScenarioResearchManager::Instance()->CanShorten()) << "once for each";
}

TEST_F(ScenarioRunTest, TellsOnTheMapWhenResearchIsDone) {
    OpenMap();
    Enter();
    constexpr double UNTIL_DONE = 40;  // seconds; enough for the way
    const engine::DateTime done = TimeManager::Instance().GetDateTime() + engine::TimeSpan::FromSeconds(UNTIL_DONE);
    // Written straight into the account instead of starting research, so that its end is known to
    // the second.
    Account::Instance()->SetDate(&AccountSaveData::scenarioResearchTimeDone, done);
    GoToHub();
    TapElement(View::ParkHubView, "scenariosButton");
    Pass(2);
    // If the way to the map took longer than the 40 seconds, the marks below would be checked in
    // the wrong state.
    ASSERT_LT(TimeManager::Instance().GetDateTime(), done);
    EXPECT_TRUE(IsShown(View::ParkHubView, "onGoingMark"));
    EXPECT_FALSE(IsShown(View::ParkHubView, "researchDoneMark"));
    // A full 40 seconds from here surely goes past the end. The marks must change while the map
    // stays open.
    Pass(UNTIL_DONE);
    Picture("ScenarioResearchDoneOnMap");
    EXPECT_FALSE(IsShown(View::ParkHubView, "onGoingMark"));
    EXPECT_TRUE(IsShown(View::ParkHubView, "researchDoneMark"));
}

// SCENARIOS_PLAYED=1, as it takes minutes.
TEST_F(ScenarioRunTest, LeadsIntoEachOfThemAndBack) {
    if (!getenv("SCENARIOS_PLAYED")) GTEST_SKIP() << "SCENARIOS_PLAYED=1 plays it";
    OpenMap();
    for (size_t i = 0; i < ScenariosDatabase::Scenarios().size(); ++i) {
        // The row's position is the type, so the loop meets the scenarios in the order of the
        // table.
        Enter(static_cast<ScenarioType>(i));
        EXPECT_EQ(Scenarios().currentScenario->IdentificationName, ScenariosDatabase::Scenarios()[i]->identificationName);
        Picture("Scenario" + std::to_string(i));
        TapElement(View::MainHUDView, "parkHubButton");
        Pass(0.5);
        TapElement(View::GameDialogView, "acceptButton");
        ASSERT_TRUE(PassUntilOnMap());
        Pass(1);
        // Without this the next Enter would find a run in progress, and wouldn't expect the
        // summary of a new one.
        Scenarios().CancelScenario();
    }
}

}  // namespace
}  // namespace Kelvane::Orvo
