// The week's coaster challenge: read in the builder, met by a test run, claimed on the missions' screen.
#include "engine/scene/SceneObject.h"
#include "game/CoasterBuilder/Editor/CoasterEditor.h"
#include "game/CoasterBuilder/Editor/TrackEditor.h"
#include "game/CoasterBuilder/Views/CoasterBuildingView.h"
#include "game/CoasterBuilder/Views/CoasterCustomizeView.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Time/TimeManager.h"
#include "game/Missions/ChallengeManager.h"
#include "game/Missions/MissionView.h"
#include "game/Park/Bricks/CoasterBrick.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/ParkManager.h"
#include "game/ParkEditor/ParkEntitySelectionView.h"
#include "game/Player/Account.h"
#include "game/Player/Wallet.h"
#include "game/ViewManager/GameDialogView.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "tests/game/CoasterBuilder/CoasterTest.h"
#include "tests/game/GameDatabase/ChangedTables.h"

namespace Kelvane::Orvo {
namespace {

// Builds coasters by touches as CoasterTest does, and can change the game's tables while the park
// is closed and opened again. Most tests begin with OpenChallenge or with Meet, which goes on from
// it to a finished test run.
class CoasterChallengeTest : public ChangedTables<CoasterTest> {
protected:
    static ChallengeManager& Challenges() { return *ChallengeManager::Instance(); }
    void OpenChallenge() {  // two drops with a wooden coaster
        Open();
        Account::Instance()->playerLevel = 5;
        // The level is written straight into the account, so the news of it has to be sent by
        // hand; the challenge is there right afterwards.
        EventSystem::Dispatch<GameStateEvent::LevelUp>();
        ASSERT_EQ(Challenges().CurrentChallengeId(), "FirstDrops");
        OpenBuilder();
    }
    // False both for an element that does not exist and for one that is hidden by something above
    // it.
    static bool IsShown(std::string_view element) {
        const engine::SceneObject* const found = FindElement(View::CoasterBuilderHUDView, element);
        return found && found->IsActiveInScene();
    }
    void Test() {
        // The button for this is of use only while a place on the track is selected, so it is left
        // out otherwise.
        if (Track().SelectedPlace()) TapElement(View::CoasterBuilderHUDView, "unselectNodeButton");
        TapElement(View::CoasterBuilderHUDView, "runTestButton");
        Pass(4);
        Host().Tap({640, 360});
        // The tap is only put down for later by the line above; it has to be played before the
        // time for the ride passes.
        PlayScript();
        Pass(14);
    }
    // Stops right after the test run, with the coaster neither opened nor edited, because the
    // tests differ in what they tap next.
    void Meet() {
        OpenChallenge();
        LayTrack();
        // Two raised nodes give the track its two drops, one behind each.
        for (const int32_t node : {5, 11}) Raise(node, 30);
        Test();
    }
};

TEST_F(CoasterChallengeTest, IsReadWhileBuildingMetAndClaimed) {
    OpenChallenge();
    EXPECT_TRUE(IsShown("challengeWidget"));
    TapElement(View::CoasterBuilderHUDView, "head");
    EXPECT_TRUE(IsShown("goals"));
    Picture("Challenge1_Goals");
    LayTrack();
    for (const int32_t node : {5, 11}) Raise(node, 30);
    // The track alone already meets the goals, but the challenge is not resolved before the
    // coaster has been tested.
    EXPECT_TRUE(Challenges().Result().IsMet()) << "its numbers wait for the test ride";
    EXPECT_NE(Challenges().State(), ChallengeState::Resolved);
    Test();
    Picture("Challenge2_Tested");
    // The ratings take the place of the goals after a test run, and a tap on the head changes them
    // back; both are never open together.
    EXPECT_FALSE(IsShown("goals"));
    TapElement(View::CoasterBuilderHUDView, "head");
    EXPECT_TRUE(IsShown("goals"));
    EXPECT_FALSE(IsShown("ratings"));
    Picture("Challenge2_TestedGoals");
    TapElement(View::CoasterBuilderHUDView, "open");
    Pass(2);
    ASSERT_EQ(Challenges().State(), ChallengeState::Resolved) << Coaster().GetLayout().drops << " drops";
    Picture("Challenge3_Told");
    MissionView::Open(MissionView::Tab::CoasterChallenge);
    Pass(1);
    Picture("Challenge4_Claim");
    // Taken before the claim, as only the difference shows that something was paid.
    const uint64_t coins = Wallet::Instance()->GetSoftCurrency();
    TapElement(View::MissionView, "claimButton");
    EXPECT_EQ(Challenges().State(), ChallengeState::Claimed);
    EXPECT_GT(Wallet::Instance()->GetSoftCurrency(), coins);
    Pass(5);
    Picture("Challenge5_Claimed");
}

// Another one that stands in the park has nothing to say while a coaster of the wrong type is built.
TEST_F(CoasterChallengeTest, IsNotShownWithACoasterOfAnotherType) {
    OpenChallenge();
    LayTrack();
    // The wooden coaster stays in the park unfinished, so that the second one is not the only one
    // the challenge could look at.
    Builder().ExitCoasterBuilderMode();
    Pass(1);
    LookAt({18, 20});
    OpenBuilder("Metallic_BYO");
    // The widget may be active as long as its head is not; only both together would be seen by the
    // player.
    EXPECT_FALSE(IsShown("challengeWidget") && IsShown("head"));
    EXPECT_FALSE(Challenges().Result().isOfType);
}

TEST_F(CoasterChallengeTest, IsClaimedInTheBuilder) {
    Meet();
    // Goes back to building instead of opening the coaster. That resolves the challenge as well,
    // so it can be claimed from here.
    TapElement(View::CoasterBuilderHUDView, "edit");
    Pass(1);
    ASSERT_EQ(Challenges().State(), ChallengeState::Resolved);
    Picture("Challenge6_ClaimWhileBuilding");
    const uint64_t coins = Wallet::Instance()->GetSoftCurrency();
    TapElement(View::CoasterBuilderHUDView, "claimButton");
    Pass(2);
    Picture("Challenge7_PaidOutside");
    EXPECT_EQ(Challenges().State(), ChallengeState::Claimed);
    EXPECT_GT(Wallet::Instance()->GetSoftCurrency(), coins);
    // Claiming also leaves the builder and opens the coaster, which nobody did by hand in this
    // test.
    EXPECT_FALSE(Builder().IsOpen());
    EXPECT_TRUE(Coaster().Entity().IsOpen());
}

TEST_F(CoasterChallengeTest, IsOpenAgainOnceItsTrackIsDeleted) {
    Meet();
    TapElement(View::CoasterBuilderHUDView, "open");
    Pass(2);
    ASSERT_EQ(Challenges().State(), ChallengeState::Resolved);
    // The view is given the coaster itself as its parameter, and deleting the track asks once more
    // in a dialog.
    ModalPanelsManager::Instance()->RequestImmediateDisplay(
        {.viewID = View::CoasterCustomizeView, .viewParameters = engine::Data(engine::Shared(&Coaster().Entity()))});
    Pass(1);
    TapElement(View::CoasterCustomizeView, "deleteTrackButton");
    TapElement(View::GameDialogView, "acceptButton");
    // A challenge that is met but not claimed goes back to being in progress when its coaster no
    // longer has a track.
    EXPECT_EQ(Challenges().State(), ChallengeState::InProgress);
}

// Until its week is over, it is what it was when it came.
TEST_F(CoasterChallengeTest, StaysMetWhateverBecomesOfItsRow) {
    AllowErrors();
    Meet();
    TapElement(View::CoasterBuilderHUDView, "open");
    Pass(2);
    ASSERT_EQ(Challenges().State(), ChallengeState::Resolved);
    // Kept before the tables change, to compare the payment with what was promised at first.
    const Reward promised = Challenges().GetCurrentChallenge()->GetReward();
    // Nine drops instead of two would no longer be met, and a single coin would show at once that
    // the new row had been paid.
    Change("ChallengeTable", [](Rows& rows) {
        for (engine::Json& row : rows) row.as_object()["minDropCount"] = 9, row.as_object()["coins"] = 1;
    });
    Publish();
    Reopen();
    EXPECT_EQ(Challenges().State(), ChallengeState::Resolved) << "it asks for more";
    // Now the row is gone altogether, and the challenge has only what was saved with the player.
    Change("ChallengeTable", [](Rows& rows) { Remove(rows, "assetName", "FirstDrops"); });
    Publish();
    Reopen();
    ASSERT_EQ(Challenges().CurrentChallengeId(), "FirstDrops");
    const uint64_t coins = Wallet::Instance()->GetSoftCurrency();
    EXPECT_TRUE(Challenges().ClaimRewards({}));
    // The exact sum: neither the one coin of the changed row nor nothing for the missing one.
    EXPECT_EQ(Wallet::Instance()->GetSoftCurrency(), coins + promised.AmountOf(CurrencyTypeEnum::Coin));
    Reopen();
    EXPECT_EQ(Challenges().State(), ChallengeState::Claimed) << "a second one follows in the same week";
}

// The challenge's one button is always the next step.
TEST_F(CoasterChallengeTest, LeadsToTheNextStep) {
    OpenChallenge();
    Builder().ExitCoasterBuilderMode();
    Pass(1);
    // Opens the challenge's tab, taps the button that must be there now, and checks that the
    // missions' screen made way for what it leads to.
    const auto follow = [&](const char* button) {
        MissionView::Open(MissionView::Tab::CoasterChallenge);
        Pass(1);
        Picture("Challenge8_" + std::string(button));
        TapElement(View::MissionView, button);
        Pass(1);
        Picture("Challenge9_" + std::string(button));
        EXPECT_FALSE(IsOpen(View::MissionView));
    };
    // The coaster still stands without being finished, so the next step is to go back to it.
    follow("seeCoasterButton");
    EXPECT_TRUE(Builder().IsOpen());
    ParkEntity& coaster = Coaster().Entity();
    Builder().ExitCoasterBuilderMode();
    Pass(1);
    // With the coaster gone, the same place offers to build one.
    ParkManager::Instance()->RemoveParkEntity(coaster, false, true);
    Pass(1);
    follow("buildOneButton");
    EXPECT_TRUE(IsOpen(View::ParkEntitySelectionHUDView));
}

// Who is too late has the next one, and goes on building.
TEST_F(CoasterChallengeTest, EndsWhileTheBuilderIsOpen) {
    OpenChallenge();
    LayTrack();
    const auto end = Challenges().GetEnd();
    ASSERT_TRUE(end);
    // Sleeps for what is left of the week and five seconds more, so that the end has surely
    // passed.
    Host().Sleep((*end - TimeManager::Instance().GetDateTime()).TotalSeconds() + 5);
    Pass(3);
    EXPECT_GT(*Challenges().GetEnd(), TimeManager::Instance().GetDateTime()) << "the next one has a week";
    EXPECT_EQ(Challenges().CurrentChallengeId(), "LongWoodie");
    ASSERT_TRUE(Builder().IsOpen());
    Test();
    // The ride is tested against the new challenge. Whether the track meets it does not matter
    // here, only that there is one.
    EXPECT_NE(Challenges().State(), ChallengeState::None);
}

}  // namespace
}  // namespace Kelvane::Orvo
