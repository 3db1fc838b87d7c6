// Who comes back after a long time finds the game loaded again, whatever was on the screen, in a park that can be played.
#include <functional>

#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Views/CeremonyView.h"
#include "game/Cardulum/Views/ParkEntityInfoView.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/HUD/BrisellaMessagePopupView.h"
#include "game/HUD/InfoPanels/InfoPanelView.h"
#include "game/HUD/MainHUDView.h"
#include "game/Park/Landmarks/Mall.h"
#include "game/Park/Park.h"
#include "game/Park/ParkManager.h"
#include "game/ParkEditor/ParkEditorTypes.h"
#include "game/ParkEditor/ParkEntitySelectionView.h"
#include "game/ParkHub/ParkHubManager.h"
#include "game/Player/Account.h"
#include "game/Player/LevelUpView.h"
#include "game/Player/PlayerLevel.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/ViewManager.h"
#include "tests/game/HUD/HUDTest.h"

namespace Kelvane::Orvo {
namespace {

// Opens one screen after another, stays away for a quarter of an hour with each, and checks that
// the player gets back into a park that reacts to touches.
class LongAbsenceTest : public HUDTest {
protected:
    LongAbsenceTest() { secondsAFrame = 0.1; }
    // Adds the full amount of the current level, which is enough to reach the next one whatever
    // has been earned so far.
    static void ReachNextLevel() { Account::Instance()->AddXP(PlayerLevel::GetXpNeeded(Account::GetPlayerLevel())); }
    void ShowPack() {
        GivePack({{"Flat_Teacups", 3}});
        // The ceremony doesn't open at once, so up to 20 seconds are allowed for it.
        ASSERT_TRUE(PassUntil([] { return IsOpen(View::CeremonyView); }, 20));
    }
    // The frames before the sleep let the game notice that it was minimised, and those after it
    // let the return be handled. Sleep takes seconds, so 15 minutes become 900.
    void GoAwayFor(double minutes) {
        Host().Minimise();
        Frames(2);
        Host().Sleep(minutes * 60);
        Host().Restore();
        Frames(2);
    }
    // The park alone is not enough: the build button has to be visible, and no overlay may cover
    // it.
    static bool IsInPark() {
        return Park::IsCurrentlyInPark() && IsShown(View::MainHUDView, "buildMenuButton") && !ViewManager::Instance().IsOverlayOpen();
    }
};

TEST_F(LongAbsenceTest, LeadsFromAnyScreenIntoAParkThatCanBePlayed) {
    OpenBusyPark();
    // The coaster builder needs an existing coaster to enter, and this is the one that its screen
    // looks up.
    BusyPark::Place("Wooden_BYO", {40, 20});
    // Makes an action for the table below. The element is captured by value, as the action runs
    // long after this call has returned.
    const auto touch = [this](const char* element) { return [this, element] { Touch(element); }; };
    const std::pair<const char*, std::function<void()>> screens[]{
        {"the park", [] {}},
        {"the build menu", touch("buildMenuButton")},
        {"a card", [] { ParkEntityInfoView::Show({.cardData = CardDatabase::GetCardByIdentificationName("Flat_Teacups")}); }},
        {"a building in the hand", [this] { Build("Prop_OakTree"); }},
        {"the path tools", touch("terraformButton")},
        {"the edit mode", [] { EventSystem::Dispatch<GameStateEvent::ParkEditorModeState>(); }},
        {"the coaster builder", [this] { EventSystem::Dispatch<ParkEditorEvent::CoasterBuilderEnter>(EntityOf("Wooden_BYO")); }},
        {"a ride's panel", [this] { InfoPanelView::Open(*EntityOf("Flat_BumperCars")); }},
        {"heat maps", [] { EventSystem::Dispatch<UIEvent::FinanceButtonPressed>(); }},
        {"the mall", [] { Mall::OpenMall(); }},
        {"the settings", touch("settingsButton")},
        {"a question", [] { GameDialog::Notice("quit_game__title", "quit_game__confirm_message")->Show(); }},
        {"a pack's ceremony", [this] { ShowPack(); }},
        {"a new level's feast",
         [this] {
             ReachNextLevel();
             ASSERT_TRUE(PassUntil([] { return IsOpen(View::LevelUpView); }, 20));
         }},
        {"the build menu, and a feast behind it",
         [this] {
             Touch("buildMenuButton");
             // The level is reached while the menu is open, so the feast has to wait behind it
             // when the player leaves.
             ReachNextLevel();
         }},
        {"the map", [this] { GoToHub(); }},
        {"the map's settings",
         [this] {
             GoToHub();
             Touch("settingsButton");
         }},
        {"a scenario on the map",
         [this] {
             GoToHub();
             ParkHubManager::Instance()->OpenScenarioSelection();
         }},
        {"the way to the map", [] { ParkManager::Instance()->GoToParkHub(false); }},
    };
    for (const auto& [name, open] : screens) {
        SCOPED_TRACE(name);
        // Setting ONLY to the exact name of a screen runs that one alone; without it all of them
        // run.
        if (getenv("ONLY") && std::string(name) != getenv("ONLY")) continue;
        // Counted before the screen is opened, so that a building still in the hand must not turn
        // up as a placed one afterwards.
        const int32_t buildings = Park::Instance()->GetTotalParkEntitiesAmount();
        open();
        Pass(1);
        GoAwayFor(15);
        Pass(6);                                                                          // the player reads
        // A celebration that could be touched ends this try, and the park is looked at only when
        // there was none left. Interrupted feasts may therefore be shown again without failing the
        // test.
        const auto passesTheRest = [this] { return !TouchCelebration() && IsInPark(); };  // of what was being shown
        const bool isBack = PassUntil(passesTheRest, 60);
        // The picture is taken before the assertion ends the test, while the screen still shows
        // what was in the way.
        if (!isBack) Picture("NotBack");
        ASSERT_TRUE(isBack);
        EXPECT_EQ(Park::Instance()->GetTotalParkEntitiesAmount(), buildings);
        Pass(1);
        if (IsOpen(View::BrisellaMessagePopupView)) TapElement(View::BrisellaMessagePopupView, "ok");  // an interrupted edit is told
        LetNewsPass();
        // Opening the build menu and going back shows that the park takes input, not merely that
        // it is visible.
        Touch("buildMenuButton");
        EXPECT_TRUE(IsOpen(View::ParkEntitySelectionHUDView));
        Host().PressBack();
        PlayScript();
        // The next screen starts from this same park, so it has to be left without anything open.
        EXPECT_TRUE(IsInPark());
    }
}

}  // namespace
}  // namespace Kelvane::Orvo
