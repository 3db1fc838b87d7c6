/*
 * Plays the coaster editor on a running game, by touches where the gesture matters and by direct
 * calls where only the result does, and checks the track, its blueprints and its trains. Most
 * cases take the same path: open the park, look at a free place, open the builder there, lay a
 * track and leave the builder before the finished coaster is examined. Builder, track and coaster
 * are asked for anew through the fixture, since a reload replaces what stood before. A second
 * fixture takes a card name and puts eight types of coaster through one and the same build and
 * ride.
 */
#include "game/CoasterBuilder/Editor/CoasterEditor.h"

#include <filesystem>
#include <functional>

#include "engine/render/Camera.h"
#include "engine/render/Renderer.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/SceneWorld.h"
#include "engine/spline/Spline.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "game/Camera/ParkCamera.h"
#include "game/Cardulum/Cards/BaseCoasterData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Cardulum/Views/BuildMenuCardUI.h"
#include "game/Cardulum/Views/ParkEntityInfoView.h"
#include "game/CoasterBuilder/Editor/TrackEditor.h"
#include "game/CoasterBuilder/Track/CoasterSaveData.h"
#include "game/CoasterBuilder/Track/CoasterTrack.h"
#include "game/CoasterBuilder/Track/Train.h"
#include "game/CoasterBuilder/Views/BlueprintSlotSelectionView.h"
#include "game/CoasterBuilder/Views/BlueprintsSelectionView.h"
#include "game/CoasterBuilder/Views/CoasterBuildingView.h"
#include "game/CoasterBuilder/Views/CoasterCameraView.h"
#include "game/CoasterBuilder/Views/CoasterCustomizeView.h"
#include "game/CoasterBuilder/Views/CoasterNodeEditorView.h"
#include "game/CoasterBuilder/Views/SaveBlueprintPopupView.h"
#include "game/CoasterBuilder/Views/SpecialInsertSelectionView.h"
#include "game/CoasterBuilder/Views/UnlockableBlueprintSlot.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/Core/Start/SystemManager.h"
#include "game/GameDatabase/Settings.h"
#include "game/HUD/InfoPanels/InfoPanel.h"
#include "game/HUD/InfoPanels/InfoPanelView.h"
#include "game/HUD/MainHUDView.h"
#include "game/HUD/Markers/ParkEntitiesIconMarkersView.h"
#include "game/L10N/Localization.h"
#include "game/Park/Bricks/CoasterBrick.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Entities/ParkEntityComponent.h"
#include "game/Park/Park.h"
#include "game/Park/ParkManager.h"
#include "game/Park/World/ParkUtils.h"
#include "game/Park/World/WorldBlock.h"
#include "game/ParkEditor/ColorSelectionHUDView.h"
#include "game/ParkEditor/EntityPlacement.h"
#include "game/ParkEditor/ParkEditor.h"
#include "game/ParkEditor/ParkEditorView.h"
#include "game/ParkEditor/TerraformToolSelectionView.h"
#include "game/Player/Wallet.h"
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/GameWarningMessageView.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ViewManager.h"
#include "tests/game/CoasterBuilder/CoasterTest.h"

