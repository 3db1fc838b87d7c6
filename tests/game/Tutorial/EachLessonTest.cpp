// Each lesson by itself: played to its end, skipped at each step, disturbed, and with the game closed at each step. That takes minutes:
//
//     LESSONS=all build/test/orvo_tests --gtest_filter=EachLessonTest.*      or LESSONS="1003 8002"
#include <algorithm>
#include <cstdio>
#include <regex>
#include <set>

#include "engine/core/Text.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/CoasterBuilder/Editor/CoasterEditor.h"
#include "game/CoasterBuilder/Editor/TrackEditor.h"
#include "game/CoasterBuilder/Views/CoasterBuildingView.h"
#include "game/CoasterBuilder/Views/SaveBlueprintPopupView.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Corporations/CorpMembership.h"
#include "game/Corporations/CorporationManager.h"
#include "game/Corporations/Views/ViewCorpView.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/HUD/MainHUDView.h"
#include "game/Park/Bricks/BreakableBrick.h"
#include "game/Park/Bricks/CoasterBrick.h"
#include "game/Park/Bricks/CollectableBrick.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Park.h"
#include "game/Park/World/World.h"
#include "game/Park/World/WorldBlock.h"
#include "game/Player/Account.h"
#include "game/Player/PlayerLevel.h"
#include "game/Player/Reward.h"
#include "game/Player/Settings/RateTheAppPopupView.h"
#include "game/Player/Settings/SettingsView.h"
#include "game/Player/Wallet.h"
#include "game/Scenario/Scenario.h"
#include "game/Scenario/ScenarioManager.h"
#include "game/Tutorial/TutorialElements.h"
#include "game/Tutorial/TutorialManager.h"
#include "game/Tutorial/TutorialTypes.h"
#include "game/Tutorial/TutorialView.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ViewManager.h"
#include "tests/game/Tutorial/LessonsTest.h"

namespace Kelvane::Orvo {
namespace {

// Two tests share one route: FindLessons picks the lessons, Arrange begins a game for one of them,
// Fulfil makes true what its first row asks for, and Play follows its pages. What to do is read
// from the rows of the tutorial table, so a new lesson needs code here only when its beginning
// depends on something that NEEDS has no word for.
class EachLessonTest : public LessonsTest {
protected:
    using Step = TutorialSequenceData;
    // Shared by the makers for colours, prices, breaking and copies, so that several of them can
    // be asked for in one lesson and still find the same ride.
    static constexpr const char* RIDE = "Flat_MerryGoRound";

    // Those that were asked for.
    std::map<int32_t, std::vector<std::shared_ptr<Step>>> FindLessons() {
        // Keyed by sequence, so lessons run in rising order of their number. Within a lesson the
        // steps keep the order of the table, and the tests take steps[0] as the one that says how
        // it begins.
        std::map<int32_t, std::vector<std::shared_ptr<Step>>> lessons;
        const char* const asked = getenv("LESSONS");
        // No game is started then; both tests loop over an empty map and pass at once.
        if (!asked) return lessons;
        StartGame();
        EXPECT_TRUE(PassUntil([] { return TutorialManager::HasInstance(); }));
        // The shared pointers in the map keep the steps alive while the tests end one game and
        // start another. The word boundaries make a number match only as a whole: with
        // LESSONS="1003 8002" sequence 1003 is taken, but a sequence 100 would not be.
        for (const auto& step : SystemManager::Instance()->GameDataProvider().GetNonNullInstances<Step>().Copies())
            if (asked == std::string("all") || std::regex_search(asked, std::regex("\\b" + std::to_string(step->sequence) + "\\b")))
                lessons[step->sequence].push_back(step);
        return lessons;
    }

