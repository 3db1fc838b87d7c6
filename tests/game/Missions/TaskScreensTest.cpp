// The player's way to missions, the coaster challenge and achievements, by touches.
#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "game/Achievements/AchievementManager.h"
#include "game/Achievements/AchievementsView.h"
#include "game/Cardulum/Views/CeremonyView.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Time/TimeManager.h"
#include "game/Gfx/CelebrationFXManager.h"
#include "game/HUD/MainHUDView.h"
#include "game/L10N/Localization.h"
#include "game/Missions/ChallengeManager.h"
#include "game/Missions/MissionManager.h"
#include "game/Missions/MissionView.h"
#include "game/ParkEditor/ParkEntitySelectionView.h"
#include "game/Player/Account.h"
#include "game/Player/AccountSaveData.h"
#include "game/Player/Wallet.h"
#include "game/Shop/DoubleReward.h"
#include "game/Tutorial/TutorialManager.h"
#include "game/UI/Widgets/CategoryButton.h"
#include "game/ViewManager/GameDialogView.h"
#include "game/ViewManager/ViewManager.h"
#include "tests/game/HUD/HUDTest.h"

namespace Kelvane::Orvo {
namespace {

// The tests resolve missions directly and leave the rest to taps on named elements, then compare
// the state of the mission or medal and the wallet with what they were before.
class TaskScreensTest : public HUDTest {
protected:
    // The level is written straight into the account, so nothing announces it: both events are
    // sent by hand, and the pause lets their listeners act before a test looks at the screen.
    void OpenParkOfLevel(int32_t level) {
        OpenBusyPark();
        Account::Instance()->playerLevel = level;
        EventSystem::Dispatch<GameStateEvent::LevelUp>();
        EventSystem::Dispatch<GameStateEvent::NormalGameState>();
        Pass(3);
    }
    // Searches everything below the notice and takes the first label whose object has this name.
    // Without such a label it gives an empty text, so a comparison with a real title fails.
    static std::string TextOf(std::string_view element) {
        const engine::SceneObject* const notice = FindElement(View::MainHUDView, "taskNotice");
        for (const engine::Label* const label : notice->GetAllBelow<engine::Label>())
            if (label->Host().Name() == element) return label->GetText();
        return "";
    }
    static MissionManager& Missions() { return *MissionManager::Instance(); }
};

TEST_F(TaskScreensTest, AMissionIsDoneAndClaimed) {
    OpenParkOfLevel(12);
    Picture("Tasks1_Park");
    Touch("more");
    Pass(1);
    Picture("Tasks2_Menu");
    Touch("items");
    Pass(1);
    ASSERT_TRUE(IsOpen(View::MissionView));
    Picture("Tasks3_Missions");
    TapElement(View::MissionView, "closeButton");
    Pass(1);
    // Having opened and closed the list is enough to leave no mission counted as new.
    EXPECT_EQ(Missions().GetNewCount(), 0);
    for (int i = 0; i < 2; ++i) Touch("more");  // out and in again: there is room for the news
    const auto mission = Missions().GetMission(0);
    ASSERT_TRUE(mission);
    mission->Resolve();
    Pass(1);
    // Compares with the name of this very mission, so a notice about something else does not end
    // the wait.
    const auto isTold = [&] { return TextOf("text") == mission->GetDisplayName(); };
    ASSERT_TRUE(PassUntil(isTold)) << "achievements may come first";
    Pass(1);
    Picture("Tasks4_Done");
    TapElement(View::MainHUDView, "bubble");
    Pass(1);
    ASSERT_TRUE(IsOpen(View::MissionView));
    Picture("Tasks5_Claim");
    const uint64_t coins = Wallet::Instance()->GetSoftCurrency();
    TapElement(View::MissionView, "claimButton");
    // Read straight after the tap, with no time passed: the coins and the closed state must come
    // with the touch and not after an animation.
    EXPECT_GT(Wallet::Instance()->GetSoftCurrency(), coins);
    EXPECT_EQ(mission->State(), MissionState::Closed);
    Pass(1);
    Picture("Tasks6_Claimed");
    TapElement(View::MissionView, "challengeTab");
    Pass(1);
    Picture("Tasks7_Challenge");
    TapElement(View::MissionView, "seeCollectionButton");
    Pass(1);
    Picture("Tasks7_Parts");
    EXPECT_TRUE(IsOpen(View::ParkEntitySelectionHUDView));
}

TEST_F(TaskScreensTest, ALessonBringsAnotherMission) {
    // Set before Open, so that the game starts with its lessons.
    seesLessons = true;
    Open();
    // A slot can be empty, so null entries are left out of the count.
    const auto count = [] { return std::ranges::count_if(Missions().Missions(), [](const auto& mission) { return mission != nullptr; }); };
    EXPECT_EQ(count(), 2);
    // Each round finishes both slots. After the first, slot 0 must hold Tuto_Path; the second
    // finishes that one too and must bring Tuto_Food.
    for (const char* const next : {"Tuto_Path", "Tuto_Food"}) {  // they follow one another, whatever is done beside them
        for (const int32_t slot : {0, 1}) {
            Missions().GetMission(slot)->Resolve();
            EXPECT_TRUE(Missions().Claim(Missions().GetMission(slot), {0, 0, 0}));
        }
        EXPECT_EQ(Missions().GetMission(0)->Row().missionId, next);
    }
    // With this sequence completed the third mission appears: the count goes from 2 to 3.
    TutorialManager::CompleteSequence(1007);
    MissionView::Open();
    Pass(1);
    EXPECT_EQ(count(), 3);
}

TEST_F(TaskScreensTest, ABeginnersMissionThatIsDoneCanBeClaimedAtAnyLevel) {
    Open();
    // Looks the mission up at each call, as one found before Reopen may not be the one that the
    // game holds afterwards. Gives null when there is none, which the assertions catch.
    const auto findFirst = [] {
        const auto& missions = Missions().Missions();
        const auto found = std::ranges::find_if(missions, [](const auto& mission) { return mission && mission->Row().isTutorial; });
        return found == missions.end() ? nullptr : *found;
    };
    ASSERT_TRUE(findFirst());
    findFirst()->Resolve();
    Account::Instance()->playerLevel = 12;  // at which there are no new ones
    // Saved before the game is opened again, so that it starts with level 12.
    Account::Instance()->SaveAccount();
    Pass(3);
    Reopen();
    ASSERT_TRUE(findFirst());
    // Being there is not enough: it must still be done and unclaimed, or the player would lose the
    // reward.
    EXPECT_EQ(findFirst()->State(), MissionState::Resolved);
}

TEST_F(TaskScreensTest, AMissionIsFinishedForTickets) {
    OpenParkOfLevel(12);
    // A copy of the list, not a reference. It keeps the old missions alive, so the finished one
    // can still be found when its slot has gone to another.
    const std::vector<std::shared_ptr<Mission>> missions = Missions().Missions();
    const uint64_t tickets = Wallet::Instance()->GetHardCurrency();
    MissionView::Open();
    Pass(1);
    TapElement(View::MissionView, "completeButton");
    Pass(1);
    Picture("Tasks9_Question");
    EXPECT_EQ(Wallet::Instance()->GetHardCurrency(), tickets) << "it asks first";
    TapElement(View::GameDialogView, "acceptButton");
    Pass(1);
    Picture("Tasks10_Finished");
    // The tap does not say which mission it finished, so it is found by its state. Closed means
    // that it was claimed too, not only resolved.
    const auto finished =
        std::ranges::find_if(missions, [](const auto& mission) { return mission && mission->State() == MissionState::Closed; });
    ASSERT_NE(finished, missions.end());
    const MissionTable& row = (*finished)->Row();
    // The cost is added on the left instead of subtracted on the right, which keeps the unsigned
    // numbers from running below zero. With 100 tickets, a cost of 5 and a reward of 2, the wallet
    // holds 97, and 97 + 5 equals 100 + 2.
    EXPECT_EQ(Wallet::Instance()->GetHardCurrency() + static_cast<uint64_t>(row.completeCost), tickets + static_cast<uint64_t>(row.ticket));
}

// Who comes back hears of what runs. It leaves the park free, and goes when the player goes on.
TEST_F(TaskScreensTest, RemindsOfADoubleRewardAndTheChallenge) {
    OpenParkOfLevel(12);
    // Clears away what would be told before the reminder: finished missions are claimed, and the
    // missions view is opened once and closed again.
    const auto seeAll = [&] {
        // Ends at the first slot that gives null, so no number of slots is needed here.
        for (int32_t i = 0; const auto mission = Missions().GetMission(i); ++i)
            if (mission->IsClaimable()) Missions().Claim(mission, {});
        MissionView::Open(MissionView::Tab::CoasterChallenge);
        Pass(1);
        TapElement(View::MissionView, "closeButton");
        Pass(1);
    };
    // Each visit goes out to the hub and in again, for at most three visits, and stops at the
    // first that shows the bubble.
    const auto comeBack = [&] {  // more than once, where new missions have come meanwhile: these go first
        bool isTold = false;
        for (int visit = 0; visit < 3 && !isTold; ++visit) {
            seeAll();
            GoToHub();
            OpenFromHub();
            isTold = PassUntil([&] { return IsShown(View::MainHUDView, "bubble"); }, 8);
        }
        EXPECT_TRUE(isTold);
        Pass(1);
    };
    comeBack();
    Picture("Tasks11_Challenge");
    EXPECT_EQ(TextOf("title"), Localized("view__coaster_challenge__name"));
    TapElement(View::MainHUDView, "bubble");
    Pass(1);
    // The tap on the bubble must lead to the challenge itself, not just to the missions view.
    EXPECT_TRUE(IsShown(View::MissionView, "challenge"));

    const auto begin = DoubleReward::Instance()->TryGetDoubleRewardDateTime(TimeManager::Instance().GetDateTime(), true);
    ASSERT_TRUE(begin);
    // Sleeps until an hour into the double rewards: if they begin in 10 hours, that is 36000 +
    // 3600 seconds.
    Host().Sleep((*begin - TimeManager::Instance().GetDateTime()).TotalSeconds() + 3600);
    Pass(2);
    // After so long a sleep the park may have to be entered again, so wait for it before going on.
    PassUntilInPark();
    comeBack();
    Picture("Tasks12_Double");
    EXPECT_EQ(TextOf("title"), Localized("announcement__double"));
    // Left alone, the reminder has to stay; only the drag below counts as the player going on.
    Pass(5);
    EXPECT_TRUE(IsShown(View::MainHUDView, "bubble"));
    Host().Drag({700, 400}, {600, 360});
    PlayScript();
    // Only this title must be gone, as another notice may have taken its place.
    EXPECT_NE(TextOf("title"), Localized("announcement__double")) << "it gives way";
}

// A medal shows its next tier then. Who has earned a million has two of them at once.
TEST_F(TaskScreensTest, AnAchievementIsClaimed) {
    OpenParkOfLevel(12);
    AchievementsView::Open();
    Pass(1);
    Picture("Tasks8_Achievements");
    const auto& tabs = ViewManager::Instance().GetActiveView<BaseView>(View::AchievementsView)->Host().GetAllBelow<CategoryButton>();
    // The third tab, counted from 0. The tap is only noted by the host, and PlayScript carries it
    // out.
    Host().Tap(tabs.at(2)->Host().Rect()->WorldRect().Center());
    PlayScript();
    Pass(1);
    Picture("Tasks8_Office");
    const auto stateOf = [](const char* name) {
        const AchievementManager& manager = *AchievementManager::Instance();
        return manager.GetProgress(*manager.GetAchievementData(name)).state;
    };
    // The medal must be ready before the tap, or the claim below would have nothing to take.
    ASSERT_EQ(stateOf("Medal_Earner_1"), AchievementState::Resolved);
    const uint64_t tickets = Wallet::Instance()->GetHardCurrency();
    TapElement(View::AchievementsView, "claimButton");
    EXPECT_EQ(stateOf("Medal_Earner_1"), AchievementState::Closed);
    EXPECT_GT(Wallet::Instance()->GetHardCurrency(), tickets);
    EXPECT_TRUE(CelebrationFXManager::IsPlayingVFX()) << "stars for the medal";
    // A short moment, so that the picture catches the stars while they still play.
    Pass(0.3);
    Picture("Tasks8_Medal");
    EXPECT_TRUE(PassUntil([] { return IsOpen(View::CeremonyView); }, 10)) << "the pack comes";
    // The pack's ceremony has to be over before the view underneath can be touched again.
    PassCelebrations();
    Pass(1);
    Picture("Tasks8_NextTier");
    // The same button now belongs to the second tier, which was already earned and needs no
    // further play.
    TapElement(View::AchievementsView, "claimButton");
    EXPECT_EQ(stateOf("Medal_Earner_2"), AchievementState::Closed);
}

// Who has the subscription reads it at each mission that pays more, and on a weekend of double rewards both amounts.
TEST_F(TaskScreensTest, TellsWhyAMissionPaysMore) {
    OpenParkOfLevel(12);
    Account::Instance()->Set(&AccountSaveData::VIP, true);
    const auto begin = DoubleReward::Instance()->TryGetDoubleRewardDateTime(TimeManager::Instance().GetDateTime(), true);
    ASSERT_TRUE(begin);
    // An hour past the beginning, so that the double rewards surely run when the missions are
    // made.
    Host().Sleep((*begin - TimeManager::Instance().GetDateTime()).TotalSeconds() + 3600);
    Pass(2);
    PassUntilInPark();
    Pass(5);
    // Made anew once the subscription and the double rewards both hold, so that the missions shown
    // belong to this state.
    Missions().RegenerateMissions();
    MissionView::Open();
    Pass(1);
    Picture("Tasks13_VIPAndDouble");
    EXPECT_TRUE(IsShown(View::MissionView, "vipMark"));
    EXPECT_TRUE(IsShown(View::MissionView, "doubleRewardMark"));
}

// What a mission promises on the screen is what it pays, also when the weekend begins under the player's eyes.
TEST_F(TaskScreensTest, ShowsDoubleRewardsFromTheirFirstMoment) {
    OpenParkOfLevel(12);
    const auto begin = DoubleReward::Instance()->TryGetDoubleRewardDateTime(TimeManager::Instance().GetDateTime(), true);
    ASSERT_TRUE(begin);
    // Wakes a minute before the beginning, which leaves time to enter the park and open the view
    // while rewards are still single.
    Host().Sleep((*begin - TimeManager::Instance().GetDateTime()).TotalSeconds() - 60);
    Pass(2);
    PassUntilInPark();
    Pass(5);
    MissionView::Open();
    Pass(1);
    // The waits above use up part of that minute. If they ever took all of it, the check for a
    // missing mark would fail for the wrong reason.
    ASSERT_LT(TimeManager::Instance().GetDateTime(), *begin);
    ASSERT_TRUE(IsOpen(View::MissionView));
    EXPECT_FALSE(IsShown(View::MissionView, "doubleRewardMark"));
    // The limit of 70 is longer than the 60 seconds that are left at most. The view stays open
    // meanwhile, so the mark has to appear without opening it again.
    ASSERT_TRUE(PassUntil([&] { return TimeManager::Instance().GetDateTime() > *begin; }, 70));
    Pass(2);
    Picture("Tasks14_DoubleBegins");
    EXPECT_TRUE(IsShown(View::MissionView, "doubleRewardMark"));
    EXPECT_TRUE(IsShown(View::MissionView, "doubleReward")) << "with the time that it lasts";
}

}  // namespace
}  // namespace Kelvane::Orvo
