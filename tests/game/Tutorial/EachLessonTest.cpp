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
#include "game/ParkHub/ParkHubManager.h"
#include "game/ParkHub/ParkHubView.h"
#include "game/Player/Account.h"
#include "game/Player/PlayerLevel.h"
#include "game/Player/Reward.h"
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

class EachLessonTest : public LessonsTest {
protected:
    using Step = TutorialSequenceData;

    // Those that were asked for.
    std::map<int32_t, std::vector<std::shared_ptr<Step>>> FindLessons() {
        std::map<int32_t, std::vector<std::shared_ptr<Step>>> lessons;
        const char* const asked = getenv("LESSONS");
        if (!asked) return lessons;
        StartGame();
        EXPECT_TRUE(PassUntil([] { return TutorialManager::HasInstance(); }));
        for (const auto& step : SystemManager::Instance()->GameDataProvider().GetNonNullInstances<Step>().Copies())
            if (asked == std::string("all") || std::regex_search(asked, std::regex("\\b" + std::to_string(step->sequence) + "\\b")))
                lessons[step->sequence].push_back(step);
        return lessons;
    }

    // A player who knows all but this lesson, in the situation that it is for. False: what it is about is not there yet.
    bool Arrange(const Step& first) {
        StartGame(MakesPictures());
        EXPECT_TRUE(PassUntil([] { return TutorialManager::HasInstance(); }));
        std::vector<int32_t> others;
        for (const Step& step : SystemManager::Instance()->GameDataProvider().GetNonNullInstances<Step>())
            if (step.sequence != first.sequence) others.push_back(step.sequence);
        TutorialManager::CompleteSequences(others);
        EXPECT_TRUE(PassUntilInPark());
        for (const char* const pack : {"Pack_Tutorial_01", "Pack_Tutorial_07", "Pack_3_Colors"})
            Reward{.cardPacks = {pack}}.Give(RewardOrigin::OwnScreen);
        Account::Instance()->playerLevel = std::max(1, first.triggerLevel);
        MainHUDView::UpdateMainHUDView(UpdateViewCommand::ChangeToFullView);  // with the buttons of that level
        Wallet::Instance()->AddCurrencyOfType(CurrencyTypeEnum::Coin, 1'000'000);
        if (first.gameContext == GameContextEnum::Scenarios) {
            GoToHub();
            ScenarioManager::Instance()->StartScenario(ScenarioType::ScenarioSmallBuildings);
            OpenFromHub(GameStatusEnum::Scenario);
        }
        return GoBackTo(first);
    }
    static bool IsInHub() { return ParkHubManager::HasInstance() && ViewManager::Instance().IsActiveView(View::ParkHubView); }
    // From wherever the game has begun again.
    bool GoBackTo(const Step& first) {
        EXPECT_TRUE(PassUntil([] { return Park::IsCurrentlyInPark() || IsInHub(); }));
        if (first.gameContext == GameContextEnum::ParkHub && !IsInHub()) GoToHub();
        if (first.gameContext == GameContextEnum::MainPark && IsInHub()) OpenFromHub();
        if (first.gameContext == GameContextEnum::Scenarios && IsInHub()) OpenFromHub(GameStatusEnum::Scenario);
        Account::Instance()->playerLevel = std::max(first.triggerLevel, Account::GetPlayerLevel());
        LetNewsPass();
        return Fulfil(first);
    }
    void StartAgain(const Step& first) {
        End();
        StartGame(MakesPictures());
        GoBackTo(first);
        Pass(1);
    }
    void LoadAgain(const Step& first) {
        SystemManager::Instance()->ReloadGame();
        ASSERT_TRUE(PassUntil([] { return !Park::IsCurrentlyInPark() && !IsInHub(); }));
        GoBackTo(first);
        Pass(1);
    }
    static void Own(const std::string& card) {
        const auto data = CardDatabase::GetCardByIdentificationName(card);
        if (data && !data->IsCardOwned()) CardInventory::Instance()->AddCard(engine::Make<OwnedCard>(data, 0, 1));
    }
    void FoundCorporation() {
        Wallet::Instance()->AddCurrencyOfType(CurrencyTypeEnum::Ticket, 100);
        CorporationManager* const corporations = CorporationManager::Instance();
        CorpMembership::Found({.CorpName = "Duck Patrol"}, CorpReply<>({corporations, [] {}}, {corporations, [](CorpRefusal) {}}));
        EXPECT_TRUE(PassUntil([=] { return corporations->IsMember(); }));
    }
    bool Fulfil(const Step& first) {
        const std::string &condition = first.triggerCondition, &asked = first.triggerConditionParameter;
        if (first.sequenceTrigger.ends_with("CoasterChallenge")) {
            EventSystem::Dispatch<GameStateEvent::LevelUp>();  // the first challenge comes
            OpenBuilder();
            LayTrack();
            Track().CancelNodeSelection();
            Pass(1);
            return true;
        }
        if (condition == "IsActiveView") {
            if (!ViewManager::Instance().IsRegistered(engine::TextHash(asked))) return false;
            ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = engine::TextHash(asked)});
        } else if (condition == "IsTrackOpen") {
            OpenBuilder();
        } else if (asked == "(addSpecialButton)" || asked == "(coasterCameraButtonElement)") {
            Own("Wooden_HellixDown");
            OpenBuilder();
            LayTrack();
            if (asked == "(addSpecialButton)") {
                for (int32_t node = 3; node < Track().Track().PointCount(); ++node) {
                    if (!Track().SelectNode(node)) continue;
                    Pass(0.2);
                    if (TutorialElements::IsOn(*FindElement(View::CoasterBuilderHUDView, "addSpecialButton"))) break;
                }
            } else {
                Builder().ExitCoasterBuilderMode();
                Pass(1);
                TapElement(View::MainHUDView, "terraformButton");
                LookAt({Coaster().Entity().PositionInGrid().x, 6});
                DrawPathTo(WOODEN);
                Pass(6);  // the path is noticed, and a message may lie over all else
                TapTile(Coaster().Entity().PositionInGrid());
            }
            Pass(1);
        } else if (condition == "IsInCorp" || asked == "(donations)" || asked == "(chat)") {
            Account::Instance()->playerLevel = std::max(16, Account::GetPlayerLevel());
            MainHUDView::UpdateMainHUDView(UpdateViewCommand::ChangeToFullView);
            if (!CorporationManager::Instance()->IsMember()) FoundCorporation();
            if (condition != "IsInCorp") {
                Pass(1);
                TapElement(View::MainHUDView, "corpsCollapsibleMenu");
                Pass(3);
                auto* const corporation = ViewManager::Instance().GetActiveView<ViewCorpView>(View::ViewCorpView);
                if (!corporation) return false;
                corporation->UI_SelectTab(asked == "(chat)" ? CorpTab::Chat : CorpTab::Donations);
                Pass(1);
            }
        } else if (condition == "HasPlaced" || condition == "LacksPath") {
            if (!EntityOf(asked)) BuildAt(asked, {World::Instance()->EntranceBlock()->index.x + 1, 4});
            if (asked == WOODEN) MainHUDView::ClearScreen();  // it asks for its track
        } else if (condition == "HasConnectedEntity") {
            if (!EntityOf(asked)) BuildAt(asked, {29, 1});
        }
        for (const auto& step : SystemManager::Instance()->GameDataProvider().GetNonNullInstances<Step>().Copies()) {
            if (step->sequence != first.sequence) continue;
            Own(condition == "CanPlace" ? asked : step->CardToBuild());
        }
        if ((first.sequence == 28 || first.sequence == 14 || first.sequence == 13 || first.sequence == 11) &&
            !EntityOf("Flat_MerryGoRound"))
            BuildAt("Flat_MerryGoRound", {29, 1});
        if (first.sequence == 14) {
            auto& till = *EntityOf("Flat_MerryGoRound")->GetBrick<CollectableBrick>();
            till.SetCurrentPrice(3 * till.GetDefaultPrice());
        }
        if (first.sequence == 11) CardInventory::Instance()->GetOwnedCardById("Flat_MerryGoRound")->amount += 20;
        if (first.sequence == 12) Wallet::Instance()->AddCurrencyOfType(CurrencyTypeEnum::Heart, 1);
        if (first.sequence == 13) EntityOf("Flat_MerryGoRound")->GetBrick<BreakableBrick>()->BreakRide(true);
        if (first.sequenceTrigger != "GameStart") EventSystem::Dispatch<TutorialEvent::Tutorial>(first.sequenceTrigger);
        return true;
    }

    // Does what the lesson asks for. At the page of that number something else happens first.
    bool Play(int32_t sequence, int pageOfEvent = -1, const std::function<void()>& event = {}) {
        constexpr double LONGEST_PAUSE = 47;
        const auto comesOn = [&] { return !Shown().empty() || TutorialManager::IsSequenceCompleted(sequence); };
        if (!PassUntil(comesOn, LONGEST_PAUSE) || Shown().empty()) return false;
        int page = 0;
        for (int deed = 0; deed < 12 && !TutorialManager::IsSequenceCompleted(sequence); ++deed) {
            while (Shown().empty() && PassCelebration()) Pass(0.5);  // the page waits for it
            if (!PassUntil(comesOn, LONGEST_PAUSE)) return false;
            const std::string text = Shown();
            if (text.empty()) continue;
            if (MakesPictures() && pageOfEvent < 0) {
                Pass(1.2);  // it moves into its place
                Picture("Lesson" + std::to_string(sequence) + "_" + std::to_string(page));
            }
            if (page++ == pageOfEvent) event();
            if (Shown() != text) continue;
            const Step* const step = ShownStep();
            if (!step) return false;
            Follow(*step);
            PassUntil([&] { return Shown() != text; }, 3);
        }
        return TutorialManager::IsSequenceCompleted(sequence);
    }
    void ExpectFreeAfter(const std::string& what) {
        SCOPED_TRACE(what);
        if (SystemManager::IsInParkHub()) {
            Pass(1);
            EXPECT_FALSE(ViewManager::Instance().IsActiveView(View::TutorialView));
            return;
        }
        ReturnToPark();
        ExpectNothingLocked();
        if (HasFailure()) Picture("Locked" + what);
    }
};