    // A player who knows all but this lesson, in the situation that it is for.
    void Arrange(const Step& first) {
        StartGame(MakesPictures());
        KnowAllBut(first.sequence);
        EXPECT_TRUE(PassUntilInPark());
        for (const char* const pack : {"Pack_Tutorial_01", "Pack_Tutorial_07", "Pack_3_Colors"})
            Reward{.cardPacks = {pack}}.Give(RewardOrigin::OwnScreen);
        // A row with trigger level 0 still gets a player of level 1. The level has to be set
        // before the view is updated.
        Account::Instance()->playerLevel = std::max(1, first.triggerLevel);
        MainHUDView::UpdateMainHUDView(UpdateViewCommand::ChangeToFullView);  // with the buttons of that level
        // Enough that no step is held up by the price of what it asks to build.
        Wallet::Instance()->AddCurrencyOfType(CurrencyTypeEnum::Coin, 1'000'000);
        // The scenario is started here and only here. GoBackTo merely opens it from the hub, so
        // after a restart it counts on the one that was begun at this point.
        if (first.gameContext == GameContextEnum::Scenarios) {
            GoToHub();
            ScenarioManager::Instance()->StartScenario(ScenarioType::ScenarioSmallBuildings);
            OpenFromHub(GameStatusEnum::Scenario);
        }
        GoBackTo(first);
    }
    // From wherever the game has begun again.
    void GoBackTo(const Step& first) {
        // A game that was closed or loaded again may come up in the park or in the hub, so either
        // will do; the lines below look where it is before they move. The water park is entered
        // through the hub, which is why it may take two moves.
        EXPECT_TRUE(PassUntil([] { return Park::IsCurrentlyInPark() || IsInHub(); }));
        if (first.gameContext == GameContextEnum::ParkHub && !IsInHub()) GoToHub();
        if (first.gameContext == GameContextEnum::MainPark && IsInHub()) OpenFromHub();
        if (first.gameContext == GameContextEnum::WaterPark && !SystemManager::IsPlayingWaterPark()) {
            if (!IsInHub()) GoToHub();
            OpenFromHub(GameStatusEnum::WaterPark);
        }
        if (first.gameContext == GameContextEnum::Scenarios && IsInHub()) OpenFromHub(GameStatusEnum::Scenario);
        // Raises the level but does not lower it: for a lesson of level 8 a player of level 5
        // becomes 8, and one who has reached 9 stays at 9.
        Account::Instance()->playerLevel = std::max(first.triggerLevel, Account::GetPlayerLevel());
        LetNewsPass();
        Fulfil(first);
    }
    void StartAgain(const Step& first) {
        // Neither Forget nor KnowAllBut is called on this way, unlike before Arrange. The lesson
        // has to come back out of what the closed game had kept.
        End();
        StartGame(MakesPictures());
        GoBackTo(first);
        Pass(1);
    }
    void LoadAgain(const Step& first) {
        SystemManager::Instance()->ReloadGame();
        // The old park may still stand for a moment after the call. Without waiting until it is
        // gone, GoBackTo would find itself "in the park" at once and prepare the lesson in the
        // game that is about to vanish.
        ASSERT_TRUE(PassUntil([] { return !Park::IsCurrentlyInPark() && !IsInHub(); }));
        GoBackTo(first);
        Pass(1);
    }

