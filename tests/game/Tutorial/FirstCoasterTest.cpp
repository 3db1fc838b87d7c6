// A coaster built by the mouse alone, as the lessons ask, from the gift to the test ride.
#include <algorithm>
#include <cstdio>

#include "game/Cardulum/Cards/CardInventory.h"
#include "game/CoasterBuilder/Editor/CoasterEditor.h"
#include "game/CoasterBuilder/Editor/TrackEditor.h"
#include "game/CoasterBuilder/Views/CoasterBuildingView.h"
#include "game/CoasterBuilder/Views/CoasterCustomizeView.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/DebugTools/ParkBuilder.h"
#include "game/Missions/MissionManager.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Park.h"
#include "game/ParkEditor/EntityPlacement.h"
#include "game/ParkEditor/ParkEditor.h"
#include "game/ParkEditor/TerraformToolSelectionView.h"
#include "game/Player/Account.h"
#include "game/Player/Wallet.h"
#include "game/Tutorial/TutorialElements.h"
#include "game/Tutorial/TutorialManager.h"
#include "tests/game/Park/PretendPlayer.h"
#include "tests/game/Tutorial/LessonsTest.h"

namespace Kelvane::Orvo {
namespace {

using engine::Vector3;

// Time is that of the host's clock. Live lets it pass and takes pictures on the way, ReadAndDo
// answers the page that is shown, and Tell writes a line with time, level and coins, so that a
// long run can be read as a story afterwards.
class FirstCoasterTest : public LessonsTest {
protected:
    static constexpr Point YARD{38, 17};  // where the track has room

    // Means something only after the test has set begin.
    double Now() { return Host().SteadySeconds() - begin; }
    // As time passes, a picture every few seconds.
    void Live(double seconds) {
        // The end is fixed once, and the last piece is cut to fit: 1.2 seconds pass as 0.5, 0.5
        // and 0.2. Pieces this short keep the pictures near their time.
        for (const double end = Host().SteadySeconds() + seconds; Host().SteadySeconds() < end;) {
            constexpr double SECONDS_BETWEEN_PICTURES = 3;
            Pass(std::min(0.5, end - Host().SteadySeconds()));
            if (!MakesPictures() || Now() < nextPicture) continue;
            // Counted from this picture and not from a fixed beat: one taken at 4.2 seconds puts
            // the next at 7.2 or later.
            nextPicture = Now() + SECONDS_BETWEEN_PICTURES;
            char name[32];
            // Second 125 gives Minutes02_05.
            std::snprintf(name, sizeof name, "Minutes%02d_%02d", static_cast<int>(Now()) / 60, static_cast<int>(Now()) % 60);
            Picture(name);
        }
    }
    void Tell(const std::string& what) {
        std::printf("%3.0f s  level %d, %6llu coins  %s\n", Now(), Account::GetPlayerLevel(),
                    static_cast<unsigned long long>(Wallet::Instance()->GetSoftCurrency()), what.c_str());
        std::fflush(stdout);
    }
    void ReadAndDo() {
        const std::string text = Shown();
        Tell("\"" + text + "\"");
        // Reading takes longer for a longer text: 100 characters take 1 + 3 = 4 seconds.
        Live(1 + 0.03 * static_cast<double>(text.size()));
        // The page may have changed during the reading. Nothing is done then, and the main loop
        // comes back with the new text.
        const TutorialSequenceData* const step = Shown() == text ? ShownStep() : nullptr;
        if (!step) return;
        if (step->triggerId == "DragCoaster") {
            std::vector<Point> path;
            // Rows 4 to 16 of column 38, up to just before the yard. The view then moves there, so
            // that the coaster is dragged to a place with room; Follow below does the dragging.
            for (int32_t y = 4; y < YARD.y; ++y) path.push_back({YARD.x, y});
            ParkBuilder::PaintPaths(path);
            LookAt(YARD);
        }
        if (step->triggerId == "ValidPlacement(Wooden_BYO)") {
            // Read from the coaster that is being placed, since it need not lie exactly in the
            // yard. With the station at {38, 17} the path runs in column 37 from row 4 to row 18.
            const Point station = EntityOf(WOODEN)->PositionInGrid();
            std::vector<Point> path;
            for (int32_t y = 4; y <= station.y + 1; ++y) path.push_back({station.x - 1, y});
            ParkBuilder::PaintPaths(path);
            TapElement(View::TerraformToolSelectionHUDView, "closeButton");
            // No Follow here: the path beside the station is the whole answer to this step.
            return Live(0.5);
        }
        Follow(*step);
        Live(0.5);
    }
    static void ClaimMissions() {
        // Held by value, so claiming a mission can't change the list that is being walked through.
        const auto open = MissionManager::Instance()->Missions();
        for (const auto& mission : open)
            if (mission) MissionManager::Instance()->Claim(mission, CameraUtils::ScreenCenter());
    }

