/*
 * Plays an obedient player, with touches aimed at where things stand on the screen at that moment.
 * Begin or OpenParkWithout leads into the park; then Says waits for a text, ShownStep finds the
 * table row behind it, and Follow turns the trigger of such a row into gestures, many of them
 * through the smaller helpers. Input given to the Host is followed by PlayScript, so a new gesture
 * needs that call too. ReturnToPark clears the screen between lessons.
 */
#include "tests/game/Tutorial/LessonsTest.h"

#include <cstdio>

#include "engine/core/Clock.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Views/BuildMenuCardUI.h"
#include "game/Cardulum/Views/ParkEntityInfoView.h"
#include "game/CoasterBuilder/Editor/TrackEditor.h"
#include "game/CoasterBuilder/Views/CoasterBuildingView.h"
#include "game/CoasterBuilder/Views/SpecialInsertSelectionView.h"
#include "game/Core/Device/InputSystem.h"
#include "game/Core/Start/SystemManager.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/HUD/InfoPanels/InfoPanel.h"
#include "game/HUD/MainHUDView.h"
#include "game/L10N/Localization.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/World/World.h"
#include "game/ParkEditor/ColorSelectionHUDView.h"
#include "game/ParkEditor/EntityPlacement.h"
#include "game/ParkEditor/ParkEditor.h"
#include "game/ParkEditor/ParkEditorView.h"
#include "game/ParkEditor/ParkEntitySelectionView.h"
#include "game/ParkEditor/TerraformToolSelectionView.h"
#include "game/ParkHub/ParkHubPlace.h"
#include "game/ParkHub/ParkHubView.h"
#include "game/Player/Account.h"
#include "game/Player/CelebrationManager.h"
#include "game/Player/Wallet.h"
#include "game/Tutorial/TutorialActions.h"
#include "game/Tutorial/TutorialElements.h"
#include "game/Tutorial/TutorialManager.h"
#include "game/Tutorial/TutorialPark.h"
#include "game/Tutorial/TutorialView.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {

using engine::Vector2;

void LessonsTest::Begin() {
    StartGame(MakesPictures());
    ASSERT_TRUE(PassUntilInPark());
    // Says prints its seconds counted from here, so loading is left out of them.
    begin = engine::Clock::UnscaledTime();
}

void LessonsTest::KnowAllBut(int32_t lesson) {
    // The manager appears only while the game starts, so this waits for it. A failed ASSERT leaves
    // this function alone; the caller goes on.
    ASSERT_TRUE(PassUntil([] { return TutorialManager::HasInstance(); }));
    TutorialManager::CompleteAllBut(lesson);
}