    // ---- What must be there before a lesson begins. The parameter is that of its condition: a card, a screen, an element
    void OpenScreen(const std::string& view) {
        const int32_t id = engine::TextHash(view);
        // A row that names a screen nobody registered fails here with that name, and not later as
        // a lesson that never comes.
        ASSERT_TRUE(ViewManager::Instance().IsRegistered(id)) << view;
        // This popup can't be opened bare: it is given the coaster whose blueprint is to be saved,
        // so one is built first and the builder left again. Other screens are requested by their
        // id alone.
        if (id == View::SaveBlueprintPopupView) {
            OpenBuilder();
            LayTrack();
            Builder().ExitCoasterBuilderMode();
            Pass(1);
            return ModalPanelsManager::Instance()->RequestImmediateDisplay(
                {.viewID = id, .viewParameters = SaveBlueprintPopupView::BlueprintSavingInfo{.coasterEntity = &Coaster().Entity()}});
        }
        ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = id});
    }
    // The parameter is not used here or in several makers below. It stays because NEEDS holds
    // pointers of one signature.
    void OpenTrack(const std::string&) { OpenBuilder(); }
    void OpenChallenge(const std::string&) {
        EventSystem::Dispatch<GameStateEvent::LevelUp>();  // the first one comes
        OpenBuilder();
        LayTrack();
        Track().CancelNodeSelection();
    }
    void SelectNodeForSpecial(const std::string& button) {
        Own("Wooden_HellixDown");
        OpenBuilder();
        LayTrack();
        // Not every node can be selected, and not every selected one offers the special pieces, so
        // they are tried in turn from index 3 until the button is on. If none does, the method
        // simply ends and the lesson fails to appear in Play.
        for (int32_t node = 3; node < Track().Track().PointCount(); ++node) {
            if (!Track().SelectNode(node)) continue;
            Pass(0.2);
            // The parameter comes in brackets, and the first and last character are cut off:
            // "(addSpecialButton)" has 18 characters, and substr(1, 16) leaves addSpecialButton.
            if (TutorialElements::IsOn(*FindElement(View::CoasterBuilderHUDView, button.substr(1, button.size() - 2)))) return;
        }
    }
    void LookAtRunningCoaster(const std::string&) {
        OpenBuilder();
        LayTrack();
        Builder().ExitCoasterBuilderMode();
        Pass(1);
        // Opens the tool that DrawPathTo draws with, so it has to come first.
        TapElement(View::MainHUDView, "terraformButton");
        LookAt({Coaster().Entity().PositionInGrid().x, 6});
        DrawPathTo(WOODEN);
        Pass(6);  // the path is noticed, and a message may lie over all else
        TapTile(Coaster().Entity().PositionInGrid());
    }
    void JoinCorporation(const std::string&) {
        Account::Instance()->playerLevel = std::max(16, Account::GetPlayerLevel());
        MainHUDView::UpdateMainHUDView(UpdateViewCommand::ChangeToFullView);
        // Fulfil runs again after a restart, and OpenCorporation comes through here too; whoever
        // is a member already must not found a second corporation.
        if (CorporationManager::Instance()->IsMember()) return;
        Wallet::Instance()->AddCurrencyOfType(CurrencyTypeEnum::Ticket, 100);
        CorporationManager* const corporations = CorporationManager::Instance();
        // The answer comes later, so both replies are left empty and membership itself is awaited.
        // A refusal shows as that wait running out.
        CorpMembership::Found({.CorpName = "Duck Patrol"}, CorpReply<>({corporations, [] {}}, {corporations, [](CorpRefusal) {}}));
        EXPECT_TRUE(PassUntil([=] { return corporations->IsMember(); }));
    }
    void OpenCorporation(const std::string& part) {
        JoinCorporation(part);
        Pass(1);
        TapElement(View::MainHUDView, "corpsCollapsibleMenu");
        Pass(3);
        auto* const corporation = ViewManager::Instance().GetActiveView<ViewCorpView>(View::ViewCorpView);
        ASSERT_TRUE(corporation);
        // Only "(chat)" leads to the chat; any other parameter opens the donations.
        corporation->UI_SelectTab(part == "(chat)" ? CorpTab::Chat : CorpTab::Donations);
    }
    void Place(const std::string& card) {
        // After a restart the building may be there already, and then it is left where it is.
        // Otherwise it goes one column beside the entrance in row 4: with the entrance at x = 30,
        // to {31, 4}.
        if (!EntityOf(card)) BuildAt(card, {World::Instance()->EntranceBlock()->index.x + 1, 4});
        if (card == WOODEN) MainHUDView::ClearScreen();  // it asks for its track
    }
    void PlaceBesidePath(const std::string& card) {
        // One tile serves whatever card is asked for. Two words in NEEDS that bring different
        // cards here would want the same place, so a row may combine only those that use the same
        // card.
        if (!EntityOf(card)) BuildAt(card, {29, 1});
    }
    void PlaceRide(const std::string&) { PlaceBesidePath(RIDE); }
    void PlaceMiniGame(const std::string&) { PlaceBesidePath("Flat_WackAMole"); }
    void MispriceRide(const std::string&) {
        PlaceBesidePath(RIDE);
        auto& till = *EntityOf(RIDE)->GetBrick<CollectableBrick>();
        // Measured by the ride's own default, so it stays far off whatever the table says: a
        // default of 10 becomes 30.
        till.SetCurrentPrice(3 * till.GetDefaultPrice());
    }
    void BreakRide(const std::string&) {
        PlaceBesidePath(RIDE);
        EntityOf(RIDE)->GetBrick<BreakableBrick>()->BreakRide(true);
    }
    void BreakRides(const std::string&) {
        // Rides go to x = 24, 29 and 34 in row 1. The place moves on even when a ride stands
        // already, so the next one still gets its own.
        Point place{24, 1};
        for (const char* const ride : {RIDE, "Flat_Teacups", "Flat_BumperCars"}) {
            if (!EntityOf(ride)) BuildAt(ride, place);
            EntityOf(ride)->GetBrick<BreakableBrick>()->BreakRide(true);
            place.x += 5;
        }
    }
    void TakeFlowers(const std::string&) { Build("Prop_OakTree"); }
    void GetCopiesOfRide(const std::string&) {
        PlaceBesidePath(RIDE);
        // The ride is placed first, then the copies are added to its owned card. They are added
        // and not set, so another Fulfil after a restart gives 20 more.
        CardInventory::Instance()->GetOwnedCardById(RIDE)->amount += 20;
    }
    void GetHearts(const std::string&) { Wallet::Instance()->AddCurrencyOfType(CurrencyTypeEnum::Heart, 20); }  // enough for a train

