#include "game/CoasterBuilder/Editor/CoasterEditor.h"

#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/RectTransform.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Cardulum/Views/BuildMenuCardUI.h"
#include "game/CoasterBuilder/Editor/TrackEditor.h"
#include "game/CoasterBuilder/Track/CoasterSaveData.h"
#include "game/CoasterBuilder/Track/CoasterTrack.h"
#include "game/CoasterBuilder/Track/Train.h"
#include "game/CoasterBuilder/Views/CoasterNodeEditorView.h"
#include "game/CoasterBuilder/Views/UnlockableBlueprintSlot.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/Park/Bricks/CoasterBrick.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Park.h"
#include "game/ParkEditor/ParkEditor.h"
#include "game/ParkEditor/ParkEditorEventData.h"
#include "game/Shop/Wallet.h"
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewEnum.h"
#include "game/ViewManager/ViewManager.h"
#include "tests/game/ParkEditor/EditorTest.h"

namespace Kelvane::Orvo {
namespace {

class CoasterEditorTest : public EditorTest {
protected:
    // As the player does it; he is asked then what to do with it.
    void PlaceCoaster() {
        Wallet::Instance()->AddCurrencyOfType(Wallet::GetParkCurrency(), 1'000'000);
        EventSystem::Dispatch<GameStateEvent::EntityBuildingState>();
        EventSystem::Dispatch<ParkEditorEvent::BuildingNewParkEntity>(
            BuildingNewParkEntityCommandStruct{CardDatabase::GetCardByIdentificationName("Wooden_BYO")});
        Pass(0.5);
        TapElement(View::ParkEditorHUDView, "confirmButton");
        Pass(1);
    }
    void OpenBuilder() {
        PlaceCoaster();
        Picture("CoasterCustomize");
        TapElement(View::CoasterCustomizeView, "editTrackButton");
        Pass(1.5);
    }
    // Around the station and back into it.
    void LayTrack() {
        const engine::Vector3 station = Track().Track().Points().front().position;
        for (const engine::Vector3& corner : {engine::Vector3(0, 0, 70), {-50, 0, 70}, {-50, 0, -40}, {0, 0, -40}, {0, 0, -2}}) {
            PullTo(station + corner);
            Pass(0.3);
        }
        ASSERT_TRUE(Track().Track().IsClosed());
    }
    static CoasterEditor& Builder() { return *ParkEditor::Instance()->GetCoasterEditor(); }
    static TrackEditor& Track() { return *Builder().GetTrackEditor(); }
    void Picture(const char* name) {
        if (getenv("PICTURES")) SavePicture(name);
    }
    template <class Widget>
    void TapFirst(int32_t view) {
        const auto widgets = ViewManager::Instance().GetActiveView<BaseView>(view)->Host().GetAllBelow<Widget>();
        ASSERT_FALSE(widgets.empty());
        Host().Tap(widgets.front()->Host().Rect()->WorldRect().Center());
        PlayScript();
    }
    // Takes the widget of that name and pulls it so that the node goes there.
    void PullTo(const engine::Vector3& place) {
        Track().StartEdition(NodeEditionType::NodePosition);
        const engine::Vector3 begin = *Track().SelectedPlace();
        for (int i = 1; i <= 40; ++i) Track().CoasterEditorDrag(engine::Lerp(begin, place, static_cast<float>(i) / 40));
        Track().FinishEdition();
    }
};

TEST_F(CoasterEditorTest, APlayerLaysATrackTestsAndOpensIt) {
    OpenPark(getenv("PICTURES"));
    LookAt({32, 20});
    OpenBuilder();
    ASSERT_TRUE(Builder().IsOpen());
    ASSERT_TRUE(Track().ControlSuperNode());
    Picture("BuilderBegin");

    const engine::Vector3 station = Track().Track().Points().front().position;
    LayTrack();
    Picture("BuilderClosed");
    ASSERT_TRUE(Track().SelectNode(9));
    Pass(1);
    Picture("BuilderNode");
    Track().StartEdition(NodeEditionType::NodeHeight);
    for (int i = 0; i < 25; ++i) Track().ChangeTrackHeight(1);
    Track().FinishEdition();
    EXPECT_NEAR(Track().SelectedPlace()->y, station.y + 25, 0.1f);
    Pass(1);
    Picture("BuilderHill");
    TapElement(View::CoasterBuilderHUDView, "unselectNodeButton");
    Pass(1);
    TapElement(View::CoasterBuilderHUDView, "runTestButton");
    Pass(3);
    EXPECT_TRUE(Builder().InCoasterRunTestMode());
    Picture("BuilderTest");
    Pass(2.3);
    Picture("BuilderReveal");
    Pass(10);
    Picture("BuilderResults");
    TapElement(View::CoasterBuilderHUDView, "hideShowPanelsButton");
    Pass(1);
    Picture("BuilderPanelsAway");
    TapElement(View::CoasterBuilderHUDView, "hideShowPanelsButton");
    Pass(1);
    TapElement(View::CoasterBuilderHUDView, "open");
    Pass(2);
    EXPECT_FALSE(Builder().IsOpen());
    const auto coaster = Park::Instance()->GetParkEntities().front();
    EXPECT_TRUE(coaster->IsOpen());
    Picture("BuilderDone");
}

// By touches alone, as a player does it.
TEST_F(CoasterEditorTest, AFingerPullsTheTrackOutOfTheStationRaisesAndBanksIt) {
    OpenPark(getenv("PICTURES"));
    LookAt({32, 20});
    OpenBuilder();
    const auto drag = [&](const char* widget, engine::Vector2 way) {
        const engine::SceneObject* const element = FindElement(View::CoasterNodeEditorView, widget);
        ASSERT_TRUE(element && element->IsActiveInScene()) << widget;
        const engine::Vector2 from = element->Rect()->WorldRect().Center();
        Host().Drag(from, from + way);
        PlayScript();
        Pass(1);
    };
    const int32_t length = Track().Track().Length();
    drag("moveWidget", {0, 300});
    Picture("FingerMoved");
    EXPECT_GT(Track().Track().Length(), length + 20);
    const float height = Track().SelectedPlace()->y;
    drag("heightWidget", {0, 120});
    Picture("FingerRaised");
    EXPECT_GT(Track().SelectedPlace()->y, height + 5);
    drag("twistWidget", {100, 0});
    Picture("FingerBanked");
    EXPECT_NEAR(Track().ControlSuperNode()->TwistAngle(), 25, 1);  // a quarter of a degree for each pixel
    for (int i = 0; i < 3; ++i) {
        TapElement(View::CoasterBuilderHUDView, "undoButton");
        Pass(1);
    }
    EXPECT_EQ(Track().Track().Length(), length);
}

TEST_F(CoasterEditorTest, ASpecialPieceIsDraggedOntoTheTrackMirroredAndTakenBack) {
    OpenPark(getenv("PICTURES"));
    CardInventory::Instance()->AddCard(engine::Make<OwnedCard>(CardDatabase::GetCardByIdentificationName("Wooden_HellixDown"), 0, 1));
    LookAt({32, 20});
    OpenBuilder();
    LayTrack();
    ASSERT_TRUE(Track().SelectNode(9));
    Pass(1);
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
    for (int i = 0; i < 2; ++i) {
        TapElement(View::CoasterBuilderHUDView, "undoButton");
        Pass(1);
    }
    Picture("SpecialUndone");
    EXPECT_TRUE(Track().Track().Pieces().empty());
    ASSERT_EQ(Track().Track().Points().size(), before.size());
    for (size_t i = 0; i < before.size(); ++i) EXPECT_TRUE(engine::Same(Track().Track().Points()[i].position, before[i].position)) << i;
}

TEST_F(CoasterEditorTest, ABlueprintIsKeptAndBuiltOnAnotherCoaster) {
    OpenPark(getenv("PICTURES"));
    LookAt({32, 20});
    OpenBuilder();
    LayTrack();
    const int32_t length = Track().Track().Length();
    TapElement(View::CoasterBuilderHUDView, "runTestButton");
    Pass(3);
    TapElement(View::CoasterBuilderHUDView, "saveBlueprintButton");
    Pass(1);
    Picture("BlueprintSlots");
    ASSERT_TRUE(ViewManager::Instance().IsActiveView(View::BlueprintSlotSelectionView));
    TapFirst<UnlockableBlueprintSlot>(View::BlueprintSlotSelectionView);
    Pass(1);
    Picture("BlueprintSaved");
    EXPECT_TRUE(CoasterSaveData::DoesCoasterBlueprintExist("Wooden_BYO"));

    LookAt({24, 20});
    PlaceCoaster();
    TapElement(View::CoasterCustomizeView, "blueprintButton");
    Pass(1);
    Picture("BlueprintsPremade");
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
    const auto coaster = Park::Instance()->GetParkEntities().back();
    EXPECT_TRUE(coaster->IsOpen());
    EXPECT_EQ(coaster->GetBrick<CoasterBrick>()->track->Length(), length);
}

}  // namespace
}  // namespace Kelvane::Orvo