void LessonsTest::OpenParkWithout(int32_t lesson) {
    StartGame(MakesPictures());
    // Has to come before the park is reached, or the lessons meant to be known could begin there.
    KnowAllBut(lesson);
    ASSERT_TRUE(PassUntilInPark());
    // The level is set before news and celebrations are passed, so that whatever it sets off is
    // cleared away as well.
    Account::Instance()->playerLevel = 12;
    LetNewsPass();
    PassCelebrations();
    Wallet::Instance()->AddCurrencyOfType(CurrencyTypeEnum::Coin, 100'000);
    MainHUDView::UpdateMainHUDView(UpdateViewCommand::ChangeToFullView);
}

// A missing element and an inactive one both give an empty string, so empty means that no text is
// on the screen.
std::string LessonsTest::Shown() {
    const auto* const text = FindElement(View::TutorialView, "tutoText");
    return text && text->IsActiveInScene() ? text->Get<engine::Label>()->GetText() : std::string();
}
const TutorialSequenceData* LessonsTest::ShownStep() {
    // The copies are static, so the returned pointer stays valid after the call, also when another
    // game is started in the same process.
    static std::vector<std::shared_ptr<TutorialSequenceData>> rows;
    if (rows.empty()) rows = SystemManager::Instance()->GameDataProvider().GetNonNullInstances<TutorialSequenceData>().Copies();
    const std::string shown = Shown();
    for (const auto& row : rows)  // two steps of a lesson may say the same
        if (TutorialManager::IsWaitingFor(row->triggerId))
            for (const std::string& key : row->text)
                if (Localized(key) == shown) return row.get();
    return nullptr;
}

// Returns a result instead of asserting, so the test decides whether to stop. The 0.4 seconds pass
// in either case, and the failure message tells what is shown after them.
testing::AssertionResult LessonsTest::Says(const std::string& key) {
    const std::string text = Localized(key);
    const bool said = PassUntil([&] { return Shown() == text; }, 30);
    Pass(0.4);
    if (MakesPictures()) {
        std::printf("%6.1f s  level %d, %llu coins  \"%s\"\n", engine::Clock::UnscaledTime() - begin, Account::GetPlayerLevel(),
                    static_cast<unsigned long long>(Wallet::Instance()->GetSoftCurrency()), Shown().c_str());
        // Adding 100 and dropping the first digit pads the number: picture 1 gives 101 and so
        // "01", picture 12 gives 112 and so "12". Two digits are enough up to 99.
        Picture("Lesson" + std::to_string(100 + ++pictures).substr(1));
    }
    return said ? testing::AssertionSuccess() : testing::AssertionFailure() << "it says \"" << Shown() << "\", not " << key;
}

void LessonsTest::Skip() {
    TapElement(View::TutorialView, "skipButton");
    // The question is answered only if it came; without a dialog the first tap was enough.
    if (IsOpen(View::GameDialogView)) TapElement(View::GameDialogView, "acceptButton");
}

void LessonsTest::ReturnToPark() {
    // At most 30 rounds of 0.7 seconds, 21 in all. A round that touches a celebration closes
    // nothing else. When the rounds run out it returns without a failure, so the test's next
    // expectation has to notice.
    for (int i = 0; i < 30; ++i) {
        if (!TouchCelebration()) {
            PassOverNews();
            ParkEntityInfoView::CloseView();
            MainHUDView::ClearScreen();
        }
        Pass(0.7);
        // Asked after the pause, when the closing has had time to take effect.
        if (TutorialElements::IsPlayerAtLeisure() && !CelebrationManager::LevelUpCeremonyOngoing()) return;
    }
}

void LessonsTest::DragCard(const std::string& card, Vector2 to) {
    auto* const menu = ViewManager::Instance().GetActiveView<BaseView>(View::ParkEntitySelectionHUDView);
    ASSERT_TRUE(menu) << "no build menu";
    for (const auto* const shown : menu->Host().GetAllBelow<BuildMenuCardUI>()) {
        // Entries of the menu without an entity are passed over, and the first card with the right
        // name is taken.
        if (!shown->Entity() || shown->Entity()->identificationName != card) continue;
        // The finger goes up first and then across. A card at (300, 80) is led to (300, 230) in
        // steps of 15, and from there to (640, 360) in steps of 34 and 13. The menu closes on the
        // way, so the positions are worked out before the press.
        const Vector2 from = shown->Rect()->WorldRect().Center(), above{from.x, from.y + 150};
        Host().Press(from);
        for (int i = 1; i <= 10; ++i) Host().Move(engine::Lerp(from, above, static_cast<float>(i) / 10));  // out of the menu, which closes
        for (int i = 1; i <= 10; ++i) Host().Move(engine::Lerp(above, to, static_cast<float>(i) / 10));
        Host().Release(to);
        return PlayScript();
    }
    FAIL() << "no card " << card;
}
void LessonsTest::PlaceAt(Point tile) {
    const ParkEntity* const inHand = ParkEditor::Instance()->Placement().CurrentParkEntity();
    ASSERT_TRUE(inHand);
    // The drag starts at the tile where the building is now, so it is held by its own corner and
    // ends with that corner on the wanted tile.
    DragOver(inHand->PositionInGrid(), tile);
    // Checked before the button is pressed, while the building is still in the hand. A miss is
    // reported, but the building is confirmed all the same.
    EXPECT_EQ(inHand->PositionInGrid(), tile);
    Press("confirmButton");
    Pass(1);
}
Point LessonsTest::FindRoom() {
    const ParkEntity* const inHand = ParkEditor::Instance()->Placement().CurrentParkEntity();
    const Point at = inHand ? inHand->PositionInGrid() : Point();
    // The present place is tried first, then 4 and 7 tiles to either side in the same row: from x
    // = 20 the order is 20, 16, 24, 13, 27. If none is free, the present place is returned, and
    // with an empty hand a default Point.
    for (const int32_t aside : {0, -4, 4, -7, 7})
        if (inHand && World::Instance()->CanEntityBePlaced(inHand->GetCurrentSizing(), {at.x + aside, at.y})) return {at.x + aside, at.y};
    return at;
}
void LessonsTest::DrawPathTo(const std::string& card) {
    const auto building = EntityOf(card);
    ASSERT_TRUE(building) << card;
    const Point at = building->PositionInGrid();
    // The path runs up the column just left of the building, from row 1 to one row past its
    // corner. For a building at (30, 2) that is from (29, 1) to (29, 3).
    DragOver({at.x - 1, 1}, {at.x - 1, at.y + 1});
    TapElement(View::TerraformToolSelectionHUDView, "closeButton");
}
// Down again, and round to the station, from wherever the track has come to.
void LessonsTest::LeadHome() {
    // The goal is the first point of the track. A place must be selected, because its position is
    // read without a check.
    const engine::Vector3 station = Track().Track().Points().front().position, end = *Track().SelectedPlace();
    // Goes sideways at the old height first, and comes down only there. With the station at (0, 5,
    // 0) and the end at (30, 25, 90), the stops are (-40, 25, 90), (-40, 5, 90), (-60, 5, -20),
    // (0, 5, -20) and (0, 5, 0), so the last piece enters along z.
    PullTo({station.x - 40, end.y, end.z});
    PullUpTo(station.y);
    PullTo({station.x - 60, station.y, station.z - 20});
    PullTo(station + engine::Vector3(0, 0, -20));
    PullTo(station);
}
void LessonsTest::Pinch() {
    // Two fingers, told apart by the last argument, start 400 pixels from each other. In 15 steps
    // of 10 each they close to 590 and 690, where they are lifted 100 apart.
    Host().Press({440, 360}, 0);
    Host().Press({840, 360}, 1);
    for (float way = 10; way <= 150; way += 10) {
        Host().Move({440 + way, 360}, 0);
        Host().Move({840 - way, 360}, 1);
    }
    Host().Release({590, 360}, 0);
    Host().Release({690, 360}, 1);
    PlayScript();
}

void LessonsTest::Follow(const TutorialSequenceData& step) {
    // Cuts the arguments off the trigger. Without a bracket find gives npos, and substr then keeps
    // the whole name.
    const std::string action = step.triggerId.substr(0, step.triggerId.find('('));
    const auto* const next = FindElement(View::TutorialView, "nextButton");
    // A visible button goes before any trigger, since the text has to be read before the step can
    // be followed.
    if (next && next->IsActiveInScene()) return Read();
    // Here the pointed-at element is tapped whatever the trigger says, so the branches below are
    // not reached for such a step.
    if (step.partialBlockPanel) {
        const auto points = TutorialElements::FindAll(step.pointOfInterest);
        ASSERT_TRUE(!points.empty() && points[0]);
        Host().Tap(points[0]->WorldRect().Center());
        return PlayScript();
    }
    if (action == "DragRide" || action == "OfferRide" || action == "DragCoaster") {
        if (!IsOpen(View::ParkEntitySelectionHUDView)) {  // the hand points there
            TapElement(View::MainHUDView, "buildMenuButton");
            Pass(1);
        }
        return DragCard(step.CardToBuild(), {640, 360});
    }
    if (action == "PlaceBuilding") return PlaceAt(FindRoom());
    if (action == "DropCoaster") return PlaceAt({FindRoom().x, FindRoom().y + 4});  // too near to the gate there is no room for its track
    if (action == "ValidPlacement") return DrawPathTo(step.CardToBuild());
    if (action == "ZoomCamera") return Pinch();
    if (action == "WaitChangeColor") {
        const auto colors =
            ViewManager::Instance().GetActiveView<BaseView>(View::ColorVariationSelectionHUDView)->Host().GetAllBelow<BuildMenuCardUI>();
        // The second colour of the list; at() throws if there are fewer than two. Like the other
        // branches without a return, this one relies on the PlayScript at the end of the function.
        Host().Tap(colors.at(1)->Rect()->WorldRect().Center());
    }
    if (action == "MoveCamera") Host().Drag({640, 300}, {560, 380});
    if (action == "DragAddNode") return PullTo(*Track().SelectedPlace() + engine::Vector3(0, 0, 45));
    if (action == "ChangeHeight") return PullUpTo(25);
    if (action == "CloseTrack") return LeadHome();
    if (action == "WaitTestCoaster") return TapElement(View::CoasterBuilderHUDView, "runTestButton");
    if (action == "DragSpecialInsert") {
        auto* const shelf = ViewManager::Instance().GetActiveView<BaseView>(View::SpecialInsertSelectionView);
        ASSERT_TRUE(shelf) << "no special pieces to choose from";
        const auto pieces = shelf->Host().GetAllBelow<BuildMenuCardUI>();
        ASSERT_FALSE(pieces.empty());
        const Vector2 piece = pieces.front()->Rect()->WorldRect().Center();
        // Drags the first piece 100 to the right and 380 up, out of the shelf and onto the scene.
        Host().Drag(piece, piece + Vector2(100, 380));
    }
    if (action == "PointScenarios") return TapElement(View::ParkHubView, "scenariosButton");
    if (action == "PointScenario1") Host().Tap(PixelOf(ParkHubPlace::FindScenarios().front()->Host().Position()));
    if (action == "ChangePrice") {  // the usual price
        const engine::Rect slider = FindElement(View::InfoPanel, "priceSlider")->Rect()->WorldRect();
        // A third along the slider: at x = 300 and 240 wide, the tap lands on 380.
        Host().Tap({slider.x + slider.width / 3, slider.Center().y});
    }
    if (action == "RepairRide") {
        const engine::RectTransform* const icon = TutorialPark::FindIcon(*EntityOf("Flat_MerryGoRound"));
        ASSERT_TRUE(icon);
        Host().Tap(icon->WorldRect().Center());
    }
    // One tile in from the corner, so a ride at (30, 2) is tapped at (31, 3). If it does not stand
    // yet nothing is tapped, and as with an unknown trigger only PlayScript runs.
    if (action == "EmptyTill" || action == "WaitSelectValidBuilding")
        if (const auto ride = EntityOf("Flat_MerryGoRound"))
            Host().Tap(ScreenOf({ride->PositionInGrid().x + 1, ride->PositionInGrid().y + 1}));
    PlayScript();
}

// Whatever became of the lesson.
void LessonsTest::ExpectNothingLocked() {
    // None of these stops the test, so one run tells which of the view, the input and the HUD is
    // still taken.
    EXPECT_FALSE(IsOpen(View::TutorialView));
    EXPECT_FALSE(InputSystem::IsHeld());
    EXPECT_TRUE(TutorialElements::IsPlayerAtLeisure()) << "the HUD is not free";
}

}  // namespace Kelvane::Orvo