    // Runs in Arrange and once more after each restart, through GoBackTo. What is entered in NEEDS
    // must therefore bear being done twice, which is why the makers that place a named building
    // look first whether it stands.
    void Fulfil(const Step& first) {
        // By a word of what a lesson's row says of its beginning.
        static constexpr std::pair<std::string_view, void (EachLessonTest::*)(const std::string&)> NEEDS[]{
            {"EditCoasterChallenge", &EachLessonTest::OpenChallenge},
            {"IsActiveView", &EachLessonTest::OpenScreen},
            {"IsTrackOpen", &EachLessonTest::OpenTrack},
            {"(addSpecialButton)", &EachLessonTest::SelectNodeForSpecial},
            {"(coasterCameraButtonElement)", &EachLessonTest::LookAtRunningCoaster},
            {"IsInCorp", &EachLessonTest::JoinCorporation},
            {"(donations)", &EachLessonTest::OpenCorporation},
            {"(chat)", &EachLessonTest::OpenCorporation},
            {"HasPlaced", &EachLessonTest::Place},
            {"LacksPath", &EachLessonTest::Place},
            {"HasConnectedEntity", &EachLessonTest::PlaceBesidePath},
            {"ReceiveColor", &EachLessonTest::PlaceRide},
            {"CanPlayGame", &EachLessonTest::PlaceMiniGame},
            {"HasMispricedRide", &EachLessonTest::MispriceRide},
            {"BrokenRide ", &EachLessonTest::BreakRide},
            {"HasBrokenRides", &EachLessonTest::BreakRides},
            {"IsPlacingProp", &EachLessonTest::TakeFlowers},
            {"CanUpgradeMerryGoRound", &EachLessonTest::GetCopiesOfRide},
            {"HasHearts", &EachLessonTest::GetHearts},
            {"HeartReceived", &EachLessonTest::GetHearts}};
        // The blank between trigger and condition matters: "BrokenRide " matches only where the
        // trigger ends in that word, and so does not match "HasBrokenRides", which has its own
        // maker. Condition and parameter are joined without a blank.
        const std::string begin = first.sequenceTrigger + " " + first.triggerCondition + first.triggerConditionParameter;
        // There is no stop at the first match. Each word that is found has its maker called, in
        // the order of the table, so a row with two needs gets both.
        for (const auto& [word, make] : NEEDS)
            if (begin.find(word) != begin.npos) (this->*make)(first.triggerConditionParameter);
        for (const Step& step : SystemManager::Instance()->GameDataProvider().GetNonNullInstances<Step>()) {
            if (step.sequence != first.sequence) continue;
            // Later steps may ask for a card too, so the whole lesson is gone through and not just
            // its beginning. With "CanPlace" the card named by the first row stands in for those
            // of the steps. A name without a card is passed over.
            const std::string toPlace = first.triggerCondition == "CanPlace" ? first.triggerConditionParameter : step.CardToBuild();
            if (const auto card = CardDatabase::GetCardByIdentificationName(toPlace)) card->EnsureCardOwnership();
        }
        Pass(1);
        // Sent last, when what the condition asks about is there. Lessons of "GameStart" get no
        // event from here.
        if (first.sequenceTrigger != "GameStart") EventSystem::Dispatch<TutorialEvent::Tutorial>(first.sequenceTrigger);
    }

