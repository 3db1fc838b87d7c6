// The seasons as a player meets them.
#include <cstdlib>
#include <map>
#include <set>

#include "engine/render/Material.h"
#include "engine/scene/SceneWorld.h"
#include "engine/ui/Text.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Views/CeremonyView.h"
#include "game/Cardulum/Views/PurchaseRecap.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/DynamicPopups/ContextualOfferView.h"
#include "game/DynamicPopups/DynamicPopupView.h"
#include "game/Gfx/DayNightCycleController.h"
#include "game/HUD/BrisellaMessagePopupView.h"
#include "game/HUD/MainHUDView.h"
#include "game/Park/Park.h"
#include "game/Park/World/World.h"
#include "game/Park/World/WorldGround.h"
#include "game/ParkEditor/EditModeHUDView.h"
#include "game/ParkEditor/ParkEntitySelectionView.h"
#include "game/Player/Reward.h"
#include "game/Player/Wallet.h"
#include "game/Seasonal/EventCalendar.h"
#include "game/Seasonal/EventCalendarView.h"
#include "game/Seasonal/SeasonalEventInfoView.h"
#include "game/Seasonal/SeasonalEventMilestoneTracker.h"
#include "game/Seasonal/SeasonalManager.h"
#include "game/Seasonal/SeasonalScenery.h"
#include "game/Shop/Shop.h"
#include "game/Shop/ShopTables.h"
#include "game/Shop/Views/ShopDialogView.h"
#include "game/Shop/Views/ShopView.h"
#include "game/Social/SocialTypes.h"
#include "game/UI/Widgets/BadgeCounter.h"
#include "game/ViewManager/GameDialog.h"
#include "services/PlayFab/EmbeddedPlayFab.h"
#include "tests/game/Analytics/Reports.h"
#include "tests/game/Engagement/VisitTest.h"
#include "tests/game/Park/PretendPlayer.h"