    // begin is a reading of the host's clock, while nextPicture is counted from begin, as Now()
    // is.
    double begin = 0, nextPicture = 0;
};

// Somebody who reads, does what is asked, and spends in between what the park earns. For reading, with pictures:
// MINUTES_PLAYED=10 PICTURES=1
TEST_F(FirstCoasterTest, ComesWithinTenMinutes) {
    const char* const asked = getenv("MINUTES_PLAYED");
    if (!asked) GTEST_SKIP() << "it plays for minutes";
    Begin();
    // Set after Begin, so that loading does not count towards the limits of 60 and 600 seconds.
    begin = Host().SteadySeconds();
    std::unique_ptr<PretendPlayer> player;
    bool earns = false, hasCoaster = false;
    // MINUTES_PLAYED=10 plays 600 seconds. Text that is no number gives 0: the loop is not
    // entered, and the expectation of a coaster at the end fails.
    while (Now() < 60 * atoi(asked)) {
        if (!Shown().empty()) {
            ReadAndDo();
        } else {
            Live(1);
            PassCelebrations();
            if (ParkEditor::Instance()->Placement().CurrentParkEntity() && Shown().empty())
                Press("cancelButton");  // there was no room for it
            // An open screen would keep the park from being played, but the builder is left alone,
            // because the coaster is made there.
            if (Shown().empty() && !TutorialElements::IsPlayerAtLeisure() && !IsOpen(View::CoasterBuilderHUDView)) ReturnToPark();
            // Spending on one's own begins only after lesson 1007, so that the first lessons are
            // measured without it.
            if (!player && TutorialManager::IsSequenceCompleted(1007))
                player = std::make_unique<PretendPlayer>(PretendPlayer::Habit::Greedy);
            if (player && Shown().empty() && TutorialElements::IsPlayerAtLeisure()) {
                // The pause between two looks, passed second by second so that a new page is
                // noticed: 6 looks a minute would mean 10 seconds. If a page comes, it goes first
                // and the look is dropped.
                for (int second = 0; second < 60 / PretendPlayer::LOOKS_A_MINUTE && Shown().empty(); ++second) Live(1);
                if (!Shown().empty()) continue;
                // Before the look, so that what the missions give can be spent in it.
                ClaimMissions();
                player->Look();
            }
        }
        const auto ride = EntityOf("Flat_MerryGoRound");
        // Standing is not enough; the ride must be joined to the entrance. The flag keeps the
        // moment from being told and measured again in later rounds.
        if (!earns && ride && ride->ConnectedToEntrance()) {
            earns = true;
            Tell("THE FIRST RIDE EARNS");
            EXPECT_LE(Now(), 60);
        }
        if (!hasCoaster && TutorialManager::IsSequenceCompleted(8003)) {
            hasCoaster = true;
            Live(8);  // the great moment
            TapElement(View::CoasterBuilderHUDView, "open");
            Tell("THE FIRST OWN COASTER RUNS");
            EXPECT_LE(Now(), 600);
        }
    }
    EXPECT_TRUE(hasCoaster);
}

// Flat, and without a word of it: who can do that needs no lesson.
TEST_F(FirstCoasterTest, CanBeClosedBeforeTheLessonAsks) {
    constexpr int32_t LESSON_ON_TRACKS = 8003;
    StartGame(MakesPictures());
    KnowAllBut(LESSON_ON_TRACKS);
    ASSERT_TRUE(PassUntilInPark());
    LetNewsPass();
    OpenBuilder();
    ASSERT_TRUE(Says("lesson__track_pull"));
    // Lays the track without following the page that asks for it. The page has to notice this and
    // go away by itself.
    LayTrack();
    EXPECT_TRUE(PassUntil([] { return Shown().empty(); }, 5));
}

TEST_F(FirstCoasterTest, IsPulledByItsPlayer) {
    Begin();
    ASSERT_TRUE(Says("lesson__gate"));
    Skip();
    Pass(1);
    PassCelebrations();
    // Stands in for the experience that play would have brought, so that the coaster's lesson
    // comes right after the skipped ones.
    Account::Instance()->playerLevel = 4;
    ASSERT_TRUE(Says("lesson__coaster_gift"));
    Read();
    Pass(1);
    PassCelebrations();
    ASSERT_TRUE(Says("lesson__coaster_drag"));
    DragCard("Wooden_BYO", screen * 0.5f);
    ASSERT_TRUE(Says("lesson__coaster_place"));
    // Where the card lands depends on the view, so the tile is read and the new one reckoned from
    // it: dropped at {30, 6}, the coaster goes to {30, 10}.
    const Point dropped = ParkEditor::Instance()->Placement().CurrentParkEntity()->PositionInGrid();
    PlaceAt({dropped.x, dropped.y + 4});
    ASSERT_TRUE(Says("lesson__coaster_edit"));
    TapElement(View::CoasterCustomizeView, "editTrackButton");
    Pass(1.5);
    ASSERT_TRUE(Builder().IsOpen());
    ASSERT_TRUE(Says("lesson__track_pull"));
    // Both places are kept as values before the first pull, because the selected end moves with
    // each one. The targets below are reckoned from them and so do not depend on where the coaster
    // stands.
    const Vector3 station = Track().Track().Points().front().position;
    const Vector3 end = *Track().SelectedPlace();
    PullTo(end + Vector3(0, 0, 45));
    ASSERT_TRUE(Says("lesson__track_up"));
    PullUpTo(25);
    ASSERT_TRUE(Says("lesson__track_close"));
    // The way home: 40 to the side, down to the height of the station, back past it, then to a
    // point 20 behind it in z. From there the last pull runs straight along z into the first
    // point, which closes the ring.
    PullTo(end + Vector3(-40, 0, 45));
    PullUpTo(station.y);
    PullTo({station.x - 60, station.y, station.z - 20});
    PullTo(station + Vector3(0, 0, -20));
    PullTo(station);
    ASSERT_TRUE(Track().Track().IsClosed());
    ASSERT_TRUE(Says("tutorial__coaster__runTestButton"));
    TapElement(View::CoasterBuilderHUDView, "runTestButton");
    Pass(4);
    Host().Tap(screen * 0.5f);  // has seen enough
    ASSERT_TRUE(Says("lesson__track_open"));
    Pass(5);
    TapElement(View::CoasterBuilderHUDView, "open");
    Pass(2);
    EXPECT_TRUE(TutorialManager::IsSequenceCompleted(8003));
}

}  // namespace
}  // namespace Kelvane::Orvo