TEST_F(EachLessonTest, IsPlayedToItsEnd) {
    for (const auto& [sequence, steps] : FindLessons()) {
        const std::string name = "lesson " + std::to_string(sequence);
        Forget();
        if (!Arrange(*steps[0])) {
            std::printf("%s: not there yet\n", name.c_str());
            Picture("Missing" + std::to_string(sequence));
            continue;
        }
        const bool isPlayed = Play(sequence);
        std::printf("%s: %s\n", name.c_str(), isPlayed ? "played" : ("STUCK at \"" + Shown() + "\"").c_str());
        std::fflush(stdout);
        if (!isPlayed) Picture("Stuck" + std::to_string(sequence));
        EXPECT_TRUE(isPlayed) << name << " at " << Shown();
        if (isPlayed) ExpectFreeAfter(name);
    }
}

TEST_F(EachLessonTest, EndsWhateverHappens) {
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
                 Account::Instance()->AddXP(PlayerLevel::GetXpNeeded(Account::GetPlayerLevel()));
                 Pass(1);
             }},
            {"passed over",
             [&] {
                 if (!TutorialElements::IsPlayerAtLeisure()) return;  // the page is about a screen
                 for (int touch = 0; touch < 2 && !ViewManager::Instance().IsActiveView(View::SettingsView); ++touch) {
                     TapElement(View::MainHUDView, "settingsButton");  // the first one only clears the dark
                     Pass(1);
                 }
                 EXPECT_TRUE(ViewManager::Instance().IsActiveView(View::SettingsView)) << "nothing but the lesson can be done";
                 ModalPanelsManager::Instance()->CloseDisplay(View::SettingsView);
                 Pass(1);
             }},
            {"closed", [&] { StartAgain(first); }},
            {"loaded again", [&] { LoadAgain(first); }}};
        const auto pages = std::ranges::count_if(steps, [](const auto& step) { return !step->text.empty(); });
        for (int page = 0; page < pages; ++page)
            for (const auto& [what, event] : events) {
                const std::string when = "lesson " + std::to_string(sequence) + " " + what + " at page " + std::to_string(page);
                Forget();
                if (!Arrange(first)) continue;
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
