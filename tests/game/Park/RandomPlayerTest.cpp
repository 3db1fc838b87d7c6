/*
 * Plays by chance and finds the way back: presses what is in front, lets frames run and leads the
 * game to a park that can be used. Deeds go through Tell into a short story, which failed
 * expectations and reported error lines print together with the open views. Live says whether the
 * game still runs; after a false it has to be started again, as ComeBack does. ExpectToGoOn ties
 * these together: in each round it lets a second pass, looks at what is open and tries one way
 * out, until the default view has stayed or the rounds are used up.
 */
#include "tests/game/Park/RandomPlayerTest.h"

#include <algorithm>
#include <cstdlib>
#include <iostream>
#include <utility>

#include "engine/core/Log.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "game/Cardulum/Packs/CardCeremonies.h"
#include "game/Cardulum/Views/CeremonyView.h"
#include "game/CoasterBuilder/Views/CoasterBuildingView.h"
#include "game/Core/Start/SystemManager.h"
#include "game/HUD/MainHUDView.h"
#include "game/Park/Park.h"
#include "game/Player/LevelUpView.h"
#include "game/Scenario/ScenarioGoalRewardView.h"
#include "game/Tutorial/TutorialView.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {

// A variable that is set but does not begin with a number gives 0 through atoi, not the usual
// value.
int32_t Setting(const char* name, int32_t usual) { return std::getenv(name) ? std::atoi(std::getenv(name)) : usual; }

void RandomPlayerTest::Tell(std::string deed) {
    if (std::getenv("TELL")) std::cerr << Host().SteadySeconds() << " " << deed << std::endl;
    story.push_back(std::move(deed));
    // Thirty deeds stay. The thirty-first pushes out the oldest, so a failure shows what led to it
    // and not the whole run.
    if (story.size() > 30) story.pop_front();
}
// The views are asked for at the moment of the call, so they are those open at the failure, not at
// the last deed.
std::string RandomPlayerTest::Story() const {
    std::string all = "the last deeds: ";
    for (const std::string& deed : story) all += deed + ", ";
    all += "open:";
    for (const int32_t view : ViewManager::Instance().GetActiveViews()) all += " " + ViewName(view);
    return all;
}

// ADD_FAILURE does not stop the method that runs; the test goes on until a loop asks HasFailure.
// The sink keeps this, so it may be called only while the fixture lives.
void RandomPlayerTest::ListenForFaults() {
    engine::SetLogSink([this](engine::LogLevel level, std::string_view text) {
        if (getenv("TELL_ALL")) std::cerr << text << std::endl;
        if (level != engine::LogLevel::Error) return;
        // One of these parts anywhere in the line excuses it, and case counts. A short part
        // excuses more lines than a long one.
        constexpr const char* OUTSIDE[]{"Cannot connect",
                                        "PlayfabCallFailure",
                                        "Playfab",
                                        "failed after 3 attempts",
                                        "Failed to upload saves",
                                        "No stars were contributed",
                                        "retrieving save game info",
                                        "NoSpace",
                                        "Failed to save",
                                        "The service is not available",
                                        "The game has to close"};
        if (std::ranges::none_of(OUTSIDE, [&](const char* part) { return text.find(part) != text.npos; }))
            ADD_FAILURE() << text << "\n" << Story();
    });
}

bool RandomPlayerTest::IsInPark() { return Park::IsCurrentlyInPark(); }
// Measured by the host's clock, not in frames. Live(0) runs no frame and is true. Note is not
// called after the frame that ends the game.
bool RandomPlayerTest::Live(double seconds) {
    for (const double end = Host().SteadySeconds() + seconds; Host().SteadySeconds() < end;) {
        if (!Engine().Frame()) return false;
        Note();
    }
    return true;
}

void RandomPlayerTest::ComeBack() {
    Tell("has left the game");
    End();
    // Counted from the first start, so that the new run begins where the last one stopped, without
    // a gap.
    hoursLater = (EndOfLastRun() - firstStart).TotalHours();
    StartGame(true);
    ASSERT_TRUE(PassUntil(&IsSomewhere)) << "the game does not start. " << Story();
}