    // Does what the lesson asks for. At the page of that number something else happens first.
    bool Play(int32_t sequence, int pageOfEvent = -1, const std::function<void()>& event = {}) {
        constexpr double LONGEST_PAUSE = 47;
        // A lesson may end without another page, so waiting for text alone would run out of time
        // after the last deed.
        const auto comesOn = [&] { return !Shown().empty() || TutorialManager::IsSequenceCompleted(sequence); };
        // A lesson that is completed without having shown a page counts as not played.
        if (!PassUntil(comesOn, LONGEST_PAUSE) || Shown().empty()) return false;
        int page = 0;
        // Twelve rounds are the limit, so a page that does not react ends as STUCK and not in an
        // endless loop. Rounds in which only the event happened count as well.
        for (int deed = 0; deed < 12 && !TutorialManager::IsSequenceCompleted(sequence); ++deed) {
            while (Shown().empty() && TouchCelebration()) Pass(0.5);                  // the page waits for it
            ModalPanelsManager::Instance()->CloseDisplay(View::RateTheAppPopupView);  // asked after a new level
            if (!PassUntil(comesOn, LONGEST_PAUSE)) return false;
            const std::string text = Shown();
            if (text.empty()) continue;
            // Only in the undisturbed play, and before the page is counted: the first picture of
            // lesson 1003 is Lesson1003_0.
            if (MakesPictures() && pageOfEvent < 0) {
                Pass(1.2);  // it moves into its place
                Picture("Lesson" + std::to_string(sequence) + "_" + std::to_string(page));
            }
            // Counts from 0 and goes up with every round that has a text, even if the same page is
            // still there, so the event happens once at most. The default of -1 never matches.
            if (page++ == pageOfEvent) event();
            // The event may have closed the page or begun the game anew. The deed for the old page
            // would then be wrong, so the next round looks again. If the same text is back, it is
            // followed at once.
            if (Shown() != text) continue;
            const Step* const step = ShownStep();
            if (!step) return false;
            Follow(*step);
            // The result is ignored on purpose: if the text is still the same after 3 seconds, the
            // next round does the deed again.
            PassUntil([&] { return Shown() != text; }, 3);
        }
        return TutorialManager::IsSequenceCompleted(sequence);
    }
    void ExpectFreeAfter(const std::string& what) {
        SCOPED_TRACE(what);
        // The checks below go by way of the park, so in the hub only the lesson's own view is
        // looked for.
        if (SystemManager::IsInParkHub()) {
            Pass(1);
            EXPECT_FALSE(IsOpen(View::TutorialView));
            return;
        }
        ReturnToPark();
        ExpectNothingLocked();
        // HasFailure speaks of the whole test, so once one lesson has failed, those after it leave
        // a picture here too.
        if (HasFailure()) Picture("Locked" + what);
    }
};