namespace Kelvane::Orvo {
namespace {

// Adds touches on widgets that have no name of their own and on the handles of a selected node. An
// ASSERT in these helpers leaves only the helper, not the test that called it.
class CoasterEditorTest : public CoasterTest {
protected:
    // Finds the widgets by their type below the view and taps the centre of the first one. The
    // view must be open already, and an empty list fails instead of being tapped.
    template <class Widget>
    void TapFirst(int32_t view) {
        const auto widgets = ViewManager::Instance().GetActiveView<BaseView>(view)->Host().GetAllBelow<Widget>();
        ASSERT_FALSE(widgets.empty());
        Host().Tap(widgets.front()->Host().Rect()->WorldRect().Center());
        PlayScript();
    }
    // The way is in pixels from the centre of the handle, with y growing upwards. The handle must
    // be visible, so a node or piece has to be selected before.
    void DragWidget(const char* widget, engine::Vector2 way) {  // of the selected node or piece
        const engine::SceneObject* const element = FindElement(View::CoasterNodeEditorView, widget);
        ASSERT_TRUE(element && element->IsActiveInScene()) << widget;
        const engine::Vector2 from = element->Rect()->WorldRect().Center();
        Host().Drag(from, from + way);
        PlayScript();
        Pass(1);
    }
};

// By touches alone, as a player does it.
TEST_F(CoasterEditorTest, AFingerPullsTheTrackOutOfTheStationRaisesAndBanksIt) {
    Open();
    LookAt({32, 20});
    OpenBuilder();
    const int32_t length = Track().Track().Length();
    DragWidget("moveWidget", {0, 300});
    Picture("FingerMoved");
    EXPECT_GT(Track().Track().Length(), length + 20);
    // The node just pulled is still selected after the drag, so its height can be read here and
    // compared after the next one.
    const float height = Track().SelectedPlace()->y;
    DragWidget("heightWidget", {0, 120});
    Picture("FingerRaised");
    EXPECT_GT(Track().SelectedPlace()->y, height + 5);
    DragWidget("twistWidget", {100, 0});
    Picture("FingerBanked");
    EXPECT_NEAR(Track().ControlSuperNode()->TwistAngle(), 25, 1);  // a quarter of a degree for each pixel
    // Three undos for three drags: a whole drag is one action, however many moves it was made of.
    // The selection must outlast each of them.
    for (int i = 0; i < 3; ++i) {
        TapElement(View::CoasterBuilderHUDView, "undoButton");
        Pass(1);
        EXPECT_TRUE(Track().SelectedPlace()) << "the next pull would move the camera";
    }
    EXPECT_EQ(Track().Track().Length(), length);

    Track().SelectLastSuperNode();
    Track().StartEdition(NodeEditionType::NodePosition);
    const engine::Vector3 begin = *Track().SelectedPlace();
    // Each place is counted from the beginning and not from where the end has got to, so the pull
    // goes on to 395 although the track stops earlier. All of it lies between one start and one
    // finish of the edition.
    for (float way = 5; way < 400; way += 5) Track().CoasterEditorDrag(begin + engine::Vector3(way, 0, 0));  // over the fence
    Track().FinishEdition();
    // The end stops one free tile short of the locked land: the next tile to the right is still
    // open, the second one is not.
    const Point end = ParkUtils::CalculateGridPoint(*Track().SelectedPlace());
    EXPECT_TRUE(Tile(end + Point{2, 0}).IsLocked());
    EXPECT_FALSE(Tile(end + Point{1, 0}).IsLocked()) << "the train is as wide as that";

    const engine::Vector2 handle = FindElement(View::CoasterNodeEditorView, "heightWidget")->Rect()->WorldRect().Center();
    // PlayScript would play the drag to its end. The frames are run by hand instead, and stop as
    // soon as the warning is up, so both panels are examined while they are on the screen
    // together.
    Host().Drag(handle, handle + engine::Vector2(0, 400), 40);  // too high
    while (Host().HasScript() && !IsOpen(View::GameWarningMessageView)) Frames();
    const engine::SceneObject& numbers = *FindElement(View::CoasterBuilderHUDView, "infoUIPanel");
    ASSERT_TRUE(numbers.IsActiveInScene() && IsOpen(View::GameWarningMessageView));
    Picture("FingerWarned");
    EXPECT_FALSE(numbers.Rect()->WorldRect().Overlaps(FindElement(View::GameWarningMessageView, "backImage")->Rect()->WorldRect()));
}

// The view slides on behind a quick finger, also while it is led to what was undone.
TEST_F(CoasterEditorTest, TheViewIsFreeAfterAnUndoWhileItSlides) {
    Open();
    LookAt({36, 14});
    OpenBuilder();
    LayTrack();
    Builder().ExitCoasterBuilderMode();
    EventSystem::Dispatch<GameStateEvent::TerraformEditorState>();
    Pass(1);
    DragOver({28, 14}, {31, 14});
    TapElement(View::TerraformToolSelectionHUDView, "closeButton");
    // Enters the builder again for the coaster that already stands, where OpenBuilder would first
    // place a new one.
    EventSystem::Dispatch<ParkEditorEvent::CoasterBuilderEnter>(engine::Shared(&Coaster().Entity()));
    Pass(1);
    // Gives the undo something to bring back, and so a place to lead the view to.
    for (int i = 0; i < 2; ++i) {
        TapElement(View::CoasterBuilderHUDView, "removeLastNodeButton");
        Pass(1);
    }
    // Read before the swipe, so that the tap can follow it without a search in between.
    const engine::Vector2 undo = FindElement(View::CoasterBuilderHUDView, "undoButton")->Rect()->WorldRect().Center();
    // A quick swipe, with 4 where the drag at the end has 20. Only the frames of its script are
    // run, so that undo is tapped while the view is still sliding.
    Host().Drag({700, 400}, {300, 300}, 4);
    while (Host().HasScript()) Frames();
    Host().Tap(undo);
    PlayScript();
    Pass(2);
    // Taken after the view has come to rest, so the distance measured below comes from the new
    // drag alone.
    const engine::Vector3 before = CameraUtils::MainCamera()->Host().Position();
    Host().Drag({700, 400}, {900, 400}, 20);
    PlayScript();
    EXPECT_GT(glm::distance(CameraUtils::MainCamera()->Host().Position(), before), 5);
}

// New players bring the end to the station as they come, mostly from beside it.
TEST_F(CoasterEditorTest, ATrackClosesFromWhereverItComesHome) {
    Open();
    LookAt({32, 2});  // as near to the gate as its station may stand
    OpenBuilder();
    for (const float aside : {-60.f, -40.f, 40.f, 60.f})
        for (const float ahead : {0.f, 10.f, 20.f}) {
            // The corners are relative to the station. With -60 aside and 10 ahead the track runs
            // 90 out, 60 to the side and back to 10 ahead, so its last leg comes in from the side
            // and ends 2 behind the station's origin. Afterwards everything is undone, so that
            // each of the twelve tracks starts from the bare station.
            LayTrack({{0, 0, 90}, {aside, 0, 90}, {aside, 0, ahead}, {0, 0, -2}});
            EXPECT_TRUE(Track().Track().IsClosed()) << "from " << aside << " aside and " << ahead << " ahead";
            while (Track().GetNumberOfActions()) Track().UndoLastAction();
        }
}

// Only the points of the track are examined, not the curve between them.
TEST_F(CoasterEditorTest, ItsWholeTrackIsSeenWhileItsColoursAreChosen) {
    Open();
    LookAt({36, 14});
    OpenBuilder();
    LayTrack();
    Builder().ExitCoasterBuilderMode();
    Pass(2);
    ColorSelectionHUDView::Open(Coaster().Entity());
    Pass(3);
    Picture("ColoursOfTrack");
    // A point hidden by the colour cards is not seen, so the y of their category buttons is the
    // lower limit, in place of the edge of the screen.
    const float cards = FindElement(View::ColorVariationSelectionHUDView, "categoryButtons")->Rect()->WorldRect().y;
    for (const engine::SplinePoint& point : Coaster().track->Points()) {
        const engine::Vector2 pixel = PixelOf(point.position);
        EXPECT_TRUE(pixel.x > 0 && pixel.x < screen.x && pixel.y > cards && pixel.y < screen.y) << pixel.x << ", " << pixel.y;
    }
}

// From above it looks closed.
TEST_F(CoasterEditorTest, AnEndAboveTheStationIsTold) {
    Open();
    LookAt({32, 20});
    OpenBuilder();
    LayTrack({{0, 0, 70}, {-50, 0, 70}, {-50, 0, -40}, {0, 0, -40}});
    // Raise adds to the height. The last point goes up by 30, and the next call goes on from there
    // at the same height to just above the station.
    Raise(Track().Track().PointCount() - 1, 30);
    LayTrack({{0, 30, -2}});
    ASSERT_FALSE(Track().Track().IsClosed());
    // The advice is read with no node selected.
    TapElement(View::CoasterBuilderHUDView, "unselectNodeButton");
    Picture("EndTooHigh");
    EXPECT_EQ(FindElement(View::CoasterBuilderHUDView, "suggestedActionText")->Get<engine::Label>()->GetText(),
              Localized("coaster__end_too_high"));
    // Taking the same 30 away closes the track without any other change, which shows that the
    // height alone kept it open.
    Raise(Track().Track().PointCount() - 1, -30);
    EXPECT_TRUE(Track().Track().IsClosed());
}

// Goes along the curve and has a tree offered at every stop. The place offered must be off the
// track even where the camera looks straight at it.
TEST_F(CoasterEditorTest, NoPlaceIsOfferedWhereItsTrainRuns) {
    Open();
    LookAt({32, 20});
    OpenBuilder();
    LayTrack();
    Builder().ExitCoasterBuilderMode();
    Pass(1);
    const engine::Spline& curve = Coaster().track->Curve();
    for (float way = 20; way < curve.Length(); way += 40) {
        // Looking at the tile below the curve makes the track itself the nearest place to offer.
        LookAt(ParkUtils::CalculateGridPoint(curve.At(way).position));
        Build("Prop_OakTree");
        const Point offered = ParkEditor::Instance()->Placement().CurrentParkEntity()->PositionInGrid();
        // The offered tile is compared with the whole curve and not only with this stop, since a
        // place moved aside here could lie below another part of the track.
        for (float at = 0; at < curve.Length(); ++at)
            EXPECT_NE(ParkUtils::CalculateGridPoint(curve.At(at).position), offered) << "at " << way;
        if (way == 20) Picture("OfferedBesideTrack");
        // Puts the tree away, so that the next stop begins with nothing in hand.
        Press("cancelButton");
    }
}

TEST_F(CoasterEditorTest, ASpecialPieceIsDraggedOntoTheTrackMirroredAndTakenBack) {
    Open();
    Own("Wooden_HellixDown");
    LookAt({32, 20});
    OpenBuilder();
    LayTrack();
    // A special piece is laid at the selected node, so one is chosen before the cards are opened.
    ASSERT_TRUE(Track().SelectNode(9));
    Pass(1);
    // A copy, because Points gives the track's own list, which the steps below change.
    const std::vector<engine::SplinePoint> before = Track().Track().Points();
    TapElement(View::CoasterBuilderHUDView, "addSpecialButton");
    Pass(1);
    Picture("SpecialCards");
    const auto cards =
        ViewManager::Instance().GetActiveView<BaseView>(View::SpecialInsertSelectionView)->Host().GetAllBelow<BuildMenuCardUI>();
    ASSERT_FALSE(cards.empty());
    Host().Drag(cards.front()->Host().Rect()->WorldRect().Center(), {300, 520});
    PlayScript();
    Pass(1);
    Picture("SpecialPiece");
    ASSERT_EQ(Track().Track().Pieces().size(), 1u);
    TapElement(View::CoasterBuilderHUDView, "mirrorSpecialPieceButton");
    Pass(1);
    Picture("SpecialMirrored");
    EXPECT_TRUE(Track().Track().Pieces().front().data.isMirrored);
    DragWidget("rotateWidget", {20, 0});
    Picture("SpecialTurned");
    EXPECT_NEAR(CameraUtils::MainCamera()->ToScreen(*Track().SelectedPlace()).x, 640, 100) << "it stays in sight";
    // The turn, the mirroring and the insertion are taken back in that order, one action each.
    for (int i = 0; i < 3; ++i) {
        TapElement(View::CoasterBuilderHUDView, "undoButton");
        Pass(1);
    }
    Picture("SpecialUndone");
    EXPECT_TRUE(Track().Track().Pieces().empty());
    // The sizes must agree before the loop reads both lists with the same index.
    ASSERT_EQ(Track().Track().Points().size(), before.size());
    for (size_t i = 0; i < before.size(); ++i) EXPECT_TRUE(engine::Same(Track().Track().Points()[i].position, before[i].position)) << i;
}

// Each with its button, which shows what there is for this coaster: a card is drawn onto the track, or added from its page.
TEST_F(CoasterEditorTest, BetterTrainsAndStationsAreChosen) {
    Open();
    for (const char* const card : {"Wooden_DragonTrain", "Wooden_CastleStation"}) Own(card);
    LookAt({32, 20});
    OpenBuilder();
    LayTrack();
    Pass(1);
    // Opens the list behind a button and gives the centre of its last card, where the better train
    // or station just added is expected. It returns a place and not a card, so that the caller may
    // either drag or tap it.
    const auto lastCard = [&](const char* button) {
        TapElement(View::CoasterBuilderHUDView, button);
        Pass(1);
        const auto cards =
            ViewManager::Instance().GetActiveView<BaseView>(View::SpecialInsertSelectionView)->Host().GetAllBelow<BuildMenuCardUI>();
        return cards.back()->Host().Rect()->WorldRect().Center();
    };
    // The argument is worked out first, so the list is open by the time the drag is queued.
    Host().Drag(lastCard("trainModifierButton"), {300, 420});
    PlayScript();
    Pass(1);
    Picture("TrainOfDragons");
    EXPECT_EQ(Coaster().GetCurrentTrainID(), "Wooden_DragonTrain");

    // A tap in place of a drag opens the page of the card, and the choice is made only by the
    // button there.
    Host().Tap(lastCard("stationModiferButton"));
    PlayScript();
    Pass(1);
    TapElement(View::ParkEntityInfoView, "actionButton");
    Pass(1);
    Picture("StationOfACastle");
    EXPECT_EQ(Coaster().GetCurrentStationID(), "Wooden_CastleStation");
}

// So do its pieces: turned over twice more, which builds them anew from their records, they stay as they are.
TEST_F(CoasterEditorTest, AWholeTrackChangesItsSidesAndIsTakenBack) {
    OpenPark();
    LookAt({32, 20});
    OpenBuilder();
    LayTrack();
    // With a hill on it the track also shows whether mirroring leaves the heights alone.
    Raise(7, 20);
    ASSERT_TRUE(Track().SelectNode(9));
    ASSERT_TRUE(Track().AddSpecialInsert(CardDatabase::GetSpecialtyPieceData("Wooden_HellixDown")));
    const std::vector<engine::SplinePoint> before = Track().Track().Points();
    const float middle = before.front().position.x;  // the station runs along z
    // Compares each point with its place at the start, mirrored about the station's x for -1 and
    // unchanged for 1. With the middle at 150, a point at 110 is expected at 190 for -1 and at 110
    // for 1. The order of the points must stay the same too, as they are compared index by index.
    const auto expectSides = [&](float side, const char* when) {
        const std::vector<engine::SplinePoint>& points = Track().Track().Points();
        ASSERT_EQ(points.size(), before.size()) << when;
        for (size_t i = 0; i < points.size(); ++i) {
            const engine::Vector3 was = before[i].position;
            EXPECT_LT(glm::distance(points[i].position, {middle + side * (was.x - middle), was.y, was.z}), 0.02f)
                << when << ", point " << i;
        }
    };
    EventSystem::Dispatch<CoasterBuildingEvent::MirrorTrackX>();
    expectSides(-1, "mirrored");
    EXPECT_TRUE(Track().Track().IsClosed());
    EXPECT_TRUE(Track().SelectSpecialtyPiece(Track().Track().Pieces().front()));
    for (int i = 0; i < 2; ++i) Track().MirrorSpecialPiece();
    expectSides(-1, "with its piece turned over twice");
    // Two for the piece turned over and one for the whole track, which leaves the track as it was
    // laid.
    for (int i = 0; i < 3; ++i) Track().UndoLastAction();
    expectSides(1, "taken back");
}

// Wherever the player has looked before.
TEST_F(CoasterEditorTest, TheBuilderOpensWithTheWholeTrackInView) {
    Open();
    LookAt({36, 14});
    OpenBuilder();
    LayTrack();
    Builder().ExitCoasterBuilderMode();
    Pass(1);
    // Turns the camera away from the coaster, so that the view below must come from opening the
    // builder and not from before.
    LookAt({18, 20});
    ViewManager::Instance().AddView(View::CoasterCustomizeView, engine::Shared(&Coaster().Entity()));
    TapElement(View::CoasterCustomizeView, "editTrackButton");
    Pass(2);
    Picture("BuilderOpened");
    // The rectangle begins 140 above the lower edge and is lower than the screen, so a point
    // behind the buttons there does not count as in view.
    for (const engine::SplinePoint& point : Track().Track().Points())
        EXPECT_TRUE((engine::Rect{0, 140, screen.x, screen.y - 190}.Contains(PixelOf(point.position))));
}

// A purchase may clear the screen, and a panel above it may lead to another one in its place.
TEST_F(CoasterEditorTest, EndsWithItsScreenWhoeverClosesIt) {
    Open();
    LookAt({32, 20});
    OpenBuilder();
    LayTrack();
    // The entity outlives each way out of the builder, so one reference serves all rounds.
    ParkEntity& coaster = Coaster().Entity();
    const int32_t length = Track().Track().Length();
    // Opens a view above the builder and closes it again with back, which must not bring the signs
    // of the park back.
    TapElement(View::CoasterBuilderHUDView, "trainModifierButton");
    Host().PressBack();
    Pass(1);
    EXPECT_FALSE(IsOpen(View::ParkEntitiesIconMarkersView)) << "a touch on a sign would open its panel";
    for (const char* const button : {"", "moveButton", "colorSelectionButton"}) {
        SCOPED_TRACE(button);
        // Each round has left the builder, so the next one enters it again for the same coaster.
        EventSystem::Dispatch<ParkEditorEvent::CoasterBuilderEnter>(engine::Shared(&coaster));
        Pass(1);
        ASSERT_TRUE(IsOpen(View::CoasterBuilderHUDView));
        // A round either goes on from a button of the coaster's panel or has the whole screen
        // cleared. Both must end in the same state, which is checked once below.
        if (*button) {
            InfoPanelView::Open(coaster);
            Pass(1);
            TapElement(View::InfoPanel, button);
            // A button may lead to another screen. Back leaves that too, so that the checks find
            // the normal view of the park.
            if (!SystemManager::Instance()->IsDefaultView()) Host().PressBack();
        } else {
            MainHUDView::ClearScreen();
        }
        Pass(1);
        EXPECT_FALSE(Builder().IsOpen());
        EXPECT_EQ(ParkEditor::GetCurrentParkState(), ParkState::RegularMode);
        EXPECT_TRUE(IsShown(View::MainHUDView, "buildMenuButton"));
        // Leaving must keep the track as it was laid, and as it is closed the coaster must be open
        // as well.
        EXPECT_EQ(Coaster().track->Length(), length);
        EXPECT_TRUE(coaster.IsOpen());
    }
}

// Takes a blueprint all the way through the screens: saved from the builder into the first slot,
// tried on a newly placed coaster, accepted and confirmed. The new coaster must open with a track
// as long as the first.
TEST_F(CoasterEditorTest, ABlueprintIsKeptAndBuiltOnAnotherCoaster) {
    Open();
    LookAt({32, 20});
    OpenBuilder();
    LayTrack();
    ASSERT_TRUE(Track().IsFinished()) << Track().Track().Length();
    Pass(0.5);
    Picture("BlueprintTrack");
    const int32_t length = Track().Track().Length();
    TapElement(View::CoasterBuilderHUDView, "runTestButton");
    // Length over duration is the mean speed per second, and 3.6 turns metres per second into
    // km/h. A track of 400 that takes 50 gives 8 and so 28.8.
    EXPECT_NEAR(Coaster().GetCoasterSpeed(), Coaster().GetLayout().length / Coaster().GetLayout().duration * 3.6f, 2) << "in km/h";
    Pass(1);
    Host().PressBack();  // has seen enough
    PlayScript();
    Pass(1);
    TapElement(View::CoasterBuilderHUDView, "saveBlueprintButton");
    Pass(1);
    Picture("BlueprintSlots");
    ASSERT_TRUE(IsOpen(View::BlueprintSlotSelectionView));
    TapFirst<UnlockableBlueprintSlot>(View::BlueprintSlotSelectionView);
    Pass(1);
    Picture("BlueprintSaved");
    EXPECT_TRUE(CoasterSaveData::DoesCoasterBlueprintExist("Wooden_BYO"));
    EXPECT_TRUE(IsShown(View::CoasterBuilderHUDView, "saveConfirmationMarker"));
    TapElement(View::CoasterBuilderHUDView, "open");  // the builder has waited below
    Pass(1);

    LookAt({24, 20});
    // Places a second coaster without laying a track, as its track is to come from the blueprint.
    PlaceCoaster();
    TapElement(View::CoasterCustomizeView, "blueprintButton");
    Pass(1);
    Picture("BlueprintsPremade");
    // The list opens with the premade blueprints, so the player's own have to be chosen before a
    // card is taken.
    TapElement(View::BlueprintsSelectionView, "customCategoryButton");
    Pass(1);
    Picture("BlueprintsOwn");
    const auto cards =
        ViewManager::Instance().GetActiveView<BaseView>(View::BlueprintsSelectionView)->Host().GetAllBelow<BuildMenuCardUI>();
    ASSERT_FALSE(cards.empty());
    Host().Drag(cards.front()->Host().Rect()->WorldRect().Center(), {640, 520});
    PlayScript();
    Pass(1);
    Picture("BlueprintTried");
    TapElement(View::BlueprintsSelectionView, "acceptButton");
    Pass(1);
    Picture("BlueprintInHand");
    TapElement(View::ParkEditorHUDView, "confirmButton");
    Pass(1);
    Picture("BlueprintBuilt");
    // The entity added last is the coaster just confirmed.
    const auto coaster = Park::Instance()->GetParkEntities().back();
    EXPECT_TRUE(coaster->IsOpen());
    EXPECT_EQ(coaster->GetBrick<CoasterBrick>()->track->Length(), length);
}

// Goes by the page of the card, where the case above drags it. The blueprint is saved by a direct
// call, because its own screens are not what is tested here.
TEST_F(CoasterEditorTest, ABlueprintIsTriedAndKeptFromItsLargeCard) {
    Open();
    LookAt({36, 14});
    OpenBuilder();
    LayTrack();
    Builder().ExitCoasterBuilderMode();
    CoasterSaveData::SaveCoasterBlueprint(Coaster().Entity(), 0);
    Pass(1);
    LookAt({24, 20});
    PlaceCoaster();
    TapElement(View::CoasterCustomizeView, "blueprintButton");
    Pass(1);
    TapElement(View::BlueprintsSelectionView, "customCategoryButton");
    Pass(1);
    TapFirst<BuildMenuCardUI>(View::BlueprintsSelectionView);
    Pass(1);
    TapElement(View::ParkEntityInfoView, "actionButton");
    Pass(1);
    TapElement(View::BlueprintsSelectionView, "acceptButton");
    Pass(1);
    TapElement(View::ParkEditorHUDView, "confirmButton");
    Pass(1);
    EXPECT_TRUE(Park::Instance()->GetParkEntities().back()->IsOpen());
}

// Works with two tracks of different length on one coaster, the saved one and the one changed
// since, so that the length alone tells which of them is in place.
TEST_F(CoasterEditorTest, ABlueprintOnTrialIsTakenBackUnlessThePlayerTakesIt) {
    Open();
    LookAt({32, 20});
    OpenBuilder();
    LayTrack();
    Builder().ExitCoasterBuilderMode();
    ParkEntity& coaster = Coaster().Entity();
    CoasterSaveData::SaveCoasterBlueprint(coaster, 0);
    const int32_t kept = Coaster().track->Length();
    EventSystem::Dispatch<ParkEditorEvent::CoasterBuilderEnter>(engine::Shared(&coaster));
    // The raised node changes the length after the blueprint was saved. If both were equal, the
    // checks below would prove nothing, hence the assertion that they differ.
    Raise(9, 20);
    Builder().ExitCoasterBuilderMode();
    const int32_t own = Coaster().track->Length();
    ASSERT_NE(own, kept);
    // Puts the blueprint on trial without accepting it. The coaster must carry the saved track at
    // once, with its own still to be had back.
    const auto tryBlueprint = [&] {
        ModalPanelsManager::Instance()->RequestImmediateDisplay({View::BlueprintsSelectionView, engine::Shared(&coaster)});
        TapElement(View::BlueprintsSelectionView, "customCategoryButton");
        TapFirst<BuildMenuCardUI>(View::BlueprintsSelectionView);
        Pass(1);
        TapElement(View::ParkEntityInfoView, "actionButton");
        EXPECT_EQ(Coaster().track->Length(), kept);
    };
    // Here nobody has accepted, so clearing the screen must bring the coaster's own track back.
    tryBlueprint();
    MainHUDView::ClearScreen();  // as a purchase does that arrives
    EXPECT_EQ(Coaster().track->Length(), own);

    tryBlueprint();
    TapElement(View::BlueprintsSelectionView, "acceptButton");
    TapElement(View::ParkEditorHUDView, "colorButton");
    EXPECT_TRUE(IsOpen(View::ColorVariationSelectionHUDView));
    Picture("BlueprintColoured");
    // The accepted track must also have been saved, so it is checked after the game is opened
    // again, when it can only come from what was written.
    Reopen();
    EXPECT_EQ(Coaster().track->Length(), kept);
}

// The card allows one piece at its first level and that one is already laid, so building from the
// blueprint would need a second. The same attempt is made before and after the card is raised.
TEST_F(CoasterEditorTest, ABlueprintBringsNoMoreSpecialPiecesThanTheirCardAllows) {
    Open();
    const auto piece = Own("Wooden_HellixDown");
    ASSERT_EQ(piece->GetPlacingLimitations()[0], 1);
    LookAt({36, 14});
    OpenBuilder();
    LayTrack();
    ASSERT_TRUE(Track().SelectNode(9));
    ASSERT_TRUE(Track().AddSpecialInsert(CardDatabase::GetSpecialtyPieceData("Wooden_HellixDown")));
    Builder().ExitCoasterBuilderMode();
    CoasterSaveData::SaveCoasterBlueprint(Coaster().Entity(), 0);
    Pass(1);
    LookAt({22, 14});
    PlaceCoaster();
    for (const bool isAllowed : {false, true}) {
        // The second round raises the card to its highest level, which must leave room for one
        // piece more.
        if (isAllowed) piece->SetLevel(piece->entityData->GetLevelAmount());
        if (!IsOpen(View::BlueprintsSelectionView)) TapElement(View::CoasterCustomizeView, "blueprintButton");
        TapElement(View::BlueprintsSelectionView, "customCategoryButton");
        TapFirst<BuildMenuCardUI>(View::BlueprintsSelectionView);
        Pass(1);
        TapElement(View::ParkEntityInfoView, "actionButton");
        Picture(isAllowed ? "BlueprintAllowed" : "BlueprintRefused");
        // Refused, the count stays at the one piece of the first coaster. Allowed, the blueprint's
        // own makes it 2.
        EXPECT_EQ(piece->GetPlacingNumber(), isAllowed ? 2 : 1);
        // The page may still be open after the attempt. It is closed so that the next round can
        // reach the list below it.
        if (IsOpen(View::ParkEntityInfoView)) Host().PressBack();
        Pass(1);
    }
}

// A slot in use asks before it is overwritten, and a locked one is paid for first. Buying and
// saving are separate steps, so a bought slot stays empty until it is tapped again.
TEST_F(CoasterEditorTest, AFullPlaceForBlueprintsAsksFirstAndASecondOneIsBought) {
    Open();
    LookAt({36, 14});
    OpenBuilder();
    LayTrack();
    Builder().ExitCoasterBuilderMode();
    ParkEntity& coaster = Coaster().Entity();
    CoasterSaveData::SaveCoasterBlueprint(coaster, 0);
    Pass(1);
    // Opens the slots anew and reads them only then, so that each tap sees their present state.
    // The place counts from 0.
    const auto tap = [&](size_t place) {
        ViewManager::Instance().AddView(View::BlueprintSlotSelectionView, engine::Shared(&coaster));
        Pass(1);
        Picture("BlueprintPlaces" + std::to_string(place));
        const auto slots = ViewManager::Instance()
                               .GetActiveView<BaseView>(View::BlueprintSlotSelectionView)
                               ->Host()
                               .GetAllBelow<UnlockableBlueprintSlot>();
        Host().Tap(slots.at(place)->Host().Rect()->WorldRect().Center());
        PlayScript();
        Pass(1);
    };
    tap(0);
    Picture("BlueprintReplace");
    ASSERT_TRUE(IsOpen(View::SaveBlueprintPopupView));
    TapElement(View::SaveBlueprintPopupView, "save");
    Pass(1);
    EXPECT_FALSE(IsOpen(View::SaveBlueprintPopupView));

    // Read before the purchase to check its price: with 50 tickets at this point, 30 must be left.
    const uint64_t tickets = Wallet::Instance()->GetCurrencyOfType(CurrencyTypeEnum::Ticket);
    tap(1);
    Picture("BlueprintBuyPlace");
    TapElement(View::GameDialogView, "acceptButton");
    Pass(1);
    EXPECT_EQ(Wallet::Instance()->GetCurrencyOfType(CurrencyTypeEnum::Ticket), tickets - 20);
    Picture("BlueprintPlaceBought");
    EXPECT_FALSE(CoasterSaveData::DoesCoasterBlueprintExist("Wooden_BYO", 1));
    // The view is still open after the purchase and is removed, since the next tap adds it again.
    ViewManager::Instance().RemoveView(View::BlueprintSlotSelectionView);
    Pass(1);
    // The slot is bought and empty now, so the tap saves at once, with neither a price nor a
    // question.
    tap(1);
    EXPECT_TRUE(CoasterSaveData::DoesCoasterBlueprintExist("Wooden_BYO", 1));
}

// The next day too, in either park. One kept in the place of another has nothing of it.
TEST_F(CoasterEditorTest, OwnBlueprintsAreThereTheNextDay) {
    // Saves the park's coaster to the first slot, with the given special piece or, for null,
    // without one. It can be called repeatedly: the first call in a park builds the coaster, and
    // later ones change the one that stands there.
    const auto keep = [&](const std::string& card, const char* piece) {
        if (Park::Instance()->GetAllBYOCoasters().empty())
            OpenBuilder(card);
        else
            EventSystem::Dispatch<ParkEditorEvent::CoasterBuilderEnter>(engine::Shared(&Coaster().Entity()));
        // Laid only once. A later call finds the track closed and changes nothing but its piece.
        if (!Track().Track().IsClosed()) LayTrack();
        if (piece) {
            Track().SelectNode(9);
            ASSERT_TRUE(Track().AddSpecialInsert(CardDatabase::GetSpecialtyPieceData(piece)));
        } else if (!Track().Track().Pieces().empty()) {
            Track().SelectSpecialtyPiece(Track().Track().Pieces().front());
            // With a special piece selected, this removes the piece.
            Track().RemoveNode();
        }
        Builder().ExitCoasterBuilderMode();
        CoasterSaveData::SaveCoasterBlueprint(Coaster().Entity(), 0);
    };
    // Looks the blueprint up at each call and keeps no pointer, as the game is reopened between
    // the checks.
    const auto kept = [](CoasterTypeEnum type) { return BlueprintCoasterData::GetCustomBlueprintCoasterData(type, 0); };
    const auto expectKept = [&](CoasterTypeEnum type, const char* when) {
        // Asserted, since the lines below read through it.
        ASSERT_TRUE(kept(type)->coasterSaveData) << when;
        EXPECT_TRUE(kept(type)->coasterSaveData->closedTrack) << when;
        EXPECT_TRUE(kept(type)->specialInserts.empty()) << when;
        EXPECT_EQ(kept(type)->coasterSaveData->excitement, Coaster().GetRatings().excitement) << when;
    };
    OpenPark();
    LookAt({32, 20});
    keep("Wooden_BYO", "Wooden_HellixDown");
    EXPECT_EQ(kept(CoasterTypeEnum::Wooden)->specialInserts.size(), 1u);
    // Overwrites the slot that held a special piece. The list of pieces must be empty afterwards,
    // not left over from the blueprint before.
    keep("Wooden_BYO", nullptr);
    expectKept(CoasterTypeEnum::Wooden, "in place of one with a special piece");
    Reopen();
    expectKept(CoasterTypeEnum::Wooden, "the next day");
    GoToHub();
    // The other park has no coaster yet, so the next call builds one there from the card it is
    // given.
    OpenFromHub(GameStatusEnum::WaterPark);
    LookAt({32, 20});
    keep("LogFlume_BYO", nullptr);
    expectKept(CoasterTypeEnum::LogFlume, "in the water park");
    Reopen();
    expectKept(CoasterTypeEnum::LogFlume, "in the water park, the next day");
}

// Whatever is built around them, which looks after all paths anew.
TEST_F(CoasterEditorTest, TrainsKeepTheirDistanceAndWaitWhileTheyArePaused) {
    OpenPark();
    LookAt({36, 14});
    OpenBuilder();
    LayTrack();
    Builder().ExitCoasterBuilderMode();
    ASSERT_EQ(Coaster().TotalNumberOfTrains(), 2);
    const auto place = [](size_t train) { return Coaster().GetListOfTrains()[train]->FrontWagon()->Position(); };
    Coaster().SetTrainPaused(false);
    // Begins far above the 10 that is tested, so that the first distance measured replaces it.
    float nearest = 1000;
    for (int i = 0; i < 60; ++i) {
        Pass(2);
        // Starting the trains again while they run must not bring them closer together, so it is
        // done in each round.
        Coaster().SetTrainPaused(false);
        // The first 21 rounds are left out, to give the trains time to spread. The smallest
        // distance of the other 39 counts.
        if (i > 20) nearest = std::min(nearest, glm::distance(place(0), place(1)));
    }
    EXPECT_GT(nearest, 10);
    Coaster().SetTrainPaused(true);
    const engine::Vector3 before = place(0);
    Pass(20);
    // Compared exactly, as a paused train must not creep at all.
    EXPECT_EQ(place(0), before);
}

// In the middle of a drag, on an open track.
TEST_F(CoasterEditorTest, ATrackBeingBuiltSurvivesTheBackgroundAReloadAndTheClosedWindow) {
    // Three ways of losing the running game in the middle of an edit. Each must end back in the
    // park, where the loop compares the track with what it was just before.
    const std::function<void()> waysOut[]{
        [this] { Reopen(); },
        [this] {
            SystemManager::Instance()->ReloadGame();
            // The old park is still there right after the request. Without waiting for it to go,
            // the wait for the new one would be over at once.
            ASSERT_TRUE(PassUntil([] { return !Park::IsCurrentlyInPark(); }));
            ASSERT_TRUE(PassUntilInPark());
        },
        [this] {  // the system ends the game in the background: only what was written by then is there
            namespace fs = std::filesystem;
            Host().Minimise();
            Frames(2);
            const std::string folder = Host().DataFolder(), kept = folder + "-kept";
            // The data is copied as it is after minimising and put back after the end, so nothing
            // written while closing can help. The old folder must be gone before the renaming, as
            // the copy takes its name.
            fs::copy(folder, kept, fs::copy_options::recursive);
            End();
            fs::remove_all(folder);
            fs::rename(kept, folder);
            OpenPark();
        },
    };
    OpenPark();
    LookAt({32, 20});
    OpenBuilder();
    for (const auto& leave : waysOut) {
        // The first round finds the builder open. Each way out closes it, so later rounds have to
        // enter again.
        if (!ParkEditor::Instance()->IsBuildingCoaster()) {
            EventSystem::Dispatch<ParkEditorEvent::CoasterBuilderEnter>(engine::Shared(&Coaster().Entity()));
            Pass(1);
        }
        Track().SelectLastSuperNode();
        // The edition is started and never finished, so the game is left with the drag still under
        // way.
        Track().StartEdition(NodeEditionType::NodePosition);
        Track().CoasterEditorDrag(*Track().SelectedPlace() + engine::Vector3(-4, 0, 24));
        // Measured after the drag, so the unfinished change is expected to survive as well.
        const int32_t length = Coaster().track->Length(), points = Coaster().track->PointCount();
        leave();
        EXPECT_EQ(Coaster().track->Length(), length);
        EXPECT_EQ(Coaster().track->PointCount(), points);
        // An open track cannot be ridden, so the coaster stays closed, and the park comes back
        // without the builder.
        EXPECT_FALSE(Coaster().Entity().IsOpen());
        EXPECT_FALSE(ParkEditor::Instance()->IsBuildingCoaster());
    }
}

// Follows the ride from the park's camera to the coaster's and back. Something in the way must
// turn see-through during the ride and be solid again after it.
TEST_F(CoasterEditorTest, APlayerRidesAlongAndIsBackInThePark) {
    Open();
    LookAt({36, 14});
    OpenBuilder();
    LayTrack({{0, 0, 65}, {-30, 0, 65}, {-30, 0, -25}, {0, 0, -25}, {0, 0, -2}});
    for (const int32_t node : {7, 9}) Raise(node, 30);
    Builder().ExitCoasterBuilderMode();
    Pass(1);
    // What stands on its way is seen through.
    const auto ride = ParkManager::CreateParkEntity(CardDatabase::GetCardByIdentificationName("Flat_Teacups"), {});
    ride->SetPositionInGrid(ParkUtils::CalculateGridPoint(Coaster().track->Points()[16].position));
    // The grid position alone does not put the object there, so its place in the scene is set from
    // the same tile.
    ride->GetComponent()->Host().SetPosition(ParkUtils::CalculatePosition(ride->PositionInGrid(), ride->GetCurrentSizing()));
    ParkManager::Instance()->AddParkEntity(ride);
    const auto* const part = ride->GetComponent()->Host().GetBelow<engine::MeshRenderer>();
    Settings::Instance()->GetUserSettingsData().SetCoasterCameraMode(2);

    Coaster().SetTrainPaused(false);
    // Kept from before the ride, since the main camera may be another one while it lasts.
    const engine::Camera* const parkCamera = CameraUtils::MainCamera();
    ViewManager::Instance().AddView(View::CoasterCameraView, engine::Shared(&Coaster().Entity()));
    Pass(1);
    ASSERT_TRUE(IsOpen(View::CoasterCameraView));
    Picture("RideBegins");
    EXPECT_LT(part->GetColor().a, 0.5f);
    EXPECT_FALSE(parkCamera->IsEnabled());
    for (int i = 1; i <= 4; ++i) {
        Pass(5);
        Picture("Ride" + std::to_string(i));
    }
    TapElement(View::CoasterCameraView, "returnToParkButton");
    Pass(1);
    Picture("RideOver");
    EXPECT_EQ(part->GetColor().a, 1);
    EXPECT_TRUE(parkCamera->IsEnabled());
    EXPECT_TRUE(IsOpen(View::MainHUDView));
}

// Each type has its own rails, supports, trains, station and limits.
class CoasterTypesTest : public CoasterTest, public testing::WithParamInterface<const char*> {};
TEST_P(CoasterTypesTest, CanBeBuiltAndRidden) {
    const std::string card = GetParam();
    // These two types are built in the water park, the others in the first one.
    const bool isWet = card == "Aquatube_BYO" || card == "LogFlume_BYO";
    Open();
    if (isWet) {
        GoToHub();
        OpenFromHub(GameStatusEnum::WaterPark);
    }
    LookAt({36, 14});
    OpenBuilder(card);
    LayTrack({{0, 0, 65}, {-30, 0, 65}, {-30, 0, -25}, {0, 0, -25}, {0, 0, -2}});
    ASSERT_TRUE(Track().Track().IsClosed());
    // A track that may only fall cannot climb a lift, so its height is given near the station and
    // the rest is evened out from there.
    if (Track().Limits().OnlyFalls()) {  // from a tower behind the station
        Raise(5, 25);
        Track().FlattenTrack();
    } else {
        // Nodes 7 and 9 go up by 22, or by 40 in the water park, and node 11 by 8 in either case.
        for (const int32_t node : {7, 9, 11}) Raise(node, node == 11 ? 8 : isWet ? 40 : 22);
    }
    for (const auto& piece : CardDatabase::Catalogue().coasterSpecialInsertDatabase) {
        // Only the first special piece of this type is tried, as the loop ends after it. A type
        // without one goes on with its plain track.
        if (piece->coasterType != Track().Limits().coasterType) continue;
        bool isLaid = false;
        // Tries the nodes from 15 down to 6 until one takes the piece. A node that cannot be
        // selected is passed over before anything is inserted.
        for (int32_t node = 15; node > 5 && !isLaid; --node) isLaid = Track().SelectNode(node) && Track().AddSpecialInsert(piece);
        EXPECT_TRUE(isLaid) << piece->identificationName;
        break;
    }
    Track().CancelNodeSelection();
    Pass(1);
    Picture(card + "Built");
    ASSERT_TRUE(Track().IsFinished()) << Track().Track().Length();
    Builder().ExitCoasterBuilderMode();
    Pass(1);
    EXPECT_TRUE(Coaster().Entity().IsOpen());
    Coaster().SetTrainPaused(false);
    const Train& train = *Coaster().GetMainTrain();
    float highest = 0;
    bool hasSplashed = false;
    for (int i = 0; i < 50; ++i) {
        Pass(0.5);
        engine::SceneWorld::Get().ForEach([&](const engine::SceneObject& object) {
            // The flag is set at the first splash, so there is one picture however many splashes
            // follow or last over several rounds.
            if (hasSplashed || object.Name() != "WaterSplash(Clone)") return;
            hasSplashed = true;
            CameraUtils::GetParkCamera()->SetZoomDistance(10);
            CameraUtils::GetParkCamera()->ApplyCameraTargetPosition({object.Position().x, 0, object.Position().z});
            Picture(card + "Splashes");
        });
        const engine::Vector3 place = train.FrontWagon()->Position();
        // True only when the train first comes above 15, because the highest value is updated
        // after this test. With 14.2 so far and 15.6 now the picture is taken, and from the next
        // round on 15.6 rules it out.
        if (place.y > 15 && highest <= 15) {
            CameraUtils::GetParkCamera()->SetZoomDistance(12);
            CameraUtils::GetParkCamera()->SetDestinationPosition({place.x, place.z - 10});
            Pass(1);
            Picture(card + "Rides");
        }
        highest = std::max(highest, place.y);
    }
    // Shows that the train has climbed its hill and not merely stood in the station.
    EXPECT_GT(highest, 15);
    EXPECT_EQ(hasSplashed, card == "LogFlume_BYO") << "tubes fall gently";
}
// Each test is named after the part of the card before the underscore, so Wooden_BYO becomes
// Wooden. A card added here needs an underscore too, as its place gives the length of the name.
INSTANTIATE_TEST_SUITE_P(All, CoasterTypesTest,
                         testing::Values("Wooden_BYO", "WildMouse_BYO", "Metallic_BYO", "Inverted_BYO", "Hyper_BYO", "Winged_BYO",
                                         "LogFlume_BYO", "Aquatube_BYO"),
                         [](const auto& info) { return std::string(info.param, std::string_view(info.param).find('_')); });

}  // namespace
}  // namespace Kelvane::Orvo