std::string RandomPlayerTest::PressInFront() {
    const auto views = ViewManager::Instance().GetActiveViews();
    auto* const front = views.empty() ? nullptr : ViewManager::Instance().GetActiveView<BaseView>(views.back());
    std::vector<const engine::Button*> buttons;
    if (front)
        for (const engine::Button* const button : front->Host().GetAllBelow<engine::Button>())
            if (button->Host().IsActiveInScene() && button->Rect()) buttons.push_back(button);
    // Random takes a remainder, so the choice below needs at least one button.
    if (buttons.empty()) return PressSomething(dice);
    const engine::Button& chosen = *buttons[Random(buttons.size())];
    Host().Tap(chosen.Rect()->WorldRect().Center());
    return chosen.Host().Parent()->Name() + "/" + chosen.Host().Name();
}

std::string RandomPlayerTest::Lesson() {
    const auto* const text = FindElement(View::TutorialView, "tutoText");
    return text && text->IsActiveInScene() ? text->Get<engine::Label>()->GetText() : std::string();
}
// By its own buttons. Where there is none it waits for a deed, and lets the player do others.
void RandomPlayerTest::EndLesson() {
    for (const char* const name : {"skipButton", "nextButton"})
        if (const auto* const button = FindElement(View::TutorialView, name); button && button->IsActiveInScene()) {
            Host().Tap(button->Rect()->WorldRect().Center());
            // The name is compared as text. ExpectToGoOn uses this up when a dialog is open, and
            // accepts what it asks.
            isAsked = name == std::string("skipButton");
            return;
        }
}

// Whatever came up, the way back leads to a park in which buttons answer.
void RandomPlayerTest::ExpectToGoOn() {
    // Calm rounds must follow each other: the default view in rounds 5, 6 and 7 ends the loop, but
    // a ceremony in round 6 lets the count begin at 0 again.
    for (int calm = 0, press = 0; calm < 3 && press < 90; ++press) {  // a mini-game takes its time
        if (!Live(1)) ComeBack();                                     // it had to close
        ASSERT_TRUE(PassUntil(&IsSomewhere)) << "nothing opens any more. " << Story();
        if (IsInHub()) OpenFromHub();
        // Counted before this round's touch. The order of the cases below matters, as only the
        // first that fits is taken. The remainders of press let rounds take turns, so that one
        // button that leads nowhere can't use them all up. isAsked is cleared only when a dialog
        // is open, so it waits for a dialog that comes a round later.
        calm = SystemManager::Instance()->IsDefaultView() && !CardCeremonies::Instance().IsBusy() ? calm + 1 : 0;
        if (IsShown(View::LevelUpView, "go") && press % 2)
            TapElement(View::LevelUpView, "go");
        else if (IsOpen(View::CeremonyView) || IsOpen(View::LevelUpView))
            PressInFront();
        else if (press % 2 && IsShown(View::CoasterBuilderHUDView, "open"))  // back leads from a test's results to the next test
            TapElement(View::CoasterBuilderHUDView, "open");
        else if (IsOpen(View::ScenarioGoalRewardView))  // the run is over: there is only the way home
            TapElement(View::ScenarioGoalRewardView, "home");
        else if (IsOpen(View::GameDialogView) && (std::exchange(isAsked, false) || press % 5 == 4))  // some ask before they close
            TapElement(View::GameDialogView, "acceptButton");
        else if (!Lesson().empty())
            EndLesson(), calm = 0;
        else if (!SystemManager::Instance()->IsDefaultView())
            LeaveScreen();
    }
    // Before the assertion, which leaves the method when it fails.
    if (!SystemManager::Instance()->IsDefaultView()) Picture("Stuck");
    std::string open;
    for (const int32_t view : ViewManager::Instance().GetActiveViews()) open += " " + ViewName(view);
    ASSERT_TRUE(SystemManager::Instance()->IsDefaultView()) << open << " can't be closed. " << Story();
    if (!SystemManager::IsPlayingMainPark()) return;
    ASSERT_TRUE(IsShown(View::MainHUDView, "buildMenuButton")) << open << ". " << Story();
    Live(1);                                       // it may just slide in
    // Starts over with 90 new rounds.
    if (!Lesson().empty()) return ExpectToGoOn();  // one that has just begun may take the buttons away
    Touch("buildMenuButton");
    const bool opens = PassUntil([] { return !SystemManager::Instance()->IsDefaultView(); }, 3);
    if (!opens) Picture("Stuck");
    EXPECT_TRUE(opens) << "the build menu does not open. " << Story();
    for (int i = 0; i < 2 && !SystemManager::Instance()->IsDefaultView(); ++i)
        Host().PressBack(), Live(1);  // the first may only leave a shelf
}

}  // namespace Kelvane::Orvo