// The chosen lessons run one after another in this single test, and EXPECT lets the next one begin
// when one is stuck. Forget comes before Arrange, so that a lesson finds nothing of the one
// before.
TEST_F(EachLessonTest, IsPlayedToItsEnd) {
    for (const auto& [sequence, steps] : FindLessons()) {
        const std::string name = "lesson " + std::to_string(sequence);
        Forget();
        Arrange(*steps[0]);
        const bool isPlayed = Play(sequence);
        std::printf("%s: %s\n", name.c_str(), isPlayed ? "played" : ("STUCK at \"" + Shown() + "\"").c_str());
        std::fflush(stdout);
        if (!isPlayed) Picture("Stuck" + std::to_string(sequence));
        EXPECT_TRUE(isPlayed) << name << " at " << Shown();
        if (isPlayed) ExpectFreeAfter(name);
    }
}

TEST_F(EachLessonTest, EndsWhateverHappens) {
    // A step may have no such button, or a hidden one. The event then does nothing and the lesson
    // is played as usual.
    const auto canSkip = [] {
        const auto* const button = FindElement(View::TutorialView, "skipButton");
        return button && button->IsActiveInScene();
    };
    for (const auto& [sequence, steps] : FindLessons()) {
        const Step& first = *steps[0];
        const std::pair<const char*, std::function<void()>> events[] = {
            {"skipped",
             [&] {
                 if (canSkip()) Skip();
             }},
            {"disturbed",
             [&] {
                 ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = View::SettingsView});
                 Pass(1);
                 ViewManager::Instance().RemoveView(View::SettingsView);
                 // As much as the present level needs, so a new level is reached whatever was
                 // collected before, and its celebration falls into the middle of the lesson.
                 Account::Instance()->AddXP(PlayerLevel::GetXpNeeded(Account::GetPlayerLevel()));
                 Pass(1);
             }},
            {"passed over",
             [&] {
                 if (!TutorialElements::IsPlayerAtLeisure()) return;  // the page is about a screen
                 // Stops as soon as the settings are open, so where nothing is dark one touch is
                 // enough.
                 for (int touch = 0; touch < 2 && !IsOpen(View::SettingsView); ++touch) {
                     TapElement(View::MainHUDView, "settingsButton");  // the first one only clears the dark
                     Pass(1);
                 }
                 EXPECT_TRUE(IsOpen(View::SettingsView)) << "nothing but the lesson can be done";
                 ModalPanelsManager::Instance()->CloseDisplay(View::SettingsView);
                 Pass(1);
             }},
            {"closed", [&] { StartAgain(first); }},
            {"loaded again", [&] { LoadAgain(first); }}};
        // Steps without a text show no page and are not counted by Play either. Of four steps with
        // one silent, the events happen at pages 0, 1 and 2, which makes 3 x 5 = 15 games for that
        // lesson.
        const auto pages = std::ranges::count_if(steps, [](const auto& step) { return !step->text.empty(); });
        for (int page = 0; page < pages; ++page)
            for (const auto& [what, event] : events) {
                const std::string when = "lesson " + std::to_string(sequence) + " " + what + " at page " + std::to_string(page);
                Forget();
                Arrange(first);
                // The result is not used; what counts is whether the lesson is completed in the
                // end, whichever way it got there.
                Play(sequence, page, event);
                std::printf("%s: %s\n", when.c_str(),
                            TutorialManager::IsSequenceCompleted(sequence) ? "ended" : ("STUCK at " + Shown()).c_str());
                std::fflush(stdout);
                if (!TutorialManager::IsSequenceCompleted(sequence)) Picture("Stuck" + std::to_string(sequence) + what);
                EXPECT_TRUE(TutorialManager::IsSequenceCompleted(sequence)) << when << ", " << Shown();
                ExpectFreeAfter(when);
            }
    }
}

}  // namespace
}  // namespace Kelvane::Orvo