namespace Kelvane::Orvo {
namespace {

// Adds to the visits what the tests of seasons look at: the season's scene, the lawn's colour, the
// number on the season's button and a way to complete many missions at once.
class SeasonTest : public VisitTest {
protected:
    static constexpr int32_t LEVEL = 8;
    static SeasonalManager& Seasons() { return *SeasonalManager::Instance(); }
    // True as soon as an object named Park_ and the season exists. None is asked for in the same
    // way, so the undressed park has such an object too.
    bool IsDressedFor(const char* season) {  // its scene comes in the background
        return PassUntil([=] { return engine::SceneWorld::Get().Find(std::string("Park_") + season) != nullptr; }, 30);
    }
    // The lawn is told by its blue alone: exactly 1 counts as the plain lawn, any other value as a
    // season's.
    static bool HasItsLawn() { return World::Instance()->GetGround()->MaterialOf(GroundKind::Lawn)->color.b != 1; }
    // Gives an empty text if there is no label to be found below the badge, so a comparison with a
    // number then fails instead of crashing.
    static std::string CountOnButton() {  // of what waits in the season's screen
        const auto* const badge = FindElement(View::MainHUDView, "seasonInfoShortcutButton")->GetBelow<BadgeCounter>();
        const auto* const text = badge->Host().GetBelow<engine::Label>();
        return text ? text->GetText() : "";
    }
    // The account counts each mission, but the event is sent once after the last, so that
    // listeners see the whole sum in one step.
    static void DoMissions(int32_t count) {
        for (int32_t i = 0; i < count; ++i) Account::Instance()->RegisterCompletedMission();
        EventSystem::Dispatch(Event(GameplayEvent::MissionCompleted));
    }
};

TEST_F(SeasonTest, BeginsAndEndsWhileTheGameRuns) {
    OpenAt({2026, 6, 25, 23, 50}, LEVEL);
    ReadAll();
    EXPECT_EQ(Seasons().CurrentSeason(), FilterEnum::None);
    EXPECT_TRUE(IsDressedFor("None"));
    // A few seconds past midnight and not on it; the frame that meets the exact moment has a test
    // of its own below.
    SleepUntil({2026, 6, 26, 0, 0, 5});
    EXPECT_EQ(Seasons().CurrentSeason(), FilterEnum::Summer);
    EXPECT_TRUE(IsDressedFor("Summer"));
    Pass(0.1);
    EXPECT_TRUE(HasItsLawn());
    // Fifty missions reach the fourth milestone. None of the four is claimed here, so all are
    // still open when the season ends.
    DoMissions(50);
    const SeasonalEventMilestoneTracker& way = *Seasons().EventMilestoneTracker();
    EXPECT_EQ(way.GetHighestMilestoneNumberCompleted(), 4);

    // Taken before the end, because what is left unclaimed is paid while the game sleeps past
    // midnight.
    const uint64_t tickets = Wallet::Instance()->GetHardCurrency();
    SleepUntil({2026, 7, 19, 0, 0, 5});
    EXPECT_EQ(Seasons().CurrentSeason(), FilterEnum::None);
    EXPECT_TRUE(IsDressedFor("None"));
    EXPECT_EQ(Wallet::Instance()->GetHardCurrency(), tickets + 5) << "the fourth milestone comes by itself";
    EXPECT_TRUE(IsOpen(View::DynamicPopupView));
    Picture("Season_Ended");
    const std::vector<std::string> seen = ReadAll();  // a pack shows each card
    // The set drops repeats, so that a screen read once for each card counts as one.
    EXPECT_LE(std::set(seen.begin(), seen.end()).size(), 3u) << "all that was left comes at once";
    ComeBackAt({2026, 7, 20});
    EXPECT_EQ(Wallet::Instance()->GetHardCurrency(), tickets + 5) << "and only once";
}

// It would hide what is edited.
TEST_F(SeasonTest, IsNotSeenInTheEditMode) {
    OpenAt({2026, 7, 1, 12}, LEVEL);
    ReadAll();
    EXPECT_TRUE(IsDressedFor("Summer"));
    Pass(0.5);
    EXPECT_TRUE(HasItsLawn());
    // The season goes on during editing. Just its look is taken from the lawn, and leaving the
    // mode has to bring it back without a new visit.
    EventSystem::Dispatch<GameStateEvent::ParkEditorModeState>();
    Pass(1.5);
    TapElement(View::BrisellaMessagePopupView, "ok");
    EXPECT_FALSE(HasItsLawn());
    TapElement(View::EditModeHUDView, "exitButton");
    Pass(2);
    EXPECT_TRUE(HasItsLawn());
}

// Its scene is loaded beside the park, and may be there before any part of it.
TEST_F(SeasonTest, MayBeLoadedInAnyFrameOfAnOpeningPark) {
    StartGame();
    ASSERT_TRUE(PassUntil([] {
        // Both events are sent again each time the condition is asked, from the start of the game
        // until the park is entered. Some of them thus come before the park is complete. Arriving
        // at all is what the test asks for.
        EventSystem::Dispatch<SeasonalEvent::EnableSeasonal>(FilterEnum::Xmas);
        EventSystem::Dispatch<PictureFrameUnlockEvents::PeepBubble>();
        return Park::IsCurrentlyInPark();
    }));
}

TEST_F(SeasonTest, EndsWithTheFrameThatMeetsItsLastMoment) {
    // A quarter has an exact binary form, so adding frames brings no rounding error that would
    // make the clock miss midnight.
    secondsAFrame = 0.25;  // so that one does
    OpenAt({2026, 7, 18, 23}, LEVEL);
    const engine::DateTime end(2026, 7, 19);
    // Sleeps until one frame before the end, which is 23:59:59.75, so that the single frame after
    // it lands on midnight.
    Host().Sleep((end - Now()).TotalSeconds() - secondsAFrame);
    Frames(1);
    // Without this the test could pass by stepping over the moment it is about.
    ASSERT_EQ(Now(), end);
    Pass(2);
    EXPECT_EQ(Seasons().CurrentSeason(), FilterEnum::None);
}

TEST_F(SeasonTest, EndsWhileTheGameIsClosed) {
    OpenAt({2026, 7, 1}, LEVEL);
    DoMissions(50);
    // Claimed by hand, so that the end of the season finds a claimed step among the open ones and
    // has to pay just the others.
    ASSERT_TRUE(Seasons().EventMilestoneTracker()->Claim(2, RewardTrack::Free));
    // Both balances are taken after the claim. If the second step were paid again in either
    // currency, the sums below would show it.
    const uint64_t tickets = Wallet::Instance()->GetHardCurrency(), hearts = Wallet::Instance()->GetHeartCurrency();
    // A return within the season comes first: the count and the claim have to outlast a restart
    // before their removal by the next season means anything.
    ComeBackAt({2026, 7, 3});
    EXPECT_EQ(Seasons().GetCompletedMissionsCount(), 50);
    EXPECT_TRUE(Seasons().EventMilestoneTracker()->IsClaimed(2, RewardTrack::Free));
    ComeBackAt({2026, 8, 20});  // the next season is on by now
    EXPECT_EQ(Wallet::Instance()->GetHardCurrency(), tickets + 5);
    EXPECT_EQ(Wallet::Instance()->GetHeartCurrency(), hearts);
    EXPECT_EQ(Seasons().CurrentSeason(), FilterEnum::SciFi);
    // The new season starts at zero and with nothing claimed, although its steps have the same
    // numbers as those of the season before.
    EXPECT_EQ(Seasons().GetCompletedMissionsCount(), 0);
    EXPECT_FALSE(Seasons().EventMilestoneTracker()->IsClaimed(2, RewardTrack::Free));
}

// Its bare name means its first run, also a year later. Between two visits it stays as it is.
TEST_F(SeasonTest, BeginsAnewWhenItIsOrderedAgain) {
    // Changes the title data of the embedded backend. The orders are given before a visit begins,
    // so that this visit starts with them. The cast throws if another client is installed.
    const auto order = [](const char* season) {
        dynamic_cast<services::EmbeddedPlayFab&>(services::PlayFabClientAPI::Instance()).SetTitleData("Seasonal", season);
    };
    // Leaves progress behind in two seasons, and for the first one also a claim and a pass, so
    // that there is something old to be mistaken for new.
    OpenAt({2026, 7, 1}, LEVEL);
    DoMissions(50);
    Account::Instance()->SetHasSeasonPass(true);
    ASSERT_TRUE(Seasons().EventMilestoneTracker()->Claim(2, RewardTrack::Free));
    ComeBackAt({2026, 8, 20});
    ReadAll();
    DoMissions(50);

    order("Summer");
    ComeBackAt({2027, 5, 25});
    ReadAll();
    // The id is the very one under which missions were done and a step was claimed the year
    // before, so the id alone can't tell the new run from the old.
    ASSERT_EQ(Seasons().Current().eventID, "Summer_2026_06");
    EXPECT_EQ(Seasons().GetCompletedMissionsCount(), 0);
    EXPECT_EQ(Seasons().EventMilestoneTracker()->GetHighestMilestoneNumberCompleted(), 0);
    EXPECT_FALSE(Seasons().HasPass());
    DoMissions(20);
    // The pass is noted after the check that the old one no longer counts. It has to be there on
    // the next visit, as do the 20 missions and the claim.
    Seasons().NotePass();
    ASSERT_TRUE(Seasons().EventMilestoneTracker()->Claim(1, RewardTrack::Free));
    // The order still stands, and the same run is met again a day later. This must not count as a
    // new beginning.
    ComeBackAt({2027, 5, 26});
    EXPECT_EQ(Seasons().GetCompletedMissionsCount(), 20);
    EXPECT_TRUE(Seasons().EventMilestoneTracker()->IsClaimed(1, RewardTrack::Free));
    EXPECT_TRUE(Seasons().HasPass());
}

TEST_F(SeasonTest, WhoMissedTheSummerIsOfferedACrateOfItOnce) {
    // The offer comes when the building menu is closed, so this opens the menu, closes it and
    // tells whether the offer is there. It is called once for each situation, as the offer stays
    // away both during the season and after the crate.
    const auto closesMenu = [this] {
        ParkEntitySelectionView::OpenAt(CategoryEnum::Decoration);
        Pass(1);
        TapElement(View::ParkEntitySelectionHUDView, "closeButton");
        Pass(1);
        return IsOpen(View::ContextualOfferPopupView);
    };
    OpenAt({2026, 7, 18}, 8);
    ReadAll();
    EXPECT_FALSE(closesMenu()) << "it is still on";
    ComeBackAt({2026, 7, 22});
    ReadAll();
    ASSERT_TRUE(closesMenu());
    Picture("Season_Missed");
    const auto pack = Shop::GetShopPackOfId("Pack_Summer_Large");
    EXPECT_TRUE(Shop::Instance()->ShouldShowPack(*pack));
    // Given directly, without a purchase. Owning items of the summer is what has to keep the offer
    // from coming again.
    ASSERT_TRUE(Shop::GivePack(*pack, RewardOrigin::OwnScreen));
    EXPECT_TRUE(CardInventory::Instance()->IsOwningSeasonalItems(FilterEnum::Summer));
    ReadAll();
    EXPECT_FALSE(closesMenu());
}

TEST_F(SeasonTest, ShowsItsWayAndPays) {
    OpenAt({2026, 7, 1}, LEVEL);
    DoMissions(20);
    ReadAll("Season0_News");
    // Counted before the screen is opened, and used again after one step is taken. With two steps
    // waiting, for example, the button shows 3 because of the video, and 2 after the tap on the
    // free reward.
    const auto waiting = Seasons().EventMilestoneTracker()->GetUnclaimed(RewardTrack::Free).size();
    EXPECT_EQ(CountOnButton(), std::to_string(waiting + 1)) << "and the pack for a video, but nothing of the pass";
    TapElement(View::MainHUDView, "seasonInfoShortcutButton");
    Pass(1);
    ASSERT_TRUE(IsOpen(View::SeasonalEventView));
    Picture("Season1_Screen");
    const uint64_t coins = Wallet::Instance()->GetSoftCurrency();
    // The same object is asked before and after the claim, so its reference has to outlive the
    // tap. It is hidden then, not removed.
    const engine::SceneObject& amount = *FindElement(View::SeasonalEventView, "freeAmount");
    EXPECT_TRUE(amount.IsActiveInScene());
    TapElement(View::SeasonalEventView, "freeButton");
    EXPECT_GT(Wallet::Instance()->GetSoftCurrency(), coins);
    EXPECT_FALSE(amount.IsActiveInScene()) << "it would grow with the player";
    TapElement(View::SeasonalEventView, "infoButton");
    Pass(1);
    Picture("Season2_Help");
    TapElement(View::SeasonalEventView, "closeButton");
    Pass(2);
    EXPECT_EQ(CountOnButton(), std::to_string(waiting));
    Picture("Season3_Button");
    EventCalendarView::Open();
    Pass(1);
    Picture("Calendar1");
    const auto isShown = [](const char* bubble) { return FindElement(View::EventCalendarView, bubble)->IsActive(); };
    TapElement(View::EventCalendarView, "doubleExperienceButton");
    EXPECT_TRUE(isShown("doubleExperienceBubble"));
    Pass(0.5);
    Picture("Calendar3_Double");
    // Opening one bubble has to close the other, so both are asked after the second tap.
    TapElement(View::EventCalendarView, "coasterChallengeButton");
    EXPECT_TRUE(isShown("coasterChallengeInfoBubble"));
    EXPECT_FALSE(isShown("doubleExperienceBubble"));
    Pass(0.5);
    Picture("Calendar4_Challenge");
    // Nothing is touched meanwhile: the bubble has to close by itself.
    Pass(6);
    EXPECT_FALSE(isShown("coasterChallengeInfoBubble"));
    TapElement(View::EventCalendarView, "nextMonthButton");
    Pass(1);
    Picture("Calendar2_Next");
}

TEST_F(SeasonTest, TheCalendarTellsFromWhichLevelOn) {
    // Level 3 lies below the level 6 that the tooltip has to name.
    OpenAt({2026, 7, 1}, 3);
    ReadAll();
    EventCalendarView::Open();
    Pass(1);
    // Picks the twelfth item in the order in which the calendar holds them, as the index counts
    // from zero. A change of that order makes this touch another day.
    TapObject(ViewManager::Instance().GetActiveView<BaseView>(View::EventCalendarView)->Host().GetAllBelow<CalendarItem>()[11]->Host());
    Pass(0.5);
    Picture("Calendar5_Locked");
    EXPECT_NE(FindElement(View::EventCalendarView, "tooltipText")->Get<engine::Label>()->GetText().find("level 6"), std::string::npos);
}

TEST_F(SeasonTest, GivesAPackForAVideo) {
    OpenAt({2026, 7, 1}, LEVEL);
    ReadAll();
    const auto opens = [&] {
        TapElement(View::MainHUDView, "seasonInfoShortcutButton");
        Pass(1);
    };
    opens();
    TapElement(View::SeasonalEventView, "claimButton");
    // The video comes first and the pack after it, so the waits stand in this order. The first
    // ends when the video is used up, the second when the ceremony opens.
    EXPECT_TRUE(PassUntil([] { return !Seasons().CanWatchSeasonalAd(); }, 60));
    EXPECT_TRUE(PassUntil([] { return IsOpen(View::CeremonyView); }, 10));
    Picture("Video1_Pack");
    ReadAll();
    // One of the four hours has passed, so a touch on the card leads to the offer to visit the
    // shop and not to another video.
    ComeBackAt({2026, 7, 1, 1});  // the next one takes four hours
    ReadAll();
    opens();
    TapElement(View::SeasonalEventView, "card");
    Pass(1);
    Picture("Video2_Wait");
    ASSERT_TRUE(IsOpen(View::GoToShopView));
    TapElement(View::GoToShopView, "acceptButton");
    Pass(1);
    EXPECT_TRUE(IsOpen(View::ShopView));
    // Accepting has to close the season's screen as well, not just open the shop over it.
    EXPECT_FALSE(IsOpen(View::SeasonalEventView));
    ComeBackAt({2026, 7, 1, 5});
    EXPECT_TRUE(Seasons().CanWatchSeasonalAd());
}

TEST_F(SeasonTest, SellsItsPass) {
    OpenAt({2026, 7, 1}, LEVEL);
    DoMissions(20);
    ReadAll();
    TapElement(View::MainHUDView, "seasonInfoShortcutButton");
    Pass(1);
    Picture("Pass1_Offered");
    // The first step is reached with 20 missions, but without the pass a touch on its paid reward
    // must claim nothing.
    TapElement(View::SeasonalEventView, "paidButton");
    EXPECT_FALSE(Seasons().EventMilestoneTracker()->IsClaimed(1, RewardTrack::Paid));
    TapElement(View::SeasonalEventView, "buySeasonPassButton");
    Pass(1);
    Picture("Pass2_Dialog");
    TapElement(View::ShopDialogView, "buy");
    ASSERT_TRUE(PassUntil([] { return Account::Instance()->HasSeasonPass(); }, 30));
    EXPECT_EQ(Reported<std::string>("seasonPassActivation", "currentSeason"), "Summer");
    ASSERT_TRUE(PassUntil([] { return IsOpen(View::CeremonyView); }));
    Pass(3);
    Picture("Pass3_Bought");
    // The ceremony's root holds a recap when the purchase is shown as a whole. The root is used
    // unchecked, so the ceremony has to be open by now.
    const auto* const stage = engine::SceneWorld::Get().ActiveScene().Root("CardCeremonyParent");
    EXPECT_TRUE(stage->GetBelow<PurchaseRecap>()) << "a pass is no card to be turned over";
    // The pass has to outlast a restart before its reward is claimed.
    ComeBackAt({2026, 7, 2});
    ReadAll();
    TapElement(View::MainHUDView, "seasonInfoShortcutButton");
    Pass(1);
    Picture("Pass4_NextDay");
    TapElement(View::SeasonalEventView, "paidButton");
    EXPECT_TRUE(Seasons().EventMilestoneTracker()->IsClaimed(1, RewardTrack::Paid));

    // Taken after the first paid reward is claimed, so that the 20 tickets below come from what
    // was still open when the season ended.
    const uint64_t tickets = Wallet::Instance()->GetHardCurrency();
    ComeBackAt({2026, 8, 20});  // the second step comes by itself, and the pass was for that season
    EXPECT_EQ(Wallet::Instance()->GetHardCurrency(), tickets + 20);
    EXPECT_FALSE(Account::Instance()->HasSeasonPass());
}

TEST_F(SeasonTest, BeginsAndEndsWithoutConnection) {
    AllowErrors();  // of all who ask the backend meanwhile
    const auto setOffline = [](bool isOffline) {
        dynamic_cast<services::EmbeddedPlayFab&>(services::PlayFabClientAPI::Instance()).mood.offline = isOffline;
    };
    // Opens the game two minutes before midnight and lets three minutes pass after the connection
    // is cut, so that the change happens offline and is at least a minute old when the caller
    // looks.
    const auto passMidnight = [&](engine::DateTime midnight) {
        ComeBackAt(midnight - engine::TimeSpan::FromMinutes(2));
        ReadAll();
        setOffline(true);
        Pass(180);
    };
    OpenAt({2026, 6, 25}, LEVEL);
    passMidnight({2026, 6, 26});
    EXPECT_EQ(Seasons().CurrentSeason(), FilterEnum::Summer);
    DoMissions(50);
    Pass(1);
    // Taken before the end of the season. The same 5 tickets as with a connection have to come
    // while offline, and the visit on the next day must not pay them again.
    const uint64_t tickets = Wallet::Instance()->GetHardCurrency();
    passMidnight({2026, 7, 19});
    EXPECT_EQ(Seasons().CurrentSeason(), FilterEnum::None);
    EXPECT_EQ(Wallet::Instance()->GetHardCurrency(), tickets + 5);
    ComeBackAt({2026, 7, 20});
    EXPECT_EQ(Wallet::Instance()->GetHardCurrency(), tickets + 5);
}

TEST_F(SeasonTest, GoesByTheBackendsClock) {
    OpenAt({2026, 7, 1}, LEVEL);
    DoMissions(50);
    ASSERT_TRUE(Seasons().EventMilestoneTracker()->Claim(2, RewardTrack::Free));
    // The last round returns to a right clock, to show that neither wrong one has harmed the
    // progress.
    for (const int days : {40, -300, 0}) {
        SCOPED_TRACE(days);
        // In hours, and by as much as the visit below is moved, so that the two cancel out for the
        // backend. With 40 days the device says 11 August, with -300 it says 5 September 2025, and
        // the season still has to be that of 2 July.
        clockIsAhead = days * 24;
        ComeBackAt(engine::DateTime(2026, 7, 2) + engine::TimeSpan::FromDays(days));
        EXPECT_EQ(Seasons().CurrentSeason(), FilterEnum::Summer);
        EXPECT_EQ(Seasons().GetCompletedMissionsCount(), 50);
        EXPECT_TRUE(Seasons().EventMilestoneTracker()->IsClaimed(2, RewardTrack::Free));
    }
}

// A visit a day, from one summer to the next: YEAR=1. Each season begins, dresses the park and the map, pays and ends, and the calendar
// tells the truth. Of what is reached the eighth milestone is left to come by itself.
TEST_F(SeasonTest, MakeAYear) {
    if (!std::getenv("YEAR")) GTEST_SKIP() << "takes minutes";
    struct Run {
        std::string eventID, theme;
        int32_t visits = 0, reached = 0, claimed = 0;
        uint64_t tickets = 0;  // that came by themselves
        bool isOnMap = false;
    };
    // The step left open and what it pays, and the missions done on each visit with a season.
    constexpr int32_t LEFT = 8, ITS_TICKETS = 10, MISSIONS_A_DAY = 9;
    OpenAt({2026, 6, 1, 12}, LEVEL);
    std::vector<Run> runs;
    // How many visits had a given number of messages, to show at the end how much a player has to
    // read on coming back.
    std::map<size_t, int32_t> visitsByMessages;
    uint64_t tickets = 0;  // at the end of the visit before
    for (int32_t day = 1; day <= 365; ++day) {
        const engine::DateTime time = engine::DateTime(2026, 6, 1, 12) + engine::TimeSpan::FromDays(day);
        ComeBackAt(time);
        ++visitsByMessages[ReadAll().size()];
        const SeasonRun& run = Seasons().Current();
        // The month's days are held from index 0, so 26 June is at 25. The calendar that players
        // see has to agree with the season that is really on.
        EXPECT_EQ(run.season, EventCalendar::GetMonth(time.Year(), time.Month(), time)[static_cast<size_t>(time.Day()) - 1].season)
            << engine::ToText(time);
        const std::string season = engine::ToText(run.season);
        EXPECT_TRUE(IsDressedFor(season.c_str())) << engine::ToText(time);
        // Has to stand before the new run is added, while the last entry is still the one that
        // ended. The first visit after the end notes the gain since the visit before, and the
        // check for zero keeps later days from overwriting it.
        if (!runs.empty() && runs.back().eventID != run.eventID && runs.back().tickets == 0)
            runs.back().tickets = Wallet::Instance()->GetHardCurrency() - tickets;
        if (run) {
            if (runs.empty() || runs.back().eventID != run.eventID) {
                runs.push_back({.eventID = run.eventID, .theme = season});
                // The map is looked at once for each run, on its first visit, and the park is
                // opened again before any missions are done.
                GoToHub();
                runs.back().isOnMap = PassUntil([&] { return engine::SceneWorld::Get().Find("ParkHub_" + season) != nullptr; }, 30);
                OpenFromHub();
                ReadAll();
            }
            // Bound after the push above, which may move the vector's elements and would leave an
            // earlier reference dangling.
            Run& here = runs.back();
            SeasonalEventMilestoneTracker& way = *Seasons().EventMilestoneTracker();
            // Asked before today's missions: on the third visit of a run, 2 * 9 = 18 have to be
            // there.
            EXPECT_EQ(Seasons().GetCompletedMissionsCount(), MISSIONS_A_DAY * here.visits) << run.eventID;
            DoMissions(MISSIONS_A_DAY);
            ++here.visits;
            here.reached = way.GetHighestMilestoneNumberCompleted();
            // The eighth step is passed over on each visit. So of 10 steps reached 9 are claimed,
            // and the remaining one has to bring its 10 tickets when the season is over.
            for (const int32_t number : way.GetUnclaimed(RewardTrack::Free))
                if (number != LEFT && way.Claim(number, RewardTrack::Free)) ++here.claimed;
        }
        Pass(0.5);
        // Taken after the claims of the day, so that the next visit's difference holds just what
        // came in between.
        tickets = Wallet::Instance()->GetHardCurrency();
        if (day % 30 == 0) std::fprintf(stderr, "%d days\n", day);
    }
    std::printf("%-20s %6s %7s %7s %13s %4s\n", "season", "visits", "reached", "claimed", "came by itself", "map");
    for (const Run& run : runs) {
        std::printf("%-20s %6d %7d %7d %6d tickets %4s\n", run.eventID.c_str(), run.visits, run.reached, run.claimed,
                    static_cast<int>(run.tickets), run.isOnMap ? "yes" : "no");
        EXPECT_EQ(run.reached, 10) << run.eventID;
        EXPECT_EQ(run.claimed, 9) << run.eventID;
        EXPECT_EQ(run.tickets, ITS_TICKETS) << run.eventID;
        EXPECT_TRUE(run.isOnMap) << run.eventID;
    }
    for (const auto& [messages, visits] : visitsByMessages) std::printf("%zu messages: %d visits\n", messages, visits);
    EXPECT_EQ(runs.size(), 9u);
    // The map is sorted by the number of messages, so its last key is the most that any visit had.
    EXPECT_LE(visitsByMessages.rbegin()->first, 3u);
}

TEST_F(SeasonTest, DressesTheMap) {
    if (!MakesPictures()) GTEST_SKIP() << "only for its pictures";
    OpenAt({2026, 6, 1, 12}, LEVEL);
    ReadAll();
    GoToHub();
    for (const FilterEnum season : {FilterEnum::None, FilterEnum::Summer, FilterEnum::SciFi, FilterEnum::Hlwn, FilterEnum::Adventure,
                                    FilterEnum::Xmas, FilterEnum::CNY, FilterEnum::Vltine, FilterEnum::Easter, FilterEnum::Western}) {
        // None stands first and isn't set, so its picture shows the map as it is on opening. Later
        // seasons replace each other directly.
        if (season != FilterEnum::None) Seasons().SetCurrentSeason(season);
        Pass(3);
        Picture("Map_" + engine::ToText(season));
    }
}

TEST_F(SeasonTest, DressesTheParkByDayAndNight) {
    if (!MakesPictures()) GTEST_SKIP() << "only for its pictures";
    OpenAt({2026, 6, 1, 12}, LEVEL);
    ReadAll();
    // Coins for the pretend player, who has to build something before the pictures are worth
    // taking.
    Wallet::Instance()->AddCurrencyOfType(CurrencyTypeEnum::Coin, 300'000);
    PretendPlayer player(PretendPlayer::Habit::Decorator);
    // Each look is followed by some time, so that the next decision meets a park in which the last
    // one has taken effect.
    for (int i = 0; i < 20; ++i) {
        player.Look();
        Pass(2);
    }
    // Found once and used for all seasons, so it has to outlive each change. There must be at
    // least one, as front() of an empty vector is undefined.
    auto* const sky = engine::SceneWorld::Get().FindAll<DayNightCycleController>().front();
    for (const FilterEnum season : {FilterEnum::None, FilterEnum::Summer, FilterEnum::SciFi, FilterEnum::Hlwn, FilterEnum::Adventure,
                                    FilterEnum::Xmas, FilterEnum::CNY, FilterEnum::Vltine, FilterEnum::Easter, FilterEnum::Western}) {
        if (season != FilterEnum::None) Seasons().SetCurrentSeason(season);
        Pass(3);
        // The camera is set and messages are read away for each season, so that the pictures
        // differ in the dress and the light alone.
        LookAt({32, 10});
        ReadAll();
        for (const DayNightState state : {DayNightState::Day, DayNightState::Night}) {
            sky->SetDayState(state);
            Pass(0.5);
            Picture("Park_" + engine::ToText(season) + (state == DayNightState::Day ? "_Day" : "_Night"));
        }
    }
}

}  // namespace
}  // namespace Kelvane::Orvo
